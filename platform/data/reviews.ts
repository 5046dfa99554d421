import { hoursAgo } from './dates.ts';
import { HOTEL, people } from './people.ts';

interface Guest {
  id: number;
  name: string;
}

/** What a guest says about somebody who works here. */
export interface Review {
  id: number;
  guest: Guest | null;
  /** Who has looked after the guest. */
  employee: number;
  rating: number;
  comment: string;
  created_at: string;
  response: { message: string; created_at: string } | null;
  main_company: { id: number; name: string; avatar_url: string | null };
  likes_count: number;
  likedBy: number[];
}

const DAY = 24;

const GUESTS = ['Helena Brandt', 'Rafael Duarte', 'Sun-hee Park', 'Margaret O’Neill', 'Luca Ferri'].map(
  (name, index) => ({ id: 5001 + index, name }),
);

const WORDS = [
  'Our flight was late and the kitchen had closed. We still got soup, bread and a table by the window.',
  'Warm welcome and honest advice about the wine. A little loud near the door.',
  'Remembered my allergy from last year. I have never felt so safe in a restaurant.',
  'Forty years married, and the song we danced to was playing.',
  'Fast, friendly and very patient with three tired children.',
];

const ANSWER = 'Thank you. The table by the window is yours whenever you land late again.';

/** As many for each person as their profile says, the newest first. */
export const reviews = (): Review[] =>
  people()
    .flatMap((person) =>
      Array.from({ length: person.reviews?.count ?? 0 }, (_, index) => {
        const age = 8 + index * 2 * DAY + (person.id % 10);
        return {
          guest: GUESTS[index % GUESTS.length],
          employee: person.id,
          rating: index % 3 === 1 ? 4 : 5,
          comment: WORDS[index % WORDS.length],
          created_at: hoursAgo(age),
          response: index % 4 ? null : { message: ANSWER, created_at: hoursAgo(age - 1) },
          main_company: { ...HOTEL, avatar_url: null },
          likes_count: (index * 5 + 14) % 17,
          likedBy: [],
        };
      }),
    )
    .sort((one, other) => other.created_at.localeCompare(one.created_at))
    .map((review, index, all) => ({
      ...review,
      id: all.length - index,
      guest: index === 3 ? null : review.guest, // of a guest who has since asked to be forgotten
    }));
