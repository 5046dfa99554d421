import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import {
  SurveyAnswerContent,
  SurveyBlock,
  SurveyEmployee,
  SurveyOption,
  SurveyPeriod,
  SurveyQuestion,
} from './survey-block.models';

/** A block, and what it is about if it belongs to an evaluation. */
export interface SurveyBlockReadReply {
  block: {
    id: number;
    title?: string | null;
    introduction?: string | null;
    description?: string | null;
    anonymous_message?: string | null;
    finish_the_survey?: boolean | null;
    hide_title?: boolean | null;
    questions: SurveyQuestionReply[];
  };
  employee?: SurveyEmployeeReply | null;
  period?: SurveyPeriodReply | null;
}

interface SurveyQuestionReply {
  id: number;
  question_type: string;
  title: string;
  description?: string | null;
  required?: boolean | null;
  multiple?: boolean | null;
  min_choices?: number | null;
  max_choices?: number | null;
  number_of_answers?: number | null;
  image?: string | null;
  options: { id: number | string; content: string }[];
  answer?: SurveyAnswerContent;
}

interface SurveyEmployeeReply {
  id: number;
  avatar_url?: string | null;
  full_name: string;
  name_initials?: string | null;
}

interface SurveyPeriodReply {
  id: number;
  start_date: string;
  end_date: string;
}

@Injectable({ providedIn: 'root' })
export class SurveyBlockMapper implements Mapper<SurveyBlockReadReply, SurveyBlock> {
  map({ block, employee, period }: SurveyBlockReadReply): SurveyBlock {
    return {
      id: block.id,
      title: block.title,
      introduction: block.introduction,
      description: block.description,
      anonymousMessage: block.anonymous_message,
      finishTheSurvey: block.finish_the_survey,
      hideTitle: block.hide_title,
      questions: block.questions.map(toSurveyQuestion),
      employee: employee ? toSurveyEmployee(employee) : undefined,
      period: period ? toSurveyPeriod(period) : undefined,
    };
  }
}

const toSurveyQuestion = (question: SurveyQuestionReply): SurveyQuestion => ({
  id: question.id,
  questionType: question.question_type,
  title: question.title,
  description: question.description,
  isRequired: question.required,
  isMultiple: question.multiple,
  minChoices: question.min_choices,
  maxChoices: question.max_choices,
  numberOfAnswers: question.number_of_answers,
  image: question.image,
  options: question.options.map(({ id, content }): SurveyOption => ({ key: id, label: content })),
  answer: question.answer,
});

const toSurveyEmployee = (employee: SurveyEmployeeReply): SurveyEmployee => ({
  id: employee.id,
  avatarUrl: employee.avatar_url,
  fullName: employee.full_name,
  nameInitials: employee.name_initials,
});

const toSurveyPeriod = ({ id, start_date, end_date }: SurveyPeriodReply): SurveyPeriod => ({
  id,
  startDate: start_date,
  endDate: end_date,
});
