/**
 * The raw shape of one explore item; both dates may be missing or null, so readers must allow for
 * gaps.
 */
export interface ExploreItemReply {
  id: number;
  resource_type: string;
  sub_resource_type: string;
  title: string;
  image_url?: string;
  top_points?: number;
  tags?: string[];
  created_on?: string | null;
  available_to?: string | null;
  favourite?: boolean;
  /** In minutes. */
  duration?: number;
  optional_author?: string;
  status?: string;
  launched?: boolean;
}
