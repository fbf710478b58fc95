import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { PrivilegeCards } from './PrivilegeCards.ts';

const TEXT = { held: 741702, timeLeft: 741703 };

export class RolePrivilegeItem extends ListItemRenderer<{ item_id: number }> {
  declare imgCard: Image;
  declare lblName: Label;
  declare lblInfo: Rich;
  declare markActive: Group;
  /** The time left of the card in force; of any other, how many are held. */
  declare lblState: Countdown;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'Privilege/RolePrivilegeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.lblState, Countdown.END, this.dataChanged);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { RoleData: role } = lumo;
    const card = this.data.item_id;
    const { picture, ink, description } = PrivilegeCards.faceOf(card);
    this.name = String(card);
    this.imgCard.source = picture;
    this.lblName.textColor = this.lblInfo.textColor = ink;
    this.lblName.text = lumo.IconHelper.getItemName(card);
    this.lblInfo.text = description;
    this.markActive.visible = role.preciousCard === card;
    this.lblState.format = (left) => text(TEXT.timeLeft) + lumo.Utils.formatTime3(left);
    this.lblState.ended = text(TEXT.held) + lumo.BagData.GetNum(card);
    this.lblState.until = this.markActive.visible ? role.precious_card_time : 0;
  }
}
