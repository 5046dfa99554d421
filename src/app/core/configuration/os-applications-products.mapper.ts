import { Injectable, inject } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { NO_PRODUCTS, ProductsConfiguration } from './configuration.models';
import { ApplicationId, OsApplicationReply } from './configuration.replies';
import { SettingsService } from './settings.service';

const PRODUCTS: Record<string, keyof ProductsConfiguration | undefined> = {
  [ApplicationId.Zuno]: 'zunoEnabled',
  [ApplicationId.Engagement]: 'engagementEnabled',
  [ApplicationId.Kiv]: 'kivEnabled',
  [ApplicationId.Compliance]: 'complianceEnabled',
};

/** A product is on when the operator has its application and has it active within this app's own. */
@Injectable({ providedIn: 'root' })
export class OsApplicationsProductsMapper implements Mapper<OsApplicationReply[], ProductsConfiguration> {
  private readonly settingsService = inject(SettingsService);

  map(applications: OsApplicationReply[]): ProductsConfiguration {
    const products = { ...NO_PRODUCTS };
    const usable = new Set(applications.map(({ id }) => id));
    if (this.settingsService.isZunoPending()) usable.delete(ApplicationId.Zuno);

    for (const { id, relatedApplications } of applications) {
      if (id !== ApplicationId.Pavo) continue;
      products.pavoEnabled = true;
      for (const { applicationId, isActive } of relatedApplications ?? []) {
        const product = PRODUCTS[applicationId];
        if (product && usable.has(applicationId)) products[product] = isActive ?? false;
      }
    }
    return products;
  }
}
