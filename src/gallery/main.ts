import { ChangeDetectionStrategy, Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';

@Component({
  selector: 'orvel-root',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<h1>Components</h1>`,
})
class GalleryComponent {}

bootstrapApplication(GalleryComponent).catch((error: unknown) => console.error(error));
