/*
 * Lets the player pick among three chests by drawing one picture and one time label for each,
 * matched by index to the list given at construction. A tap sends the chosen chest on with the
 * ExpeditionBoxView command. The labels are filled once on creation and change afterwards when
 * showTimes is called again.
 */
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { chestPicture } from './ExpeditionItemType.ts';
import { type Chest, isPending, secondsLeft } from './ExpeditionModel.ts';

const TEXT = { ready: 724819, waits: 724820 };

/** There are places for two chests only: one of the three is opened or goes. */
export class ChooseBoxView extends CComponent {
  declare img_box0: Image;
  declare img_box1: Image;
  declare img_box2: Image;
  declare lbl_box0_time: Label;
  declare lbl_box1_time: Label;
  declare lbl_box2_time: Label;

  constructor(readonly chests: readonly Chest[]) {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/Expedition', 'ChooseBoxViewSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [place, picture] of [this.img_box0, this.img_box1, this.img_box2].entries()) {
      const chest = this.chests[place];
      picture.source = chestPicture(chest.type);
      this.tap(picture, () => notify(lumo.ActivityCommand.ExpeditionBoxView, { data: chest }), { spring: true });
    }
    this.showTimes();
  }

  showTimes(): void {
    for (const [place, label] of [this.lbl_box0_time, this.lbl_box1_time, this.lbl_box2_time].entries()) {
      const chest = this.chests[place];
      const left = secondsLeft(chest);
      // The pending test must come first: a waiting chest has zeros for its times, so its seconds
      // left are far below zero and it would otherwise read as ready.
      if (isPending(chest)) label.text = text(TEXT.waits);
      else label.text = left > 0 ? lumo.Utils.formatTime(left) : text(TEXT.ready);
    }
  }
}
