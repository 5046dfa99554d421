/** An employee: the signed-in user, or a colleague as others see them. */
export interface UserInfo {
  /** Their number at the engagement service; without it the user's identifier on the operator platform. */
  id?: number | string;
  email: string;
  department: string;
  name: string;
  jobTitle: string;
  /** The branch that they belong to. */
  site: string;
  startDate?: Date;
  initials: string;
  phone?: string;
  avatarUrl: string;
  companyName: string;
  ratingAvg?: number;
  recognitionsCount: number;
  reviewsCount: number;
  /** How many recognitions they may still give. */
  remainingRecognitionsCount?: number;
  chatUserId?: string;
  chatUserToken?: string;
  chatUserTeamId?: string;
  /** The team whose members they find when they look for somebody to write to. */
  chatUserSearchTeamId?: string;
  companyId?: number;
  /** Their identifier on the operator platform. */
  osId?: number | string;
  /** Whether they accept reviews by customers. */
  reviewEnabled?: boolean;
  jobRoleTags?: string[];
}

/** Somebody with whom training records can be shared. */
export interface ShareRecordsUser {
  firstName: string;
  lastName: string;
  jobTitle: string;
  branchName: string;
  companyName: string;
  copyTrainingUrl: string;
}
