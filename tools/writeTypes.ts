import { writeLumoTypes } from './lumoTypes.ts';
import { writeSchemaTypes } from './schemaTypes.ts';
import { writeTableTypes } from './tableTypes.ts';

/** Writes the declarations that are made from other files: the game's classes, its messages and its tables. */
export function writeTypes(): void {
  writeLumoTypes();
  writeSchemaTypes();
  writeTableTypes();
}
