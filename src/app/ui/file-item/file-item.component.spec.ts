import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FileLink } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { FileItemComponent } from './file-item.component';

describe('FileItemComponent', () => {
  const createObjectURL = vi.fn();
  const revokeObjectURL = vi.fn();
  const onDeleted = vi.fn();

  beforeEach(() => {
    vi.clearAllMocks();
    createObjectURL.mockImplementation((file: File) => `blob:${file.name}`);
    vi.spyOn(URL, 'createObjectURL').mockImplementation(createObjectURL);
    vi.spyOn(URL, 'revokeObjectURL').mockImplementation(revokeObjectURL);
    TestBed.configureTestingModule({ providers: [provideTexts()] });
  });

  async function render(download: () => File | FileLink, inputs: Record<string, unknown> = {}) {
    const fixture = TestBed.createComponent(FileItemComponent, {
      bindings: [
        inputBinding('download', download),
        ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
        outputBinding('deleted', onDeleted),
      ],
    });
    await fixture.whenStable();
    return fixture;
  }

  const picked = (name: string, type: string, bytes = 0) => new File([new Uint8Array(bytes)], name, { type });

  it.each([
    { download: { name: 'Menu', size: 120, url: '/menu' }, text: 'Menu 120 KB', address: '/menu' },
    { download: { name: 'Menu', size: '0', url: 'javascript:alert()' }, text: 'Menu', address: 'unsafe:' },
    { download: { name: 'Menu', url: '' }, text: 'Menu', address: null },
    { download: picked('a.jpg', 'image/jpeg', 2e6), text: 'a.jpg 1954 KB', address: 'blob:a.jpg' },
    { download: picked('a.html', 'text/html'), text: 'a.html', address: null },
    { download: picked('a.svg', 'image/svg+xml'), text: 'a.svg', address: null },
    { download: picked('a.unknown', ''), text: 'a.unknown', address: null },
    { download: picked('a.docx', 'application/vnd.openxmlformats'), text: 'a.docx', address: 'blob:a.docx' },
  ])('links "$text" to $address', async ({ download, text, address }) => {
    const link: HTMLElement = (await render(() => download)).nativeElement.querySelector('a');
    const texts = [...link.querySelectorAll('.text > *')].map((part) => part.textContent);
    expect(texts.join(' ')).toBe(text);
    if (address) expect(link.getAttribute('href')).toContain(address);
    else expect(link.hasAttribute('href')).toBe(false);
  });

  it('links to no picked file on a phone, where it would take the place of the app', async () => {
    vi.stubGlobal('Capacitor', { getPlatform: () => 'android' });
    const { nativeElement } = await render(() => picked('a.png', 'image/png'), { showImagePreview: true });
    expect(nativeElement.querySelector('img').src).toBe('blob:a.png');
    expect(nativeElement.querySelector('a').hasAttribute('href')).toBe(false);
  });

  it('keeps one address for a picked file for as long as it shows it', async () => {
    const download = signal(picked('a.png', 'image/png'));
    const fixture = await render(download, { showImagePreview: true });
    expect(fixture.nativeElement.querySelector('img').src).toBe('blob:a.png');
    download.set(picked('b.png', 'image/png'));
    await fixture.whenStable();
    fixture.destroy();
    expect(createObjectURL).toHaveBeenCalledTimes(2);
    expect(revokeObjectURL.mock.calls).toEqual([['blob:a.png'], ['blob:b.png']]);
  });

  it('hands the file back for removal without opening it', async () => {
    const download = { name: 'Menu', url: '/menu' };
    await render(() => download, { displayRemoveBtn: true });
    const button = controlNamed('Delete: Menu');
    button.click();
    expect(onDeleted.mock.calls).toEqual([[download]]);
    expect(button.closest('a')).toBeNull();
  });
});
