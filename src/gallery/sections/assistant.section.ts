import {
  APP_ID,
  ApplicationRef,
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  inject,
} from '@angular/core';
import { createApplication } from '@angular/platform-browser';
import { provideAssistantTranslations } from '../../assistant/translations';
import { KitComponent } from '../assistant/kit.component';

/** The assistant's kit in an application and a shadow root of its own, as on the app's pages. */
@Component({
  selector: 'gallery-assistant',
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AssistantSection {
  private application?: ApplicationRef;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(DestroyRef).onDestroy(() => this.application?.destroy());
    void this.start(host);
  }

  private async start(host: HTMLElement): Promise<void> {
    this.application = await createApplication({
      providers: [{ provide: APP_ID, useValue: 'assistant' }, provideAssistantTranslations()],
    });
    this.application.bootstrap(KitComponent, host.appendChild(document.createElement('div')));
  }
}
