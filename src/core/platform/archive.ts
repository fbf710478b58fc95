import { unzipSync } from 'fflate';

export interface ArchiveEntry {
  text(): string;
}

/** The entries of a downloaded archive by name, in the archive's order. */
export type Archive = ReadonlyMap<string, ArchiveEntry>;

const utf8 = new TextDecoder();

/** Opens a zip archive; throws on bytes that are none. */
export function openArchive(bytes: ArrayBuffer | Uint8Array): Archive {
  const archive = new Map<string, ArchiveEntry>();
  const order: string[] = [];
  const files = unzipSync(bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes), {
    filter: ({ name }) => !name.endsWith('/') && order.push(name) > 0,
  });
  for (const name of order) archive.set(name, { text: () => utf8.decode(files[name]) });
  return archive;
}
