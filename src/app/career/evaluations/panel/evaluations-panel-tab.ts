/** The tabs of the panel, as notifications name them in the address. */
export enum EvaluationsPanelTab {
  received = 'received',
  given = 'given',
  /** For those who manage others. */
  toReview = 'toReview',
  /** What the user can still give. */
  pending = 'pending',
}
