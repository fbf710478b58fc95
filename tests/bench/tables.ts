import { strToU8, zipSync } from 'fflate';
import { openArchive } from '../../src/core/platform/archive.ts';
import { TABLE_COLUMNS } from '../../src/core/tables/columns.ts';
import { GameConfig } from '../../src/core/tables/GameConfig.ts';
import { lumo } from '../../src/lumo.ts';
import { type Bench, median } from '../support/bench.ts';

const ROWS = 20_000;

/** As much as a full platform publishes: every table, with cells of all kinds. */
function fullArchive(): Uint8Array {
  const names = Object.entries(TABLE_COLUMNS);
  const cells = [17, 'Cash_Gold', 250000, true, { cash: 5000, item: [{ id: 9054, num: 2 }] }, null];
  const files = names.map(([name, columns], table) => {
    // The difference of two rounded running totals, so the counts add up to exactly ROWS. With 310
    // tables the first three get 65, 65 and 64 rows.
    const count = Math.ceil((ROWS * (table + 1)) / names.length) - Math.ceil((ROWS * table) / names.length);
    const data = Array.from({ length: count }, (_, row) =>
      columns.map((_column, n) => (n === 0 ? row : cells[(row + n) % cells.length])),
    );
    return [name, strToU8(JSON.stringify({ name, data }))] as const;
  });
  return zipSync(Object.fromEntries(files));
}

const bench: Bench = async () => {
  const bytes = fullArchive();
  Object.assign(lumo, {
    SourceUtils: {
      getServerConfig: () => '',
      isIOS: () => false,
      // Calls back before it returns, as only work done within loadConfig is timed. Each load
      // opens its own copy of the bytes.
      getZipResByUrl: (_url: string, callback: (archive: unknown) => void) => callback(openArchive(bytes.slice())),
    },
  });
  const times = Array.from({ length: 7 }, () => {
    const start = performance.now();
    GameConfig.getInstance().loadConfig(() => {});
    return performance.now() - start;
  });
  return [{ name: 'read and store 310 tables, 20,000 rows', value: median(times), unit: 'ms', budget: 300 }];
};

export default bench;
