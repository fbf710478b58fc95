/*
 * Shows the player's own consortium, what the next level takes and brings, and the buttons to
 * upgrade or leave. Opening it requests the consortium's figures and its members, and draws at
 * once what is already known. Two notices then run show again, which fills the card first and the
 * next level's part only when that level and the member list are there. The conditions found in
 * drawing are kept in UpgradeFlag, which upgrade relies on.
 */
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { FailGuideType, FailGuideUtil } from '../../ui/advice/FailGuideUtil.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { colours } from '../../ui/skins/look.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { addCondition, dropTitle, inInk } from './conditions.ts';
import { ConsortiumCard } from './ConsortiumCard.ts';
import { ConsortiumData } from './ConsortiumData.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { type ConsortiumMember, honorName, type LevelRow, levelRow } from './records.ts';

const TEXT = {
  notReady: 31008,
  honor: 330307,
  more: 330314,
  morePercent: 330315,
  founded: 331101,
  seats: 331109,
  addition: 331110,
  allowance: 331111,
  day: 331115,
  full: 331116,
  leave: 331132,
};
/**
 * The first is a number for a label's textColor, the second a string for getColorStr.
 */
const [TOO_DEAR, RISE] = [0xda2278, '#e77f3a'];

/** The first tab: the consortium's card, what its next level takes and brings, and the way out. */
export class ConsortiumManagerPanel extends ConsortiumCard {
  declare head: RoleHead;
  declare lblFounded: Label;
  declare lblAllowance: Label;
  declare nextLevel: Group;
  declare topLevel: Group;
  declare conditions: UpgradeCom;
  declare effects: UpgradeCom;
  declare lblCost: Label;
  declare btnUpgrade: ComButton;
  declare btnExit: ComButton;

  /** Both conditions hold. */
  UpgradeFlag = false;

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumManagerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Both answers are needed: the figures fill the card, the members decide the conditions.
    ConsortiumModule.GReqConsortiumInfoData();
    ConsortiumModule.GReqConsortiumMember();
    dropTitle(this.conditions);
    dropTitle(this.effects);
    this.tap(this.btnUpgrade, this.upgrade);
    // Leaving takes a yes in the dialog; any other answer changes nothing.
    this.tap(this.btnExit, () => lumo.UpManager.dialog(text(TEXT.leave), (yes) => yes && this.leave()));
    for (const news of [lumo.ConsortiumCommand.MAIN_REFRESH, lumo.MenuCommand.UPDATEINFO]) this.hear(news, this.show);
    // ConsortiumInit reports the same task key, so a player who already has a consortium reports
    // it from here.
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openConsortiumCreateView);
    this.show();
  }

  /**
   * Only asks for fresh figures; the drawing is left to show.
   */
  override onrefresh(): void {
    ConsortiumModule.GReqConsortiumInfoData();
  }

  private show(): void {
    const { Utils } = lumo;
    const record = ConsortiumModule.GetConsortiumData();
    const row = record && levelRow(record.level);
    // Without a consortium, or with a level that the table lacks, nothing is redrawn.
    if (!row) return;
    const { Head: head, ConsortiumRid: rid, head_url, hanger_id, MemberCount } = ConsortiumData;
    // The count comes from ConsortiumData, not from the record.
    this.showCard(record, row, MemberCount);
    this.head.role = { head, rid, head_url, hanger_id };
    this.lblAllowance.text = `${Utils.ConvertNumberCommon(row.TradeLimit)}/${text(TEXT.day)}`;
    this.lblFounded.text = `${text(TEXT.founded)} ${Utils.formatCreateTime(record.create_time)}`;

    // A level without a following row in the table is the top one.
    const [next, members] = [levelRow(record.level + 1), ConsortiumModule.GetConsortiumMember()];
    // Exactly one of the two groups is visible: the next level's, with its button, or the one for
    // the top level.
    this.nextLevel.visible = this.btnUpgrade.visible = Boolean(next);
    this.topLevel.visible = !next;
    // The conditions cannot be judged without the member list, so the rest waits until a later
    // show finds it.
    if (!next || !members) return;
    this.showCost(next.NeedSilver);
    this.showConditions(row, next, members);
    this.showEffects(row, next);
  }

  private showCost(silver: number): void {
    const isTooDear = silver > lumo.RoleData.Silver;
    this.lblCost.text = lumo.Utils.ConvertNumberCommon(silver);
    this.lblCost.textColor = isTooDear ? TOO_DEAR : colours.white;
    this.lblCost.strokeColor = isTooDear ? colours.white : colours.frame;
  }

  private showConditions(now: LevelRow, next: LevelRow, members: readonly ConsortiumMember[]): void {
    // One member with enough honor will do, and it need not be the player.
    const hasHonor = members.some(({ honor }) => honor >= next.NeedHonor);
    // Every seat of the present level must be taken: with a MemberNum of 20, 19 members are too
    // few.
    const isFull = members.length >= now.MemberNum;
    this.conditions.clearItems();
    addCondition(this.conditions, text(TEXT.honor, honorName(next)), hasHonor, () =>
      notify(lumo.RoleCommand.ROLE_INFO),
    );
    // This line has no callback, unlike the one above, which opens the role's screen.
    addCondition(this.conditions, text(TEXT.full, now.MemberNum), isFull);
    this.UpgradeFlag = hasHonor && isFull;
    // Gray only shows the state; upgrade tests the flag itself and answers with a message.
    this.btnUpgrade.gray = !this.UpgradeFlag;
  }

  private showEffects(now: LevelRow, next: LevelRow): void {
    const { Utils } = lumo;
    const cash = (amount: number): string => Utils.ConvertNumberCommon(amount);
    // Each entry holds the picture's name part, the caption's id, the present value and the rise.
    // With an Addition of 50 now and 65 next, the second reads 5% and a rise of 1.5.
    const lines = [
      ['Members', TEXT.seats, now.MemberNum, `+${next.MemberNum - now.MemberNum}`],
      ['Sales', TEXT.addition, `${now.Addition / 10}%`, text(TEXT.morePercent, (next.Addition - now.Addition) / 10)],
      ['Gift', TEXT.allowance, cash(now.TradeLimit), text(TEXT.more, cash(next.TradeLimit - now.TradeLimit))],
    ] as const;
    this.effects.clearItems();
    for (const [thing, caption, present, rise] of lines) {
      const line = this.effects.appendEff(`${inInk(text(caption) + present)} ${Utils.getColorStr(rise, RISE)}`);
      // The first item completes the picture's name, so 'Gift' gives FConsortium_Gift_png;
      // renaming an item breaks its picture.
      line.setPicture(`FConsortium_${thing}_png`);
    }
  }

  private leave(): void {
    const goHome = (): void => void returnToMap(this);
    // A refused exit is followed by a question for the current figures. A level of 0 means that
    // there is no consortium any more, and the player goes back to the map; with any other level
    // the panel stays.
    ConsortiumModule.GReqExit().for(this, {
      answered: goHome,
      // He may be out all the same, or have been expelled before.
      failed: () => ConsortiumModule.GReqConsortiumInfoData().for(this, ({ level }) => level || goHome()),
    });
  }

  private upgrade(): void {
    const record = ConsortiumModule.GetConsortiumData();
    // Worked out again at the tap, from the record as it is now and not as it was last drawn.
    const next = record && levelRow(record.level + 1);
    // Without the member list UpgradeFlag has not been worked out from members, so the tap does
    // nothing.
    if (!next || !ConsortiumModule.GetConsortiumMember()) return;
    // The storage is tested before the conditions: with 900 stored and 1000 needed the player gets
    // the advice on consortium silver, even if seats are empty too. The request goes out only when
    // both tests pass.
    if (record.storage < next.NeedSilver) FailGuideUtil.Instance.Show(FailGuideType.ConsortiumGold);
    else if (!this.UpgradeFlag) lumo.MessageTip.AddMessageInfo2Tag(TEXT.notReady);
    else ConsortiumModule.GReqConsortiumUpData();
  }
}
