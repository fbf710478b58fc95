import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MapListsInfo } from '../../map/blocks/MapListsInfo.ts';
import type { GResNegotiateLand, GResRobLandInfo } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { colours } from '../../ui/skins/look.ts';
import type { BlockPreview } from '../block/BlockPreview.tsx';
import { placeName } from '../block/places.ts';
import { placeOf, VALUE_CHANGED } from '../model/LandRequests.ts';
import { AGREED, hurryPrice, shareOfValue, TEAM_SIZE } from './prices.ts';

const TEXT = {
  place: 599012,
  gain: 508403,
  decay: 508404,
  teamTooSmall: 508407,
  negotiate: 508441,
  buy: 508442,
  aboutFee: 508450,
  aboutPrice: 508451,
  mustWait: 508452,
  payToHurry: 508453,
};
const TOO_DEAR = 0xff0000;

const setting = (key: string): number => Number(Config.ForcedBuySystem[key]?.Value);

/** The talks for a neighbour's block: contest after contest, until it can be bought. */
export class BlockFouceBuyTalks extends BasePanel<MapListsInfo> {
  declare lbl_location: Label;
  declare preview: BlockPreview;
  declare lbl_company_name: Label;
  declare lbl_company_cash: Label;
  /** How one gets to an agreement, until there is one. */
  declare grpRules: Group;
  declare imgAgreed: Image;
  declare lbl_point1: Label;
  declare lbl_point2: Label;
  declare lpb_progress: Meter;
  declare lbl_need_cash: Label;
  declare cb_fouce_buy: ComButton;
  declare lbl_time: Countdown;
  declare img_time: Image;
  declare img_show_role_card_btn: Image;
  declare img_help_btn: Image;

  private readonly tile = lumo.SceneOperModel.tileGid;
  /** As it was: the map changes its records when the block gets another owner. */
  private readonly owner = { ...this.viewData.roleInfo };
  /** Null until the server has said how they stand. */
  private talks: GResRobLandInfo | null = null;
  /** More has been asked for since: if it is lost or refused, the tab is told nothing. */
  private isOutdated = false;

  /** The tab learns how the talks stand when the player leaves the replay. */
  static StartFight(answer: GResNegotiateLand): void {
    const callback = (): void => notify(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, answer);
    notify(lumo.ClanCommand.AthleticeVsView, { battle: answer.battle, callback });
  }

  constructor(block: MapListsInfo) {
    super(block);
    this.initApp('sceneOper/BlockFouceBuyTalksSkin');
  }

  /** The owner and the block, as every request about it takes them. */
  private get target() {
    return [this.owner.rid, this.tile] as const;
  }

  private get valuation(): number {
    return lumo.BlockData.getBlockData(this.tile)?.valuation ?? this.viewData.valuation ?? 0;
  }

  private get isAgreed(): boolean {
    return (this.talks?.rob_rate ?? 0) >= AGREED;
  }

  private get cost(): number {
    return shareOfValue(this.valuation, setting(this.isAgreed ? 'ForcedBuy_Need_Cash' : 'Negotiation_Need_Cash'));
  }

  override onCreate(): void {
    super.onCreate();
    const { owner } = this;
    const { TimeUtil } = lumo;
    const decayTime = TimeUtil.FormatTime5(setting('Negotiation_Decrease_Time'));
    this.preview.show(this.viewData.buildings, false);
    this.lbl_location.text = placeName(placeOf(this.tile), TEXT.place);
    this.lbl_company_name.text = owner.nick;
    this.lbl_point1.text = text(TEXT.gain, setting('Negotiation_Get_Progress') / 10);
    this.lbl_point2.text = text(TEXT.decay, decayTime, setting('Negotiation_Decrease') / 10);
    this.lbl_time.format = (seconds) => TimeUtil.FormatTime(seconds, 3);

    this.listen(this.lbl_time, Countdown.END, this.showWait);
    this.hear(lumo.SceneOperCommand.BLOCK_FOUCE_BUY_TALKS_REFRESH, this.show);
    const stopHearing = this.hear(lumo.SceneOperCommand.BLOCK_LAND_REFRESH, () => {
      // The block may have become the player's own, and the answer be late or lost.
      const { rid = owner.rid } = lumo.BlockData.getBlockData(this.tile)?.roleInfo ?? {};
      if (rid === owner.rid) return;
      stopHearing();
      if (rid !== lumo.RoleData.RoleID) lumo.MessageTip.AddMessageError2Tag('refused.ownerChanged');
      returnToMap(this);
    });
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showCost);
    this.tap(this.cb_fouce_buy, this.act);
    this.tap(this.img_help_btn, this.explainCost, { spring: true });
    this.tap(this.img_show_role_card_btn, () => notify(lumo.RoleCommand.ROLE_CARDINFO, owner.rid), { spring: true });
    this.show(null);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (!this.talks || this.isOutdated) lumo.SceneOperModel.getFouceBuyData(...this.target);
    else this.show(this.talks);
  }

  private show(talks: GResRobLandInfo | null): void {
    const { Utils } = lumo;
    const progress = talks?.rob_rate ?? 0;
    this.talks = talks;
    this.isOutdated = false;
    this.lbl_company_cash.text = Utils.ConvertNumberCommon(this.valuation);
    this.lpb_progress.progress = [progress / 10, AGREED / 10];
    this.lpb_progress.figure.text = `${Math.floor(progress / 10)}%`;
    this.imgAgreed.visible = this.isAgreed;
    this.grpRules.visible = !this.isAgreed;
    // Those who celebrate leave the scene less height, and no roof may reach the tabs.
    this.preview.scaleX = this.preview.scaleY = this.isAgreed ? 0.88 : 1.2;
    this.showCost();
    this.cb_fouce_buy.text = text(this.isAgreed ? TEXT.buy : TEXT.negotiate);
    this.lbl_time.until = talks?.start_time ?? null;
    this.showWait();
  }

  private showCost(): void {
    this.lbl_need_cash.text = lumo.Utils.ConvertNumberCommon(this.cost);
    this.lbl_need_cash.textColor = lumo.RoleData.Cash < this.cost ? TOO_DEAR : colours.text;
  }

  private showWait(): void {
    this.lbl_time.visible = this.img_time.visible = this.lbl_time.secondsLeft > 0;
  }

  private explainCost(): void {
    lumo.MessageTip.AddMessageInfo(
      this.isAgreed
        ? rich(TEXT.aboutPrice, setting('ForcedBuy_Need_Cash') / 1000)
        : rich(TEXT.aboutFee, setting('Negotiation_Need_Cash') / 10),
    );
  }

  private act(): void {
    const { SceneOperModel } = lumo;
    const { talks, target, valuation } = this;
    const pay = (then: () => void) =>
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, this.cost, undefined, then);
    if (!talks) this.onrefresh();
    else if (this.isAgreed) {
      pay(() => {
        this.isOutdated = true;
        SceneOperModel.FouceBuyReq(...target, valuation).for(this, ({ result }) => {
          if (result !== VALUE_CHANGED) returnToMap(this);
        });
      });
    } else if (this.lbl_time.secondsLeft > 0) this.tellOfWait(talks);
    else if (Object.keys(lumo.StaffData.GetAthleticsStaff()).length < TEAM_SIZE) {
      lumo.MessageTip.AddMessageError2Tag(TEXT.teamTooSmall);
    } else pay(() => this.negotiate());
  }

  private negotiate(): void {
    this.isOutdated = true;
    lumo.SceneOperModel.FouceBuyProgressReq(...this.target, this.valuation).for(this, (answer) => {
      if (answer.result !== VALUE_CHANGED) BlockFouceBuyTalks.StartFight(answer);
    });
  }

  /** Only the wait after a defeat can be bought off. */
  private tellOfWait(talks: GResRobLandInfo): void {
    const { MoneyManager, UpManager } = lumo;
    if (talks.result) return UpManager.tell(rich(TEXT.mustWait));
    const { target } = this;
    const gold = (): number => hurryPrice(this.lbl_time.secondsLeft, Config.Exchange.Cd_Gold);
    const offer = (): string => rich(TEXT.payToHurry, markup(lumo.Utils.getRichGold()), gold());
    const hurry = (): void => void lumo.SceneOperModel.FouceBuyCDCleanReq(...target, talks);
    const agreed = (): void => {
      if (gold() > 0) MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold(), undefined, hurry, offer());
    };
    UpManager.offer(offer(), '', agreed);
  }
}
