import { readFields, readList, readText } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

export interface TelemetryEvent {
  name: string;
  user: string;
}

export interface TelemetryError {
  message: string;
  breadcrumbs: string[];
}

const readBreadcrumb = (item: unknown): string => {
  const fields = readFields(item);
  const name = readText(fields.name) || readText(fields.message);
  return typeof item === 'string' ? item : name || JSON.stringify(item);
};

/** Reads analytics events, in the short format of this service or in the format of the analytics library. */
export function readEvents(body: Fields): TelemetryEvent[] {
  const items = Array.isArray(body.events) ? body.events : [body];
  return readList(items, (item) => {
    const fields = readFields(item);
    return {
      name: readText(fields.name) || readText(fields.event_type),
      user: readText(fields.user) || readText(fields.user_id),
    };
  });
}

/** Reads error reports, in the short format of this service or in the format of the error reporting library. */
export function readErrors(body: Fields): TelemetryError[] {
  const items = Array.isArray(body.events) ? body.events : [body];
  return readList(items, (item) => {
    const fields = readFields(item);
    const exception = readFields(Array.isArray(fields.exceptions) ? fields.exceptions[0] : undefined);
    return {
      message: readText(fields.message) || readText(exception.message) || readText(exception.errorClass),
      breadcrumbs: readList(fields.breadcrumbs, readBreadcrumb),
    };
  });
}
