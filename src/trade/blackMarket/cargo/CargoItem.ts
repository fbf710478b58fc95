/*
 * Draws one cargo of the list and takes the player on to the map when it is chosen. The list hands
 * over a mission through data, and dataChanged paints picture, name, pay, risk and button from the
 * matching table row. A tap checks the boat's level again, stores the choice in BlackMarketData,
 * and then asks for the map; the sailing popup later reads the cargo from that store.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketMission } from '../../../net/messages.ts';
import { colours } from '../../../ui/skins/look.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { cargoName, missionRow, pirateRisk } from './missions.ts';

const BOAT_TOO_SMALL = 690581;

/** A cargo, with its pay and its risk. */
export class CargoItem extends ListItemRenderer<BlackMarketMission> {
  declare img_icon: Image;
  declare label_name: Label;
  declare label_tip1: Label;
  declare label_price: Label;
  declare label_tip2: Label;
  declare label_rate: Label;
  declare btn_trans: Group;
  declare img_btn: Image;
  declare label_btn: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'CargoItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btn_trans, this.choose, { spring: true });
  }

  protected override dataChanged(): void {
    // A renderer can be without data, in which case its last look stays.
    if (!this.data) return;
    const { level_id, goods_id } = this.data;
    const mission = missionRow(level_id, goods_id);
    // Also falsy when the table has no row for the cargo, so the button then turns grey, and price
    // and risk stay blank.
    const canGo = mission && BlackMarketData.mainData.boat_level >= mission.NeedBoatLevel;
    this.img_icon.source = lumo.IconHelper.getTradeGoodsIcon(goods_id);
    this.label_name.text = cargoName(goods_id);
    // This is the pay for one unit; the total for a full boat is worked out in the sailing popup.
    this.label_price.text = mission ? lumo.Utils.toFixed(mission.UnitCoin) : '';
    this.label_rate.text = mission ? pirateRisk(mission) : '';
    this.img_btn.source = canGo ? 'FCommon_ButtonYellow_png' : 'Gray_FCommon_Button_png';
    this.label_btn.textColor = canGo ? colours.onYellow : colours.white;
  }

  /**
   * The grey button still takes taps, so that a player whose boat is too small learns which level
   * is needed. A boat exactly at NeedBoatLevel passes.
   */
  private choose(): void {
    if (!this.data) return;
    const { level_id, goods_id } = this.data;
    const mission = missionRow(level_id, goods_id);
    if (!mission) return;
    if (BlackMarketData.mainData.boat_level < mission.NeedBoatLevel) {
      return lumo.MessageTip.AddMessageInfo(text(BOAT_TOO_SMALL, mission.NeedBoatLevel));
    }
    // Both halves of the key must be stored before the notice goes out, because missionRow needs
    // level and goods together.
    BlackMarketData.selectGoodsLvl = level_id;
    BlackMarketData.selectGoodsId = goods_id;
    notify(BlackMarketCommand.CREATE_TRADEMAP, { level_id, goods_id, isSelect: true });
  }
}
