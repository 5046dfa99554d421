import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AuthMethod, AuthService } from '@app/core';
import { press, provideServer, provideTexts, useSettings } from '@app/core/testing';
import { ProductSwitcherComponent } from './product-switcher.component';

const application = (code: string, status = 'Enabled') => ({
  code,
  name: `The ${code}`,
  status,
  url: `https://${code}.test/`,
});

describe('ProductSwitcherComponent', () => {
  useSettings({ orvelOSApiEndpoint: 'https://platform.test' });

  async function show(method: AuthMethod | null, width = 1440) {
    vi.stubGlobal('innerWidth', width);
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
    TestBed.inject(AuthService).authMethod = method;
    const fixture = TestBed.createComponent(ProductSwitcherComponent);
    await fixture.whenStable();
    const switcher: HTMLElement = fixture.nativeElement;
    return {
      server: TestBed.inject(HttpTestingController),
      switcher,
      names: () =>
        [...switcher.querySelectorAll('[aria-label]:not([role])')]
          .map((control) => control.getAttribute('aria-label'))
          .slice(1),
    };
  }

  it.each([AuthMethod.PasswordLogin, null])('is absent after a sign-in by %s', async (method) => {
    const { server, switcher } = await show(method);
    server.verify();
    expect(switcher.children).toHaveLength(0);
  });

  it('offers the other products of the account, first those that are switched on', async () => {
    const { server, names } = await show(AuthMethod.Oauth2);
    const applications = [application('zuno', 'Disabled'), application('orvel_pavo'), application('kiv')];
    server.expectOne('https://platform.test/user/applications').flush({ applications });

    await press('Change application');
    expect(names()).toEqual(['The kiv', 'Show more']);
    await press('Show more');
    expect(names()).toEqual(['The kiv', 'Close', 'The zuno']);
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    await press('The zuno');
    expect(open).toHaveBeenCalledWith('https://zuno.test/', '_blank');

    await press('Change application');
    await press('Change application');
    expect(names()).toEqual(['The kiv', 'Show more']);
  });

  it('opens an empty sheet on a phone when the products cannot be had', async () => {
    const { server, switcher } = await show(AuthMethod.Oauth2, 375);
    server
      .expectOne('https://platform.test/user/applications')
      .flush(null, { status: 500, statusText: 'No' });
    await press('Change application');
    expect(switcher.querySelector('[role=dialog]')?.textContent).toContain('Other products');
    await press('Close');
    expect(switcher.querySelector('[role=dialog]')).toBeNull();
  });
});
