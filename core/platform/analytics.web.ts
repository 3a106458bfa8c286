import { AppConfig } from './appConfig';

let user = '';

export function setUser(id = ''): void {
  user = id;
}

export function logEvent(name: string, properties?: Record<string, unknown>): void {
  if (!AppConfig.analyticsUrl) return;
  const body = JSON.stringify({ name, user, properties });
  fetch(AppConfig.analyticsUrl, { method: 'POST', body, keepalive: true }).catch(() => undefined);
}
