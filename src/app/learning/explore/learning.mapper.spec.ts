/*
 * Checks how replies become tiles: the type, the slug, the dates, and what the trending and
 * curated lists leave out. Cases vary one base reply and compare only the fields they name.
 */
import { LearningMapper } from './learning.mapper';

const ITEM = { id: 7, resource_type: 'additional_learning', sub_resource_type: 'video', title: 'Wine' };

describe('LearningMapper', () => {
  // Lima is five hours behind UTC, so a day that starts at local midnight is 05:00Z. Reading the
  // date as UTC would fail here.
  beforeEach(() => void vi.stubEnv('TZ', 'America/Lima'));

  // In the slug a space becomes "%20", "(" becomes "_-_" and ")" becomes "_--_". The time 14:30 is
  // dropped from `created_on`.
  it.each([
    { reply: {}, tile: { type: 'additional-learning', isBitesizeLearning: false, createdOn: null } },
    {
      reply: { resource_type: 'bitesize_resource' },
      tile: { type: 'bitesize-resource', isBitesizeLearning: true },
    },
    { reply: { title: 'Food (safety)' }, tile: { slugTitle: 'Food%20_-_safety_--_' } },
    { reply: { created_on: '2024-03-05T14:30' }, tile: { createdOn: new Date('2024-03-05T05:00Z') } },
    { reply: { available_to: '2024-03-05' }, tile: { availableTo: new Date('2024-03-05T05:00Z') } },
  ])('makes $tile of $reply', ({ reply, tile }) => {
    expect(LearningMapper.mapToLearningTile({ ...ITEM, ...reply })).toMatchObject(tile);
  });

  it('says nothing of the length of an item in the trending lists, nor of a kind that is missing', () => {
    // The length and the launch are filled in on purpose, so that 0 and undefined prove that the
    // mapper overrides them.
    const trending = { ...ITEM, sub_resource_type: '', duration: 12, launched: true };
    const tile = { durationMins: 0, launched: undefined };
    expect(LearningMapper.mapToTrendingTile(trending)).toMatchObject({ ...tile, learningType: null });
    expect(LearningMapper.mapToZunoCuratedTile(trending)).toMatchObject({ ...tile, learningType: '' });
  });
});
