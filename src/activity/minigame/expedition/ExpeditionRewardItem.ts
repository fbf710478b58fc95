/*
 * Shows one kept chest with its name, picture and remaining time, or a hint when the place is
 * empty. The board hands over the chest through setData and calls showTime again while its timer
 * runs. A tap on the picture opens the chest's window, and the discard picture asks for
 * confirmation before the model is told.
 */
import { notify, rich, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { CHEST_NAMES, chestPicture } from './ExpeditionItemType.ts';
import { type Chest, OpenType, secondsLeft } from './ExpeditionModel.ts';

const TEXT = { ready: 724819, discard: 724854 };

/** One of the two places for chests that wait. */
export class ExpeditionRewardItem extends CComponent {
  declare grp_box: Group;
  declare img_box: Image;
  declare img_discard: Image;
  declare lbl_name: Label;
  declare lbl_time: Label;
  declare lbl_hint: DisplayObject;

  chest: Chest | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/Expedition', 'ExpeditionRewardItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The chest is read at the moment of the tap, since the place may be given another one later.
    this.tap(this.img_box, () => this.chest && notify(lumo.ActivityCommand.ExpeditionBoxView, { data: this.chest }), {
      spring: true,
    });
    this.tap(this.img_discard, this.discard);
  }

  setData(chest: Chest | undefined): void {
    this.chest = chest ?? null;
    this.grp_box.visible = chest !== undefined;
    this.lbl_hint.visible = !chest;
    if (!chest) return;
    // The names follow the base number by type: type 2 gives 724802.
    this.lbl_name.text = text(CHEST_NAMES + chest.type);
    this.img_box.source = chestPicture(chest.type);
    this.showTime();
  }

  showTime(): void {
    if (!this.chest) return;
    // Worked out afresh from the server's clock: 600 seconds noted 250 seconds ago leave 350.
    const left = secondsLeft(this.chest);
    this.lbl_time.text = left > 0 ? lumo.Utils.formatTime(left) : text(TEXT.ready);
  }

  private discard(): void {
    // Held in a constant so that the answer applies to the chest the dialog named, even if setData
    // has changed the place meanwhile.
    const { chest } = this;
    if (!chest) return;
    lumo.UpManager.dialog(rich(TEXT.discard, text(CHEST_NAMES + chest.type)), (isSure) => {
      if (!isSure) return;
      lumo.ExpeditionModel.GReqExplorationOpenChests(OpenType.Discard, chest.type, chest.create_time);
    });
  }
}
