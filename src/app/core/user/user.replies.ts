/** The user at the learning service. */
export interface LearnerReply {
  forename: string;
  surname?: string | null;
  email?: string | null;
  department?: string | null;
  job_title?: string | null;
  branch?: string | null;
  start_date?: string | null;
  job_role_tags?: string[];
}

/** Anybody at the engagement service. The chat token and team come only with the user's own record. */
export interface EmployeeReply {
  id: number;
  full_name?: string;
  name_initials?: string;
  company_id?: number;
  company_name?: string | null;
  job_name?: string | null;
  phone?: string | null;
  avatar_url?: string | null;
  rating_avg?: number | null;
  recognitions_count?: number | null;
  reviews_count?: number | null;
  remaining_recognitions_count?: number;
  review_enabled?: boolean | null;
  chat_id?: string;
  chat_token?: string;
  chat_team_id?: string;
  chat_search_team_id?: string;
}

/** The user's account on the operator platform. */
export interface PlatformUserReply {
  id: number | string;
  firstName: string;
  lastName?: string | null;
  email?: string | null;
  employeeJobTitle?: string | null;
}

/** What the user may do with a colleague. */
export interface EmployeeActionsReply {
  can_recognize: boolean;
  can_chat: boolean;
}

export interface ShareRecordsUserReply {
  first_name: string;
  last_name: string;
  job_title: string;
  branch_name: string;
  company_name: string;
  copy_training_url: string;
}
