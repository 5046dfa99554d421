export enum ConversationType {
  /** Beside a screen, about what it shows. */
  SMART_ANALYSIS = 'smart_analysis',
  ORVEL_OS = 'assistant',
}

export enum MessageRole {
  User = 'user',
  Ai = 'ai',
}

/** How far an answer is. Only the screens know this. */
export enum MessageStateType {
  INIT = 'init',
  WAITING = 'waiting',
  TYPING = 'typing',
  LOADED = 'loaded',
}

/** What has produced an answer. */
export enum MessageTool {
  ASSISTANT = 'assistant',
  BUSINESS_INFORMATION = 'bussiness_information', // so spelt by the service
  FEEDBACK = 'feedback',
  INTERNAL_PROCEDURES = 'internal_procedures',
  KNOWLEDGE_BASE = 'knowledge_base',
  HOSPITALITY_KNOWLEDGE = 'hospitality_knowledge',
  MULTIPLE_AREAS = 'multiple_areas',
  UNKNOWN = 'unknown',
  NEW_IDEA = 'new_idea',
  OPERATIONAL_SEQUENCE = 'operational_sequence',
  TAKE_ME_TO = 'take_me_to',
  REPORT_ISSUE = 'report_issue',
  SMART_ANALYSIS = 'smart_analysis',
}

export enum MessageSourceType {
  /** The operator's own. */
  INTERNAL_PROCEDURES = 'internal_procedures',
  /** The platform's, about its products. */
  KNOWLEDGE_BASE = 'knowledge_base',
  HOSPITALITY_KNOWLEDGE = 'hospitality_knowledge',
  TAKE_ME_TO = 'take_me_to',
  UNKNOWN = 'unknown',
}

export enum MessageAttachmentType {
  Link = 'link',
  File = 'file',
}

/** How the user has produced a message. */
export enum MessageInteractionSource {
  Audio = 'audio',
  Text = 'text',
  SuggestionClick = 'suggestion_click',
}

/** What a message consists of. */
export enum MessageInteractionType {
  Text = 'text',
  File = 'file',
}

/** What the user has done with an answer. */
export enum InteractionType {
  ClickTakeMeTo = 'click_take_me_to',
  CopyMessage = 'copy_message',
  ClickKbArticle = 'click_kb_article',
}

export enum FeedbackType {
  Like = 'like',
  Dislike = 'dislike',
}

/** The events of an answer that arrives while the service still works on it. */
export enum StreamingAgentResponseType {
  TOOL_CALL = 'tool_call',
  TOOL_RESULT = 'tool_result',
  MESSAGE = 'message',
  FINAL_RESPONSE = 'final_response',
}

export enum MicrophoneStates {
  AVAILABLE = 'available',
  LOADING = 'loading',
  RECORDING = 'recording',
  /** There is typed text, or the input is off. */
  BLOCKED = 'blocked',
  /** The recording is being turned into text. */
  SAVING = 'saving',
}

/** Where a line of the conversation stands: answers on the left, the user's own on the right. */
export enum ChatbotChatLineSideType {
  LEFT = 'left',
  RIGHT = 'right',
}
