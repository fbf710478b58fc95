import { Image } from '../engine/kit/Image.ts';
import { Ease } from '../engine/time/Tween.ts';
import { Group } from '../engine/display/Group.ts';
import { lumo } from '../lumo.ts';
import type { Celebration } from './Celebration.ts';
import { around, MIDDLE } from './sceneLook.ts';

const COLOURS = [0xffd24d, 0xff6b81, 0x5ec8ff, 0x7be38f, 0xc79bff, 0xffffff];
const PIECES = 36;
/** Fractions of its multiples lie evenly: the same throw each time, and no two pieces together. */
const GOLDEN = 0.618034;
const share = (n: number): number => (n * GOLDEN) % 1;

/** So far below the stage's foot nothing is left to see of a piece. */
const OUT_OF_SIGHT = 86;

/** Two handfuls fly up from the sides and rain down behind all that the scene shows, from that frame on. */
export function throwConfetti(scene: Celebration, frame = 0): void {
  const sky = new Group();
  Object.assign(sky, { touchEnabled: false, touchChildren: false });
  scene.m_pMainGroup!.addChildAt(sky, 0);
  const wait = lumo.Utils.Frame2Time(frame);
  // The picture ends above the foot of a tall phone.
  const bottom = sky.globalToLocal(0, lumo.ApplicationMediator.app().stageHeight).y + OUT_OF_SIGHT;
  for (let n = 0; n < PIECES; n++) {
    const side = n % 2 ? 1 : -1;
    const size = 0.7 + share(n * 3) * 0.7;
    const piece = Object.assign(new Image(), {
      source: `FBadgeEffect_Confetti${(n % 3) + 1}_png`,
      tint: COLOURS[n % COLOURS.length],
      ...around(MIDDLE + side * 400, 800, 24 * size, 24 * size),
      rotation: share(n) * 360,
      visible: false,
    });
    sky.addChild(piece);
    const x = MIDDLE + side * (40 + share(n) * 330);
    const turn = piece.rotation + side * 360;
    scene
      .tween(piece)
      .wait(wait + share(n * 5) * 160)
      .set({ visible: true })
      .to({ x, y: 60 + share(n * 7) * 420, rotation: turn }, 420, Ease.cubicOut)
      .to({ x: x + side * 30, y: bottom, rotation: turn + side * 540 }, 1900 + share(n * 2) * 900, Ease.sineIn)
      // The phone may have been turned since.
      .set({ visible: false });
  }
}
