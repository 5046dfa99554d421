import { Injectable, inject } from '@angular/core';
import { FileReply, Mapper, MapperService, compareDates, readDate, readDay, toFileLink } from '@app/core';
import { Tile, toSlugTitle } from '@app/tiles';
import { ExternalTrainingDetails } from './external-training.models';

interface SessionReply {
  id: number;
  title: string;
  description?: string;
  location?: string;
  status?: string;
  time?: string;
  start_date?: string | null;
  end_date?: string | null;
  available_places?: number;
  waiting_list_enable?: boolean;
}

interface BookingReply {
  id: number;
  status?: { value?: string } | null;
  has_attended?: boolean;
  training_session: SessionReply;
}

export interface ExternalTrainingReply {
  id: number;
  title: string;
  description?: string | null;
  due_date?: string | null;
  completed_on?: string | null;
  status?: string | null;
  result?: string;
  training_type?: string;
  training_time?: number;
  training_time_units?: string;
  attachment?: FileReply | null;
  certificate?: FileReply | null;
  allow_trainee_upload?: boolean;
  trainee_uploads?: FileReply[] | null;
  upcoming_sessions?: SessionReply[] | null;
  booked_sessions?: BookingReply[] | null;
}

@Injectable({ providedIn: 'root' })
export class ExternalTrainingMapper implements Mapper<ExternalTrainingReply, ExternalTrainingDetails> {
  private readonly mapper = inject(MapperService);

  map(reply: ExternalTrainingReply): ExternalTrainingDetails {
    const sessions = this.mapper.mapEach(reply.upcoming_sessions ?? [], mapToTrainingSession);
    const bookings = this.mapper.mapEach(reply.booked_sessions ?? [], mapToTrainingSessionBooking);
    return {
      id: reply.id,
      title: reply.title,
      description: reply.description ?? '',
      dueDate: readDay(reply.due_date),
      completedDate: readDay(reply.completed_on),
      status: reply.status ?? '',
      result: reply.result,
      trainingType: reply.training_type,
      trainingTime: reply.training_time,
      trainingTimeUnits: reply.training_time_units,
      attachment: reply.attachment && toFileLink(reply.attachment),
      certificate: reply.certificate && toFileLink(reply.certificate),
      upcomingSessions: sessions.length ? sessions.sort(compareStarts) : null,
      bookedSessions: bookings.length ? bookings : null,
      traineeUploads: (reply.trainee_uploads ?? []).map(toFileLink),
      allowTraineeUpload: !!reply.allow_trainee_upload,
    };
  }
}

const compareStarts = (one: Tile, other: Tile) =>
  compareDates(one.extras?.startDate, other.extras?.startDate);

const mapToTrainingSession = (session: SessionReply): Tile => ({
  ...mapCommonFields(session),
  id: session.id,
  status: session.status,
  url: `v1/lxp/training-session/${session.id}`,
  isBooking: false,
});

function mapToTrainingSessionBooking(booking: BookingReply): Tile {
  const tile = mapCommonFields(booking.training_session);
  return {
    ...tile,
    id: booking.id,
    status: booking.status?.value,
    url: `v1/lxp/training-session-booking/${booking.id}`,
    isBooking: true,
    extras: { ...tile.extras, hasAttended: !!booking.has_attended },
  };
}

const mapCommonFields = (session: SessionReply) => ({
  type: 'training-session',
  title: session.title,
  slugTitle: toSlugTitle(session.title),
  description: session.description,
  location: session.location,
  time: session.time,
  dueDate: readDay(session.end_date),
  extras: {
    startDate: readDate(session.start_date),
    endDate: readDate(session.end_date),
    availablePlaces: session.available_places,
    isWaitingListEnabled: session.waiting_list_enable,
    hasAttended: false,
  },
});
