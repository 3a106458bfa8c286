import { test as base, expect } from '@playwright/test';
import type { Page } from '@playwright/test';

import { withService } from './withService';

export { expect };

export interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, unknown>;
  body: Record<string, unknown>;
  headers: Record<string, string>;
  at: string;
}

export interface SeededMember {
  id_user: string;
  email: string;
  password: string;
  full_name: string;
  about: string;
  recovery_code?: string;
}

export interface SetAnswer {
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

export interface Telemetry {
  events: { name: string; user: string | null }[];
  errors: { message: string; breadcrumbs: unknown[] }[];
}

/** The control calls of the local service. */
export class Control {
  constructor(readonly address: string) {}

  private async call<T>(method: string, path: string, data?: unknown): Promise<T> {
    const response = await fetch(`${this.address}/__control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: data === undefined ? undefined : JSON.stringify(data),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
    const text = await response.text();
    return (text ? JSON.parse(text) : undefined) as T;
  }

  reset = () => this.call<void>('POST', 'reset');
  members = () => this.call<SeededMember[]>('GET', 'members');
  patchMember = (id: string, fields: object) => this.call<void>('PATCH', `members/${id}`, fields);
  answer = (answer: SetAnswer) => this.call<void>('POST', 'answers', answer);
  emit = (channel: string, event: string, data: unknown) => this.call<void>('POST', 'emit', { channel, event, data });
  telemetry = () => this.call<Telemetry>('GET', 'telemetry');

  /** The requests since the reset, or only those of one path. */
  async requests(path?: string): Promise<LoggedRequest[]> {
    const all = await this.call<LoggedRequest[]>('GET', 'requests');
    return path ? all.filter((request) => request.path === path) : all;
  }

  async member(about: string): Promise<SeededMember> {
    const found = (await this.members()).find((member) => member.about === about);
    if (!found) throw new Error(`No seeded member is for "${about}"`);
    return found;
  }
}

export interface App {
  /** Opens the app as a guest, or where it was. */
  open(path?: string): Promise<void>;
  /** Opens the app on a phone on which this member has signed in before. */
  openAs(idUser: string, path?: string): Promise<void>;
  /** The frame of a screen, by its route name. */
  screen(route: string): ReturnType<Page['getByTestId']>;
  /** An event of the phone: "push", "link", "back", "network". */
  phone(event: string, detail?: unknown): Promise<void>;
}

export const test = base.extend<{ control: Control; app: App }, { service: string; gallery: string }>({
  service: [({}, use) => withService(process.env.VELUMO_APP, use), { scope: 'worker' }],
  gallery: [({}, use) => withService(process.env.VELUMO_GALLERY, use), { scope: 'worker' }],
  baseURL: ({ service }, use) => use(service),
  control: async ({ baseURL }, use) => {
    const control = new Control(baseURL ?? '');
    await control.reset();
    await use(control);
  },
  app: async ({ page, control }, use) => {
    await use({
      async open(path = '/') {
        await page.goto(path);
      },
      async openAs(idUser, path = '/') {
        // An empty page of the same origin: the phone's storage is there before the app starts.
        await page.goto(`${control.address}/__control/members`);
        await page.evaluate((id) => window.localStorage.setItem('@velumo:user:id', id), idUser);
        await page.goto(path);
      },
      screen: (route) => page.getByTestId(route),
      async phone(event, detail) {
        await page.evaluate(([name, data]) => window.dispatchEvent(new CustomEvent(`velumo:${name}`, { detail: data })), [
          event,
          detail,
        ] as const);
      },
    });
  },
});

/** Walks through the gallery of the kit and the widgets. */
export const kitTest = test.extend<object>({
  baseURL: ({ gallery }, use) => use(gallery),
});
