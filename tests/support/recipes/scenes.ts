import { blurred, circle, rect } from '../../../art/paint/svg.ts';
import { picture, pictures } from '../../../art/recipe.ts';

/** A small game to draw: the login screen, and scenes that take their time. */
const scene = (n: number) =>
  picture(300, 300, () => rect(0, 0, 300, 300, '#ffcc00') + blurred(circle(150, 150, 80 + n, '#ffffff'), 6));

export const login = pictures('LoginScreen', { Login_png: scene(0) });
export const scenes = Array.from({ length: 60 }, (_, n) => pictures(`Scene${n}`, { [`Scene${n}_png`]: scene(n) }));
