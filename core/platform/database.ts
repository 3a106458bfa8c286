type DatabaseValue = string | number | null;

export interface Database {
  /** Runs one statement in its own transaction. Pass values as parameters, and never insert them into the SQL text. */
  run: (statement: string, ...values: DatabaseValue[]) => Promise<unknown>;
  rows: (statement: string, ...values: DatabaseValue[]) => Promise<Readonly<Record<string, unknown>>[]>;
}

export async function openDatabase(name: string): Promise<Database> {
  const { openDatabaseAsync } = await import('expo-sqlite');
  const database = await openDatabaseAsync(name);
  return {
    run: (statement, ...values) => database.runAsync(statement, values),
    rows: (statement, ...values) => database.getAllAsync<Readonly<Record<string, unknown>>>(statement, values),
  };
}
