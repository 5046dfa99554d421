/** An item of explore learning on its own page. */
export interface LearningDetails {
  id: number;
  title: string;
  /** As the service writes it: "additional_learning" or "bitesize_resource". */
  resourceType: string;
  /** A `LearningResourceType`. */
  subResourceType?: string;
  description?: string | null;
  imageUrl?: string;
  topPoints?: string[];
  tags?: string[] | null;
  videoUrl: string;
  linkUrl: string;
  fileName?: string | null;
  createdOn: Date | null;
  availableTo: Date | null;
  favourite?: boolean;
  durationMins?: number;
  author?: string | null;
  status?: string;
}

/** Tells where an item opens. Asking for it counts as having opened the item. */
export interface LearningLaunch {
  learningId: number;
  traineeId: number;
  launchUrl: string;
  subResourceType: string;
  launchedOn: Date | null;
}
