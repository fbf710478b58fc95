import { Binding } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';

/** So far above the foot of a full screen; on a phone with a notch, above what that keeps free for gestures. */
export const aboveFoot = (distance: number): Binding<number> =>
  new Binding(() => distance + lumo.AppConfig.gestureBar, false);

/** A full screen's ground begins behind a notch. Only what is read or tapped keeps clear of that. */
export const behindNotch = new Binding<number>(() => -lumo.AppConfig.notch, false);
