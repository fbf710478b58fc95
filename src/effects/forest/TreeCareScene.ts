import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';

interface Care {
  sprite: string;
  sound: string;
  /** From the middle of the picture. */
  x: number;
  y: number;
}

/** Of the window around the tree. What a high screen adds to it lies below the tree. */
const USUAL_HEIGHT = 1180;

/** Something good falls on a tree; it shines, and sways on its page. */
export abstract class TreeCareScene extends Celebration<null> {
  declare m_pMainGroup: Group;

  private gift!: EImageSprite;

  constructor(private readonly care: Care) {
    super({ skin: 'RichForest/EffectFertilizeTreeSkin', taps: 'ignored' });
  }

  override SetData(): void {
    const { CurrentPanel } = lumo.UpManager;
    // The tree stands in a window, which may be shown above the middle.
    if (CurrentPanel) {
      const { y, height } = CurrentPanel.globalBounds;
      const { stageHeight } = lumo.ApplicationMediator.app();
      this.m_pMainGroup.verticalCenter = y + (Math.min(height, USUAL_HEIGHT) - stageHeight) / 2;
    }
    this.gift = this.spriteAt(this.care.sprite, this.care.x, this.care.y);
  }

  private spriteAt(effect: string, x: number, y: number): EImageSprite {
    const { width, height } = this.m_pMainGroup;
    return this.addSprite(effect, this.m_pMainGroup, { x: width / 2 + x, y: height / 2 + y });
  }

  override StartEffect(): void {
    super.StartEffect();
    lumo.Sound.loadSound(this.care.sound, true);
    ImageEffect.runAction(this.gift, () => this.shine());
  }

  private shine(): void {
    const light = this.spriteAt(ImageEffectType.Eff_FertilizeTree_2, -170, -230);
    lumo.Sound.loadSound('treeLight', true);
    notify(lumo.ActivityCommand.RichForestView_ActionTree);
    ImageEffect.runAction(light, () => this.onClose());
  }
}
