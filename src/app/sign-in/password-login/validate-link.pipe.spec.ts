import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer } from '@app/core/testing';
import { ValidateLinkPipe } from './validate-link.pipe';

const PICTURE = 'https://pictures.example/terrace.webp';

describe('ValidateLinkPipe', () => {
  it.each([
    { status: 200, isPhone: true, shown: PICTURE },
    { status: 404, isPhone: true, shown: '/assets/images/login/background-mobile.webp' },
    { status: 0, isPhone: false, shown: '/assets/images/login/background-desktop.webp' },
  ])('shows $shown when the picture’s host answers $status', ({ status, isPhone, shown }) => {
    TestBed.configureTestingModule({ providers: provideServer() });
    const addresses: string[] = [];
    TestBed.runInInjectionContext(() => new ValidateLinkPipe())
      .transform(PICTURE, isPhone)
      .subscribe((address) => addresses.push(address));
    const request = TestBed.inject(HttpTestingController).expectOne(PICTURE);
    if (status) request.flush(new Blob(), { status, statusText: '' });
    else request.error(new ProgressEvent('error'));
    expect(addresses).toEqual([shown]);
  });
});
