import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { provideAssistantServer } from '../testing';
import { provideAssistantTranslations } from '../translations';
import { AiButtonService } from './ai-button.service';
import { FullAssistantButtonComponent } from './full-assistant-button.component';
import { FullAssistantComponent } from './full-assistant.component';

describe('the elements of the assistant', () => {
  const user = { hasPermissions: true, hasSmartAssistant: true };

  beforeEach(() => {
    user.hasPermissions = true;
    TestBed.configureTestingModule({
      providers: [
        provideAssistantServer(),
        provideAssistantTranslations(),
        { provide: ASSISTANT_CONFIGURATION, useValue: { app: 'orvelpavo' } },
        { provide: AssistantUserService, useValue: user },
      ],
    });
  });

  it('tell for four seconds that something has been done', async () => {
    vi.useFakeTimers();
    const reporting = signal(false);
    const onReported = vi.fn();
    const { nativeElement } = TestBed.createComponent(FullAssistantButtonComponent, {
      bindings: [inputBinding('reporting', reporting), outputBinding('reportingChange', onReported)],
    });
    const hasNote = () => !!nativeElement.shadowRoot.querySelector('.note');
    reporting.set(true);
    await vi.advanceTimersByTimeAsync(3900);
    expect(hasNote()).toBe(true);
    await vi.advanceTimersByTimeAsync(200);
    expect(hasNote()).toBe(false);
    expect(onReported.mock.calls).toEqual([[false]]);
  });

  it.each([
    { event: 'the page goes elsewhere', happen: () => history.pushState(null, '', '#schedule') },
    {
      event: 'a link leads to the page below it',
      happen: () => {
        const link = Object.assign(document.createElement('a'), { href: location.href });
        link.onclick = (click) => click.preventDefault();
        document.body.append(link);
        link.click();
        link.remove();
      },
    },
  ])('close the panel when $event', async ({ happen }) => {
    vi.useFakeTimers();
    const buttons = TestBed.inject(AiButtonService);
    const { href } = location;
    buttons.toggleAssistantVisibility();
    await vi.advanceTimersByTimeAsync(1000);
    expect(buttons.assistantOpened()).toBe(true);
    happen();
    await vi.advanceTimersByTimeAsync(300);
    expect(buttons.assistantOpened()).toBe(false);
    history.replaceState(null, '', href);
  });

  it('show nothing to those who may not use it', async () => {
    user.hasPermissions = false;
    await TestBed.configureTestingModule({ imports: [FullAssistantComponent] }).compileComponents();
    const button = TestBed.createComponent(FullAssistantButtonComponent);
    const panel = TestBed.createComponent(FullAssistantComponent);
    TestBed.inject(AiButtonService).toggleAssistantVisibility();
    await Promise.all([button.whenStable(), panel.whenStable()]);
    expect(button.nativeElement.hidden).toBe(true);
    expect(panel.nativeElement.hasAttribute('data-open')).toBe(false);
  });
});
