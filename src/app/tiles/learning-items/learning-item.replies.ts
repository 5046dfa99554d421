/** An item of the learning service's lists. */
export interface LearningItemReply {
  id: number;
  title: string;
  resource_type: string;
  subtitle?: string;
  description?: string;
  status?: string;
  location?: string;
  time?: string;
  due_date?: string | null;
  start_date?: string | null;
  end_date?: string | null;
  image_url?: string;
  url?: string;
  comment_count?: number;
  favourite?: boolean;
  extras?: {
    appraiser?: string;
    first_block_id?: number;
    completed_percentage?: number | null;
    classification_name?: string;
    start_date?: string | null;
    end_date?: string | null;
    score?: number | null;
  } | null;
}

/** What the completed list says of optional learning and of bitesize content. */
export interface CompletedLearningItemReply {
  learning_item_id: number;
  title: string;
  resource_type: string;
  sub_resource_type?: string;
  image_url?: string;
  favourite?: boolean;
  status?: string;
}
