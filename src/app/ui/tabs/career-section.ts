/** The sections of the career area beside its lists of learning. The values are keys of `NavigationLinks`. */
export enum CareerSection {
  Appraisals = 'Appraisals',
  Workbooks = 'Workbooks',
  Competences = 'Competences',
  Goals = 'Goals',
  Map = 'Map',
  Evaluations = 'Evaluations',
  CareerCompleted = 'CareerCompleted',
}
