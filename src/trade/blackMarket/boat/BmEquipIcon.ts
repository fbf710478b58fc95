import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketPart } from '../../../net/messages.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { chipOf } from '../voyage.ts';

const PART_NAMES = 690310;

/** A part of the boat, with its level. */
export class BmEquipIcon extends CComponent {
  declare img_icon: Image;
  declare img_up: Image;
  declare label_name: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmEquipIconSkin');
  }

  /** With `checkUpgrade` an arrow shows while the chips for the next level are in the bag. */
  setDatas({ part_id, level }: BlackMarketPart, levelOnly = false, checkUpgrade = false): void {
    const next = BlackMarketData.partRow(part_id, level + 1);
    this.img_icon.source = `FBlackMarket_equip${part_id}_png`;
    this.label_name.text = levelOnly ? `Lv ${level}` : `${text(PART_NAMES + part_id)}\nLv ${level}`;
    this.img_up.visible = checkUpgrade && next !== undefined && lumo.BagData.GetNum(chipOf(part_id)) >= next.NeedChip;
  }
}
