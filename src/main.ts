import { bootstrapApplication } from '@angular/platform-browser';
import { APP_CONFIG } from './app/shell/app.config';
import { RootComponent } from './app/shell/root.component';

bootstrapApplication(RootComponent, APP_CONFIG).catch((error: unknown) => {
  console.error(error);
  // The page shell holds a message and a way to try again.
  document.querySelector('.page-loader')?.classList.add('page-loader--failed');
});
