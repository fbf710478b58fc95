import { litNiche } from '../paint/niche.ts';
import { pictures, type Recipe } from '../recipe.ts';

/** A card for somebody's head in the light, and as many lines below it as it is high. */
const portrait = (light: string, colour: string): Recipe => ({
  ...litNiche({ width: 212, height: 240, wall: 150, focus: [106, 72] }, light, colour),
  grid: [20, 180, 172, 30],
});

export const portraits = pictures(
  'FPortrait',
  {
    FPortrait_Rival_png: portrait('#ff9a7a', '#b8283c'),
    FPortrait_Guest_png: portrait('#8fdcf0', '#1f7fb0'),
    FPortrait_Partner_png: portrait('#a8ec9a', '#2a9458'),
    FPortrait_Friend_png: portrait('#ffb8d0', '#d0487f'),
  },
  { gray: false },
);
