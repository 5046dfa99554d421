import { FileReply, readDate, toFileLink } from '@app/core';
import { completeAddress } from '@shared/read-web-address';
import {
  TrainingSessionBookingDetails,
  TrainingSessionBookingStatus,
  TrainingSessionDetails,
} from './training-session.models';

export interface TrainingSessionReply {
  id: number;
  title: string;
  description?: string | null;
  start_date?: string | null;
  end_date?: string | null;
  location?: string | null;
  address?: string | null;
  post_code?: string | null;
  city?: string | null;
  waiting_list_enable?: boolean;
  available_places?: number | null;
  document_url?: string | null;
  online_session_link?: string | null;
  session_administrator?: string | null;
  status?: unknown;
  notes?: string | null;
  attachments?: FileReply[] | null;
  instructions?: FileReply[] | null;
}

export interface TrainingSessionBookingReply {
  id: number;
  status?: { value?: string } | null;
  cancellation_reason?: string | null;
  reservation_list_position?: number | null;
  has_attended?: boolean | null;
  training_session?: TrainingSessionReply | null;
}

function mapRawDetails(reply: TrainingSessionReply): TrainingSessionDetails {
  const startDate = readDate(reply.start_date);
  return {
    id: reply.id,
    title: reply.title,
    description: reply.description ?? '',
    startDate,
    endDate: readDate(reply.end_date),
    location: reply.location ?? '',
    address: reply.address ?? '',
    postCode: reply.post_code ?? '',
    city: reply.city ?? '',
    isWaitingListEnabled: !!reply.waiting_list_enable,
    availablePlaces: reply.available_places ?? undefined,
    documentUrl: reply.document_url ?? '',
    onlineSessionLink: completeAddress(reply.online_session_link ?? ''),
    sessionAdministrator: reply.session_administrator ?? '',
    status: reply.status,
    notes: reply.notes ?? '',
    attachments: reply.attachments?.map(toFileLink),
    instructions: reply.instructions?.map(toFileLink),
    isAddToCalendarVisible: !!startDate && startDate > new Date(),
  };
}

function mapBookingRawDetails(reply: TrainingSessionBookingReply): TrainingSessionBookingDetails {
  const status = { ...reply.status };
  return {
    id: reply.id,
    status,
    cancellationReason: reply.cancellation_reason ?? '',
    reservationListPosition: reply.reservation_list_position ?? undefined,
    hasAttended: !!reply.has_attended,
    trainingSession: reply.training_session ? mapRawDetails(reply.training_session) : undefined,
    isInvited: status.value === TrainingSessionBookingStatus.INVITED,
    isReserved: status.value === TrainingSessionBookingStatus.RESERVED,
    isConfirmed: status.value === TrainingSessionBookingStatus.CONFIRMED,
  };
}

export const TrainingSessionMapper = { mapRawDetails, mapBookingRawDetails };
