import type { Tone } from '../../src/ui/skins/tones.ts';
import { picture, type Recipe } from '../recipe.ts';
import { css, mix, shade } from '../paint/colour.ts';
import { circle, ellipse, gradient, path, rect, type Svg } from '../paint/svg.ts';

/** A row of one family is known by its corners: those of a ticket or an invitation, of a cut stone, of a ship's plate. */
export type Form = 'round' | 'ticket' | 'cut' | 'riveted';

interface Box {
  left: number;
  top: number;
  right: number;
  foot: number;
}

/** From the upper left corner clockwise, so far within the plate's own outline. */
function outline(form: Form, { left, top, right, foot }: Box, within = 0): string {
  const r = { round: 18 - within, riveted: 18 - within, ticket: 12, cut: 14 - within * 0.6 }[form];
  const bend = form === 'cut' ? 'L' : `A${r} ${r} 0 0 ${form === 'ticket' ? 0 : 1} `;
  return (
    `M${left} ${top + r}${bend}${left + r} ${top}H${right - r}${bend}${right} ${top + r}` +
    `V${foot - r}${bend}${right - r} ${foot}H${left + r}${bend}${left} ${foot - r}Z`
  );
}

/** What holds a plate in the corners of its face. */
function rivets({ left, top, right, foot }: Box, tone: Tone): Svg {
  const at = [left + 9, right - 9].flatMap((x) => [top + 9, foot - 9].map((y) => [x, y] as const));
  return at
    .map(
      ([x, y]) =>
        circle(x, y + 1, 4.4, css(tone.edge), { 'fill-opacity': 0.5 }) +
        circle(x, y, 4, '#e9a52a') +
        circle(x - 0.8, y - 0.9, 2, '#fff0b0'),
    )
    .join('');
}

/** What a row of a list stands on: white, lit along the upper edge, and thick below in the colour of its family. */
export const rowPlate = (form: Form, tone: Tone): Recipe => {
  const [size, well] = [54, css(tone.well)];
  const rim = mix(css(tone.field), css(tone.head), 0.42);
  const box = (top: number, foot: number): Box => ({ left: 0, top, right: size, foot });
  return picture(
    size,
    size,
    () => {
      // The shade goes on evenly through what stretches, whatever the height.
      const face = gradient([
        [0.2, '#ffffff'],
        [1, mix('#ffffff', well, 0.24)],
      ]);
      const side = gradient([
        [0, mix(rim, '#ffffff', 0.5)],
        [1, mix(rim, well, 0.4)],
      ]);
      const inner = { left: 3, top: 3, right: size - 3, foot: size - 9.5 };
      const shadow = { 'fill-opacity': 0.12 };
      return (
        face.define +
        side.define +
        path(outline(form, box(6, size)), '#1f2f4c', shadow) +
        path(outline(form, box(4, size - 1.5)), '#1f2f4c', shadow) +
        path(outline(form, box(0, size - 3)), shade(mix(css(tone.head), well, 0.5), 0.86)) +
        path(outline(form, box(0, size - 8)), side.fill) +
        path(outline(form, inner, 3), face.fill) +
        (form === 'riveted' ? rivets(inner, tone) : '')
      );
    },
    { grid: [20, 20, 14, 8] },
  );
};

/** The ground of the picture at the left end of such a row, or at the top of a card: cut as the plate is. */
export const rowWell = (form: Form, tone: Tone, isTop = false): Recipe =>
  picture(
    72,
    66,
    () => {
      const well = css(tone.well);
      const light = gradient(
        [
          [0, mix(well, '#ffffff', 0.62)],
          [1, well],
        ],
        'radial',
      );
      // Its other corners lie outside.
      const box = { left: 0, top: 0, right: isTop ? 72 : 110, foot: isTop ? 110 : 66 };
      return (
        light.define +
        path(outline(form, box, 3), well) +
        ellipse(36, 33, 36, 33, light.fill) +
        (form === 'riveted' ? rivets(box, tone) : '')
      );
    },
    { grid: isTop ? [18, 18, 36, 47] : [18, 18, 53, 30] },
  );

/** What the buttons at the foot of a page stand on. Long lists go on beneath it, so that its shadow falls on them. */
export const counter = (tone: Tone): Recipe => {
  const [width, height, shadow, r] = [60, 72, 12, 20];
  return picture(
    width,
    height,
    () => {
      const [field, head, well] = [css(tone.field), css(tone.head), css(tone.well)];
      const shade = gradient([
        [0, css(tone.edge), 0],
        [1, css(tone.edge), 0.34],
      ]);
      const front = gradient([
        [0, mix(mix(field, well, 0.5), head, 0.2)],
        [1, mix(mix(field, well, 0.6), head, 0.42)],
      ]);
      const body = (top: number, fill: string): Svg =>
        path(
          `M0 ${top}H${width}V${height - r}A${r} ${r} 0 0 1 ${width - r} ${height}H${r}A${r} ${r} 0 0 1 0 ${height - r}Z`,
          fill,
        );
      return (
        shade.define +
        front.define +
        rect(0, 0, width, shadow, shade.fill) +
        body(shadow, mix(field, '#ffffff', 0.6)) +
        body(shadow + 5, mix(mix(field, well, 0.4), head, 0.6)) +
        body(shadow + 7, front.fill)
      );
    },
    { grid: [22, 24, 16, 22] },
  );
};
