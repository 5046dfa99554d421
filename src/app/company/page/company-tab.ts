/** The tabs of the company page. The values stand in its address. */
export enum CompanyTab {
  questions = 'questions',
  suggestions = 'suggestions',
  colleagues = 'colleagues',
}
