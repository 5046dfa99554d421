import { documentAddress } from './documents.ts';

export interface Attachment {
  filename: string;
  attachment_url: string;
}

/** What the learning service tells of somebody's competence beyond its lists. */
export interface Competence {
  description?: string;
  supporting_document_filename?: string;
  supporting_document_url?: string;
  standard_competence_attachments?: Attachment[];
  allow_trainee_upload: boolean;
  trainee_uploads?: (Attachment & { id: number })[];
  allow_learner_rating: boolean;
  learner_self_rating: number;
  qr_code_url?: string;
  tags?: string[];
}

const attachment = (filename: string, file: string): Attachment => ({
  filename,
  attachment_url: documentAddress(file),
});

const qrCode = (id: number) => `https://zuno.example.com/evaluate/competence/${id}?by=manager`;

/** Some for each state, by the numbers that the items have in the lists. */
export const competences: Record<number, Competence> = {
  339: {
    description:
      '<p>Recommends a wine for each course, explains the choice in one sentence and offers an alternative without alcohol.</p>',
    supporting_document_filename: 'What Jonas looks at.pdf',
    supporting_document_url: documentAddress('dessert-wines.pdf'),
    standard_competence_attachments: [
      attachment('Dessert wines.pdf', 'dessert-wines.pdf'),
      attachment('Tasting course.pptx', 'plating.pptx'),
    ],
    allow_trainee_upload: true,
    trainee_uploads: [{ id: 9401, ...attachment('My first wine list.png', 'latte-art.png') }],
    allow_learner_rating: true,
    learner_self_rating: 0.6,
    qr_code_url: qrCode(339),
    tags: [
      'Wine',
      'Service',
      'Front of house',
      'Selling without pushing',
      'Alcohol-free pairings',
      'Dessert',
      'Cellar',
      'Regions of Spain',
      'Glasses and decanters',
      'Evening shift',
      'Terrace',
      'Level two',
    ],
  },
  343: {
    description: '<p>From the pass to table twelve, without a thumb on the rim.</p>',
    allow_trainee_upload: true,
    trainee_uploads: [],
    allow_learner_rating: false,
    learner_self_rating: 0,
  },
  344: {
    allow_trainee_upload: true,
    trainee_uploads: [
      { id: 9402, ...attachment('Signed by Amara.pdf', 'dessert-wines.pdf') },
      { id: 9403, ...attachment('Signed by Amara.pdf', 'dessert-wines.pdf') },
    ],
    allow_learner_rating: true,
    learner_self_rating: 1,
    qr_code_url: qrCode(344),
  },
  // Nothing but a title.
  345: { allow_trainee_upload: false, allow_learner_rating: false, learner_self_rating: 0 },
};

/** How people may rate themselves, in no order. */
export const companyRating = [
  { id: 3, sort_order: 3, rating_value: 3, text: 'I can do it alone on a quiet evening' },
  { id: 1, sort_order: 1, rating_value: 1, text: 'I have seen it done' },
  { id: 2, sort_order: 2, rating_value: 2, text: 'I can do it with help' },
  { id: 5, sort_order: 5, rating_value: 5, text: 'I can teach it' },
  { id: 4, sort_order: 4, rating_value: 4, text: 'I can do it when it is full' },
];
