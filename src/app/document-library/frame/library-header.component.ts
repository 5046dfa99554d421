import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLinks, SettingsService } from '@app/core';
import { TabsComponent, ViewHeaderComponent } from '@app/ui/components';
import { DocumentLibraryTab, buildDocumentLibraryTabs } from './document-library-tabs';

/** The head of each section of the library, with the way to the others. */
@Component({
  selector: 'orvel-library-header',
  imports: [TabsComponent, ViewHeaderComponent],
  template: `
    <orvel-view-header title="menu.document">
      @if (tabs().length) {
        <orvel-tabs headerBottomSlot [tabs]="tabs()" (onSelectTab)="setActiveTab($event)" />
      }
    </orvel-view-header>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LibraryHeaderComponent {
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);

  readonly activeTab = input.required<DocumentLibraryTab>();

  protected readonly tabs = computed(() => buildDocumentLibraryTabs(this.settingsService, this.activeTab()));

  protected setActiveTab(key: string): void {
    void this.router.navigateByUrl(NavigationLinks[key as DocumentLibraryTab].link);
  }
}
