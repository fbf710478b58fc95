/*
 * Shows what the next exchange of contribution would yield in silver, carries it out, and sells an
 * end to the wait between exchanges. Opening asks for the figures; the refresh event marks them as
 * known and draws them, while a tick each second keeps the cooldown current. One button serves
 * both purposes, chosen at the moment of the tap by the time still left. The figures live in the
 * shared clan and department objects: a successful exchange changes those first, and the view then
 * draws from them again.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { silverOf, speedUpPrice } from '../economy/formulas.ts';
import { figure, warnedIf } from '../economy/shown.ts';

const TEXT = {
  count: 307001,
  exchange: 307006,
  amount: 307007,
  tooLittle: 307010,
  noneLeft: 307011,
  capacity: 307013,
  noCapacity: 307016,
  speedUp: 599386,
  speedUpPrompt: 290286,
  go: 720255,
};

const setting = (key: string): number => Number(Config.ClanSystem[key].Value);
/**
 * A level without a row counts as a cap of 0, which leaves no capacity, so the exchange is
 * refused.
 */
const cap = (): number => Config.ClanLevel[lumo.ClanInfo.ClanLevel]?.SilverNum ?? 0;
/**
 * Kept from going below zero: with a cap of 500 and 620 in store it gives 0, not -120, so
 * `!capacity()` is enough to recognise a full store.
 */
const capacity = (): number => Math.max(0, cap() - lumo.ClanInfo.SilverNum);
const department = () => lumo.DepartmentData.getDepartmentItem(lumo.DepartmentData.DT_FINANCIAL);

/**
 * The figures on show and the total that a successful exchange deducts both come from here, so a
 * change to these inputs moves both.
 */
const nextExchange = () =>
  silverOf({
    donation: lumo.ClanInfo.DonationNum,
    proportion: setting('Silver_Exchange_Proportion'),
    departmentSilver: lumo.DepartmentData.getCurrentLevel(lumo.DepartmentData.DT_FINANCIAL)?.GetSilverNum ?? 0,
    coefficient: setting('Silver_Exchange_Coefficient'),
    capacity: capacity(),
  });

/** The wait is the financial department's, which its other work shares. */
const secondsLeft = (): number => department().operation_time - lumo.Utils.getServerTimeMill() / 1000;

/**
 * Depends on the seconds left, so two calls a moment apart may differ. Whoever needs one steady
 * price has to keep the result, as `speedUp` does.
 */
const goldToSpeedUp = (): number =>
  speedUpPrice(lumo.ClanInfo.LastSilverNum, secondsLeft(), setting('Silver_Exchange_CD_Coefficient'));

/** Turns a member's contribution into silver. */
export class ClanSilverExchangeView extends BasePanel {
  declare lblTotal: Label;
  declare lblAmount: Rich;
  declare lblDonation: Label;
  declare lblCount: Rich;
  declare lblCapacity: Rich;
  declare grpReady: Group;
  declare grpSpeedUp: Group;
  declare lblTime: Label;
  declare imgGold: Image;
  declare lblPrice: Label;
  declare btnExchange: ComButton;

  /** Until the server has told the figures, nothing follows from those that are held. */
  private isKnown = false;
  /**
   * What the last drawing found. The tick sets it against the clock to notice the moment at which
   * the wait runs out.
   */
  private isCooling = false;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanSilverExchangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Asks the clock, not `isCooling`, which may be up to a tick old when the button is tapped.
    this.tap(this.btnExchange, () => (secondsLeft() > 0 ? this.speedUp() : this.exchange()));
    this.hear(lumo.ClanCommand.refresh_ClanSilverExchangeView, () => {
      this.isKnown = true;
      // Replaces whatever an exchange deducted locally, so it has to come before the figures are
      // drawn.
      lumo.ClanInfo.DonationNum = lumo.ClanInfo.SilverResidueDonation;
      this.showFigures();
    });
    // A new day brings new exchanges.
    this.hear(lumo.ClanCommand.refresh_ClanMainView, () => lumo.ClanMudule.ReqSilverExchangeUI());
    // Once the wait is over, the refresh sets `isCooling` to false through `showCooldown`. The
    // figures are therefore asked for once at that point, not again with each tick.
    this.every(1000, () => {
      if (this.isCooling && secondsLeft() <= 0) this.onrefresh();
      else this.showCooldown();
    });
    this.atEnd(() => this.clearRedPoint());
    this.onrefresh();
  }

  /**
   * Draws just the cooldown at once; the other figures follow when the refresh event arrives.
   */
  override onrefresh(): void {
    lumo.ClanMudule.ReqSilverExchangeUI();
    this.showCooldown();
    this.showGuideWithType(lumo.GuideUI.ClanSilverExchange);
  }

  override getGuideNode(): DisplayObject {
    return this.btnExchange;
  }

  private showFigures(): void {
    const { DonationNum, SilverExchangeNumber: count } = lumo.ClanInfo;
    const { forDonation, bonus, total } = nextExchange();
    this.lblCount.text = rich(TEXT.count, markup(warnedIf(count <= 0, count)));
    this.lblCapacity.text = `${text(TEXT.capacity)}${warnedIf(!capacity(), figure(capacity()))}/${figure(cap())}`;
    this.lblAmount.text = rich(TEXT.amount, figure(forDonation), markup`<color=#CC6D6e>${figure(bonus)}</color>`);
    this.lblTotal.text = figure(total);
    this.lblDonation.text = figure(DonationNum);
    this.showCooldown();
  }

  private showCooldown(): void {
    const { ClanInfo, Utils } = lumo;
    const isCooling = (this.isCooling = secondsLeft() > 0);
    this.grpSpeedUp.visible = isCooling;
    this.grpReady.visible = !isCooling;
    this.btnExchange.text = text(isCooling ? TEXT.speedUp : TEXT.exchange);
    this.btnExchange.changeCurrentState(isCooling ? 'Yellow' : 'Blue');
    // While the wait lasts the button sells the speed-up, so it keeps its colour. Before the
    // figures are known, a zero proves nothing and does not grey it either.
    this.btnExchange.gray = !isCooling && this.isKnown && (ClanInfo.SilverExchangeNumber <= 0 || !capacity());
    if (!isCooling) return;
    const price = goldToSpeedUp();
    // Rounded up, so 0.4 seconds left is shown as 1 and not as 0.
    this.lblTime.text = Utils.formatTime(Math.ceil(secondsLeft()));
    this.lblPrice.text = price;
    this.imgGold.source = Utils.getGoldSrc2Cost(MoneyEvent.DepartmentCleanCd, price);
  }

  private exchange(): void {
    const { ClanInfo, MessageTip } = lumo;
    // With unknown figures a tap asks for them instead of judging by what is held.
    if (!this.isKnown) return this.onrefresh();
    if (ClanInfo.SilverExchangeNumber <= 0) return offerSkill();
    if (!capacity()) return MessageTip.AddMessageError2Tag(TEXT.noCapacity);
    if (ClanInfo.SilverDonationNum > ClanInfo.SilverResidueDonation)
      return MessageTip.AddMessageError2Tag(TEXT.tooLittle);
    // Fixed before the request goes out: the message and the deduction then use the same number,
    // even if the clan's figures change in the meantime.
    const { total } = nextExchange();
    const answered = (): void => {
      ClanInfo.LastSilverNum = total;
      ClanInfo.DonationNum = Math.max(0, ClanInfo.DonationNum - total);
      // Counts down first, then compares: from 3 it falls to 2 and a wait begins, from 1 it falls
      // to 0 and none is set.
      if (--ClanInfo.SilverExchangeNumber > 0) {
        const now = lumo.Utils.getServerTime();
        // Written into the existing department record, so `secondsLeft` sees the new wait at once.
        // Both times are in seconds.
        Object.assign(department(), { last_operation_time: now, operation_time: now + setting('Silver_Exchange_CD') });
      }
      MessageTip.AddMessageInfo(rich('clanSilver.done', figure(total)));
      lumo.ClanMudule.ReqSilverExchangeUI();
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.exchangeSilverNum);
    };
    request(
      ConfigProto.GReqClanSilverExchange,
      {},
      { answered, reads: () => lumo.ClanMudule.ReqSilverExchangeUI() },
    ).for(this, () => this.showFigures());
  }

  private speedUp(): void {
    const { DepartmentData, MoneyManager, Utils } = lumo;
    const [price, why] = [goldToSpeedUp(), MoneyEvent.DepartmentCleanCd];
    const prompt = rich(TEXT.speedUpPrompt, markup(Utils.getRichGold2Cost(why, price)), price);
    const pay = (): void => {
      // The prompt may stay open until the wait has run out by itself; then no request is sent.
      if (secondsLeft() <= 0) return;
      DepartmentData.DepartmentCleanCdReq(department().department_id).for(this, { free: () => this.showCooldown() });
    };
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, why, pay, prompt);
  }

  /**
   * Leaves the dot lit if the figures never came, or while exchanges, capacity and contribution
   * are all above zero. With 2 exchanges left but no contribution, it goes out.
   */
  private clearRedPoint(): void {
    const { ClanInfo, RedPoint, RedPointType } = lumo;
    if (!this.isKnown || (ClanInfo.SilverExchangeNumber > 0 && capacity() && ClanInfo.DonationNum > 0)) return;
    RedPoint.putOut(RedPointType.ClanSilverExchange);
  }
}

/**
 * `learn` is handed over, not called, so nothing opens until the offer runs it.
 */
function offerSkill(): void {
  const learn = () => notify(lumo.RoleCommand.ROLE_SKILL, { skillId: lumo.RoleSkillType.SilverManagement });
  lumo.UpManager.offer(text(TEXT.noneLeft), text(TEXT.go), learn);
}
