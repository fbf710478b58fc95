import { PODIUM } from '../../src/ui/pieces/podiumSteps.ts';
import { podium, podiumScenes } from '../scenery/podiums.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

export const podiums = pictures('FPodium', {
  FPodium_Crown_png: iconPicture('crown', 78),
  // Each on its own: a window shows one of them.
  ...Object.fromEntries(
    podiumScenes.map((scene) => [
      `FPodium_${scene}_png`,
      picture(PODIUM.width, PODIUM.height, () => podium(scene), { alone: true }),
    ]),
  ),
});
