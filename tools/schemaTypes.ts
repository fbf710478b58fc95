import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { joinSchema } from '../data/schema/join.ts';
import { ConfigProto } from '../src/net/ConfigProto.ts';
import { PUSHES, REQUESTS } from '../src/net/protocols.ts';
import { loadSchema } from '../src/net/Schema.ts';

const TARGET = fileURLToPath(new URL('../data/schema/messages.d.ts', import.meta.url));

const HEAD = `// Written by tools/schemaTypes.ts from the message files beside it.
//
// What the sender left out is null. An absent number is 0 and an absent flag false, unless the field is marked nullable.

`;

const SCALARS: Record<string, string> = { string: 'string', bool: 'boolean', bytes: 'Uint8Array' };

/** Writes the TypeScript types of all messages, and which message goes with which protocol id. */
export function writeSchemaTypes(): void {
  const schema = loadSchema(joinSchema());
  const messages = schema.names.map((name) => {
    const fields = schema.fieldsOf(name).map(({ name: field, kind, message, repeated, absent }) => {
      const type = message ?? SCALARS[kind] ?? 'number';
      const single = absent === null ? `${type} | null` : type;
      return `  ${field}: ${repeated ? `${type}[]` : single};\n`;
    });
    return `export interface ${name} {\n${fields.join('')}}\n`;
  });
  const table = (name: string, rows: (readonly [number, string | null])[]): string =>
    `export interface ${name} {\n${rows.map(([id, message]) => `  ${id}: ${message ?? 'never'};\n`).join('')}}\n`;
  writeFileSync(
    TARGET,
    HEAD +
      messages.join('') +
      '\n/** By request id: what is sent. */\n' +
      table(
        'Requests',
        REQUESTS.map(([id, request]) => [id, request]),
      ) +
      '\n/** By request id: what comes back. */\n' +
      table(
        'Answers',
        REQUESTS.map(([id, , answer]) => [id, answer]),
      ) +
      '\n/** By the id it arrives under, as an answer or unasked: what the server sends. */\n' +
      table('Received', received()),
  );
}

function received(): (readonly [number, string | null])[] {
  ConfigProto.getInstance().registerProto();
  const ids = new Set([...REQUESTS.map(([id]) => ConfigProto.getResProtocol(id)), ...PUSHES.map(([id]) => id)]);
  return [...ids].sort((a, b) => a - b).map((id) => [id, ConfigProto.getProtocol(id)]);
}
