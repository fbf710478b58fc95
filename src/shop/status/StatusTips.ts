import { idsOf } from '../../core/shared/idsOf.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import { SalesAdditionType as Source } from '../model/enums.ts';
import { hobbyShare, type Premises } from '../model/formulas.ts';
import type { ShopBoard } from './ShopBoard.ts';

/** The first text of each family. */
const TEXT = {
  source: 502000,
  help: 502050,
  figure: 508717,
  industry: 500290,
  skill: 204000,
  hobby: 201000,
  decoration: 500600,
};
/** Between a tip and what it explains, or the page's edge. */
const GAP = 10;

const percent = (thousandths: number): string => `${thousandths / 10}%`;

/** What each source's help says of this shop, before its cap. */
const PARTICULARS: Partial<Record<Source, (premises: Premises) => (string | number)[]>> = {
  [Source.SAT_SCALE_EFFERT]: ({ type }) => [
    text(TEXT.industry + type.IndustryId),
    percent(Config.BuildingShopAddition[Source.SAT_SCALE_EFFERT].Value),
  ],
  [Source.SAT_SHOPKEPPER_SKILL]: ({ type }) => idsOf(type.NeedSkill).map((skill) => text(TEXT.skill + skill)),
  [Source.SAT_STAFF_HOBBY]: ({ type, size }) => [
    text(TEXT.hobby + type.NeedInterest),
    percent(hobbyShare(Config.BuildingShopAddition[Source.SAT_STAFF_HOBBY], size.MaxStaff)),
  ],
  [Source.SAT_SHOP_ENVIR]: ({ type }) => [
    ...idsOf(type.NeedEnvironment).map((id) => text(TEXT.decoration + (id % 100))),
    ...idsOf(type.NeedEnvironment).map((id) => percent(Config.BuildingEnvironment[id]?.Addition ?? 0)),
  ],
  [Source.SAT_SHOP_LEVEL]: () => [lumo.ShopData.upgradePopularityLevel],
};

/** The explanations on an own shop's status screen. One shows at a time, until the next tap. */
export class StatusTips {
  private shownFor: DisplayObject | null = null;

  constructor(
    private readonly board: ShopBoard,
    private readonly buildingId: number,
  ) {
    const helps: [DisplayObject, Source][] = [
      [board.ScaleEffectBtn, Source.SAT_SCALE_EFFERT],
      [board.ShopkeeperSkillBtn, Source.SAT_SHOPKEPPER_SKILL],
      [board.StaffHobbyBtn, Source.SAT_STAFF_HOBBY],
      [board.ShopEnvirBtn, Source.SAT_SHOP_ENVIR],
      [board.ShopLevelBtn, Source.SAT_SHOP_LEVEL],
      [board.ClanLevelBtn, Source.SAT_GROUP_LEVEL],
    ];
    for (const [button, source] of helps) this.toggles(button, () => this.showHelp(button, source));
    [board.m_imgAdd, board.m_imgWil, board.m_imgCom, board.m_imgPop].forEach((icon, n) =>
      this.toggles(icon, () => this.showFigureTip(icon, TEXT.figure + n)),
    );
    this.toggles(board.m_pTopGroup, () => this.showTopTip());
    board.listen(board, TouchEvent.TAP, () => this.hide());
  }

  private toggles(control: DisplayObject, show: () => void): void {
    control.touchEnabled = true;
    this.board.tap(control, (event) => {
      event.stopPropagation();
      const wasShown = this.shownFor === control;
      this.hide();
      if (wasShown) return;
      this.shownFor = control;
      show();
    });
  }

  hide(): void {
    const { m_pTopTipGroup, m_pHelpTip, m_gpBotTip } = this.board;
    m_pTopTipGroup.visible = m_pHelpTip.visible = m_gpBotTip.visible = false;
    this.shownFor = null;
  }

  private showTopTip(): void {
    const tip = Object.assign(this.board.m_pTopTipGroup, { visible: true, alpha: 0.01, restScale: 1 });
    this.board.tween(tip).to({ alpha: 1, scaleX: 1.05, scaleY: 1.05 }, 150).to({ scaleX: 1, scaleY: 1 }, 100);
  }

  private showHelp(button: DisplayObject, source: Source): void {
    const { ConfigBuildingShop, ShopData } = lumo;
    const shop = ShopData.GetShopData(this.buildingId);
    if (!shop) return;
    const particulars = PARTICULARS[source]?.(ConfigBuildingShop.premisesOf(shop)) ?? [];
    const cap = `${ShopData.getShopLimitValue(this.buildingId, source)}%`;
    this.board.TitleLabel.text = `${text(TEXT.source + source)} ${ShopData.getShopAdditionValue(this.buildingId, source)}%`;
    this.board.ContentLabel.text = rich(TEXT.help + source, ...particulars, cap);
    this.showAbove(this.board.m_pHelpTip, button);
  }

  private showFigureTip(icon: DisplayObject, key: number): void {
    this.board.m_lblBotTip.text = text(key);
    this.showAbove(this.board.m_gpBotTip, icon);
  }

  private showAbove(tip: DisplayObject, control: DisplayObject): void {
    const top = control.localToGlobal(control.width / 2, 0);
    const { x, y } = this.board.globalToLocal(top.x, top.y);
    tip.visible = true;
    tip.x = Math.max(GAP, Math.min(x - tip.width / 2, this.board.width - tip.width - GAP));
    tip.y = y - tip.height - GAP;
  }
}
