/*
 * Draws the marks that lead a player along: a pointing arrow, a speech bubble with its pointer and
 * signs, and a shade, and adds figures of the cast, plain or dark. Small functions take a width
 * and height where two editions need different sizes, and the finished recipes are then filed
 * under the keys of both. The bubble is one recipe used twice.
 */
import { investor, secretaries } from '../people/cast.ts';
import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { darkFigure, halfFigure } from '../people/people.ts';
import { gradient, group, path, rect, stroke } from '../paint/svg.ts';
import { numbered, picture, pictures } from '../recipe.ts';

const ROUND = { 'stroke-linejoin': 'round' };
/**
 * The tip is at 48.5, 97, halfway across the picture.
 */
const ARROW = 'M34 12H63V54H85L48.5 97L12 54H34Z';

/** Small, for it stands on what the player may want to read. The tip keeps its place. */
const SMALL = 'translate(48.5 106) scale(0.68) translate(-48.5 -106)';

/** A white rim inside a dark one: it stands out on roofs, lawns and light panels alike. */
const arrow = picture(97, 116, () => {
  const gold = gradient([
    [0, '#ffe27a'],
    [1, '#ff9f1c'],
  ]);
  // A stroke lies half outside its path, so widths 18 and 12 stand out by 9 and 6 and must be
  // painted from wide to narrow.
  const rim = (colour: string, width: number) =>
    path(ARROW, colour, { stroke: colour, 'stroke-width': width, ...ROUND });
  // The dark rim puts the visible tip at 97 + 9 = 106, which is the point SMALL scales about. If
  // the rim's width changes, that point must change too, or the tip moves.
  return (
    gold.define +
    group(
      group(rim(palette.edge, 18), 'translate(0 5)', { opacity: 0.3 }) +
        rim(palette.edge, 18) +
        rim('#ffffff', 12) +
        path(ARROW, gold.fill, { stroke: gold.fill, 'stroke-width': 3, ...ROUND }) +
        rect(39, 17, 7, 36, '#ffffff', 3.5, { 'fill-opacity': 0.6 }),
      SMALL,
    )
  );
});

/**
 * The grid leaves 44 on every side, more than the corner radius of 34, so the round corners stay
 * outside its middle.
 */
const bubble = picture(
  120,
  120,
  () =>
    rect(0, 6, 120, 114, palette.edge, 34) +
    rect(0, 0, 120, 114, palette.frame, 34) +
    rect(6, 6, 108, 102, '#ffffff', 28),
  { grid: [44, 44, 32, 32] },
);

/** Its foot covers the bubble's rim. */
const pointer = (width: number) =>
  picture(
    width,
    30,
    () =>
      path(`M0 26L${width / 2} 2L${width} 26Z`, palette.frame, { stroke: palette.frame, 'stroke-width': 2, ...ROUND }) +
      path(`M4 31L${width / 2} 10L${width - 4} 31Z`, '#ffffff'),
  );

const nextMark = (width: number, height: number) =>
  picture(width, height, () =>
    stroke(
      [
        [width / 2 - 10, 7],
        [width / 2, height - 7],
        [width / 2 + 10, 7],
      ],
      palette.blue,
      7,
    ),
  );

/**
 * The icon is sized by height and starts at the left, so a picture of 55 by 52 keeps 3 free at the
 * right.
 */
const talkIcon = (width: number, height: number) => picture(width, height, () => icon('speech-balloon', 0, 0, height));

/**
 * Runs from fully clear to 0.85 of the same colour, so it has no hard edge where it begins.
 */
const shade = picture(
  16,
  256,
  () => {
    const dusk = gradient([
      [0, palette.edge, 0],
      [1, palette.edge, 0.85],
    ]);
    return dusk.define + rect(0, 0, 16, 256, dusk.fill);
  },
  { alone: true },
);

export const guideArrow = pictures('FTaskArrow', { FTask_GuidanceArraw_png: arrow });

export const speech = pictures('FNpc', {
  FNpc_dialog_png: bubble,
  FNpc_arrow_png: pointer(44),
  FNpc_pageArrow_png: nextMark(34, 24),
  FNpc_talkIcon_png: talkIcon(44, 44),
  FNpc_shade_png: shade,
  // For the edition that is shown for review.
  FNpc1_dialog_png: bubble,
  FNpc1_arrow_png: pointer(35),
  FNpc1_pageArrow_png: nextMark(45, 25),
  FNpc1_talkIcon_png: talkIcon(55, 52),
});

export const investorFigure = pictures(
  'PlayerHalf_Npc',
  {
    PlayerHalf_Npc8_png: halfFigure(investor),
    PlayerHalf1_Npc8_png: halfFigure(investor),
    Black_PlayerHalf_Npc8_png: darkFigure(investor),
    Black_PlayerHalf1_Npc8_png: darkFigure(investor),
  },
  { soft: true },
);

/**
 * The number n in the keys starts at 1 and the list at 0, hence n - 1. Both keys of a number get
 * the same figure.
 */
export const listeningSecretaries = pictures(
  'Gray_PlayerHalf_Secretary',
  numbered(secretaries.length, (n) => [
    [`Black_PlayerHalf_Secretary${n}_png`, darkFigure(secretaries[n - 1])],
    [`Black_PlayerHalf1_Secretary${n}_png`, darkFigure(secretaries[n - 1])],
  ]),
  { soft: true },
);
