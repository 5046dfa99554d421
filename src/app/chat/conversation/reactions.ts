/** The hosted service's names, each with its picture and what it is called. */
export const REACTIONS = [
  { type: 'love', icon: 'heart-fill', label: 'chats.reaction.love' },
  { type: 'like', icon: 'thumbs-up-fill', label: 'chats.reaction.like' },
  { type: 'haha', icon: 'face-very-high', label: 'chats.reaction.haha' },
  { type: 'wow', icon: 'face-half', label: 'chats.reaction.wow' },
  { type: 'sad', icon: 'face-low', label: 'chats.reaction.sad' },
];
