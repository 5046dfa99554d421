import { UserInfo } from '@app/core';

/** As whom somebody writes. It differs from one operator to the next. */
export type ChatIdentity = Pick<
  UserInfo,
  'chatUserId' | 'chatUserTeamId' | 'chatUserSearchTeamId' | 'chatUserToken'
>;
