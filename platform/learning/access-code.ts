import type { User } from '../data/people.ts';

/** Opens learning content outside the app. Each operator has its own. */
export const accessCode = ({ id, account }: User) => `${account.learningOperator.learningId}-${id}`;
