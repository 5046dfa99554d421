/** Completion of appraisals, workbooks, competences and collections. */
export enum CompletionStatus {
  Incompleted = 'INCOMPLETE',
  Completed = 'COMPLETE',
}

/** A status as services send it with an item's details. */
export interface ItemStatus {
  /** What the user reads. */
  label: string;
  /** The same in any language. */
  value: string;
}

export const isCompletedStatus = (status: ItemStatus | null | undefined) =>
  status?.value?.toUpperCase() === CompletionStatus.Completed;
