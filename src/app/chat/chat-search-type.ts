/** The sections of what a search in the chats finds. */
export enum ChatSearchType {
  Chats = 'Chats',
  Messages = 'Messages',
}
