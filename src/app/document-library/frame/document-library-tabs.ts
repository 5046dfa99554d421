import { NavigationLinks, SettingsService } from '@app/core';
import { TabItem } from '@app/ui';

/** The sections of the library. The values are keys of `NavigationLinks`. */
export enum DocumentLibraryTab {
  Noticeboard = 'Noticeboard',
  ModuleDownloads = 'ModuleDownloads',
  RecipeBook = 'RecipeBook',
  Certificates = 'Certificates',
  Documents = 'Documents',
}

/** The sections that the operator has switched on: none without the learning product. */
export function buildDocumentLibraryTabs(
  settings: SettingsService,
  activeTab: DocumentLibraryTab,
): TabItem[] {
  if (!settings.isSettingEnabled('zuno')) return [];
  const isOn: Record<DocumentLibraryTab, boolean> = {
    Noticeboard: settings.isSettingEnabled('noticeboardCategories'),
    ModuleDownloads: true,
    RecipeBook: settings.isSettingEnabled('recipeCards'),
    Certificates: true,
    Documents: !!settings.products?.kivEnabled,
  };
  return Object.values(DocumentLibraryTab)
    .filter((key) => isOn[key])
    .map((key) => ({ key, label: NavigationLinks[key].name, active: key === activeTab }));
}
