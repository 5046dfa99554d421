import { environment } from '@app/core';

/** A page of the compliance web app that signs the user in by itself. Fails without a route. */
export function complianceAddress(route: string): string {
  return `${environment.visitComplianceUrl}${route}${route.includes('?') ? '&' : '?'}issProvider=orvelos`;
}
