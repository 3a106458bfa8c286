import { appStore } from './store';

test('the tree', () => {
  expect(Object.keys(appStore.getState())).toHaveLength(22);
});
