import { TestBed } from '@angular/core/testing';
import { NotificationService } from '../notifications/notification.service';
import { FileService } from './file.service';

const writeFile = vi.hoisted(() => vi.fn());
vi.mock('@capacitor/filesystem', () => ({ Directory: { Library: 'LIBRARY' }, Filesystem: { writeFile } }));

describe('FileService', () => {
  let files: FileService;
  beforeEach(() => (files = TestBed.inject(FileService)));

  it.each([
    { name: 'Wine basics.ics', type: 'text/calendar' },
    { name: 'badge.png', type: 'image/png' },
    { name: 'menu.pptx', type: 'application/vnd.ms-powerpoint' },
    { name: 'team.jpeg', type: 'application/pdf' },
    { name: '.png', type: 'application/pdf' },
  ])('takes $name for $type', ({ name, type }) => {
    expect(files.getMimeType(name)).toBe(type);
  });

  it('turns bytes into Base64 text and back', async () => {
    const bytes = Uint8Array.from({ length: 1300 }, (_, index) => index);
    const base64 = await files.getBase64FromFile(bytes);
    const blob = files.getBlobFromBase64(base64, 'image/png');
    expect(await files.convertBlobToBase64(blob)).toBe(`data:image/png;base64,${base64}`);
    expect(new Uint8Array(await blob.arrayBuffer())).toEqual(bytes);
  });

  it.each([
    { fileName: 'menu.pdf', browser: 'opens tabs', tabs: 1, downloads: [] },
    { fileName: 'menu.pdf', browser: 'blocks tabs', tabs: 1, downloads: ['menu.pdf'] },
    { fileName: 'Wine.ics', browser: 'opens tabs', tabs: 0, downloads: ['Wine.ics'] },
  ])('brings $fileName to the user of a browser that $browser', ({ fileName, browser, tabs, downloads }) => {
    vi.useFakeTimers();
    const revokeObjectURL = vi.fn();
    vi.stubGlobal('URL', { createObjectURL: () => 'blob:1', revokeObjectURL });
    const tab = { opener: window };
    const open = vi.spyOn(window, 'open').mockReturnValue(browser === 'opens tabs' ? (tab as Window) : null);
    const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();

    files.saveFileWebPlatform(fileName, 'text');
    expect(open).toHaveBeenCalledTimes(tabs);
    expect(click.mock.contexts.map((link) => (link as HTMLAnchorElement).download)).toEqual(downloads);
    if (!downloads.length) expect(tab.opener).toBeNull();
    vi.advanceTimersByTime(60_000);
    expect(revokeObjectURL).not.toHaveBeenCalled();
  });

  it('writes a file whose name holds a slash into the private folder itself', async () => {
    await files.saveFileMobilePlatform('Food/drink.ics', new Blob(['a'], { type: 'text/calendar' }));
    const file = { path: 'Food-drink.ics', data: 'data:text/calendar;base64,YQ==', directory: 'LIBRARY' };
    expect(writeFile).toHaveBeenCalledWith(file);
  });

  it('says so when the device cannot open a file', async () => {
    await files.openFileMobilePlatform('file:///menu.pdf');
    const { notifications } = TestBed.inject(NotificationService).notifier;
    expect(notifications).toEqual([{ type: 'error', message: 'common.error' }]);
  });
});
