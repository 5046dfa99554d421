/** What a unit asks whoever comes or goes, in the service's own words. */
export interface WorkClimateQuestion {
  QuestionId: number;
  Question: string;
  /** Asks for yes or no. All others are answered by a face. */
  IsHealthQuestion: boolean;
}

export interface WorkClimateAnswer {
  WorkClimateQuestionId: number;
  Assessment: number | null;
  EmployeeId: number;
  UnitId: number;
}
