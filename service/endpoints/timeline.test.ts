/*
 * Checks the timeline through HTTP requests: paging within a topic, the visibility of circle
 * posts, and likes that are switched on and off. The tests write to the running service, so they
 * compare with earlier values or look for one particular post.
 */
import { readFields, readId } from '@/core/util/read';

import { get, listOf, post, startService } from '../testService';

startService();

test.each([['2'], ['10']])('topic %s has more than 40 posts, and no post appears on two pages', async (topic) => {
  const ids = new Set<string>();
  let count = 0;
  // The step equals the limit, so the pages adjoin. If the last page is full, one more request
  // returns an empty page and ends the loop.
  for (let start = 0; ; start += 15) {
    const page = await listOf(`/v1/timeline/topic?id_topic=${topic}&id_user=812&role=community&start=${start}&limit=15`);
    page.forEach((post) => ids.add(readId(post.id_timeline)));
    count += page.length;
    if (page.length < 15) break;
  }
  expect(count).toBeGreaterThan(40);
  // The set drops repeated ids, so equal numbers prove that no post came twice.
  expect(ids.size).toBe(count);
});

test('a post for the circle is visible only to the author and the author’s followers', async () => {
  await post('/v1/journey/create_journey/post', {
    id_user: '813',
    description: 'Rahasia',
    role: 'circle',
    id_topic: ['8', '10'],
    image: [],
  });
  const circle = async (id: string) =>
    (await listOf(`/v1/timeline?id_user=${id}&role=circle&limit=15`)).map((one) => one.description);
  expect(await circle('812')).toContain('Rahasia');
  expect(await circle('813')).toContain('Rahasia');
  // Makes sure that member 22 really doesn't follow the author. Otherwise the last expectation
  // would prove nothing.
  const follower = await get('/v1/connection/status_followed?id_user=813&followed_by=22');
  expect(follower.body.result).toEqual({ status: 'not followed' });
  expect(await circle('22')).not.toContain('Rahasia');
});

test('other members see a like, and the same request removes it again', async () => {
  const like = { related_to: 'id_timeline', id_related_to: 9002, id_user: '812' };
  const likes = async () =>
    Number(readFields((await get('/v1/timeline/detail?id_timeline=9002&id_user=813')).body.result).total_like);
  const before = await likes();
  await post('/v1/timeline/send_like', like);
  expect(await likes()).toBe(before + 1);
  await post('/v1/timeline/send_like', like);
  expect(await likes()).toBe(before);
});
