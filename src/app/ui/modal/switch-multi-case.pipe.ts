import { Pipe, PipeTransform } from '@angular/core';

/** Lets one case of a template's `@switch` serve several values: gives the value when the list holds it. */
@Pipe({ name: 'switchMultiCase' })
export class SwitchMultiCasePipe implements PipeTransform {
  transform(values: readonly string[], value: string): string {
    return values.includes(value) ? value : '';
  }
}
