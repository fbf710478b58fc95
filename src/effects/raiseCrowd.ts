import type { Image } from '../engine/kit/Image.ts';
import { Ease } from '../engine/time/Tween.ts';
import { lumo } from '../lumo.ts';
import type { Celebration } from './Celebration.ts';

/** People who have stood by come up at the foot of the stage, from that frame on. */
export function raiseCrowd(scene: Celebration, crowd: Image, frame = 0): void {
  scene
    .tween(crowd)
    .wait(lumo.Utils.Frame2Time(frame))
    .set({ visible: true })
    .to({ bottom: 0 }, 260, Ease.cubicOut)
    .to({ bottom: -16 }, 140, Ease.sineIn);
}
