import { openDatabase } from '@/core/platform/database';

jest.mock('@/core/platform/database');

const statements: string[] = [];
const run = async (statement: string) => {
  statements.push(statement.split(' ')[0] ?? '');
};

test('clearing does not open the database, and never deletes what is written afterwards', async () => {
  jest.mocked(openDatabase).mockResolvedValue({ run, rows: async () => [] });
  const { clearDb, getRoomById, setRoomByID } = await import('./chatRoomsDb');
  await clearDb();
  expect(openDatabase).not.toHaveBeenCalled();

  await getRoomById('7');
  expect(statements.splice(0)).toEqual(['PRAGMA', 'DROP', 'CREATE']);
  await Promise.all([setRoomByID('7', '[]'), clearDb(), setRoomByID('7', '[]')]);
  expect(statements).toEqual(['CREATE', 'REPLACE', 'DROP', 'CREATE', 'REPLACE']);
});
