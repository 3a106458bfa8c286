import { openDatabase } from '@/core/platform/database';
import type { Database } from '@/core/platform/database';
import type { Id } from '@/core/util/read';

const NAME = 'velumodb.db';
const CREATE = 'CREATE TABLE IF NOT EXISTS rooms (id_room INTEGER PRIMARY KEY NOT NULL, data TEXT NULL);';

export interface RoomRow {
  readonly id_room: number;
  readonly data: string | null;
}

let opened: Database | undefined;
let lastTurn: Promise<unknown> = Promise.resolve();

/** One after another: a table dropped between making it and writing to it would lose the write. */
function inTurn<T>(work: (database: Database) => Promise<T>): Promise<T> {
  const turn = lastTurn.then(async () => {
    opened ??= await openDatabase(NAME);
    return work(opened);
  });
  lastTurn = turn.catch(() => undefined);
  return turn;
}

export const initDb = (): Promise<void> =>
  inTurn(async (database) => {
    await database.run(CREATE);
  });

/** The room's row, or an empty list when it has none. */
export const getRoomById = (idRoom: Id): Promise<RoomRow | readonly []> =>
  inTurn(async (database) => {
    await database.run(CREATE);
    const [row] = await database.rows('SELECT * FROM rooms WHERE id_room = ?;', idRoom);
    if (!row) return [];
    return { id_room: Number(row.id_room), data: typeof row.data === 'string' ? row.data : null };
  });

export const setRoomByID = (idRoom: Id, data: string) =>
  inTurn(async (database) => {
    await database.run(CREATE);
    return database.run('REPLACE INTO rooms (id_room, data) VALUES(?, ?);', idRoom, data);
  });

export const clearDb = (): Promise<void> =>
  inTurn(async (database) => {
    await database.run('DROP TABLE IF EXISTS rooms;');
  });
