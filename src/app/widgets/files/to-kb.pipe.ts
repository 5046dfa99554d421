import { Pipe, PipeTransform } from '@angular/core';
import { bytesToKilobytes } from './kilobytes';

/** A size in bytes as whole kilobytes: "640 kB". */
@Pipe({ name: 'toKB' })
export class ToKBPipe implements PipeTransform {
  transform(bytes: number): string {
    return `${Math.round(bytesToKilobytes(bytes))} kB`;
  }
}
