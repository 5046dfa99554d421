// What the assistant's service receives and sends. Codes are plain texts here: a newer service may know more of them.

export interface AssistantRequestBodyDTO {
  currentProduct: string;
  question: string;
  conversationId?: number;
}

export interface SmartAnalysisBody {
  app: string;
  conversationId?: number;
  description: string;
  input: string;
  payload: unknown;
  role: string;
  language: string;
}

export interface SmartAnalysisAgenticBody {
  app: string;
  conversationId?: number;
  domain: string;
  input: string;
  language: string;
}

export interface MessageFeedbackBody {
  feedbackType: string;
}

export interface MessageInteractionBody {
  interactionType: string;
  attachmentId?: number;
}

export interface MessageSuggestionSelectedBody {
  selected: true;
}

export interface UserPermissionsDTO {
  assistantEnabled: boolean;
  features?: PermissionFeatureDTO[] | null;
  userInfo?: UserInfoDTO | null;
}

export interface PermissionFeatureDTO {
  code: string;
  available: boolean;
  granted: boolean;
}

export interface UserInfoDTO {
  given_name?: string | null;
  family_name?: string | null;
}

export interface ConversationDTO {
  id: number;
  title: string;
  updatedAt?: string | null;
  type?: string | null;
  messages?: MessageDTO[] | null;
}

export interface MessageDTO {
  id?: number | null;
  conversationId?: number | null;
  text?: string | null;
  createdAt?: string | null;
  product?: string | null;
  role?: string | null;
  internalTool?: string | null;
  interactionType?: string | null;
  interactionSource?: string | null;
  feedback?: FeedbackDTO | null;
  suggestions?: SuggestionDTO[] | null;
  attachments?: AttachmentDTO[] | null;
}

export interface FeedbackDTO {
  feedbackType?: string | null;
}

export interface SuggestionDTO {
  id?: number | null;
  label: string;
  value: string;
  selected?: boolean | null;
}

export interface AttachmentDTO {
  id?: number | null;
  name: string;
  url: string;
  format?: string;
  type: string;
}

export interface MessageSourceDTO {
  type: string;
  meta?: string[] | null;
}

export interface InteractionDTO {
  id: number;
  interactionType?: string | null;
  attachmentId: number;
  messageId: number;
}

export interface TranscriptionDTO {
  transcription: string;
}

export interface RealtimeSessionDTO {
  sessionId: string;
  ephemeralKey: string;
  expiresAt: string;
}

export interface AssistantResponseDTO {
  output?: MessageDTO | null;
}

/** One step of an answer. */
export interface StreamingResponseDTO {
  id?: number | null;
  /** The whole answer so far. */
  response?: string | null;
  internalTool?: string | null;
  attachments?: AttachmentDTO[] | null;
  suggestions?: SuggestionDTO[] | null;
  source?: MessageSourceDTO | null;
}

/** What an agent is doing, and in the end its answer. */
export interface StreamingAgentResponseDTO {
  type?: string | null;
  content?: string | null;
  agent_name?: string | null;
  call_ids?: string[] | null;
  tool_names?: string[] | null;
  tool_args?: unknown[] | null;
}
