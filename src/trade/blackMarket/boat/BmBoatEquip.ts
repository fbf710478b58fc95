/*
 * Draws the docked boat with its level, its attributes and five part icons, and opens the popups
 * that raise the boat or one part. BlackMarketData holds the state; the panel keeps none of its
 * own, so onrefresh can run at any moment and redraws from what is there. Creation hooks up taps
 * and news, asks the model for the boat, and then draws at once if boat data is already held. Taps
 * lead onward through notify, with the chosen part as payload.
 */
import { notify } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { shipPicture } from '../pictures.ts';
import { explainRoom } from '../tour.ts';
import { BOAT_ATTRIBUTES } from '../voyage.ts';
import { shownValue, withUnit } from './attributes.ts';
import type { BmEquipIcon } from './BmEquipIcon.ts';

/**
 * These are indices into boat.parts, and they also form the names btn_equip0 to btn_equip4 and
 * equip0 to equip4, so the skin must use the same numbers.
 */
const PLACES = [0, 1, 2, 3, 4] as const;
/** How large the boat of each level is drawn, so that its masts keep clear of the parts above it. */
const SCALES = [1.15, 1.15, 1.15, 1, 0.92];

/** The boat in its dock: what it can do, and its five parts. */
export class BmBoatEquip extends BasePanel {
  declare img_boat: Image;
  declare label_level: Label;
  declare label_Speed: Label;
  declare label_Capacity: Label;
  declare label_Voyage: Label;
  declare label_StaffAddition: Label;
  declare label_Lucky: Label;
  declare btn_equip0: Group;
  declare btn_equip1: Group;
  declare btn_equip2: Group;
  declare btn_equip3: Group;
  declare btn_equip4: Group;
  declare equip0: BmEquipIcon;
  declare equip1: BmEquipIcon;
  declare equip2: BmEquipIcon;
  declare equip3: BmEquipIcon;
  declare equip4: BmEquipIcon;
  declare btn_up: ComButton;

  constructor() {
    super();
    this.initApp('BlackMarket/BmBoatEquipSkin');
  }

  override onCreate(): void {
    super.onCreate();
    for (const place of PLACES) this.tap(this[`btn_equip${place}`], () => this.openPart(place), { spring: true });
    // Without boat data there is nothing to raise, so the tap repeats the request instead of
    // opening the popup.
    this.tap(this.btn_up, () => {
      if (BlackMarketData.boatData) notify(BlackMarketCommand.BOAT_UP_VIEW);
      else BlackMarketModel.GReqBtBoatInfo();
    });
    // Bag news counts as well, because the arrows on the part icons depend on the chips held.
    for (const news of [BlackMarketCommand.REFRESH_BOAT_EQUIP, lumo.BagCommand.REFRESH_LIST]) {
      this.hear(news, this.onrefresh);
    }
    BlackMarketModel.GReqBtBoatInfo();
    this.onrefresh();
    explainRoom();
  }

  override onrefresh(): void {
    const [boat, attributes] = [BlackMarketData.boatData, BlackMarketData.getBoatAttr()];
    if (!boat || !attributes) return;
    this.img_boat.source = shipPicture(boat.level);
    // Level 1 takes the first scale, 1.15, and level 5 the last, 0.92. A level beyond the list
    // falls back to that last scale.
    this.img_boat.scaleX = this.img_boat.scaleY = SCALES[boat.level - 1] ?? SCALES.at(-1)!;
    this.label_level.text = `Lv ${boat.level}`;
    // shownValue hands Speed back unrounded, so it is rounded up before the loop below: 12.3 is
    // shown as 13.
    attributes.Speed = Math.ceil(attributes.Speed);
    for (const name of BOAT_ATTRIBUTES) this[`label_${name}`].text = withUnit(name, shownValue(name, attributes[name]));
    // The flags ask for name and level together, and for the upgrade arrow. A place without a part
    // leaves its icon untouched.
    for (const place of PLACES) if (boat.parts[place]) this[`equip${place}`].setDatas(boat.parts[place], false, true);
  }

  /**
   * A tap before the boat data has arrived, or on a place without a part, does nothing.
   */
  private openPart(place: number): void {
    const part = BlackMarketData.boatData?.parts[place];
    if (part) notify(BlackMarketCommand.EQUIP_UP_VIEW, part);
  }
}
