import { Injectable } from '@angular/core';
import { Mapper } from '../mapping/mapper.service';
import { ProductsConfiguration } from './configuration.models';
import { LearningProductsReply } from './configuration.replies';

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
