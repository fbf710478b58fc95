import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { SalesAdditionType as Source } from '../model/enums.ts';
import { shopSkills } from '../model/formulas.ts';
import type { AdditionLayout } from '../model/ShopData.ts';
import { ShopAddDescItem } from './ShopAddDescItem.ts';

const EXPLANATIONS = 502070;
const SCALE_IN_COMPETITION = 370387;
const SIDE = 9;
const LAST = SIDE - 1;

const LINKS: Partial<Record<Source, () => void>> = {
  [Source.SAT_FRIEND_COOR]: () => notify(lumo.SocialFriendsCommand.MAIN),
  [Source.SAT_SCALE_EFFERT]: () => notify(lumo.RoleCommand.ROLE_SKILL, { skillId: shopSkills.scale }),
  [Source.SAT_Consortium_UNION]: () => notify(lumo.ConsortiumCommand.CHECK),
};

/** Draws which of a shop's neighbours count for an addition. */
export class ShopAddDescription extends BasePanel<AdditionLayout> {
  declare m_lblDesc: Rich;
  declare m_gpGrid: Group;
  declare m_gpArrow: Group;

  constructor(layout: AdditionLayout) {
    super(layout);
    this.initApp('shop/ShopAddDescriptionSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const source = this.viewData.addId;
    const key =
      lumo.SceneData.inBcMap && source === Source.SAT_SCALE_EFFERT ? SCALE_IN_COMPETITION : EXPLANATIONS + source;
    const wording = lumo.Language.getLanguage(key).replace('<clk=%s>', '<clk=ShopAddDescription>');
    this.m_lblDesc.text = lumo.Utils.stringFormat(wording, Config.BuildingShopAddition[source].Value / 10);
    this.listen(this.m_lblDesc, RichTextEvent.Link, () => LINKS[source]?.());
    const cells = Array.from({ length: SIDE * SIDE }, (_, cell) => this.addCell(cell));
    const { descrs } = this.viewData;
    const isCrowded = descrs.some((cell) => descrs.includes(cell + 1) || descrs.includes(cell + SIDE));
    for (const cell of descrs.toSorted((a, b) => a - b)) cells[cell]?.enlarge(isCrowded ? 1.25 : 1.9);
  }

  private addCell(cell: number): ShopAddDescItem {
    const { descrs, lanIds } = this.viewData;
    const [row, column] = [Math.floor(cell / SIDE), cell % SIDE];
    const [atTopOrBottom, atSide] = [row % LAST === 0, column % LAST === 0];
    const isCorner = atTopOrBottom && atSide;
    const listed = descrs.indexOf(cell);
    const area = listed >= 0 ? 0 : atTopOrBottom || atSide ? 2 : 1;
    const isOpen = area > 0 && !ShopAddDescItem.isHome(row, column);
    const shape = isCorner ? (row === 0 ? 0 : 2) : isOpen ? 3 : 1;
    const label = listed >= 0 ? text(lanIds[listed] ?? lanIds[0]).slice(0, 2) : '';
    const item = this.m_gpGrid.addChild(new ShopAddDescItem().placeAt(row, column));
    item.setData(label, `FShopDesc_${area}${shape}_png`, isCorner && column === LAST);
    return item;
  }
}
