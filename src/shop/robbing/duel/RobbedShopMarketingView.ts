/*
 * Lets the player fight for the customers of an own shop. A tap sends the request once the checks
 * on a pending answer, the cooldown and the time left have passed. The refresh that carries the
 * fight stores its result, and the end of the replay reads it to close the screen or draw it
 * again, so the refresh has to come first.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting } from '../../../net/request.ts';
import type { FightStart } from '../RobbedCommand.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { type DuelTarget, RobbedShopBaseView } from './RobbedShopBaseView.ts';

const TEXT = { title: 508523, customers: 508524, tip: 508513, fightBack: 508548, wonBack: 508535, over: 508536 };

/** Winning an own shop's customers back. Whatever its name says, that is the relations team's work. */
export class RobbedShopMarketingView extends RobbedShopBaseView {
  private hasWon = false;

  constructor(target: DuelTarget) {
    super(target, lumo.RobbedCommand.refresh_RobbedShopMarketingView, 'Robbed/RobbedCustomersSkin');
    this.lblFrameTitle.text = text(TEXT.title);
    this.m_pTipLbl.text = text(TEXT.tip);
  }

  protected override onRefreshed(fight: FightStart | undefined): void {
    // A refresh without a fight keeps the last result, because onFightEnd may still need it.
    if (fight) this.hasWon = Boolean(fight.win);
    super.onRefreshed(fight);
  }

  protected override updateNormalInfo(): void {
    this.showButton(TEXT.fightBack, 'Blue');
    this.showRobbing(text(TEXT.customers));
    if (!this.timeLeft) this.m_pCondition.clearItems();
  }

  override onClickBtn(): void {
    // The cooldown has begun already: a second tap must not pay for its end.
    if (isWaiting(ConfigProto.GReqShopRobFightBack, { building_id: this.shop.building_id })) return;
    if (this.cooldown > 0) return this.onSpeedClick();
    if (!this.timeLeft) return this.leaveSaying(TEXT.over);
    const { building_id, map_type, x, y } = this.shop;
    // ShopData is shared, so it is pointed at this shop's map and position before the request goes
    // out.
    Object.assign(lumo.ShopData, { map_type, x, y });
    RobbedModule.DefandBuildingReq(building_id, this.nextCooldown)?.for(this, { failed: () => this.UpdateInfo() });
  }

  override onFightEnd(): void {
    if (this.hasWon) this.leaveSaying(TEXT.wonBack);
    else this.UpdateInfo();
  }

  private leaveSaying(news: number): void {
    lumo.MessageTip.AddMessageInfo2Tag(news);
    this.closeScreen();
  }
}
