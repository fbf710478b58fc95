import { Box } from '../engine/kit/Box.ts';
import { Tween } from '../engine/time/Tween.ts';
import { ApplicationMediator } from './ApplicationMediator.ts';

/** A fade to black and back over the whole stage, behind which a view can change its scene. */
export class MaskUtils {
  static readonly TRANS_TIME = 1000;
  private static mask: Box | null = null;

  static showMaskTrans(onCovered: () => void, onEnd?: () => void, onMiddle?: () => void): void {
    // A fade that was cut off (all tweens end when a login does) must not keep later ones away.
    if (MaskUtils.mask && !Tween.has(MaskUtils.mask)) MaskUtils.drop();
    if (MaskUtils.mask) return;
    const app = ApplicationMediator.app();
    const mask = new Box(0, app.stageWidth, app.stageHeight);
    mask.alpha = 0;
    MaskUtils.mask = app.topLevel.addChild(mask);
    Tween.get(mask)
      .to({ alpha: 1 }, MaskUtils.TRANS_TIME)
      .call(onCovered)
      .to({ alpha: 0.5 }, 500)
      .call(() => onMiddle?.())
      .to({ alpha: 0 }, 500)
      .call(() => {
        MaskUtils.drop();
        onEnd?.();
      });
  }

  private static drop(): void {
    Tween.removeTweens(MaskUtils.mask);
    MaskUtils.mask?.removeFromParent();
    MaskUtils.mask = null;
  }
}
