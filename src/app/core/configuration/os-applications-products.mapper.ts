import { Injectable, inject } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { NO_PRODUCTS, ProductsConfiguration } from './configuration.models';
import { SettingsService } from './settings.service';

/** The operator platform's identifiers of our products. */
export enum ApplicationId {
  Zuno = '9fd42b54-11af-46b5-be58-291f2faea2c2',
  Engagement = '9d66dd5d-30cd-42ec-9fcb-4526f4111683',
  Kiv = '3e1582da-cc8f-48e3-a761-51c81dc507a2',
  Pavo = '4ad7a22c-4208-49d0-aa25-36e0b601fea9',
  Compliance = '855407b3-7da6-4e40-b912-3d476c5fd1ee',
}

/** An application that the operator has, and the others that work within it. */
export interface OsApplicationReply {
  id: string;
  relatedApplications?: { applicationId: string; isActive?: boolean }[] | null;
}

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
