import { writeLumoTypes } from './lumoTypes.ts';
import { writeSchemaTypes } from './schema-types.ts';

/** Writes the declarations that are made from other files: the game's classes and its messages. */
export function writeTypes(): void {
  writeLumoTypes();
  writeSchemaTypes();
}
