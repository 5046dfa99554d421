/*
 * Turns a module, a competence or a plain tile into the one shape that the details drawer shows.
 * Most fields pass through unchanged; the type label, the badge and the downloads are worked out
 * here. Texts come from the i18n service that the caller passes in, so no injection is needed.
 */
import { FileLink, I18nService } from '@app/core';
import { ItemStatus, TileDetailType, detailTypeIcons, isStatus } from '@app/tiles';
import { BadgeType } from '@app/ui';
import { LearningItemDetails, StatusBadge } from './learning-item-details.models';

/**
 * Fields with the same name and type on both sides. They are optional, so the compiler does not
 * notice when one is added here but forgotten in the returned object.
 */
type CopiedField =
  | 'description'
  | 'tags'
  | 'isCompleted'
  | 'allowLearnerRating'
  | 'learnerSelfRating'
  | 'allowTraineeUpload'
  | 'traineeUploads'
  | 'qrCodeUrl'
  | 'launchUrl'
  | 'assignmentCategory'
  | 'complianceLocations';

/** A module, a competence or, for all other items, their tile. */
export interface LearningItemSource extends Pick<LearningItemDetails, CopiedField> {
  id: number | null;
  type?: string;
  title: string;
  /** Tiles have only the text. */
  status?: ItemStatus | string | null;
  isOverdue?: boolean;
  isFavourite?: boolean | null;
  dueDate?: Date | null;
  downloads?: FileLink[];
  /**
   * Competences bring their files in these two fields, modules in `downloads`.
   */
  supportingDocuments?: FileLink[];
  managerSupportDocument?: FileLink;
}

export function mapLearningItemDetails(source: LearningItemSource, i18n: I18nService): LearningItemDetails {
  const { id, type = '', title, isOverdue } = source;
  // A bare text has no value to compare, so it is dropped and the item gets no badge. A status
  // object with an empty label gets none either.
  const status = typeof source.status === 'string' ? null : source.status;
  return {
    id: id!,
    type,
    title,
    header: {
      typeLabel: getTypeLabel(type, i18n),
      typeIcon: detailTypeIcons[type],
      isFavourite: source.isFavourite,
      status,
      isOverdue,
    },
    badge: status?.label ? getStatusBadge(status, i18n, isOverdue) : undefined,
    details: { dueDate: source.dueDate },
    description: source.description,
    downloads: getLearningItemDownloads(source),
    tags: source.tags,
    isCompleted: source.isCompleted,
    allowLearnerRating: source.allowLearnerRating,
    learnerSelfRating: source.learnerSelfRating,
    allowTraineeUpload: source.allowTraineeUpload,
    traineeUploads: source.traineeUploads,
    qrCodeUrl: source.qrCodeUrl,
    launchUrl: source.launchUrl,
    assignmentCategory: source.assignmentCategory,
    complianceLocations: source.complianceLocations,
  };
}

/** Operators may have a word of their own for a type. */
const getTypeLabel = (type: string, i18n: I18nService): string =>
  i18n.translateKnown(`label.${type}`) || i18n.translateKnown(`tile.${type}`);

/**
 * Being complete outranks being overdue: an overdue item with COMPLETE gets the ordinary status
 * badge, one with INCOMPLETE the overdue badge. A value that matches neither leaves both flags
 * false.
 */
function getStatusBadge({ label, value }: ItemStatus, i18n: I18nService, isOverdue = false): StatusBadge {
  const isCompleted = isStatus(value, 'common.complete', i18n);
  const isIncomplete = isStatus(value, 'common.incomplete', i18n);
  const type = isOverdue && !isCompleted ? BadgeType.Overdue : BadgeType.Status;
  return { type, label, isCompleted, isIncomplete };
}

const downloadsSectionLabels: Readonly<Record<string, string | undefined>> = {
  [TileDetailType.Module]: 'common.downloads',
  [TileDetailType.Competence]: 'common.title.supporting-files',
};

/**
 * The label depends on there being files, so an empty list never gets a heading.
 */
function getLearningItemDownloads(source: LearningItemSource): LearningItemDetails['downloads'] {
  const files = getFiles(source);
  return { files, label: files?.length ? downloadsSectionLabels[source.type!] : undefined };
}

/**
 * Modules without files give null, competences an empty array. The manager's document comes last,
 * in a new array, so that the source's own list is not changed.
 */
function getFiles({
  type,
  downloads,
  supportingDocuments = [],
  managerSupportDocument,
}: LearningItemSource): FileLink[] | null {
  if (type === TileDetailType.Module) return downloads?.length ? downloads : null;
  if (type !== TileDetailType.Competence) return null;
  return managerSupportDocument ? [...supportingDocuments, managerSupportDocument] : supportingDocuments;
}
