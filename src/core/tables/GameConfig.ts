import { departmentColumns } from '../shared/departments.ts';
import { lumo } from '../../lumo.ts';
import { debug } from '../debug.ts';
import { type Dictionary, dictionary, keyRows } from './KeyedTable.ts';
import { AppConfig } from '../platform/AppConfig.ts';
import type { Archive } from '../platform/archive.ts';
import { addressOf } from '../platform/published.ts';
import { recordMaker } from '../utils/recordMaker.ts';
import { type Cell, Config, type Row, type Table } from './Config.ts';
import { ConfigField } from './ConfigField.ts';
import { TABLE_KEYS, type TableName } from './storage.ts';

type AnyRow = Record<string, Cell>;

/** Wanted value by column; a number and its text count as the same value. */
export type Conditions<T extends TableName> = { [C in keyof Row<T>]?: Cell };

/** Rows inherit nothing, so that only published columns can be read from them. */
const NO_INHERITED_NAMES: object = Object.freeze(Object.create(null));
const makers = new Map<string, new () => AnyRow>();

/** Loads the static tables that the platform server publishes, and answers queries on them. */
export class GameConfig {
  static readonly ARCHIVE = 'h5-config';

  static #instance: GameConfig | undefined;

  /** Counts loads, so that an archive that arrives after a newer load began is left aside. */
  #load = 0;

  static getInstance(): GameConfig {
    return (GameConfig.#instance ??= new GameConfig());
  }

  loadConfig(callback: () => void, target?: unknown): void {
    this.clear();
    const load = this.#load;
    lumo.SourceUtils.getZipResByUrl(addressOf(GameConfig.ARCHIVE), (archive: Archive) => {
      if (load !== this.#load) return;
      debug('loadConfig');
      for (const [file, entry] of archive) this.#storeEntry(file, entry.text());
      debug('----loadConfig----');
      callback.call(target);
    });
  }

  /** Forgets a download that is still on its way. */
  clear(): void {
    this.#load++;
  }

  /** Turns bare rows into records by the table's columns; nothing for a table that is not read. */
  comboData(table: string, rows: readonly (readonly Cell[])[]): AnyRow[] | undefined {
    const columns = ConfigField.getInstance().getFieldName(table);
    if (!columns) return undefined;
    const Maker = makers.get(table) ?? recordMaker<AnyRow>(NO_INHERITED_NAMES);
    makers.set(table, Maker);
    return rows.map((row) => record(Maker, columns, row));
  }

  /** Replaces one table whole. */
  parseConfig(table: string, records: AnyRow[]): void {
    const tables = Config as unknown as Record<string, unknown>;
    if (table === 'PreferentialGift') records = records.filter(isGiftOffered);
    const key = Object.hasOwn(TABLE_KEYS, table) && TABLE_KEYS[table as keyof typeof TABLE_KEYS];
    tables[table] = key ? keyRows(records, ...key) : records;
    if (table === 'Equipment') tables.EquipmentSource = records;
    if (table === 'BuildingPublic') tables.BuildingDrawMap = keyRows(records, 'NeedDrawing');
  }

  select<T extends TableName>(table: T): Table<T>;
  select<T extends TableName>(table: T, conditions: Conditions<T>, one?: false): Row<T>[] | null;
  select<T extends TableName>(table: T, conditions: Conditions<T>, one: true): Row<T> | null;
  select(table: TableName, conditions?: AnyRow | null, one = false): unknown {
    const stored = storedTable(table, `config not found!--${table}`);
    if (!conditions) return stored;
    const wanted = Object.entries(conditions);
    const matches = (row: AnyRow): boolean => wanted.every(([column, value]) => looselyEqual(row[column], value));
    const rows: AnyRow[] = Object.values(stored);
    if (one) return rows.find(matches) ?? null;
    const found = rows.filter(matches);
    return found.length > 0 ? found : null;
  }

  selectOne<T extends TableName>(table: T): Table<T>;
  selectOne<T extends TableName>(table: T, conditions: Conditions<T>): Row<T> | null;
  selectOne<T extends TableName>(table: T, conditions?: Conditions<T>): unknown {
    return conditions ? this.select(table, conditions, true) : this.select(table);
  }

  /** The rows by one column, and how many rows were walked. */
  selectDictAndLength<T extends TableName>(table: T, column: keyof Row<T>): [Dictionary<Row<T>>, number] {
    const rows = Object.values(storedTable(table, 'config not found!')) as Row<T>[];
    const found = dictionary<Row<T>>();
    for (const row of rows) found[String(row[column])] = row;
    return [found, rows.length];
  }

  selectDict<T extends TableName>(table: T, column: keyof Row<T>): Dictionary<Row<T>> {
    return this.selectDictAndLength(table, column)[0];
  }

  static select: GameConfig['select'] = (table: TableName, conditions?: AnyRow, one?: boolean) =>
    GameConfig.getInstance().select(table, conditions as AnyRow, one as false) as never;

  static selectOne: GameConfig['selectOne'] = (table: TableName, conditions?: AnyRow) =>
    GameConfig.getInstance().selectOne(table, conditions as AnyRow) as never;

  static selectDictAndLength<T extends TableName>(table: T, column: keyof Row<T>): [Dictionary<Row<T>>, number] {
    return GameConfig.getInstance().selectDictAndLength(table, column);
  }

  static selectDict<T extends TableName>(table: T, column: keyof Row<T>): Dictionary<Row<T>> {
    return GameConfig.getInstance().selectDict(table, column);
  }

  static getFunctionConfig(key: string): Cell {
    return GameConfig.selectOne('FunctionConfig', { Key: key })?.Value;
  }

  static getStaffStarConfig(typeId: number): Row<'StaffStar'> | null {
    return GameConfig.selectOne('StaffStar', { TypeId: typeId });
  }

  static getStaffTrainConfig(typeId: number, way: number): Row<'StaffTrain'> | null {
    return GameConfig.selectOne('StaffTrain', { TypeId: typeId, Way: way });
  }

  static getCfgStaffLevel(level: number): Row<'StaffLevel'> | null {
    return GameConfig.selectOne('StaffLevel', { Level: level });
  }

  /** The lowest company level that lets a department reach the given level. */
  static getCompanyLevelByDepartment(department: number, level: number): number {
    const column = departmentColumns[department - 1];
    const reached = column && Object.values(Config.CompanyDepartmentLimit).find((row) => row[column] >= level);
    return reached ? reached.CompanyLv : 1;
  }

  static RoleNpc(): Table<'RoleNpc'> {
    return GameConfig.select('RoleNpc');
  }

  static ConfigBuildingPublicChip(drawingType: number, chipType: number): Partial<Row<'BuildingPublicChip'>> {
    const wanted = { PublicDrawingType: drawingType, PublicChipType: chipType };
    return GameConfig.selectOne('BuildingPublicChip', wanted) ?? {};
  }

  static ConfigTaskAchievement(index: number, level: number): Row<'TaskAchievement'> | undefined {
    return GameConfig.selectOne('TaskAchievement', { Index: index, Level: level }) ?? undefined;
  }

  /** Reads a whole table before any of it is stored: half a table is worse than the old one. */
  #storeEntry(file: string, text: string): void {
    let entry: { name?: unknown; data?: unknown } | null;
    try {
      entry = JSON.parse(text);
    } catch {
      debug(`static table left out, no JSON: ${file}`);
      return;
    }
    if (typeof entry?.name !== 'string' || !Array.isArray(entry.data) || !entry.data.every(Array.isArray)) {
      debug(`static table left out, not a list of rows: ${file}`);
      return;
    }
    const records = this.comboData(entry.name, entry.data);
    if (records) this.parseConfig(entry.name, records);
  }
}

function record(Maker: new () => AnyRow, columns: readonly string[], row: readonly Cell[]): AnyRow {
  const result = new Maker();
  const length = Math.min(columns.length, row.length);
  for (let n = 0; n < length; n++) result[columns[n]] = row[n];
  return result;
}

function storedTable(table: string, problem: string): Record<string, AnyRow> | AnyRow[] {
  const stored = (Config as unknown as Record<string, AnyRow[] | undefined>)[table];
  if (!stored) throw new Error(problem);
  return stored;
}

/** Publishers write some numbers as texts, and callers pass either. */
function looselyEqual(value: Cell, wanted: Cell): boolean {
  return value == wanted;
}

/** Some gifts are not sold in the stores of iOS builds. */
function isGiftOffered(gift: AnyRow): boolean {
  if (!lumo.SourceUtils.isIOS() || lumo.Utils.showIosThreeYuan(AppConfig.PLATFORM)) return true;
  const withheld = AppConfig.PLATFORM === 'orvantios5' ? [2, 3, 4] : [3];
  return !withheld.includes(Number(gift.Index));
}
