import { Injectable } from '@angular/core';
import type { SmartAnalysisAgenticBody, SmartAnalysisBody } from './records';
import { ServiceClient } from './service-client';

interface Asked {
  smartAnalysisBody: SmartAnalysisBody;
}

/** The panels ask through `FetchEndpointsService`, which reads an answer while it arrives. */
@Injectable({ providedIn: 'root' })
export class SmartAnalysisService extends ServiceClient {
  readonly startSmartAnalysisSmartanalysisPost = this.operation<Asked, unknown>(
    'startSmartAnalysisSmartanalysisPost',
    'POST',
    '/smartanalysis',
    { body: 'smartAnalysisBody' },
  );

  readonly startSmartAnalysisStreamingSmartanalysisStreamingPost = this.operation<Asked, unknown>(
    'startSmartAnalysisStreamingSmartanalysisStreamingPost',
    'POST',
    '/smartanalysis-streaming',
    { body: 'smartAnalysisBody' },
  );

  readonly startSmartAnalysisAgentsSmartanalysisAgentsPost = this.operation<
    { smartAnalysisAgenticBody: SmartAnalysisAgenticBody },
    unknown
  >('startSmartAnalysisAgentsSmartanalysisAgentsPost', 'POST', '/smartanalysis-agents', {
    body: 'smartAnalysisAgenticBody',
  });
}
