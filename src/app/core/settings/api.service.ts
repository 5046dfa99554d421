import { Injectable } from '@angular/core';
import { environment } from './environment';

/** Lets a tester point one browser session at another learning service. */
const LEARNING_OVERRIDE_KEY = 'custom-orvel-apiEndpoint';

type Id = number | string | null | undefined;

/**
 * The addresses of the services. A path of the deployment settings comes with the values of its placeholders:
 * `engagement(environment.feedRoomPostDetailsApiEndpoint, 138)`.
 */
@Injectable({ providedIn: 'root' })
export class ApiService {
  learning(path: string, ...ids: Id[]): string {
    return this.getApiEndpoint() + fillIn(path, ids);
  }

  engagement(path: string, ...ids: Id[]): string {
    return this.getEngApiEndpoint() + fillIn(path, ids);
  }

  operatorPlatform(path: string, ...ids: Id[]): string {
    return this.getOSApiEndpoint() + fillIn(path, ids);
  }

  timeAndAttendance(path: string, ...ids: Id[]): string {
    return this.getKivApiEndpoint() + fillIn(path, ids);
  }

  compliance(path: string, ...ids: Id[]): string {
    return this.getComplianceApiEndpoint() + fillIn(path, ids);
  }

  gamification(path: string, ...ids: Id[]): string {
    return this.getGamificationApiEndpoint() + fillIn(path, ids);
  }

  gifs(path: string, ...ids: Id[]): string {
    return this.getGiphlyApiEndpoint() + fillIn(path, ids);
  }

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

/** Each placeholder takes the next value. Some come from the page's address, so none may lead to another path. */
function fillIn(path: string, [...ids]: Id[]): string {
  return path.replace(/{\w+}/g, () => {
    const id = encodeURIComponent(ids.shift() ?? '');
    return /^\.+$/.test(id) ? '-' : id; // dots alone would lead up the path, however they are written
  });
}
