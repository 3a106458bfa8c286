import { localService } from '@/core/services/appConfig';

let user = '';

export const initialize = (_key: string): Promise<void> => Promise.resolve();

export function setUser(id: string): void {
  user = id;
}

export function logEvent(name: string, properties?: Record<string, unknown>): void {
  if (!localService) return;
  const body = JSON.stringify({ name, user, properties });
  fetch(`${localService}telemetry/events`, { method: 'POST', body, keepalive: true }).catch(() => undefined);
}
