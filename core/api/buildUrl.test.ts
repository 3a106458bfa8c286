import { buildUrl } from './buildUrl';

test.each([
  ['/v1/timeline', {}, 'https://api.id/v1/timeline'],
  ['v1/timeline/', { start: 0, show: true }, 'https://api.id/v1/timeline/?start=0&show=true'],
  ['v1/users/account_type', { id_user: ['1', '2'] }, 'https://api.id/v1/users/account_type?id_user[]=1&id_user[]=2'],
  ['v1/job', { job_title: 'Gitar & Bas', id_user: undefined, other: null }, 'https://api.id/v1/job?job_title=Gitar%20%26%20Bas'],
  ['v1/settings?key_name=pop_up', { id_user: '5' }, 'https://api.id/v1/settings?key_name=pop_up&id_user=5'],
  ['v1/x', { id_user: [] }, 'https://api.id/v1/x'],
])('builds the URL for the path %s with the parameters %j', (path, parameters, url) => {
  expect(buildUrl('https://api.id/', path, parameters)).toBe(url);
  expect(buildUrl('https://api.id', path, parameters)).toBe(url);
});
