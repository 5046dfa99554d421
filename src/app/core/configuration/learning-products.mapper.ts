import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { ProductsConfiguration } from './configuration.models';

/** The learning service's products of the operator. */
export interface LearningProductsReply {
  zuno_enabled?: boolean;
  engagement_enabled?: boolean;
  kiv_enabled?: boolean;
  compliance_enabled?: boolean;
}

/** Whoever the learning service knows may use the app. */
@Injectable({ providedIn: 'root' })
export class LearningProductsMapper implements Mapper<LearningProductsReply, ProductsConfiguration> {
  map(reply: LearningProductsReply): ProductsConfiguration {
    return {
      zunoEnabled: reply.zuno_enabled ?? false,
      engagementEnabled: reply.engagement_enabled ?? false,
      kivEnabled: reply.kiv_enabled ?? false,
      pavoEnabled: true,
      complianceEnabled: reply.compliance_enabled ?? false,
    };
  }
}
