import { readDay } from '@app/core';
import { ModuleFile } from '@app/learning';
import { toSlugTitle } from '@app/tiles';
import { NoticeboardCategory, NoticeboardItem } from './noticeboard.models';

export interface NoticeboardReply {
  id: number;
  title?: string | null;
  due_date?: string | null;
  expiry_date?: string | null;
  description?: string | null;
  resource_type: string;
  status?: string | null;
  category_id?: number | null;
  category?: string | null;
  subcategory_id?: number | null;
  subcategory?: string | null;
  favourite?: boolean;
  signoff_required?: boolean;
  launch_url?: string | null;
  bookmarked?: unknown;
  category_image?: unknown;
  archived?: unknown;
  published?: unknown;
  branch_data?: unknown;
}

export function noticeboardMapper(reply: NoticeboardReply): NoticeboardItem {
  const title = reply.title ?? '';
  return {
    id: reply.id,
    title,
    slugTitle: toSlugTitle(title),
    dueDate: readDay(reply.due_date),
    expiryDate: readDay(reply.expiry_date),
    description: reply.description ?? '',
    type: reply.resource_type,
    status: reply.status ?? '',
    categoryId: reply.category_id ?? null,
    category: reply.category ?? '',
    subcategoryId: reply.subcategory_id ?? null,
    subcategoryTitle: reply.subcategory ?? '',
    isFavourite: !!reply.favourite,
    signoffRequired: !!reply.signoff_required,
    launchUrl: reply.launch_url ?? '',
    bookmarked: reply.bookmarked,
    categoryImage: reply.category_image,
    archived: reply.archived,
    published: reply.published,
    branchData: reply.branch_data,
  };
}

export interface NoticeboardCategoryReply {
  id: number | null;
  title: string;
  url?: string | null;
  unread_items?: number;
  signoff_required?: number;
}

export const mapNoticeboardCategory = (reply: NoticeboardCategoryReply): NoticeboardCategory => ({
  id: reply.id,
  title: reply.title,
  backgroundURL: reply.url ?? '',
  unreadItems: reply.unread_items ?? 0,
  signoffRequiredItems: reply.signoff_required ?? 0,
});

export const mapModuleFile = ({ name, url, type }: ModuleFile): ModuleFile => ({ name, url, type });
