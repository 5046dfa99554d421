/*
 * The longer texts of news items and the comments below them, both looked up by the id of the
 * item. An id may be missing from either record, and readers then get undefined. The texts are
 * constants, whereas the comments come from a function, so each call returns new arrays that can
 * be changed without touching another caller's, with times counted from that call.
 */
import { hoursAgo, zonedTime } from './dates.ts';

export interface NewsComment {
  /**
   * The name as displayed, not an identifier.
   */
  user: string;
  comment: string;
  /**
   * Within an item the times run backwards from the first comment, as with 3 and then 20 hours ago
   * for 701.
   */
  submit_date: string;
}

/** What the items say; the others have their description only. */
export const newsContents: Record<number, string | undefined> = {
  701: `
    <p>From next month we welcome the teams of <b>Hotel Mirador</b> and the <b>harbour brasserie</b>. Sixty-two colleagues, two kitchens and one very good view. Here is who they are and how to reach them.</p>
    <iframe src="//www.youtube.com/embed/aqz-KE-bpKQ" title="A walk through both houses" width="560" height="315"></iframe>
    <h2>Hotel Mirador</h2>
    <p>Forty rooms above the old town, open all year. Ask for Inés at the reception if you would like to see the house.</p>
    <h2>The harbour brasserie</h2>
    <p>Fish at noon, oysters until midnight. Your staff card gives you a third off.</p>`,
  702: `
    <style>* { display: none }</style>
    <p>Six new dishes start on Thursday. Read the <a href="https://www.casa-alameda.example/allergens">allergen notes</a> before your next shift.</p>
    <ul><li>Pumpkin ravioli with sage</li><li>Venison with quince</li><li>Fig tart</li></ul>`,
};

/**
 * Item 702 uses these seven twice, which makes 14 comments, dated one to 14 days back. The three
 * authors rotate by index, and since seven isn't a multiple of three, a repeated wish gets another
 * author: the first is Mei Tanaka's at index 0 and José Núñez's at index 7.
 */
const AUTUMN_WISHES = [
  'The fig tart sells itself.',
  'Which wine goes with the venison?',
  'Table nine asked for the ravioli recipe twice.',
  'Can we have the notes in Italian as well?',
  'Please mark the quince as <b>contains sulphites</b>.',
  'Tasting at five today, before the evening shift.',
  'The Marina kitchen sends bread.',
];

/** The newest first. */
export const newsComments = (): Record<number, NewsComment[] | undefined> => ({
  701: [
    {
      user: 'Marco Bellini',
      comment: 'Hotel Mirador has the best breakfast terrace in town. Can we swap shifts there?',
      submit_date: hoursAgo(3),
    },
    { user: 'Amara Okafor', comment: 'Welcome! The Marina kitchen sends bread.', submit_date: hoursAgo(20) },
  ],
  702: [...AUTUMN_WISHES, ...AUTUMN_WISHES].map((comment, index) => ({
    user: ['Mei Tanaka', 'José Núñez', 'Maximiliane-Charlotte von Hohenstein-Waldburg'][index % 3],
    comment,
    submit_date: zonedTime(-1 - index, '16:20'),
  })),
  703: [{ user: 'Jonas Lindqvist', comment: 'Well done, all of you.', submit_date: zonedTime(-8, '11:05') }],
  706: ['Finally!', 'Is there decaf?', 'There is.', 'Thank you.', 'Try it with oat milk.'].map(
    (comment, index) => ({ user: 'Bo', comment, submit_date: zonedTime(-10 - index, '08:10') }),
  ),
});
