import { Injectable, inject } from '@angular/core';
import { OPERATOR_DATA, StorageService } from '../device/storage.service';
import { environment } from '../settings/environment';
import { LoadConfigRetryInfo } from './configuration.models';

const RETRY_KEY = `${OPERATOR_DATA}load-configuration-retry`;

/** Which products have failed to load their settings, and how often it is still worth trying soon. */
@Injectable({ providedIn: 'root' })
export class LoadConfigRetryService {
  private readonly storage = inject(StorageService);
  private recording = Promise.resolve();

  /** Products that fail together are noted one by one. */
  setLoadConfigRetryInfo(product: string): Promise<void> {
    const recorded = this.recording.then(() => this.recordFailure(product));
    this.recording = recorded.catch(() => undefined);
    return recorded;
  }

  async getLoadConfigRetryInfo(): Promise<LoadConfigRetryInfo | null> {
    await this.recording;
    return this.readRetryInfo();
  }

  clearLoadConfigRetryInfo(): void {
    void this.storage.remove(RETRY_KEY);
  }

  private async readRetryInfo(): Promise<LoadConfigRetryInfo | null> {
    const info = await this.storage.get<LoadConfigRetryInfo>(RETRY_KEY);
    return info && { ...info, timeStamp: new Date(info.timeStamp) };
  }

  private async recordFailure(product: string): Promise<void> {
    const now = new Date();
    const { maxRetryCount, minRetryDelay } = environment;
    const info = (await this.readRetryInfo()) ?? {
      products: [],
      retryCount: maxRetryCount,
      timeStamp: now,
    };
    if (!info.products.includes(product)) {
      info.products.push(product);
      info.retryCount = maxRetryCount;
    } else if (now.getTime() - info.timeStamp.getTime() >= minRetryDelay) {
      info.retryCount--;
      info.timeStamp = now;
    }
    await this.storage.set(RETRY_KEY, info);
  }
}
