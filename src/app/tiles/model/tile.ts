/** Any item of content, as every list of the app shows it. Producers fill what they know. */
export interface Tile {
  /** Null for an external link without one. */
  id: number | null;
  /** The kind of item, which decides how it is drawn. Feed items have none. */
  type?: string;
  feedItemType?: 'post' | 'recognition' | 'review';
  /** The kind of content, such as "video" or "pdf". */
  learningType?: string | null;
  /** The same as the service writes it, in the list of favourites. */
  resourceType?: string;
  /** The list that the item was fetched for: "Required" or "Recommended". */
  assignmentCategory?: string;
  title: string;
  subTitle?: string;
  /** The label of a download or a certificate. */
  name?: string;
  /** The title as a segment of an address. */
  slugTitle?: string;
  description?: string | null;
  icon?: string;

  /** What the service says, in English or in the user's language. */
  status?: string;
  /** The value behind the status, where the service sends both. It goes first. */
  statusValue?: string;
  isCompleted?: boolean;
  launched?: boolean;
  isOverdue?: boolean;
  /** 0 to 100. */
  completedPercentage?: number | null;
  score?: number | null;
  isLocked?: boolean;
  /** What a collection holds, and how much of it the user has done. */
  totalItems?: number;
  completedItems?: number;
  /** The place in a collection, from 1. */
  sortOrder?: number;
  isFavourite?: boolean | null;
  isBooking?: boolean;
  firstBlockId?: number;
  commentCount?: number;
  signoffRequired?: boolean;

  /** Orders and labels the tile: due, published, starting, uploaded … */
  dueDate?: Date | null;
  time?: string;
  challengeStartDate?: Date | null;
  challengeEndDate?: Date | null;

  location?: string;
  appraiser?: string;
  reviewer?: string;
  author?: string;
  durationMins?: number;
  isBitesizeLearning?: boolean;
  imageUrl?: string;
  /** The same, for items of a collection that are drawn over their picture. */
  backgroundUrl?: string;
  url?: string;
  /** Where an external link leads. */
  link?: string;
  topPoints?: string[];
  tags?: string[] | null;
  /** Of a recipe; both times in minutes. */
  prepTime?: number;
  cookingTime?: number;
  allergies?: { name: string }[];
  createdOn?: Date | null;
  availableTo?: Date | null;
  extras?: TileExtras;

  isJob?: boolean;
  tileActionButton?: boolean;
  notShift?: boolean;
  shiftStartDate?: string;
  shiftEndDate?: string;
  shifts?: TileShift[];
  shiftUnit?: string;
  jobPosition?: string;
  jobColor?: string;
  onBreak?: boolean;
  isNextHoliday?: boolean;
  noHolidays?: boolean;
  holidayStartDate?: string;
  holidayEndDate?: string;
  daysToHoliday?: number;
  totalDays?: number;
  holidayBalance?: number;
  isShiftProposal?: boolean;
  /** Whether the proposal can still be answered. */
  isCurrent?: boolean;
  /** The user's answer: a `ShiftProposalStatus`. */
  statusProposalEmployee?: number;
  idProposal?: number;
  idStaffProposal?: number;
  workstation?: string;
  comments?: string | null;
  requestUser?: string;
  creationUser?: string;
  finishedShift?: boolean;
  clockins?: string;
  /** In seconds. */
  workedTime?: number;
  breakTimes?: string;

  assignedOpenDeviationCount?: number;
  complianceLocations?: ComplianceLocation[];
  totalComplianceUpdates?: number;
}

export interface TileExtras {
  startDate?: Date | null;
  endDate?: Date | null;
  classification?: string;
  commentsCount?: number;
  likesCount?: number;
  dislikesCount?: number;
  isLiked?: boolean;
  isDisliked?: boolean;
  hasVacancy?: boolean;
  /** How many people can still come to the session. Not every list tells it. */
  availablePlaces?: number;
  isWaitingListEnabled?: boolean;
  hasAttended?: boolean;
}

/** One shift of the day that a next-shift tile shows. */
export interface TileShift {
  /** Start and end, as shown. */
  time: string;
  jobPosition?: string;
  jobColor?: string;
  startDate: string;
  unit?: string;
}

export interface ComplianceLocation {
  name: string;
  url: string;
  updates: number;
}
