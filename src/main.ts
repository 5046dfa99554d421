import { bootstrapApplication } from '@angular/platform-browser';
import { APP_CONFIG } from './app/shell/app.config';
import { RootComponent } from './app/shell/root.component';

bootstrapApplication(RootComponent, APP_CONFIG).catch((error: unknown) => console.error(error));
