import type { DatabaseSync } from 'node:sqlite'
import { StartError } from '#service/start-error.ts'

/** Step N carries the data file from version N to N + 1. Add steps; never change a released one. */
const STEPS = [
  `CREATE TABLE records (
     kind TEXT NOT NULL,
     owner TEXT NOT NULL,
     id TEXT NOT NULL,
     sort TEXT NOT NULL,
     key TEXT,
     json TEXT NOT NULL,
     PRIMARY KEY (kind, owner, id)
   ) STRICT;
   CREATE INDEX records_of_owner ON records (owner, kind, sort, id);
   CREATE INDEX records_of_kind ON records (kind, sort, id);
   CREATE UNIQUE INDEX records_by_key ON records (kind, key) WHERE key IS NOT NULL;`,
  // The secret has moved to a file. An older release must refuse this data, or it would make itself a new one.
  'SELECT 1',
]

export function migrate(database: DatabaseSync, steps: readonly string[] = STEPS): void {
  const version = Number(database.prepare('PRAGMA user_version').get()?.user_version)
  if (version > steps.length) {
    throw new StartError(
      `The data was written by a newer release (version ${version}; this one knows ${steps.length}). Update, or choose another DATA_DIR.`,
    )
  }
  for (let next = version; next < steps.length; next++) {
    database.exec(`BEGIN; ${steps[next]}; PRAGMA user_version = ${next + 1}; COMMIT`)
  }
}
