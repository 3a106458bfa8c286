import { readFields, readId } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { control, get, post, startService } from '../testService';

startService();

const email = 'baru@velumo.test';

test('a new member can register, verify the e-mail address and complete all steps', async () => {
  expect((await post('/v3/registration/submit', { email, password: '12345' })).body.message).toContain('character');
  expect(
    (await post('/v3/registration/submit', { email: 'raka.pratama@velumo.test', password: '123456' })).body.message,
  ).toContain('already');
  const id_user = readId(readFields((await post('/v3/registration/submit', { email, password: '123456' })).body.result).id_user);
  await control('PATCH', `members/${id_user}`, { email_status: 'verified' });
  const step = async () => readFields((await get(`/v1/users?id_user=${id_user}`)).body.result).registration_step;
  await post('/v3/registration/setup_profile', { id_user, name: 'Band Baru', profile_type: 'group', referral_code: 'VELUMO812' });
  expect(await step()).toBe('3');
  await post('/v3/registration/select_job_group', { id_user, job_group_name: ['Band'], profile_type: 'group' });
  expect(await step()).toBe('5');
  await post('/v3/registration/select_genre', { id_user, interest_name: ['Rock'] });
  expect(await step()).toBe('finish');
  expect(readFields((await get('/v1/users?id_user=812')).body.result).total_referral).toEqual(expect.anything());
});

test('an older registration is complete when the genres are chosen and the address is verified, in any order', async () => {
  const form = { full_name: 'Bima', password: 'rahasia', password_confirmation: 'rahasia' };
  const different = { ...form, email: 'bima@velumo.test', password_confirmation: 'rahasia?' };
  expect((await post('/v2/registration/submit', different)).body.message).toContain('match');
  for (const isVerifiedFirst of [true, false]) {
    const address = `bima.${isVerifiedFirst}@velumo.test`;
    const id_user = readId(readFields((await post('/v2/registration/submit', { ...form, email: address })).body.result).id_user);
    const verify = () => control('PATCH', `members/${id_user}`, { email_status: 'verified' });
    const step = async () => readFields((await get(`/v1/users?id_user=${id_user}&show=all`)).body.result).registration_step;
    if (isVerifiedFirst) await verify();
    await post('/v2/registration/submit?step=3', { id_user, interest_name: ['Rock'] });
    if (!isVerifiedFirst) {
      expect(await step()).toBe('4');
      await verify();
    }
    expect(await step()).toBe('finish');
  }
});

test('a forgotten password can only be changed with the recovery code', async () => {
  const known = { email: 'raka.pratama@velumo.test' };
  await post('/v1/authentication/forgot_password', known);
  const members = JSON.parse((await control('GET', 'members')).text) as Fields[];
  const forgotten_password_code = members.find((member) => member.id_user === '812')?.recovery_code;
  const form = { ...known, password: 'rahasia', confirm_password: 'rahasia' };
  expect((await post('/v1/authentication/change_password', form)).body.code).toBe(500);
  expect((await post('/v1/authentication/change_password', { ...form, forgotten_password_code })).body.code).toBe(200);
  expect((await post('/v1/authentication/login', { ...known, password: 'velumo123' })).body.status).toBe('failed');
  expect((await post('/v1/authentication/login', { ...known, password: 'rahasia' })).body.code).toBe(200);
});

test('only the complete record of a member contains the chat key, and it never contains the password', async () => {
  expect((await get('/v1/users?id_user=812&show=all')).text).toContain('chat_key');
  expect((await get('/v1/users?id_user=812')).text).not.toContain('chat_key');
  expect((await get('/v1/users?id_user=812&show=all')).text).not.toContain('velumo123');
});
