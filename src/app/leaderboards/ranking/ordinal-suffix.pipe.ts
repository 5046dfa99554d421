import { Pipe, PipeTransform } from '@angular/core';

const SUFFIXES = ['th', 'st', 'nd', 'rd'];

/** What English writes behind the number of a position. */
@Pipe({ name: 'ordinalSuffix' })
export class OrdinalSuffixPipe implements PipeTransform {
  transform(position?: number | null): string {
    if (!position) return '';
    const isTeen = Math.floor((position % 100) / 10) === 1;
    return (!isTeen && SUFFIXES[position % 10]) || 'th';
  }
}
