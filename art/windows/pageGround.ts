import { picture, type Recipe } from '../recipe.ts';
import { clipped, gradient, rect, type Svg } from '../paint/svg.ts';

/** What an event's own page stands on, over the whole of it. */
export const page = { width: 690, height: 900 } as const;

/** The scene of an event, before a sky that runs from one colour to the other. */
export const pageGround = (top: string, bottom: string, scene: () => Svg): Recipe =>
  picture(
    page.width,
    page.height,
    () => {
      const sky = gradient([
        [0, top],
        [1, bottom],
      ]);
      const all = rect(0, 0, page.width, page.height, sky.fill) + scene();
      return sky.define + clipped(rect(0, 0, page.width, page.height, '#ffffff', 18), all);
    },
    { alone: true },
  );
