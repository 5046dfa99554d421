import { I18nService } from '@app/core';
import { NoticeboardCategory, NoticeboardItem } from './noticeboard.models';

/** The parts of a category, in the order of their first notices, and what there is to do in each. */
export function toSubcategories(
  notices: readonly NoticeboardItem[],
  i18n: I18nService,
): NoticeboardCategory[] {
  const unread = ['Unread', i18n.translate('noticeboard.status-unread')]; // here capitals matter
  const subcategories = new Map<number, NoticeboardCategory>();
  for (const { subcategoryId: id, subcategoryTitle: title, status, signoffRequired } of notices) {
    if (!id || !title) continue;
    const subcategory = subcategories.get(id) ?? {
      id,
      title,
      backgroundURL: '',
      unreadItems: 0,
      signoffRequiredItems: 0,
    };
    subcategory.unreadItems += Number(unread.includes(status));
    subcategory.signoffRequiredItems += Number(signoffRequired);
    subcategories.set(id, subcategory);
  }
  return [...subcategories.values()];
}
