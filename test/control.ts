interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, unknown>;
  body: Record<string, unknown>;
  headers: Record<string, string>;
  at: string;
}

interface SeededMember {
  id_user: string;
  email: string;
  password: string;
  full_name: string;
  about: string;
  recovery_code?: string;
}

export interface MockResponse {
  path: string;
  method?: string;
  query?: Record<string, unknown>;
  times?: number;
  delayMs?: number;
  body?: unknown;
  refuse?: { code: number; message: string };
  status?: number;
  drop?: true;
}

interface Telemetry {
  events: { name: string; user: string | null }[];
  errors: { message: string; breadcrumbs: unknown[] }[];
}

/** Lets a test control the local service, for example reset its data. See "Control requests" in `service/README.md`. */
export class Control {
  constructor(readonly url: string) {}

  async _call<T>(method: string, path: string, data?: unknown): Promise<T> {
    const response = await fetch(`${this.url}/__control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: data === undefined ? undefined : JSON.stringify(data),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    const text = await response.text();
    return (text ? JSON.parse(text) : undefined) as T;
  }

  reset = () => this._call<void>('POST', 'reset');
  members = () => this._call<SeededMember[]>('GET', 'members');
  patchMember = (id: string, fields: object) => this._call<void>('PATCH', `members/${id}`, fields);
  mock = (response: MockResponse) => this._call<void>('POST', 'answers', response);
  emit = (channel: string, event: string, data: unknown) => this._call<void>('POST', 'emit', { channel, event, data });
  telemetry = () => this._call<Telemetry>('GET', 'telemetry');

  /** Returns the API requests since the last reset. With `path`, only the requests to this path. */
  async requests(path?: string): Promise<LoggedRequest[]> {
    const all = await this._call<LoggedRequest[]>('GET', 'requests');
    return path ? all.filter((request) => request.path === path) : all;
  }

  async member(about: string): Promise<SeededMember> {
    const found = (await this.members()).find((member) => member.about === about);
    if (!found) throw new Error(`No sample member has the text "${about}" in \`about\`. Add one in service/seed/.`);
    return found;
  }
}
