import { picture } from './pictures.ts';

interface Collection {
  description?: string;
  image_url?: string;
  tags: string[];
  /** Named as in the bookmarks. Those that a person doesn't have are left out. */
  content: string[];
  /** Each item waits for the one before it. */
  isOrdered?: boolean;
}

/** What is in the collections that people are given, by their numbers. */
export const collections: Record<number, Collection | undefined> = {
  325: {
    description:
      '<p>Everything that makes the first weeks easier, in the order in which you need it. Two hours a week are enough.</p>',
    image_url: picture('team'),
    tags: ['Welcome'],
    content: [
      'module/311',
      'module/312',
      'module/313',
      'module/302',
      'bitesize_resource/506',
      'additional_learning/501',
      'knowledge_check/303',
      'training_session_booking/305',
      'external_training/328',
      'goal/304',
      'appraisal/336',
      'collection/352',
    ],
  },
  340: {
    tags: [],
    content: ['additional_learning/502', 'additional_learning/510', 'additional_learning/504'],
    isOrdered: true,
  },
  352: {
    image_url: picture('coffee'),
    tags: ['Coffee', 'Bar'],
    content: ['module/323', 'module/311'],
  },
};
