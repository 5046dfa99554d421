/*
 * Lets a template ask whether two dates fall on the same day, through `isSameDay`.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { isSameDay } from '@app/core';

@Pipe({ name: 'orvelSameDate' })
export class SameDatePipe implements PipeTransform {
  transform(first: Date, second: Date): boolean {
    return isSameDay(first, second);
  }
}
