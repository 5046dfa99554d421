import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';

/** "Ana Lopez" becomes "AL". */
@Injectable({ providedIn: 'root' })
export class InitialsMapper implements Mapper<string | null | undefined, string> {
  map(name?: string | null): string {
    const [first = '', second = ''] = name?.split(' ') ?? [];
    return first.charAt(0) + second.charAt(0);
  }
}
