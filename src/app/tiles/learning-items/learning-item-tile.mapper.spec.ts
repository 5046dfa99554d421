import { TestBed } from '@angular/core/testing';
import { I18nService, LearningSection } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { Tile } from '../model/tile';
import { LearningItemReply, LearningItemTileMapper } from './learning-item-tile.mapper';

const module = (item: Partial<LearningItemReply> = {}): LearningItemReply => ({
  id: 7,
  title: 'Food safety',
  resource_type: 'module',
  ...item,
});

describe('LearningItemTileMapper', () => {
  let mapper: LearningItemTileMapper;

  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    mapper = TestBed.inject(LearningItemTileMapper);
  });

  it('fills a tile from a required item', () => {
    const item = module({
      resource_type: 'external_training',
      title: 'Barista (basics)',
      description: 'Two hours',
      status: 'Incomplete',
      location: 'Bar',
      time: '10:00',
      due_date: '2024-05-03T18:00:00',
      image_url: 'cup.png',
      url: '/launch/7',
      favourite: true,
      extras: {
        appraiser: 'Ana',
        first_block_id: 3,
        completed_percentage: 40,
        classification_name: 'Coffee',
        start_date: '2024-05-01',
        end_date: null,
        score: 0,
      },
    });
    expect(mapper.mapLearningItemToTile(item, LearningSection.Required)).toEqual({
      id: 7,
      type: 'external-training',
      title: 'Barista (basics)',
      slugTitle: 'Barista%20_-_basics_--_',
      assignmentCategory: 'Required',
      description: 'Two hours',
      status: 'Incomplete',
      isOverdue: false,
      location: 'Bar',
      time: '10:00',
      dueDate: new Date(2024, 4, 3),
      imageUrl: 'cup.png',
      url: '/launch/7',
      commentCount: 0,
      isFavourite: true,
      appraiser: 'Ana',
      completedPercentage: 40,
      score: 0,
      challengeEndDate: null,
      extras: { classification: 'Coffee', startDate: new Date(2024, 4, 1), endDate: null },
    });
  });

  it.each([
    { due_date: '2024-05-01', status: 'Unread', isOverdue: true },
    { due_date: '2024-05-01T23:59:00', status: 'INCOMPLETE', isOverdue: true },
    { due_date: '2024-05-01', status: 'Sin leer', isOverdue: true },
    { due_date: '2024-05-01', status: 'Complete', isOverdue: false },
    { due_date: '2024-05-02', status: 'Unread', isOverdue: false },
    { due_date: null, status: 'Unread', isOverdue: false },
  ])('tells whether "$status" and due on $due_date is overdue: $isOverdue', ({ isOverdue, ...item }) => {
    TestBed.inject(I18nService).overwriteTranslation('noticeboard.status-unread', 'Sin leer');
    expect(mapper.mapLearningItemToTile(module(item)).isOverdue).toBe(isOverdue);
  });

  it.each<{ item: Partial<LearningItemReply>; tile: Partial<Tile> }>([
    {
      item: { resource_type: 'challenge', image_url: '' },
      tile: { imageUrl: '/assets/images/shared/empty-states-illustrations/challenge-thumbnail.png' },
    },
    { item: { image_url: '' }, tile: { imageUrl: '' } },
    { item: { resource_type: 'bitesize_resource' }, tile: { isBitesizeLearning: true } },
    { item: { resource_type: 'knowledge_check', extras: { first_block_id: 3 } }, tile: { firstBlockId: 3 } },
  ])('shows what only some items have: $item', ({ item, tile }) => {
    expect(mapper.mapLearningItemToTile(module(item))).toMatchObject(tile);
  });

  it('shows a training session alike in every list', () => {
    const session = module({
      resource_type: 'training_session',
      subtitle: 'With Ana',
      status: 'Incomplete',
      due_date: '2024-05-01',
      start_date: '2024-05-01T09:00:00',
      image_url: 'cup.png',
    });
    const tile: Tile = {
      id: 7,
      type: 'training-session',
      title: 'Food safety',
      slugTitle: 'Food%20safety',
      description: 'With Ana',
      status: '',
      dueDate: new Date(2024, 4, 1),
      url: '/v1/lxp/training-session/7',
      extras: { startDate: new Date(2024, 4, 1, 9), endDate: null },
    };
    expect(mapper.mapLearningItemToTile(session)).toEqual(tile);
    expect(mapper.mapScheduleItemToTile(session)).toEqual(tile);
  });

  it.each<{ item: Partial<LearningItemReply>; tile: Partial<Tile> }>([
    {
      item: { due_date: '2024-05-01', status: 'Unread', image_url: 'cup.png' },
      tile: { isOverdue: undefined, imageUrl: undefined },
    },
    { item: { resource_type: 'goal' }, tile: { completedPercentage: 0 } },
    { item: { extras: { completed_percentage: 0 } }, tile: { completedPercentage: null } },
    {
      item: {
        resource_type: 'training_session_booking',
        start_date: '2024-05-09',
        extras: { classification_name: 'Coffee', start_date: '2024-05-03' },
      },
      tile: {
        type: 'training-session',
        isBooking: true,
        extras: { startDate: new Date(2024, 4, 3), endDate: null },
      },
    },
  ])('shows on the schedule, of $item: $tile', ({ item, tile }) => {
    const scheduled = mapper.mapScheduleItemToTile(module(item));
    expect(scheduled).toEqual({ ...scheduled, ...tile });
  });

  it('keeps the brackets in the address of completed content, which opens with them', () => {
    const item = { learning_item_id: 9, title: '(Green) tea', resource_type: 'bitesize_resource' };
    expect(mapper.mapCompletedLearningItemToTile(item)).toMatchObject({
      id: 9,
      type: 'bitesize-resource',
      slugTitle: '%28Green%29%20tea',
      isBitesizeLearning: true,
    });
  });
});
