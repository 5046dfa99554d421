import type { LearningItem } from './assignments.ts';
import { zonedTime } from './dates.ts';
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

/** Has yet to open, and is in no other list until then. */
export const comingChallenge: LearningItem = {
  id: 360,
  resource_type: 'challenge',
  title: 'Ten tables, one waiter',
  status: 'Incomplete',
  url: '',
  image_url: picture('table-setting'),
  extras: { start_date: zonedTime(2, '12:00'), end_date: zonedTime(20, '12:00') },
};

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
      'challenge/324',
      'challenge/360',
      'appraisal/336',
      'collection/352',
    ],
  },
  340: {
    tags: [],
    content: [
      'additional_learning/502',
      'additional_learning/510',
      'additional_learning/504',
      'challenge/341',
    ],
    isOrdered: true,
  },
  352: {
    image_url: picture('coffee'),
    tags: ['Coffee', 'Bar'],
    content: ['module/323', 'module/311'],
  },
};
