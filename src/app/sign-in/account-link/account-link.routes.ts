import { Routes } from '@angular/router';
import { UserVerificationComponent } from './user-verification.component';

export const userVerificationRoutes: Routes = [{ path: '', component: UserVerificationComponent }];
