import { unzipSync } from 'fflate';

export interface ArchiveEntry {
  text(): string;
}

/** The entries of a downloaded archive by name, in the archive's order. */
export type Archive = ReadonlyMap<string, ArchiveEntry>;

const utf8 = new TextDecoder();
const opened = new WeakMap<ArrayBuffer | Uint8Array, Archive>();

/** Opens a zip archive, and the same one again for the same bytes; throws on bytes that are none. */
export function openArchive(bytes: ArrayBuffer | Uint8Array): Archive {
  const known = opened.get(bytes);
  if (known) return known;
  const archive = new Map<string, ArchiveEntry>();
  const order: string[] = [];
  const files = unzipSync(bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes), {
    filter: ({ name }) => !name.endsWith('/') && order.push(name) > 0,
  });
  for (const name of order) {
    let text: string | undefined;
    archive.set(name, { text: () => (text ??= utf8.decode(files[name])) });
  }
  opened.set(bytes, archive);
  return archive;
}
