import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts, writeInto } from '@app/core/testing';
import { SurveyBlockComponent } from './survey-block.component';
import { SurveyBlockValidity, SurveyQuestion } from './survey-block.models';

const OPTIONS = ['Wine', 'Coffee', 'Complaints', 'Closing', 'Opening'].map((label, index) => ({
  key: 50 + index,
  label,
}));

const SEVERAL = { questionType: 'type_close_custom', isMultiple: true };

/** A block of one question, and what is known of its answer after each step. */
async function ask(
  question: Partial<SurveyQuestion>,
  inputs: { isReadOnly?: true; noAnswerFace?: true } = {},
) {
  TestBed.configureTestingModule({ providers: provideTexts() });
  const reports: unknown[] = [];
  const report = ({ valid, blockAnswers }: SurveyBlockValidity) =>
    reports.push(valid && blockAnswers!.push_answers[0].content);
  const questions = [{ id: 5, title: 'What is it?', options: OPTIONS, questionType: '', ...question }];
  const fixture = TestBed.createComponent(SurveyBlockComponent, {
    bindings: [
      inputBinding('surveyBlock', () => ({ id: 4, questions })),
      ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
      outputBinding('onValid', report),
    ],
  });
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  return {
    page,
    reports,
    chosen: () => [...page.querySelectorAll<HTMLInputElement>(':checked')].map((input) => input.value),
    async choose(...names: string[]) {
      for (const name of names) controlNamed(name, page).click();
      await fixture.whenStable();
    },
  };
}

describe('SurveyBlockComponent', () => {
  it.each<{ question: Partial<SurveyQuestion>; choices: string[]; reports: unknown[] }>([
    { question: { questionType: 'type_close' }, choices: ['Fairly happy'], reports: [null, 4] },
    {
      question: { questionType: 'type_close', isRequired: true },
      choices: ['Very sad'],
      reports: [false, 1],
    },
    { question: { questionType: 'type_close_custom', answer: 51 }, choices: ['Wine'], reports: [51, '50'] },
    {
      question: { questionType: 'type_close_with_value', answer: 52 },
      choices: ['Happy'],
      reports: [52, 54],
    },
    {
      question: { questionType: 'type_enps', isRequired: true, answer: 0 },
      choices: ['10'],
      reports: [0, 10],
    },
    { question: SEVERAL, choices: ['Closing', 'Wine'], reports: [[], [53], [50, 53]] },
    { question: { ...SEVERAL, answer: [51] }, choices: ['Coffee'], reports: [[51], []] },
    { question: { questionType: 'type_unheard_of', answer: 'Yes' }, choices: [], reports: ['Yes'] },
    { question: { questionType: 'type_unheard_of', isRequired: true }, choices: [], reports: [false] },
  ])('reports $reports for $choices of $question', async ({ question, choices, reports }) => {
    const block = await ask(question);
    await block.choose(...choices);
    expect(block.reports).toEqual(reports);
  });

  it('reports what is typed', async () => {
    const { page, reports } = await ask({ questionType: 'type_open', isRequired: true });
    const field = controlNamed<HTMLTextAreaElement>('What is it?', page);
    for (const text of ['Soup', '']) writeInto(field, text);
    expect(reports).toEqual([false, 'Soup', false]);
  });

  it('lets people not say how they are', async () => {
    const { choose, reports } = await ask(
      { questionType: 'type_close', isRequired: true },
      { noAnswerFace: true },
    );
    await choose('No answer');
    expect(reports).toEqual([false, 0]);
  });

  it('says how many options are wanted, once some were chosen', async () => {
    const { choose, page, reports } = await ask({
      ...SEVERAL,
      isRequired: true,
      minChoices: 2,
      maxChoices: 3,
      numberOfAnswers: 2,
    });
    const message = () => page.querySelector('[aria-live]')!.textContent.trim();
    expect(page.textContent).toContain('2 answers required');
    expect(message()).toBe('');
    const messages: string[] = [];
    for (const name of ['Wine', 'Wine', 'Closing', 'Coffee', 'Opening', 'Wine']) {
      await choose(name);
      messages.push(message());
    }
    const tooFew = 'Select at least 2';
    expect(messages).toEqual([
      tooFew,
      'Field required. Please complete it.',
      tooFew,
      '',
      '',
      'Select at most 3',
    ]);
    expect(reports.at(-2)).toEqual([51, 53, 54]);
    expect(reports.at(-1)).toBe(false);
  });

  it.each<{ question: Partial<SurveyQuestion>; chosen: string[] }>([
    { question: { questionType: 'type_close_with_value', answer: 52 }, chosen: ['3'] },
    { question: { questionType: 'type_enps', answer: 0 }, chosen: ['0'] },
    { question: { questionType: 'type_close_custom', answer: 51 }, chosen: ['51'] },
  ])('shows the answer to $question, closed', async ({ question, chosen }) => {
    const block = await ask(question, { isReadOnly: true });
    expect(block.chosen()).toEqual(chosen);
    expect(block.page.querySelector('input:enabled')).toBeNull();
    expect(block.reports).toEqual([false]);
  });
});
