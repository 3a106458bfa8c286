import type { ServerResponse } from 'node:http';

import { readText } from '@/core/util/read';

import type { ServiceRequest } from './http/request';
import { sendJson } from './http/send';
import { endLegacyRegistration } from './legacyRegistration';
import type { Service } from './service';
import type { Member } from './state';

const describe = ({ id_user, email, password, full_name, about, recovery_code }: Member) => ({
  id_user,
  email,
  password,
  full_name,
  about,
  ...(recovery_code && { recovery_code }),
});

/** Handles the control requests of tests and developers. The README of this folder lists these requests. */
export function handleControl(service: Service, request: ServiceRequest, response: ServerResponse): void {
  const { state } = service;
  const { body, headers } = request;
  // Accept only JSON, because web pages can't send forms as JSON. Without this check, any web page that is open in a browser
  // on this machine could change the data by sending a form to this service.
  if (request.method !== 'GET' && !headers['content-type']?.startsWith('application/json')) {
    return sendJson(response, { message: 'The Content-Type must be application/json' }, 415);
  }
  if (headers.origin && headers.origin !== `http://${headers.host}`)
    return sendJson(response, { message: 'Requests from other sites are not allowed' }, 403);
  const call = `${request.method} ${request.path.replace('/__control/', '')}`;
  const id = /^PATCH members\/(.+)$/.exec(call)?.[1];

  if (id) {
    const member = state.members.find((one) => one.id_user === id);
    if (!member) return sendJson(response, { message: 'Member not found' }, 404);
    Object.assign(member, body, { id_user: member.id_user });
    endLegacyRegistration(member);
    return sendJson(response, describe(member));
  }
  switch (call) {
    case 'POST reset':
      service.reset();
      return sendJson(response, { ok: true });
    case 'GET members':
      return sendJson(response, state.members.map(describe));
    case 'GET requests':
      return sendJson(response, service.requests);
    case 'POST answers':
      if (!body.path) return sendJson(response, { message: 'path is missing' }, 400);
      service.mockResponses.add(body);
      return sendJson(response, { ok: true });
    case 'POST emit':
      service.realtime.emit(readText(body.channel), readText(body.event), body.data ?? {});
      return sendJson(response, { ok: true });
    case 'GET telemetry':
      return sendJson(response, { events: service.events, errors: service.errors });
    default:
      return sendJson(response, { message: `Unknown control request: ${call}` }, 404);
  }
}
