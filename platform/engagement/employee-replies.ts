/*
 * Turns a person into the two shapes that replies carry. The longer one spreads the short one and
 * adds to it, so a field added to the short one appears in both.
 */
import { chatIdOf } from '../data/chats.ts';
import { fullName, type Person } from '../data/people.ts';

/** Somebody as lists have them. */
export const personReply = (person: Person) => ({
  id: person.id,
  full_name: fullName(person),
  name_initials: `${person.firstName[0]}${person.lastName[0] ?? ''}`,
  job_name: person.job || null,
  avatar_url: person.portrait ?? null,
  company_name: person.house.name,
  chat_id: person.hasNoChat ? null : chatIdOf(person),
});

/**
 * A person without an account gets 0 remaining recognitions and a review_enabled of false, not
 * null.
 */
export const employeeReply = (person: Person) => ({
  ...personReply(person),
  company_id: person.house.id,
  phone: person.phone ?? null,
  rating_avg: person.reviews?.average ?? null,
  reviews_count: person.reviews?.count ?? 0,
  recognitions_count: person.recognitionsCount ?? 0,
  remaining_recognitions_count: person.account?.remainingRecognitions ?? 0,
  review_enabled: person.account?.acceptsReviews ?? false,
});
