import { FileLink } from '@app/core';

/** A course with a place or an online link, and a limited number of places. */
export interface TrainingSessionDetails {
  id: number;
  title: string;
  /** Like the notes, with markup. */
  description: string;
  startDate: Date | null;
  endDate: Date | null;
  location: string;
  address: string;
  postCode: string;
  city: string;
  isWaitingListEnabled: boolean;
  availablePlaces?: number;
  documentUrl: string;
  onlineSessionLink: string;
  sessionAdministrator: string;
  status: unknown;
  notes: string;
  attachments?: FileLink[];
  instructions?: FileLink[];
  /** It had yet to begin when it was loaded. */
  isAddToCalendarVisible: boolean;
}

/** The states of a booking in which the user can do something about it. */
export enum TrainingSessionBookingStatus {
  INVITED = 'Invited',
  CONFIRMED = 'Confirmed',
  /** On the waiting list. */
  RESERVED = 'Reserved',
}

/** The user's place in a session, or the offer of one. */
export interface TrainingSessionBookingDetails {
  /** Not that of the session. */
  id: number;
  status: { value?: string };
  cancellationReason: string;
  reservationListPosition?: number;
  hasAttended: boolean;
  trainingSession?: TrainingSessionDetails;
  isInvited: boolean;
  isReserved: boolean;
  isConfirmed: boolean;
}

/** Who joins a waiting list: by the number of an invitation, which is accepted then, or else of a session. */
export interface WaitingListRequest {
  id: number;
  isBooking: boolean;
}

/** A confirmed booking is cancelled, an invitation declined. */
export interface BookingCancellation {
  id: number;
  cancellationReason: 'cancel' | 'decline';
}
