/** A colleague as lists of people show them. */
export interface CompanyUser {
  /** Their number at the engagement service. */
  id: number;
  name: string;
  jobTitle: string;
  initials: string;
  avatarUrl: string;
  company: string;
  /** None when they don't use the chat. */
  chatUserId?: string;
}
