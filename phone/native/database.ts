import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import { SharedObject } from './expoObjects';

const FOLDER = join(process.cwd(), 'node_modules/expo-sqlite/web/wa-sqlite');

/** The functions that this file uses from expo-sqlite's browser version of SQLite. */
interface Engine {
  open_v2: (name: string) => Promise<number>;
  statements: (database: number, text: string, options: { unscoped: boolean }) => AsyncIterable<number>;
  bind_collection: (statement: number, values: unknown[]) => number;
  step: (statement: number) => Promise<number>;
  row: (statement: number) => unknown[];
  changes: (database: number) => number;
  last_insert_rowid: (database: number) => bigint | number;
  finalize: (statement: number) => Promise<number>;
}
const SQLITE_ROW = 100;

async function start(): Promise<Engine> {
  const { Factory } = (await import(`${FOLDER}/sqlite-api.js`)) as { Factory: (module: unknown) => Engine };
  const { default: load } = (await import(`${FOLDER}/wa-sqlite.js`)) as { default: (options: object) => Promise<unknown> };
  return Factory(await load({ wasmBinary: await readFile(`${FOLDER}/wa-sqlite.wasm`) }));
}
let started: Promise<Engine> | undefined;

/**
 * Simulates the native side of expo-sqlite. `databases` maps the path of each database to its handle, and is kept when the
 * app restarts.
 */
export function databaseModule(databases: Map<string, number>) {
  class NativeStatement extends SharedObject {
    engine!: Engine;
    pointer = 0;

    async runAsync({ pointer }: NativeDatabase, values: object) {
      this.engine.bind_collection(this.pointer, Object.values(values));
      const [first = []] = await this.getAllAsync(1);
      return {
        lastInsertRowId: Number(this.engine.last_insert_rowid(pointer)),
        changes: this.engine.changes(pointer),
        firstRowValues: first,
      };
    }
    async getAllAsync(limit = Infinity) {
      const rows: unknown[][] = [];
      while (rows.length < limit && (await this.engine.step(this.pointer)) === SQLITE_ROW)
        rows.push(this.engine.row(this.pointer));
      return rows;
    }
    async finalizeAsync() {
      await this.engine.finalize(this.pointer);
    }
  }

  class NativeDatabase extends SharedObject {
    pointer = 0;

    constructor(readonly _path: string) {
      super();
    }
    async initAsync() {
      const engine = await (started ??= start());
      this.pointer = databases.get(this._path) ?? (await engine.open_v2(':memory:'));
      databases.set(this._path, this.pointer);
    }
    async prepareAsync(statement: NativeStatement, text: string) {
      statement.engine = await started!;
      for await (const pointer of statement.engine.statements(this.pointer, text, { unscoped: true })) {
        statement.pointer = pointer;
        return;
      }
    }
  }

  return {
    defaultDatabaseDirectory: '/databases',
    bundledExtensions: {},
    ensureDatabasePathExistsAsync: async () => undefined,
    NativeDatabase,
    NativeStatement,
  };
}
