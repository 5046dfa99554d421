import { bootstrapApplication } from '@angular/platform-browser';
import { APP_CONFIG } from './app/shell/app.config';
import { showStartFailure } from './app/shell/page-loader';
import { RootComponent } from './app/shell/root.component';

bootstrapApplication(RootComponent, APP_CONFIG).catch((error: unknown) => {
  console.error(error);
  showStartFailure();
});
