/*
 * Gathers the prize scenes, drawn elsewhere and sharing one size, with a gift picture composed
 * here.
 */
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { capsule, cave, claw, conveyor, HEIGHT, lanterns, parachute, WIDTH } from '../scenery/prizeScenes.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The scene functions are handed over uncalled. The gift's three icons are joined before they are
 * raised, so they are treated as one shape.
 */
export const prizes = pictures('FPrizes', {
  FPrizes_Belt_png: picture(WIDTH, HEIGHT, conveyor),
  FPrizes_Capsule_png: picture(WIDTH, HEIGHT, capsule),
  FPrizes_Cave_png: picture(WIDTH, HEIGHT, cave),
  FPrizes_Claw_png: picture(WIDTH, HEIGHT, claw),
  FPrizes_Lanterns_png: picture(WIDTH, HEIGHT, lanterns),
  FPrizes_Parachute_png: picture(WIDTH, HEIGHT, parachute),
  FPrizes_Gift_png: picture(260, 236, () =>
    raised(icon('wrapped-gift', 34, 22, 196) + icon('sparkles', 186, 0, 62) + icon('coin', 4, 158, 66), 8, '#4a0c3a'),
  ),
});
