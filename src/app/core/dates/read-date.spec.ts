import { readDate } from './read-date';

describe('readDate', () => {
  beforeEach(() => void vi.stubEnv('TZ', 'America/Lima'));

  it.each([
    { text: '2024-05-01', moment: '2024-05-01T05:00:00.000Z' },
    { text: '2024-05-01T18:30:00', moment: '2024-05-01T23:30:00.000Z' },
    { text: '2024-05-01T18:30:00Z', moment: '2024-05-01T18:30:00.000Z' },
    { text: 'soon', moment: undefined },
    { text: null, moment: undefined },
  ])('reads "$text" in Lima as $moment', ({ text, moment }) => {
    expect(readDate(text)?.toISOString()).toBe(moment);
  });
});
