import { Injectable } from '@angular/core';
import { environment } from './environment';

/** Lets a tester point one browser session at another learning service. */
const LEARNING_OVERRIDE_KEY = 'custom-orvel-apiEndpoint';

/** The base address of each service; a path of the deployment settings follows it. */
@Injectable({ providedIn: 'root' })
export class ApiService {
  getApiEndpoint(): string {
    return sessionStorage.getItem(LEARNING_OVERRIDE_KEY) || environment.apiEndpoint;
  }

  getEngApiEndpoint(): string {
    return environment.engagementApiEndpoint;
  }

  getOSApiEndpoint(): string {
    return environment.orvelOSApiEndpoint;
  }

  getKivApiEndpoint(): string {
    return environment.kivApiEndpoint;
  }

  getComplianceApiEndpoint(): string {
    return environment.complianceApiEndpoint;
  }

  getGamificationApiEndpoint(): string {
    return environment.gamificationApiEndpoint;
  }

  getGiphlyApiEndpoint(): string {
    return environment.giphlyApiEndpoint;
  }
}
