import { ComponentFixture, TestBed } from '@angular/core/testing';
import { NotificationService } from '@app/core';
import { provideTexts, textOf } from '@app/core/testing';
import { ToastComponent } from './toast.component';

describe('ToastComponent', () => {
  let fixture: ComponentFixture<ToastComponent>;
  let notifications: NotificationService;
  const toasts = () => [...(fixture.nativeElement as HTMLElement).querySelectorAll('.toaster')];
  const messages = () => toasts().map(textOf);

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    notifications = TestBed.inject(NotificationService);
    fixture = TestBed.createComponent(ToastComponent);
  });

  it('lists the newest first, whichever the user closes', () => {
    for (const message of ['A', 'B', 'C']) notifications.showToast('info', message);
    fixture.detectChanges();
    expect(messages()).toEqual(['C', 'B', 'A']);
    toasts()[1].querySelector('button')!.click();
    fixture.detectChanges();
    expect(messages()).toEqual(['C', 'A']);
  });

  it('closes without taking the focus, and without ending a search as a click elsewhere does', () => {
    const onClick = vi.fn();
    document.addEventListener('click', onClick);
    document.body.append(fixture.nativeElement);
    notifications.showToast('info', 'Sent');
    fixture.detectChanges();
    const button = toasts()[0].querySelector('button')!;
    const press = new MouseEvent('mousedown', { bubbles: true, cancelable: true });
    button.dispatchEvent(press);
    button.click();
    fixture.detectChanges();
    document.removeEventListener('click', onClick);
    expect([press.defaultPrevented, onClick.mock.calls, messages()]).toEqual([true, [], []]);
  });

  it.each(['its button', 'its time'])('gives the keyboard back when %s closes it', (end) => {
    const opener = document.createElement('button');
    document.body.append(opener, fixture.nativeElement);
    for (const message of ['A', 'B']) notifications.showToast('success', message);
    fixture.detectChanges();
    opener.focus();
    const [newer, older] = toasts().map((toast) => toast.querySelector('button')!);
    newer.focus();
    older.focus();
    if (end === 'its button') older.click();
    else vi.advanceTimersByTime(notifications.timeoutMs);
    fixture.detectChanges();
    expect(document.activeElement).toBe(opener);
    opener.remove();
  });

  it('tells the same once at a time, and again for as long as the first time', () => {
    const { timeoutMs } = notifications;
    notifications.showToast('success', 'Sent');
    vi.advanceTimersByTime(timeoutMs - 1);
    notifications.showToast('info', 'Sent');
    notifications.showToast('success', 'Sent');
    vi.advanceTimersByTime(timeoutMs - 1);
    fixture.detectChanges();
    expect(toasts().map(({ className }) => className)).toEqual([
      'toaster toaster--success',
      'toaster toaster--info',
    ]);
  });

  it('shows the text of a key, and markup without its scripts', () => {
    notifications.showToast('success', 'common.error');
    notifications.showToast('error', '404 Not Found<br><p onclick="alert(1)">Gone</p>');
    fixture.detectChanges();
    const [error, success] = toasts();
    expect(error.querySelector('.message')?.innerHTML).toBe('404 Not Found<br><p>Gone</p>');
    expect(success.textContent).toContain('An error has occurred');
  });
});
