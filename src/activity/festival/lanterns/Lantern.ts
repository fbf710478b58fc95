import { notify } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent2 } from '../../../ui/panel/CComponent.ts';

/** How the flame flickers until it has settled. */
const FLICKER = [
  [1, 200],
  [0.6, 400],
  [1, 800],
  [0.7, 300],
  [1, 700],
  [0.8, 400],
  [1, 600],
] as const;

/** One lantern of the festival; a tap shows what it gives. */
export class Lantern extends CComponent2 {
  declare img_lantern: Image;
  declare img_glow: Image;
  declare img_light: Image;
  declare lbl_name: Label;

  constructor(
    readonly lanternId: number,
    name: string,
  ) {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'LanternFestival/LanternSkin');
    this.img_lantern.source = `Lantern_${lanternId}_0_png`;
    this.img_glow.source = `Lantern_${lanternId}_1_png`;
    this.lbl_name.text = name;
    this.isLit = false;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.tap(this, () => notify(lumo.ActivityCommand.ShowLanterRewards, { lanter_id: this.lanternId }), {
      spring: true,
    });
  }

  set isLit(isLit: boolean) {
    this.img_glow.alpha = this.img_light.alpha = Number(isLit);
  }

  ignite(): void {
    this.isLit = true;
    for (const part of [this.img_glow, this.img_light]) {
      const flame = this.tween(part);
      for (const [alpha, time] of FLICKER) flame.to({ alpha }, time);
      // What the server says of it now is shown when it has settled.
      if (part === this.img_glow) flame.call(() => lumo.LanternData.getLanternInfo());
    }
  }
}
