import { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';

/** Puts errors into words, for developers rather than users. */
@Injectable({ providedIn: 'root' })
export class ErrorMessageService {
  getClientMessage(error: unknown): string {
    if (!navigator.onLine) return 'No Internet Connection';
    return (error as Partial<Error> | null)?.message || String(error);
  }

  getClientStack(error: unknown): string {
    return (error as Partial<Error> | null)?.stack ?? '';
  }

  getServerMessage(error: HttpErrorResponse): string {
    return error.message;
  }
}
