import { isBeforeToday, readDate } from '@app/core';
import { ItemStatus } from '@app/tiles';
import { ModuleFile, OnlineModuleDetails, OnlineModuleTileDetails } from './online-module.models';

export interface OnlineModuleReply {
  id: number;
  resource_type: string;
  status?: ItemStatus | null;
  title: string;
  description?: string | null;
  due_date?: string | null;
  image_url?: string | null;
  certificate_url?: string | null;
  exam_result?: string | null;
  favourite?: boolean;
  launch_url?: string | null;
  url?: string | null;
  downloads?: ModuleFile[] | null;
}

export function mapToModuleDetails(reply: OnlineModuleReply): OnlineModuleDetails {
  const module = mapCommonFields(reply);
  return { ...module, id: reply.id, isOverdue: isBeforeToday(module.dueDate) };
}

export function mapToModuleTileDetails(reply: OnlineModuleReply): OnlineModuleTileDetails {
  const module = mapCommonFields(reply);
  return { ...module, url: reply.url, isOverdue: !!module.dueDate && module.dueDate < new Date() };
}

const mapCommonFields = (reply: OnlineModuleReply) => ({
  type: reply.resource_type,
  status: reply.status,
  title: reply.title,
  description: reply.description,
  dueDate: readDate(reply.due_date),
  imageUrl: reply.image_url,
  certificateUrl: reply.certificate_url,
  examResult: reply.exam_result,
  isFavourite: reply.favourite,
  launchUrl: reply.launch_url,
  downloads: reply.downloads ?? undefined,
});

/** A file without a name can be opened, too. */
export const toNamedFile = <File extends ModuleFile>(file: File): File => ({
  ...file,
  name: file.name ?? '',
});
