import type { ServiceRequest } from './http/request';
import type { WebSocketConnection, WebSocketEvents } from './http/webSocket';
import type { State } from './state';

/** The hosted chat service. */
export class Chat {
  constructor(private state: State) {}

  reset(state: State): void {
    this.state = state;
  }

  connect(open: (events: WebSocketEvents) => WebSocketConnection): void {
    open({ message: () => undefined, close: () => undefined });
  }

  call(request: ServiceRequest): unknown {
    return { status: 404, error: { message: `No chat call ${request.path}` } };
  }
}
