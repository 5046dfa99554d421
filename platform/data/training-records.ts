/** What somebody has learnt in another company, and may copy into their records here. */
export interface TrainingRecords {
  id: number;
  /** The number of the person. */
  owner: number;
  job: string;
  branch: string;
  company: string;
}

export const trainingRecords = (): TrainingRecords[] => [
  { id: 1, owner: 1201, job: 'Runner', branch: 'Old Port', company: 'Café Sorolla' },
  {
    id: 2,
    owner: 1201,
    job: 'Breakfast waiter',
    branch: 'Airport',
    company: 'Hijos de Tomás & Remedios Hospitality, Catering and Events of the Levante Coast <S.L.>',
  },
];
