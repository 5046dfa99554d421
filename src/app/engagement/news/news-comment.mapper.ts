import { Injectable } from '@angular/core';
import { Mapper, readDate } from '@app/core';
import { NewsComment } from './news.models';

export interface NewsCommentReply {
  user?: string | null;
  comment: string;
  submit_date: string;
}

/** The characters at the edges of words: "Mary-Ann Lee" becomes "M-AL". Every language's letters make words. */
const EDGES = /(?<![\p{L}\p{M}\p{N}_])[\p{L}\p{N}_]|(?<=[\p{L}\p{M}\p{N}_])[^\p{L}\p{M}\p{N}_\s]/gu;

@Injectable({ providedIn: 'root' })
export class NewsCommentMapper implements Mapper<NewsCommentReply, NewsComment> {
  map({ user, comment, submit_date: submitDate }: NewsCommentReply): NewsComment {
    return {
      username: user ?? '',
      comment,
      date: readDate(submitDate),
      abbreviation: (user?.match(EDGES) ?? []).join('').toUpperCase(),
    };
  }
}
