/*
 * A list row for one award, of which the first three stay hidden until the effect that owns the
 * list reveals them. playAction swells the icon group into place and playEffect puts two turning
 * lights behind it, while SpeedEffect skips to the visible end. playAction touches only the group,
 * so making the row itself visible is left to the caller.
 */
import type { Group } from '../../engine/display/Group.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { lumo } from '../../lumo.ts';
import type { EImageSprite } from '../images/EImageSprite.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';
import { ImageEffectType } from '../sprites/ImageEffectType.ts';
import { NTweenAction } from '../actions/NTweenAction.ts';

export interface Award {
  icon_img_name: string;
  /** Where the picture's own size does not suit. */
  icon_size?: number;
  title_name: string;
  add_value_str: string;
}

/** Something that the company's new level brings. The effect reveals the first three one by one. */
export class EffAwardIcon extends ListItemRenderer<Award> {
  declare group_icon: Group;
  private readonly eff_PointRot: EImageSprite;
  private readonly eff_Block: EImageSprite;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffAwardIconSkin');
    this.eff_PointRot = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_PointRot);
    this.eff_Block = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Block);
  }

  protected override dataChanged(): void {
    // Rows 0, 1 and 2 are hidden for their entrance; from index 3 on a row stays visible from the
    // start.
    if (!this.data || this.itemIndex > 2) return;
    this.visible = false;
    this.group_icon.alpha = 0;
  }

  playAction(): void {
    NTweenAction.create(this.group_icon)
      .set()
      .scaleTo(80)
      .alphaTo(0)
      .next(10)
      .scaleTo(110)
      .alphaTo(1)
      .call(() => lumo.Sound.loadSound('companyUpItem', true))
      .next(15)
      .scaleTo(100)
      .play();
  }

  /** Lights behind the icon. */
  playEffect(): void {
    const { width, height } = this.group_icon;
    // For a group 100 wide and 80 high the light lands 62 to the left of the group's position and
    // 50 above it.
    this.shine(this.eff_PointRot, 1.2, -width / 2 - 12, -height / 2 - 10);
    this.shine(this.eff_Block, 1.4, -304, -202);
  }

  private shine(light: EImageSprite, scale: number, x: number, y: number): void {
    ImageEffect.runAction(light);
    light.scaleX = light.scaleY = scale;
    light.x = this.group_icon.x + x;
    light.y = this.group_icon.y + y;
    // Index 0 is the very back, so eff_Block, added second, ends up beneath eff_PointRot.
    this.addChildAt(light, 0);
  }

  SpeedEffect(): void {
    this.visible = true;
    this.group_icon.alpha = 1;
  }

  protected override onLeaveStage(): void {
    ImageEffect.removeAction(this.eff_PointRot);
    ImageEffect.removeAction(this.eff_Block);
    super.onLeaveStage();
  }
}
