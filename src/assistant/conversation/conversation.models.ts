import type {
  ConversationType,
  FeedbackType,
  InteractionType,
  MessageAttachmentType,
  MessageInteractionSource,
  MessageInteractionType,
  MessageRole,
  MessageSourceType,
  MessageStateType,
  MessageTool,
} from '../vocabulary';

export interface AssistantConversation {
  id?: number;
  title: string;
  updatedAt: Date;
  type: ConversationType;
  /** The oldest comes first. */
  messages: AssistantMessage[];
}

export interface AssistantMessage {
  /** Missing until the service has given one. */
  id?: number;
  conversationId?: number;
  /** Markdown in answers: what converts it is fetched with the panel. */
  text: string;
  createdAt: Date;
  /** Where it was asked. The platform may have products that we don't know. */
  product: string;
  role: MessageRole;
  internalTool?: MessageTool;
  interactionType: MessageInteractionType;
  interactionSource: MessageInteractionSource;
  feedback?: MessageFeedback;
  suggestions?: MessageSuggestion[];
  attachments?: MessageAttachment[];
  source?: MessageSource;
  /** Missing on messages that were there before. */
  state?: MessageStateType;
  /** The answer is too young to be shown. */
  hidden?: boolean;
  /** The text is our own, about what went wrong. */
  error?: boolean;
}

/** A question that the user might ask next. */
export interface MessageSuggestion {
  /** Only those that have just arrived have one. */
  id?: number;
  label: string;
  value: string;
  selected: boolean;
}

export interface MessageAttachment {
  id?: number;
  name: string;
  url: string;
  format?: string;
  type: MessageAttachmentType;
}

export interface MessageSource {
  type: MessageSourceType;
  /** The key of a text. */
  title: string;
  /** Names of files, or of the screens on the way to one. */
  extra: string[];
}

export interface MessageFeedback {
  feedbackType: FeedbackType;
}

export interface MessageInteraction {
  id: number;
  interactionType: InteractionType;
  attachmentId: number;
  messageId: number;
}

export interface Transcription {
  transcription: string;
}

export interface RealtimeSession {
  sessionId: string;
  ephemeralKey: string;
  expiresAt: string;
}

/** What a page tells about the figures that it shows. */
export interface SmartContext {
  /** Anything that can be written as JSON. */
  payload: unknown;
  description: string;
  role: string;
  language: string;
  /** Has agents look into the matter, who tell what they are doing. */
  domain?: string;
}
