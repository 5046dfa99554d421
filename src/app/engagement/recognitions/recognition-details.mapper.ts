import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import {
  Face,
  RecognitionDetails,
  RecognitionGroupResponse,
  RecognitionType,
  RecognizedGroup,
  RecognizerInfo,
} from './recognition.models';

interface RecognizerReply {
  id: number;
  full_name?: string | null;
  job_name?: string | null;
  company_name?: string | null;
  name_initials?: string | null;
  avatar_url?: string | null;
}

interface ResponseReply {
  message: string;
  created_at: string;
}

export interface RecognitionReply {
  id: number;
  reason?: { title: string; image_url?: string | null } | null;
  comment?: string | null;
  created_at: string;
  likes_count?: number | null;
  current_user_like?: boolean | null;
  response?: ResponseReply | null;
  can_reply?: boolean | null;
  employee_creator?: RecognizerReply | null;
  employee_recognized?: RecognizerReply | null;
  /** Only recognitions of a group have it, be it without a value. */
  group_name?: string | null;
  group_image_url?: string | null;
  employees_recognized?: RecognizerReply[] | null;
  responses?: (ResponseReply & { employee?: RecognizerReply | null })[] | null;
}

const MAX_FACES = 5;

@Injectable({ providedIn: 'root' })
export class RecognitionDetailsMapper implements Mapper<RecognitionReply, RecognitionDetails> {
  map(reply: RecognitionReply): RecognitionDetails {
    const isOfGroup = 'group_name' in reply;
    return {
      id: reply.id,
      type: reply.reason?.title,
      iconURL: reply.reason?.image_url ?? undefined,
      comment: reply.comment ?? '',
      date: reply.created_at,
      likes: reply.likes_count ?? 0,
      isLiked: reply.current_user_like ?? false,
      response: reply.response?.message,
      responseTime: reply.response?.created_at,
      canReply: reply.can_reply ?? !isOfGroup,
      responses: (isOfGroup && reply.responses?.map(toGroupResponse)) || [],
      recognitionType: isOfGroup ? RecognitionType.GROUP : RecognitionType.INTERNAL,
      creatorUser: toRecognizerInfo(reply.employee_creator),
      recognizedUser:
        'employees_recognized' in reply
          ? toRecognizedGroup(reply)
          : toRecognizerInfo(reply.employee_recognized),
    };
  }
}

const toRecognizerInfo = (reply?: RecognizerReply | null): RecognizerInfo | undefined =>
  reply
    ? {
        id: reply.id,
        name: reply.full_name ?? '',
        jobTitle: reply.job_name ?? '',
        company: reply.company_name ?? '',
        initials: reply.name_initials ?? '',
        avatarUrl: reply.avatar_url ?? '',
      }
    : undefined;

function toRecognizedGroup(reply: RecognitionReply): RecognizedGroup {
  const people = reply.employees_recognized ?? [];
  const group: Face[] = people.slice(0, MAX_FACES).map((person) => ({
    initials: person.name_initials ?? '',
    avatarUrl: person.avatar_url ?? '',
  }));
  if (people.length > MAX_FACES) group.push({ initials: `+${people.length - MAX_FACES}`, avatarUrl: '' });
  return { name: reply.group_name ?? '', avatarUrl: reply.group_image_url ?? '', group };
}

const toGroupResponse = ({
  message,
  created_at: responseTime,
  employee,
}: NonNullable<RecognitionReply['responses']>[number]): RecognitionGroupResponse => ({
  response: message,
  responseTime,
  recognizedUser: toRecognizerInfo(employee),
});
