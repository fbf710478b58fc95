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
    for (let cell = 0; cell < SIDE * SIDE; cell++) this.addCell(cell);
  }

  private addCell(cell: number): void {
    const { descrs, lanIds } = this.viewData;
    const [row, column] = [Math.floor(cell / SIDE), cell % SIDE];
    const [atTopOrBottom, atSide] = [row % LAST === 0, column % LAST === 0];
    const isCorner = atTopOrBottom && atSide;
    const listed = descrs.indexOf(cell);
    const area = listed >= 0 ? 0 : atTopOrBottom || atSide ? 2 : 1;
    const shape = !isCorner ? 1 : row === 0 ? 0 : 2;
    const label = listed >= 0 ? text(lanIds[listed] ?? lanIds[0]).slice(0, 2) : '';
    this.m_gpGrid
      .addChild(new ShopAddDescItem().placeAt(row, column))
      .setData(label, `FShopDesc_${area}${shape}_png`, isCorner && column === LAST);
  }
}
