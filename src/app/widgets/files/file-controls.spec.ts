import { Component, input, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { PlatformName, PlatformService } from '@app/core';
import { chooseFiles, controlNamed, provideTexts } from '@app/core/testing';
import { DragDropComponent } from './drag-drop.component';
import { FileUploadComponent } from './file-upload.component';

const getPhoto = vi.hoisted(() => vi.fn());
vi.mock('@capacitor/camera', () => ({
  Camera: { getPhoto },
  CameraResultType: { Base64: 'base64' },
  CameraSource: { Camera: 'CAMERA' },
}));

@Component({
  imports: [DragDropComponent, FileUploadComponent, ReactiveFormsModule],
  template: `
    <orvel-drag-drop
      [formControl]="dragDrop"
      [multiple]="multiple()"
      [maxKBFileSize]="1000"
      (fileError)="errors.push($event)"
    />
    <orvel-file-upload
      [formControl]="upload"
      [multiple]="multiple()"
      [maxKBFileSize]="1000"
      [fileUrls]="[{ name: 'Menu.pdf', url: 'https://files.example/7' }]"
      (fileError)="errors.push($event)"
      (fileUploadedRemoved)="removed.push($event)"
    />
  `,
})
class FormComponent {
  readonly multiple = input(true);
  readonly dragDrop = new FormControl<File[] | null>(null);
  readonly upload = new FormControl<File[] | File | null>(null);
  readonly errors: string[] = [];
  readonly removed: File[] = [];
}

async function render({
  multiple = true,
  platform = 'web',
}: { multiple?: boolean; platform?: PlatformName } = {}) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockResolvedValue(platform);
  const fixture = TestBed.createComponent(FormComponent, {
    bindings: [inputBinding('multiple', () => multiple)],
  });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const [dragDrop, upload] = page.querySelectorAll<HTMLInputElement>('input[type=file]');
  return { fixture, page, dragDrop, upload, form: fixture.componentInstance };
}

const file = (name: string, size = 1) => new File([new Uint8Array(size)], name);
const LIMIT = 1000 * 1024;
const TOO_BIG = 'Maximum allowed size is';
const WRONG_TYPE = 'Invalid file type';

describe('file controls', () => {
  it.each([
    { picked: [file('Scan.PDF', LIMIT), file('a.b.png')], errors: [] },
    {
      picked: [file('Menu.pdf'), file('Big.pdf', LIMIT + 1)],
      errors: [`${TOO_BIG} 1MB`, `${TOO_BIG} 1000KB`],
    },
    { picked: [file('archive.do'), file('Menu.pdf')], errors: [WRONG_TYPE, WRONG_TYPE] },
    { picked: [file('notes', LIMIT + 1)], errors: [WRONG_TYPE, `${TOO_BIG} 1000KB`] },
    { picked: [file('notes'), file('Big.pdf', LIMIT + 1)], errors: [`${TOO_BIG} 1MB`, WRONG_TYPE] },
  ])('take a pick whole or not at all: $picked.0.name, $errors', async ({ picked, errors }) => {
    const { form, dragDrop, upload } = await render();
    const earlier = [file('Earlier.pdf')];
    form.dragDrop.setValue(earlier);
    form.upload.setValue(earlier);
    await chooseFiles(picked, dragDrop);
    await chooseFiles(picked, upload);
    expect(form.errors).toEqual(errors);
    const files = errors.length ? earlier : picked;
    expect([form.dragDrop.value, form.upload.value]).toEqual([files, files]);
    // A form that is still waiting for its stored files would take a reported change for their removal.
    const isChanged = !errors.length;
    expect([form.dragDrop.dirty, form.upload.dirty]).toEqual([isChanged, isChanged]);
    expect(form.dragDrop.touched && form.upload.touched).toBe(true);
  });

  it('hold one file where only one is allowed', async () => {
    const { fixture, page, form, dragDrop, upload } = await render({ multiple: false });
    const menu = file('Menu.pdf', 1500);
    await chooseFiles([menu, menu], upload);
    await chooseFiles([menu], dragDrop);
    await chooseFiles([menu], upload);
    await chooseFiles([menu], upload);
    const error = 'Only single file upload is allowed';
    expect(form.errors).toEqual([error, error]);
    await fixture.whenStable();
    expect(page.textContent).toContain('1 kB');
    const button = page.querySelector<HTMLElement>('orvel-fab-button')!;
    expect([dragDrop.disabled, button.inert]).toEqual([true, true]);

    for (const control of page.querySelectorAll('orvel-drag-drop, orvel-file-upload')) {
      controlNamed('Delete: Menu.pdf', control).click();
    }
    await fixture.whenStable();
    expect([dragDrop.disabled, button.inert]).toEqual([false, false]);
    expect(form.removed).toEqual([menu]);
  });

  it('remove only the file that was tapped', async () => {
    const { fixture, page, form } = await render();
    const photos = [file('image.jpg'), file('image.jpg')];
    form.dragDrop.setValue(photos);
    form.upload.setValue(photos);
    await fixture.whenStable();
    for (const control of page.querySelectorAll('orvel-drag-drop, orvel-file-upload')) {
      controlNamed('Delete: image.jpg', control).click();
    }
    expect(form.dragDrop.value).toEqual([photos[1]]);
    expect(form.upload.value).toEqual([photos[1]]);
  });

  it('differ in what an emptied form means', async () => {
    const { fixture, page, form } = await render();
    form.dragDrop.setValue([file('Menu.pdf')]);
    form.upload.setValue(file('Menu.pdf'));
    await fixture.whenStable();
    expect(page.querySelectorAll('li')).toHaveLength(2);
    form.dragDrop.reset();
    form.upload.reset();
    await fixture.whenStable();
    expect(page.querySelector('li')!.closest('orvel-drag-drop')).not.toBeNull();
    expect(page.querySelectorAll('li')).toHaveLength(1);
  });

  it('take a photo on Android, which the form may still refuse', async () => {
    vi.setSystemTime('2024-05-01T10:20:30.123Z');
    const { fixture, page, form } = await render({ platform: 'android' });
    form.dragDrop.setValue([file('Menu.pdf')]);
    const button = controlNamed('Take a photo', page);

    getPhoto.mockRejectedValueOnce(new Error('User cancelled photos app'));
    button.click();
    await fixture.whenStable();
    expect(form.dragDrop.value).toHaveLength(1);

    getPhoto.mockResolvedValueOnce({ base64String: btoa('photo'), format: 'jpeg' });
    button.click();
    await vi.waitFor(() => expect(form.dragDrop.value![0].name).toBe('IMG-2024-05-01T10-20-30-123Z.jpg'));
    const [photo] = form.dragDrop.value!;
    expect([photo.type, await photo.text()]).toEqual(['image/jpeg', 'photo']);
    expect(form.dragDrop.valid).toBe(true);
    form.dragDrop.setValue([photo, file('Big.jpg', LIMIT + 1)]);
    expect(form.dragDrop.errors).toEqual({ invalidSize: `${TOO_BIG} 1MB` });
  });

  it.each<{ platform: PlatformName; name: string; size?: number; gives: string }>([
    { platform: 'web', name: 'Menu.pdf', gives: 'the own copy' },
    { platform: 'ios', name: 'Menu.pdf', gives: 'https://files.example/7' },
    { platform: 'ios', name: 'New.pdf', gives: 'the own copy' },
    { platform: 'web', name: 'Menu.pdf', size: 0, gives: 'https://files.example/7' },
  ])('give $name back on $platform: $gives', async ({ platform, name, size, gives }) => {
    const given = vi.fn();
    vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
      given(this.href.startsWith('blob:') && this.download === name && 'the own copy');
    });
    vi.spyOn(window, 'open').mockImplementation((address) => (given(address), window));
    const { fixture, page, form } = await render({ platform });
    form.upload.setValue(file(name, size));
    await fixture.whenStable();
    controlNamed(`Download: ${name}`, page).click();
    await vi.waitFor(() => expect(given).toHaveBeenCalledExactlyOnceWith(gives));
  });
});
