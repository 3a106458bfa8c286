import { openDatabase } from '@/core/platform/database';
import type { Database } from '@/core/platform/database';
import type { Id } from '@/core/util/read';

const NAME = 'velumodb.db';
const CREATE = 'CREATE TABLE IF NOT EXISTS rooms (id_room INTEGER PRIMARY KEY NOT NULL, data TEXT NULL);';
const DROP = 'DROP TABLE IF EXISTS rooms;';
/** Makes SQLite overwrite deleted data, which could otherwise still be read from the file. */
const OVERWRITE_DELETED = 'PRAGMA secure_delete = ON;';

interface RoomRow {
  readonly id_room: number;
  readonly data: string | null;
}

let opened: Database | undefined;
/**
 * True if `clearDb` was called before the database was opened. The old table is then deleted when the database is opened.
 */
let isOutdated = false;
let lastTask: Promise<unknown> | undefined;

async function open(): Promise<Database> {
  const database = await openDatabase(NAME);
  await database.run(OVERWRITE_DELETED);
  if (isOutdated) await database.run(DROP);
  return database;
}

/**
 * Runs all tasks one after another. If they ran at the same time, `clearDb` could delete the table between its creation and
 * a write, and the write would be lost.
 */
function enqueue<T>(task: (database: Database) => Promise<T>): Promise<T> {
  const current = Promise.resolve(lastTask).then(async () => {
    opened ??= await open();
    return task(opened);
  });
  lastTask = current.catch(() => undefined);
  return current;
}

export const initDb = (): Promise<void> =>
  enqueue(async (database) => {
    await database.run(CREATE);
  });

/** Resolves with the cached messages of a chat room as JSON text in `data`, or with an empty list if there are none. */
export const getRoomById = (idRoom: Id): Promise<RoomRow | readonly []> =>
  enqueue(async (database) => {
    await database.run(CREATE);
    const [row] = await database.rows('SELECT * FROM rooms WHERE id_room = ?;', idRoom);
    if (!row) return [];
    return { id_room: Number(row.id_room), data: typeof row.data === 'string' ? row.data : null };
  });

export const setRoomByID = (idRoom: Id, data: string) =>
  enqueue(async (database) => {
    await database.run(CREATE);
    return database.run('REPLACE INTO rooms (id_room, data) VALUES(?, ?);', idRoom, data);
  });

/**
 * Deletes all cached messages. If the database isn't open yet, they are deleted later, when it is opened. This function is
 * called whenever a guest starts the app, and opening the database now would delay the first screen.
 */
export async function clearDb(): Promise<void> {
  if (lastTask) await enqueue((database) => database.run(DROP));
  else isOutdated = true;
}
