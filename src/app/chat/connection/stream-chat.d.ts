import 'stream-chat';

/** What the platform adds to the records of the hosted chat service. */
declare module 'stream-chat' {
  interface CustomChannelData {
    /** Else between two people. */
    groupChat?: boolean;
    image?: string;
    name?: string;
  }

  /** The app's own, for changes that no event of the service tells of. */
  interface CustomEventTypes {
    'chat.changed': never;
  }

  interface CustomUserData {
    company?: string;
    /** Their number at the engagement service. */
    employeeId?: string;
    first_name?: string;
    image?: string;
    initials?: string;
    jobTitle?: string;
    last_name?: string;
  }
}
