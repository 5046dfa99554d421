import { ChangeDetectionStrategy, Component, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink, RouterLinkActive, RouterOutlet } from '@angular/router';
import { map } from 'rxjs';
import { ThemeService } from '@app/core';
import { ToastComponent } from '@app/widgets/components';
import { BRANDS } from './brands';
import { SECTION_NAMES } from './sections';

@Component({
  selector: 'orvel-root',
  imports: [RouterLink, RouterLinkActive, RouterOutlet, ToastComponent],
  templateUrl: './gallery.component.html',
  styleUrl: './gallery.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GalleryComponent {
  protected readonly brands = Object.keys(BRANDS);
  protected readonly sections = SECTION_NAMES;
  protected readonly brand = toSignal(
    inject(ActivatedRoute).queryParamMap.pipe(map((query) => query.get('brand') ?? 'default')),
    { requireSync: true },
  );

  constructor() {
    const themeService = inject(ThemeService);
    effect(() => themeService.updateBrandColors(BRANDS[this.brand()]));
  }
}
