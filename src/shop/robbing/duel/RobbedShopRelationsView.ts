/*
 * Checks whether another company's shop may be robbed and sends the request to do so. The other
 * side's data is turned into condition lines, whose joint result is kept for the tap. After the
 * fight, RobbedData decides whether this screen gives way to the one for a held shop.
 */
import { Config } from '../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { hold, letGo } from '../../../net/holds.ts';
import { isWaiting } from '../../../net/request.ts';
import type { FightStart } from '../RobbedCommand.ts';
import { RobbedData } from '../RobbedData.ts';
import { type OtherSide, RobbedModule } from '../RobbedModule.ts';
import { type DuelTarget, RobbedShopBaseView } from './RobbedShopBaseView.ts';

const TEXT = { conditions: 'duel.conditions', rob: 508547, gain: 508514, unmet: 508534, taken: 508606 };
const CONDITION = { otherClan: 508517, ownShop: 508518, noneHeld: 508519, untouched: 508520 };
const HOUR = 3600;

/** Luring away the customers of another company's shop. */
export class RobbedShopRelationsView extends RobbedShopBaseView {
  m_bIsCanRobbed = false;

  constructor(target: DuelTarget) {
    super(target, lumo.RobbedCommand.refresh_RobbedShopRelationsView);
  }

  override onCreate(): void {
    super.onCreate();
    this.lblFrameTitle.text = text(TEXT.conditions);
    // Pairs with the hold in onRefreshed: the labels must be released when the screen ends, even
    // if no replay has finished.
    this.atEnd(() => letGo('labels'));
  }

  /** Gains wait for the replay's result, which they would give away. */
  protected override onRefreshed(fight: FightStart | undefined): void {
    // The hold is taken before the base method handles the refresh, so that whatever it updates is
    // already held back.
    hold('labels');
    super.onRefreshed(fight);
  }

  protected override updateNormalInfo(other: OtherSide): void {
    const { ShopData, Utils } = lumo;
    const conditions = this.conditions(other);
    // One unmet line is enough to block the robbery. The flag is kept because onClickBtn has no
    // access to the other side's data.
    this.m_bIsCanRobbed = conditions.every(([, isMet]) => isMet);
    this.m_pCondition.clearItems();
    for (const [line, isMet] of conditions) this.showCondition(line, isMet);

    const shops = ShopData.getCountWithTT(this.shop.map_type, this.shop.building_type);
    // The setting is in seconds, so 7200 would read as 2 hours. Nothing is rounded here: 5400
    // gives 1.5.
    const hours = Number(Config.CompanySystem.Pr_Attack_Effect_Cd.Value) / HOUR;
    this.m_pTipLbl.text = rich(TEXT.gain, shops, this.shopType, Utils.formatNumber(this.traffic), hours);
    this.showButton(TEXT.rob, 'Blue');
  }

  private conditions({ clan_id, can_rob, is_robbed }: OtherSide): [line: string, isMet: boolean][] {
    const { ClanInfo, IconHelper, ShopData } = lumo;
    const { map_type, building_type } = this.shop;
    const server = this.shop.server_id ?? 0;
    // The order here is the order on screen. A player without a clan passes the first line even if
    // the other side has none either; otherwise the ids must differ, so clan 7 against 7 fails and
    // 7 against 8 passes.
    return [
      [text(CONDITION.otherClan), !ClanInfo.ClanId || ClanInfo.ClanId !== clan_id],
      [
        rich(CONDITION.ownShop, IconHelper.getAreaName(map_type, server), this.shopType),
        ShopData.GetIsHaveShopWithType(map_type, building_type, server),
      ],
      [rich(CONDITION.noneHeld, this.shopType), Boolean(can_rob)],
      [text(CONDITION.untouched), !is_robbed],
    ];
  }

  override onClickBtn(): void {
    const { MessageTip, Utils } = lumo;
    // The cooldown has begun already: a second tap must not pay for its end.
    if (isWaiting(ConfigProto.GReqShopRobFight, { building_id: this.shop.building_id })) return;
    // The cooldown is looked at before the conditions, so during one the tap leads to the speed-up
    // even if the shop could not be robbed.
    if (this.cooldown > 0) return this.onSpeedClick();
    if (!this.m_bIsCanRobbed) return MessageTip.AddMessageError2Tag(TEXT.unmet);
    // A missing end time counts as 0 and lets the robbery through, as does one that is exactly
    // now.
    if ((this.shop.rob_end_time ?? 0) > Utils.getServerTime()) return MessageTip.AddMessageError2Tag(TEXT.taken);
    if (this.asksForTeam()) return;
    const asked = RobbedModule.RobbedBuildingReq(
      this.otherRid ?? 0,
      this.shop.building_id,
      this.nextCooldown,
      this.shop,
    );
    asked.for(this, { failed: () => this.UpdateInfo() });
  }

  /** The shop is held now, so its screen is another. */
  override onFightEnd(): void {
    this.later(() => {
      // Without an entry for this building type and map the shop was not won, and the screen stays
      // open for another look.
      if (!RobbedData.GetOtherRobbedDataWithType(this.shop.building_type, this.shop.map_type)) return;
      this.closeScreen();
      notify(lumo.RobbedCommand.RobbedShopBaseView, this.shop_data);
    });
  }
}
