import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { AuthorizationQuery, AuthorizationService, PERMISSIONS_CONTEXT } from './authorization.service';

describe('AuthorizationService', () => {
  it.each<{ query: AuthorizationQuery; isAllowed: boolean }>([
    { query: 'read', isAllowed: true },
    { query: 'write', isAllowed: false },
    { query: { and: ['read', 'write'] }, isAllowed: false },
    { query: { and: [] }, isAllowed: true },
    { query: { or: ['write', { and: ['read'] }] }, isAllowed: true },
    { query: { or: [] }, isAllowed: false },
    { query: { and: ['write'], or: ['read'] }, isAllowed: false },
    { query: {}, isAllowed: false },
  ])('allows $query to a reader: $isAllowed', async ({ query, isAllowed }) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const providers = [AuthorizationService, { provide: PERMISSIONS_CONTEXT, useValue: of(['read']) }];
    TestBed.configureTestingModule({ providers });
    expect(await firstValueFrom(TestBed.inject(AuthorizationService).check(query))).toBe(isAllowed);
  });
});
