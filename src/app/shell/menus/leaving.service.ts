import { Injectable, inject } from '@angular/core';
import { UnsentTextsService } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { firstValueFrom } from 'rxjs';

/** For the ways in the menus that load the whole page anew. */
@Injectable({ providedIn: 'root' })
export class LeavingService {
  private readonly modalService = inject(OrvelModalService);
  private readonly unsentTexts = inject(UnsentTextsService);

  /** Asks first when the user would lose something typed. */
  async canLeave(): Promise<boolean> {
    if (!this.unsentTexts.areThere) return true;
    const { data } = await firstValueFrom(this.modalService.ask('lose-progress').afterClosed$);
    return !!data;
  }
}
