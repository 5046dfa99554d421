import { Pipe, PipeTransform } from '@angular/core';

/** Joins the elements from a position on. */
@Pipe({ name: 'join' })
export class JoinPipe implements PipeTransform {
  transform(list: readonly unknown[] | null | undefined, separator?: string, start = 0): string {
    return list?.slice(start).join(separator) ?? '';
  }
}
