import { clientHttp } from '@/core/api/clientHttp';

import { fetchProfilePage } from './profilePage';

test('a profile without works loads even if the service refuses the requests for the empty lists', async () => {
  jest.spyOn(clientHttp, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path.includes('journey') ? { code: 400, message: 'Data not found' } : { code: 200, result: { id_user: 812 } },
  }));
  expect(await fetchProfilePage({ idOwner: '812', idViewer: '813' }, true)).toMatchObject({
    code: 200,
    result: { profile: { id_user: '812' }, works: { song: [], video: [], performance_journey: [], visual_art: [] } },
  });
});
