import type { ServiceRequest } from '../http/request';
import type { State } from '../state';

export interface Page {
  html: string;
  status?: number;
  headers?: Record<string, string>;
}

/** The web pages that the service shows itself: sign-in of the identity providers, payment, outside pages. */
export function findPage(_request: ServiceRequest, _state: State): Page | undefined {
  return undefined;
}
