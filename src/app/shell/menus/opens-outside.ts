import { NavigationLink, NavigationLinks } from '@app/core';

const { KnowledgeBase, WhatsNew } = NavigationLinks;

/** Whether an entry leads to a page that isn't the app's own. */
export const opensOutside = ({ name }: NavigationLink) =>
  name === KnowledgeBase.name || name === WhatsNew.name;
