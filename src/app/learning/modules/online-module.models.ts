import { FileLink } from '@app/core';
import { ItemStatus } from '@app/tiles';

export interface ModuleFile extends FileLink {
  /** "download" or "certificate". */
  type: string;
}

export interface ModuleDownload extends ModuleFile {
  /** Tells whether it was read, in the service's words. */
  status: string;
}

interface OnlineModule {
  type: string;
  status?: ItemStatus | null;
  title: string;
  description?: string | null;
  dueDate: Date | null;
  imageUrl?: string | null;
  certificateUrl?: string | null;
  examResult?: string | null;
  isFavourite?: boolean;
  launchUrl?: string | null;
  downloads?: ModuleFile[];
}

export interface OnlineModuleDetails extends OnlineModule {
  id: number;
  /** From the day after it was due. */
  isOverdue: boolean;
}

export interface OnlineModuleTileDetails extends OnlineModule {
  url?: string | null;
  /** From the moment when it was due. */
  isOverdue: boolean;
}
