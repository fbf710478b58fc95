import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

const TEXT = { rule: 508921, shop: 508922 };
/** A sign has room for two characters, or for a word in letters. */
const SIGN = /^(\w+|.{0,2})/u;
const SIDE = 7;
const AREA = SIDE * SIDE;
const [SHOPS, UPPER_CORNERS, LOWER_CORNERS, MIRRORED] = [
  [24, 73],
  [0, 6],
  [91, 97],
  [6, 97],
];

/** Two shops with the squares of blocks from which they draw their customers. */
export class BlockCompetitionExplain extends BasePanel {
  declare m_lblDesc: Rich;
  declare m_gpGrid: Group;

  constructor() {
    super();
    this.initApp('sceneOper/BlockCompetitionExplainSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_lblDesc.text = rich(TEXT.rule);
    const cells = Array.from({ length: 2 * AREA }, (_, n) => {
      const cell = new lumo.ShopAddDescItem().placeAt(Math.floor(n / SIDE), n % SIDE);
      const label = SHOPS.includes(n) ? SIGN.exec(text(TEXT.shop))![0] : '';
      cell.setData(label, `FShopDesc_${codeOf(n)}_png`, MIRRORED.includes(n));
      return this.m_gpGrid.addChild(cell);
    });
    for (const n of SHOPS) cells[n].enlarge(2.6);
  }
}

/** A cell's colour, then its shape. */
function codeOf(cell: number): string {
  if (SHOPS.includes(cell)) return '01';
  if (UPPER_CORNERS.includes(cell)) return '10';
  if (LOWER_CORNERS.includes(cell)) return '22';
  const shape = lumo.ShopAddDescItem.isHome(Math.floor(cell / SIDE), cell % SIDE) ? 1 : 3;
  return `${cell < AREA ? 1 : 2}${shape}`;
}
