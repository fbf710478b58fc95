/*
 * Copies one boat's record from TradeData into the labels and pictures of a panel, and animates
 * the boat when asked to. onrefresh does all the filling and keeps the record in boat_data, which
 * the lease link needs later to name the boat in its notification. The texts are computed at that
 * moment and do not run on by themselves, so the time left changes only with another call. The
 * bounce and the halo are separate from the data and may be played again at any time after the
 * children exist.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { Config } from '../../core/tables/Config.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { Utils } from '../../core/Utils.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { IconHelper } from '../../ui/icons/IconHelper.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { TradeData } from '../TradeData.ts';
import { BOAT_NAME, type BoatRecord, TradeGoodsType } from '../tradeTypes.ts';
import { TradeUtil } from '../TradeUtil.ts';
import { voyageCount } from './badges.ts';

const [FOR_GOOD, LEASE_OVER, SMUGGLED] = [104106, 104107, 104308];

/** One boat at a glance: its lease, its cargo and its speed. */
export class TradePortTopBoatInfo extends CComponent {
  declare Img_Icon: Image;
  declare Group_BigHalo: Group;
  declare Img_Help: Image;
  declare m_pHelpTips: Group;
  declare Lbl_HelpTips: Label;
  declare Lbl_TimeVal: Rich;
  declare Img_BoatState: Image;
  declare Lbl_BoatName: Label;
  declare Lbl_Count: Rich;
  declare Group_BoatGoods: Group;
  declare Img_BoatGoods: Image;
  declare Lbl_VolumeVal: Label;
  declare Lbl_GoodsCost: Label;
  declare Lbl_VelocityVal: Label;

  boat_data: BoatRecord | null = null;
  /**
   * True until a boat with goods is shown. An unknown id leaves it as it was.
   */
  empty_boat = true;
  private m_pImgSpirte!: EImageSprite;

  protected override usualSkin(): AnySkin {
    return lumo.TradePortTopBoatInfoSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.m_pImgSpirte = this.addSprite(ImageEffectType.Eff_HaloBlue, this.Group_BigHalo, {
      x: 73.5,
      y: 83.5,
      scale: 0.8,
    });
    this.tap(this.Img_Help, (event) => {
      // Keeps the touch from bubbling up to listeners on the parents, so it only toggles the tips.
      event.stopPropagation();
      this.m_pHelpTips.visible = !this.m_pHelpTips.visible;
    });
    // The link exists only in the text that leaseOf makes for a lease that is over.
    this.listen(this.Lbl_TimeVal, lumo.RichTextEvent.Link, () => {
      if (this.boat_data) notify(lumo.TradeCommand.TRADE_BOAT_BUY, this.boat_data);
    });
  }

  onrefresh(boat_id: number): void {
    const boat = (this.boat_data = TradeData.boat_list[boat_id] ?? null);
    // For an unknown id boat_data becomes null, but the panel keeps showing the previous boat.
    if (!boat) return;
    const { goods_id, goods_num, goods_type, goods_price } = boat;
    // A cargo needs both an id and a number; if either is 0 the goods are hidden.
    this.empty_boat = !goods_id || !goods_num;
    this.Img_BoatState.visible = boat.supply_time_end > Utils.getServerTime();
    this.Img_Icon.source = IconHelper.getBigBoatIcon(boat_id);
    this.Lbl_BoatName.text = text(BOAT_NAME + boat_id);
    this.Lbl_Count.text = voyageCount(boat);
    this.Lbl_TimeVal.text = leaseOf(boat);
    this.Group_BoatGoods.visible = !this.empty_boat;
    if (!this.empty_boat) this.Img_BoatGoods.source = IconHelper.getTradeGoodsIcon(goods_id);
    // A price of 12 for 30 units gives 360. A product of 0, as for an empty boat, is shown as
    // dashes.
    const worth = goods_price * goods_num;
    this.Lbl_GoodsCost.text = worth > 0 ? Utils.ConvertNumberCommon(worth, 0) : '--';
    const mark = goods_type === TradeGoodsType.TGT_SELLSMUGGLED ? text(SMUGGLED) : '';
    this.Lbl_VolumeVal.text =
      [goods_num, Config.TradeBoat[boat_id].Capacity].map((units) => Utils.ConvertNumberCommon(units)).join('/') + mark;
    this.Lbl_VelocityVal.text = TradeUtil.GetBoatVelocityName(boat_id, goods_num);
    this.Lbl_HelpTips.text = `${TradeUtil.GetBoatVelocityNumber(boat_id, goods_num).toFixed(2)}/s`;
  }

  showBoatName(visible: boolean): void {
    this.Lbl_BoatName.parent!.visible = this.Lbl_BoatName.visible = this.Lbl_Count.visible = visible;
  }

  getBoatIconCenterPos(): Point {
    return this.Img_Icon.localToGlobal(this.Img_Icon.width / 2, this.Img_Icon.height / 2);
  }

  /** It bounces as the goods land in it, or leave it. */
  doBoatAnim(withHalo = true): void {
    // A bounce still running is dropped first, or two would pull at the same scale.
    for (const moved of [this.Img_Icon, this.Group_BigHalo]) Tween.removeTweens(moved);
    NTweenAction.create(this.Img_Icon, 0, 0, true)
      .baseScale(130)
      .wait(50)
      .next(59)
      .base2Scale(90, 120)
      .next(67)
      .base2Scale(110, 90)
      .next(72)
      .base2Scale(100)
      .wait(100)
      .play();
    // Hides a halo left from an earlier call, also when none is wanted this time.
    this.m_pImgSpirte.visible = false;
    if (!withHalo) return;
    // Starts the halo at mark 50, where the boat's own bounce begins, and shrinks the group from
    // 100 to 115.
    NTweenAction.create(this.Group_BigHalo)
      .set()
      .scaleTo(100)
      .wait(50)
      .call(() => ImageEffect.runAction(this.m_pImgSpirte))
      .wait(100)
      .next(115)
      .scaleTo(10)
      .play();
  }

  onDestroy(): void {
    Tween.removeTweens(this.Img_Icon);
    this.endChores();
    this.boat_data = null;
  }
}

/**
 * A permanent boat is settled first, whatever its end time says. Otherwise the rest must be above
 * 0: an end of 100 at time 99 leaves 1 to format, at time 100 the lease is over and the text
 * becomes a link.
 */
function leaseOf({ is_forever, hold_time_end }: BoatRecord): string {
  if (is_forever) return text(FOR_GOOD);
  const left = hold_time_end - Utils.getServerTime();
  return left > 0 ? TimeUtil.FormatTime2(left) : `<color=E43571><clk=time_over>${text(LEASE_OVER)}</clk></color>`;
}
