import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'arraylength' })
export class ArrayLengthPipe implements PipeTransform {
  transform(list: readonly unknown[] | null | undefined): number {
    return list?.length ?? 0;
  }
}
