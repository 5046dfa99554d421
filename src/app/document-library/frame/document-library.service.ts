import { Injectable, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { I18nService, PlatformService, SessionService } from '@app/core';
import { Tile, TileHeight, isStatus, toBackgroundImage } from '@app/tiles';
import { NoticeboardCategory, NoticeboardItem } from '../noticeboards/noticeboard.models';

export enum TileViewType {
  Card = 'card',
  List = 'list',
}

/** Where the browser keeps what was searched for last, page by page. */
export enum DocumentLibrarySearchKey {
  DOCUMENTS_LIBRARY = 'document-library-search',
  CATEGORIES = 'categories-search',
  NOTICEBOARD = 'noticeboard-search',
  SUBCATEGORY = 'subcategory-search',
}

/** Stands in addresses for the category of the notices that have none. */
export const NO_CATEGORY = -1;

/** What the pages of the library share, and remember while the user moves between them. */
@Injectable({ providedIn: 'root' })
export class DocumentLibraryService {
  private readonly i18n = inject(I18nService);
  private readonly router = inject(Router);

  private readonly tilesViewType = signal(TileViewType.Card);
  readonly tileViewType = this.tilesViewType.asReadonly();

  readonly isMobile = inject(PlatformService).isMobile;
  readonly tileWidth = computed(() => (this.isMobile() ? '100%' : TileHeight.tile265));
  /** Rows need more room than cards. */
  readonly viewWidth = computed(() =>
    this.isMobile() || this.tileViewType() === TileViewType.Card ? this.tileWidth() : TileHeight.tile420,
  );

  constructor() {
    inject(SessionService).ended$.subscribe(() => this.setViewType(TileViewType.Card));
  }

  setViewType(viewType: TileViewType): void {
    this.tilesViewType.set(viewType);
  }

  getCategoryBackground({ backgroundURL }: NoticeboardCategory): string {
    return toBackgroundImage(backgroundURL);
  }

  getCategorySubtitle({ unreadItems, signoffRequiredItems }: NoticeboardCategory): string[] {
    return [
      { label: 'noticeboard.status-unread', count: unreadItems },
      { label: 'common.sign-off-requiring', count: signoffRequiredItems },
    ]
      .filter(({ count }) => count)
      .map(({ label, count }) => `${this.i18n.translate(label)} (${count})`);
  }

  getSearcherPlaceholder(): string {
    const noticeboard = this.i18n.translate('label.noticeboard');
    return this.i18n.translate('document-library.search', { noticeboard });
  }

  isRead({ status }: Partial<Tile>): boolean {
    return isStatus(status, 'noticeboard.read-status-value', this.i18n);
  }

  isTileOfThisCategory({ category }: NoticeboardItem, title: string): boolean {
    return category === title;
  }

  navigateToNoticeboard({ id, slugTitle = '' }: Partial<Tile>): void {
    this.openNotices([id], slugTitle);
  }

  navigateToNoticeboardCategory({ id, title }: NoticeboardCategory): void {
    this.clearSearchValues(DocumentLibrarySearchKey.CATEGORIES);
    this.openNotices(['categories', id || NO_CATEGORY], title);
  }

  navigateToSubcategory({ id, title }: NoticeboardCategory): void {
    this.clearSearchValues(DocumentLibrarySearchKey.CATEGORIES);
    this.clearSearchValues(DocumentLibrarySearchKey.SUBCATEGORY);
    this.openNotices(['subcategory', id], title);
  }

  setSearchValue(key: DocumentLibrarySearchKey, text: string): void {
    localStorage.setItem(key, text);
  }

  getSearchValue(key: DocumentLibrarySearchKey): string | null {
    return localStorage.getItem(key) || null;
  }

  clearSearchValues(key?: DocumentLibrarySearchKey): void {
    for (const each of key ? [key] : Object.values(DocumentLibrarySearchKey)) localStorage.removeItem(each);
  }

  private openNotices(path: unknown[], title: string): void {
    // The pages decode the title once more than the router does.
    const queryParams = title ? { title: encodeURIComponent(title) } : {};
    void this.router.navigate(['/document-library/noticeboards', ...path], { queryParams });
  }
}
