import { personSubtitle } from './personSubtitle';

test.each([
  ['premium', { interest: ['Jazz', 'Pop'], job_title: 'Pianis' }, 'Jazz, Pop'],
  ['premium', { interest_name: 'Jazz', job_title: 'Pianis' }, 'Jazz'],
  ['premium', { interest_name: '', job_title: 'Pianis', company_name: 'Orkes Senja' }, 'Pianis'],
  ['free', { interest: ['Jazz'], job_title: 'Pianis', company_name: 'Orkes Senja' }, 'Pianis, Orkes Senja'],
  ['free', { interest: ['Jazz'], job_title: '', company_name: 'Orkes Senja' }, 'Orkes Senja'],
  ['free', { interest: ['Jazz', 'Pop'], job_title: '', company_name: '' }, 'Jazz, Pop'],
  ['free', {}, ''],
])('the subtitle of a %s member with %j is "%s"', (account_type, person, line) => {
  expect(personSubtitle({ account_type, ...person })).toBe(line);
});
