import { randomBytes } from 'node:crypto';

import { escapeHtml } from '@/core/util/escapeHtml';

import type { State } from '../state';

import { pageOf } from './page';
import type { Page } from './page';

const PROVIDERS: Record<string, string> = { google: 'Google', facebook: 'Facebook', apple: 'Apple' };

/** People who have an account at the sign-in provider, but not at Velumo. */
const STRANGERS = [
  { id: '90001', name: 'Kirana Dewi', email: 'kirana.dewi@mail.test' },
  { id: '90002', name: 'Satria', email: 'satria@mail.test' },
  { id: '90003', name: '', email: 'tanpa.nama@mail.test' },
];

/**
 * Simulates the sign-in page of Google, Facebook or Apple. The page sends the chosen account to the app, or `null` if the
 * member cancels.
 */
export function identityPage(provider: string, state: State): Page | undefined {
  const name = Object.hasOwn(PROVIDERS, provider) ? PROVIDERS[provider] : undefined;
  if (!name) return undefined;
  const members = state.members.filter((member) => member.registered_via === provider || member.id_user === '812');
  const strangers = STRANGERS.map((one) => ({ ...one, id: `${provider}-${one.id}`, picture: '' }));
  const people = [
    ...members.map(({ outside_ids, full_name, email, profile_picture }) => ({
      id: outside_ids[provider],
      name: full_name,
      email,
      picture: profile_picture,
    })),
    ...strangers.filter(({ id }) => !members.some(({ outside_ids }) => outside_ids[provider] === id)),
  ].map((identity) => ({ ...identity, token: randomBytes(8).toString('hex') }));
  const rows = people
    .map(
      ({ name: fullName, email, picture }, index) =>
        `<button data-index="${index}">${picture ? `<img src="${escapeHtml(picture)}" alt="">` : ''}<span>${escapeHtml(fullName || email)}` +
        `<small>${escapeHtml(email)}</small></span></button>`,
    )
    .join('');
  // Apple sends the e-mail address only when somebody signs in to an app for the first time. So leave it out for members,
  // who have signed in before. In `people`, the members come first.
  const identities = people.map((one, index) => (provider === 'apple' && index < members.length ? { ...one, email: '' } : one));
  const data = JSON.stringify(identities).replace(/</g, '\\u003c');
  const script =
    `<script>const people=${data};const send=(identity)=>{const to=window.opener||window.parent;` +
    `to.postMessage({type:'velumo:identity',provider:'${provider}',identity},'*');if(window.opener)window.close()};` +
    `document.querySelectorAll('button').forEach((b)=>b.onclick=()=>send(people[b.dataset.index]??null))</script>`;
  const body = `<h1>Masuk dengan ${name}</h1><p>Pilih akun untuk melanjutkan ke Velumo</p>${rows}<button class="plain">Batalkan</button>${script}`;
  return { html: pageOf(`Masuk dengan ${name}`, body) };
}
