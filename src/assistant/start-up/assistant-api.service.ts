import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import type { AssistantMessage, RealtimeSession } from '../conversation/conversation.models';
import { AssistantResponseMapper } from '../conversation/message.mapper';
import { AssistantService } from '../service/assistant.service';
import { MeService } from '../service/me.service';
import { AssistantUserDetail, UserDetailMapper } from './user-detail.mapper';

/** What is asked of the assistant's service outside a panel. */
@Injectable({ providedIn: 'root' })
export class AssistantApiService {
  private readonly meService = inject(MeService);
  private readonly assistantService = inject(AssistantService);
  private readonly userDetailMapper = inject(UserDetailMapper);
  private readonly responseMapper = inject(AssistantResponseMapper);

  getAssistantUserDetail(): Observable<AssistantUserDetail> {
    return this.meService
      .getPermissionsMePermissionsGet()
      .pipe(map((reply) => this.userDetailMapper.map(reply)));
  }

  createRealtimeSession(): Observable<RealtimeSession> {
    return this.assistantService.createRealtimeSessionCreateRealtimeSessionPost();
  }

  /** Waits for the whole answer. */
  sendAssistantMessage(
    currentProduct: string,
    question: string,
    conversationId?: number,
  ): Observable<AssistantMessage> {
    return this.assistantService
      .assistantAssistantPost({ assistantRequestBodyDTO: { currentProduct, question, conversationId } })
      .pipe(map((reply) => this.responseMapper.map(reply)));
  }
}
