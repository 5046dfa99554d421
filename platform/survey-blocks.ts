import type { Block, Survey } from './data/surveys.ts';

export interface Answer {
  question_id: number;
  content: unknown;
}

/** What somebody has answered before, by the number of the question and what the survey was about. */
type KnownAnswers = Record<string, unknown>;

/** What the answers are about, where a survey can be taken more than once. */
type Subject = Record<string, string>;

const keyOf = (questionId: number, subject: Subject) => [questionId, ...Object.values(subject)].join('/');

/** Where a survey stands with this block. */
export function findBlock<Kind extends Survey>(surveys: Kind[], id: string) {
  for (const survey of surveys) {
    const index = survey.blocks.findIndex((block) => String(block.id) === id);
    const block = survey.blocks[index];
    if (block) return { survey, block, next: survey.blocks[index + 1] };
  }
  return undefined;
}

/** The block as the app gets it, with the answers that are there. */
export const blockReply = (block: Block, known: KnownAnswers, isLast: boolean, subject: Subject = {}) => ({
  ...block,
  finish_the_survey: isLast,
  questions: block.questions.map((question) => ({
    ...question,
    answer: known[keyOf(question.id, subject)] ?? null,
  })),
});

/** All questions of a survey as one block. */
export const surveyReply = ({ id, blocks }: Survey, known: KnownAnswers) =>
  blockReply({ id, questions: blocks.flatMap(({ questions }) => questions) }, known, true);

/** Keeps the answers, unless one that is required is missing. Returns what is wrong. */
export function keepAnswers(block: Block, answers: Answer[], known: KnownAnswers, subject: Subject = {}) {
  const contentOf = (id: number) => answers.find(({ question_id }) => question_id === id)?.content ?? null;
  const missing = block.questions.filter(
    ({ id, required }) =>
      required && [contentOf(id)].flat().every((content) => content === null || content === ''),
  );
  if (!missing.length) {
    for (const { id } of block.questions) known[keyOf(id, subject)] = contentOf(id);
  }
  return Object.fromEntries(missing.map(({ id }) => [id, ['is required']]));
}
