import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { useSettings } from '../../testing';
import { AuthMethod } from '../auth.models';
import { SETTINGS, startApp } from '../testing/sign-in';

describe('OidcBearerInterceptor', () => {
  useSettings(SETTINGS);

  it.each([
    { url: 'https://learning.test/v1/lxp/news', sent: 'Bearer sso' },
    { url: 'https://engagement.test?page=2', sent: 'Bearer sso' },
    { url: 'https://learning.test.elsewhere.test/', sent: null },
    { url: 'https://learning.test@elsewhere.test/', sent: null },
    { url: 'https://elsewhere.test/?from=https://learning.test/', sent: null },
    { url: 'https://learningxtest/', sent: null },
  ])('sends $sent to $url', async ({ url, sent }) => {
    const { server } = await startApp();
    sessionStorage.setItem('access_token', 'sso');
    TestBed.inject(HttpClient).get(url).subscribe();
    expect(server.expectOne(url).request.headers.get('Authorization')).toBe(sent);
  });

  it('leaves a password user’s own header alone', async () => {
    const { server } = await startApp({ method: AuthMethod.PasswordLogin, token: { token: 'ana' } });
    sessionStorage.setItem('access_token', 'sso');
    TestBed.inject(HttpClient).get('https://learning.test').subscribe();
    const { headers } = server.expectOne('https://learning.test').request;
    expect(headers.get('Authorization')).toBe('Token ana');
  });
});
