import { clientHttp } from '@/core/api/clientHttp';

import { fetchProfilePage } from './profilePage';

test('a profile loads if each response is lost once, and if the service refuses the requests for empty lists', async () => {
  const sent = new Set<string>();
  jest.spyOn(clientHttp, 'get').mockImplementation(async (path, { params } = {}) => {
    const request = JSON.stringify([path, params]);
    if (!sent.has(request)) {
      sent.add(request);
      throw new Error('timeout');
    }
    const data = path.includes('journey') ? { code: 400, message: 'Belum ada karya' } : { code: 200, result: { id_user: 812 } };
    return { status: 200, data };
  });
  expect(await fetchProfilePage({ idOwner: '812', idViewer: '813' }, true)).toMatchObject({
    code: 200,
    result: { profile: { id_user: '812' }, works: { song: [], video: [], performance_journey: [], visual_art: [] } },
  });
});
