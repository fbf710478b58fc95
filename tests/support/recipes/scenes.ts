import { blurred, circle, rect } from '../../../art/paint/svg.ts';
import { picture, pictures } from '../../../art/recipe.ts';

/** A small game to draw: the login screen, and scenes that take their time. */
const scene = (n: number) =>
  picture(700, 700, () => rect(0, 0, 700, 700, '#ffcc00') + blurred(circle(350, 350, 200 + n, '#ffffff'), 6));

export const login = pictures('LoginScreen', { Login_png: scene(0) });
export const scenes = Array.from({ length: 60 }, (_, n) => pictures(`Scene${n}`, { [`Scene${n}_png`]: scene(n) }));
