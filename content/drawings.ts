// A public building's drawing, its seven pieces and the two packs of them are items that differ only in the building.
// They follow from the building's row and name; a row or a text that is written out holds over the one made here.
import { ItemType, PIECES, PIECE_SET, ANY_PIECE } from '../src/core/shared/itemTypes.ts';
import { TABLE_COLUMNS } from '../src/core/tables/columns.ts';

type Tables = { name: string; data: unknown[][] }[];
type Columns = Partial<Record<(typeof TABLE_COLUMNS.Item)[number], number>>;

const donated = (points: number): Columns => ({
  IsDonateClan: 1,
  ClanHonor: 5 * points,
  ClanGivePoint: points,
  GiveNeedPoint: points,
});

/** By what is added to the drawing's id. */
const FAMILY: { offset: number; text: string; columns: Columns }[] = [
  { offset: 0, text: 'item.drawing', columns: { Type: ItemType.Drawing, ...donated(30) } },
  ...PIECES.map((offset) => ({
    offset,
    text: 'item.chip',
    columns: { Type: ItemType.Chip, IsDrop: 1, ...donated(3) },
  })),
  { offset: PIECE_SET, text: 'item.chipSet', columns: { Type: ItemType.ChipSet, IsBagUse: 1 } },
  { offset: ANY_PIECE, text: 'item.anyChip', columns: { Type: ItemType.AnyChip, IsBagUse: 1, IsBatch: 1 } },
];

/** The drawing of type 2000 + n is item 100 × n; plain items begin above 9000. */
const LAST_DRAWN = 89;

export function addDrawingItems(tables: Tables): void {
  const [items, buildings] = ['Item', 'BuildingPublic'].map((name) => tables.find((one) => one.name === name)?.data);
  if (!items || !buildings) return;
  const written = new Set(items.map((row) => row[TABLE_COLUMNS.Item.indexOf('Key')]));
  for (const drawing of new Set(
    buildings.map((row) => Number(row[TABLE_COLUMNS.BuildingPublic.indexOf('NeedDrawing')])),
  )) {
    if (!(drawing > 0 && drawing % 100 === 0 && drawing <= 100 * LAST_DRAWN)) continue;
    for (const { offset, columns } of FAMILY.filter((member) => !written.has(drawing + member.offset))) {
      const row: Columns = { Key: drawing + offset, ...columns };
      items.push(TABLE_COLUMNS.Item.map((column) => row[column] ?? 0));
    }
  }
}

export function addDrawingTexts(texts: Map<string, string>): void {
  const add = (key: number, pattern: string | undefined, ...values: unknown[]): void => {
    if (!pattern || texts.has(`${key}`)) return;
    texts.set(
      `${key}`,
      pattern.replace(/%s/g, () => String(values.shift())),
    );
  };
  for (let n = 1; n <= LAST_DRAWN; n++) {
    const building = texts.get(`${502000 + n}`);
    if (!building) continue;
    for (const { offset, text } of FAMILY) {
      add(900000 + 100 * n + offset, texts.get(text), building, offset);
      add(910000 + 100 * n + offset, texts.get(`${text}.about`), building);
    }
  }
}
