import { TestBed } from '@angular/core/testing';
import { provideTexts, toasts, useSettings } from '../testing';
import { OutsideAddressService } from './outside-address.service';

const COMPLIANCE = 'https://compliance.test';

describe('OutsideAddressService', () => {
  useSettings({ visitComplianceUrl: COMPLIANCE });
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

  const newWindow = () => ({
    opener: window,
    document: document.implementation.createHTMLDocument(),
    location: { href: 'about:blank' },
    close: vi.fn(),
  });
  const stubWindows = (opened: ReturnType<typeof newWindow> | null) =>
    vi.spyOn(window, 'open').mockReturnValue(opened as unknown as Window);

  it.each([
    { address: 'https://links.test/menu?a=1', opens: true },
    { address: ' HTTP://links.test/', opens: true },
    { address: 'www.links.test/menu', opens: true },
    { address: `${COMPLIANCE}/today?issProvider=orvelos`, opens: true },
    { address: `${COMPLIANCE}.links.test/today`, opens: false },
    { address: `${COMPLIANCE}@links.test/today`, opens: false },
    { address: 'java\nscript:alert(1)', opens: false },
    { address: 'data:text/html,Hi', opens: false },
    { address: '/home', opens: false },
    { address: '', opens: false },
    { address: undefined, opens: false },
  ])('opens "$address": $opens', async ({ address, opens }) => {
    const opened = newWindow();
    const open = stubWindows(opened);
    const answer = TestBed.inject(OutsideAddressService).open(address);
    expect(open).toHaveBeenCalledTimes(opens ? 1 : 0); // in the tap, or the browser would refuse it
    expect(await answer).toBe(opens);
    expect(opened.opener).toBe(opens ? null : window);
    expect(toasts()).toEqual(opens ? [] : ['common.error']);
  });

  it('says so when the browser refuses the window, and asks nobody for its address', async () => {
    stubWindows(null);
    const service = TestBed.inject(OutsideAddressService);
    const request = vi.fn();
    expect(await service.open('https://links.test/')).toBe(false);
    expect(await service.open(request)).toBe(false);
    expect(toasts()).toEqual(['common.error']);
    expect(request).not.toHaveBeenCalled();
  });

  it('opens a window on a phone that could not fetch the code of its own browser', async () => {
    vi.stubGlobal('Capacitor', { getPlatform: () => 'ios' });
    const open = stubWindows(null);
    const openOnPhone = () => Promise.reject(new TypeError('Failed to fetch'));
    await TestBed.inject(OutsideAddressService).open('https://links.test/', openOnPhone);
    expect(open).toHaveBeenCalledWith('https://links.test/', '_blank');
    expect(toasts()).toEqual([]);
  });

  it('opens a page once that is asked for again before it is seen', async () => {
    vi.useFakeTimers();
    vi.stubGlobal('Capacitor', { getPlatform: () => 'android' });
    const service = TestBed.inject(OutsideAddressService);
    const request = async () => 'https://files.test/7.pdf';
    const openOnPhone = vi.fn(() => new Promise((resolve) => setTimeout(resolve, 2000)));
    for (const opened of [1, 1, 2]) {
      void service.open(request, openOnPhone);
      await vi.advanceTimersByTimeAsync(1000);
      expect(openOnPhone).toHaveBeenCalledTimes(opened);
    }
  });

  it('keeps a window that says so for an address that is still to come, and closes it when none comes', async () => {
    const service = TestBed.inject(OutsideAddressService);
    const [filled, unused] = [newWindow(), newWindow()];

    stubWindows(filled);
    const answer = service.open(async () => 'https://files.test/7.pdf');
    expect(filled).toMatchObject({ opener: null, location: { href: 'about:blank' } });
    expect(filled.document.body.textContent).toBe('Loading your content...');
    expect(await answer).toBe(true);
    expect(filled.location.href).toBe('https://files.test/7.pdf');
    // All that is left in the window when the browser stores the file.
    expect(filled.document.body.innerHTML).toBe('<a href="https://files.test/7.pdf">Download</a>');

    stubWindows(unused);
    expect(await service.open(() => Promise.reject(new Error('503')))).toBe(false);
    expect(unused.close).toHaveBeenCalled();
    expect(toasts()).toEqual(['common.error']);
  });
});
