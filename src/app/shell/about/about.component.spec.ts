import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideServer, provideTexts, useSettings } from '@app/core/testing';
import { AboutComponent } from './about.component';

describe('AboutComponent', () => {
  useSettings({ version: '2027.1-rc' });

  it.each([
    { reply: { TermsUse: 'a', PrivacyPolicy: 'b', LegalWarning: 'c' }, rows: 3 },
    { reply: { TermsUse: 'a', PrivacyPolicy: 'b', LegalWarning: '' }, rows: 2 },
    { reply: null, rows: 0 },
  ])('offers $rows legal texts for $reply', async ({ reply, rows }) => {
    TestBed.configureTestingModule({
      providers: [provideServer(), provideRouter([]), provideTexts()],
    });
    const fixture = TestBed.createComponent(AboutComponent);
    await fixture.whenStable();
    const page = fixture.nativeElement as HTMLElement;
    expect(page.textContent).toContain('Version 2027.1-rc');
    expect(page.querySelectorAll('li')).toHaveLength(0);

    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('LegalNotice'));
    if (reply) request.flush(reply);
    else request.flush(null, { status: 500, statusText: 'Down' });
    await fixture.whenStable();
    expect(page.querySelectorAll('li')).toHaveLength(rows);
  });
});
