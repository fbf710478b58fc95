import { GameConfig } from '../../src/core/tables/GameConfig.ts';

/** Gives the client these rows of a table, their cells in the order of its columns. */
export function storeTable(table: string, rows: unknown[][]): void {
  const config = GameConfig.getInstance();
  config.parseConfig(table, config.comboData(table, rows)!);
}
