import { Pipe, PipeTransform } from '@angular/core';
import { FileLink } from '@app/core';
import { QuestionAnswer } from './questionnaire.models';

/** The file of an answer, as lists of files take it. */
@Pipe({ name: 'fileAnswerToFileUrls' })
export class FileAnswerToFileUrlsPipe implements PipeTransform {
  transform(answer: QuestionAnswer | null | undefined): FileLink[] | undefined {
    return answer?.filename && answer.answer
      ? [{ name: answer.filename, url: String(answer.answer) }]
      : undefined;
  }
}
