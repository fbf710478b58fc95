/*
 * Draws members' cards, the pictures of a team's editor and those of a contest's replay, as
 * strings of SVG. Small helpers join a gradient to the shape it fills, and the three sets are
 * built from them. Graded pictures take their colour from `talents`, whose index goes into the
 * picture's name, so reordering that list changes what a name shows. Names and people are settled
 * when the module loads, while the drawing is handed to `picture` as callbacks. Later strings
 * cover earlier ones, so the order of the additions is the order of the layers.
 */
import { across, glowing } from '../scenery/clanRooms.ts';
import { mix, palette, shade, talents } from '../paint/colour.ts';
import { stranger } from '../people/sideBySide.ts';
import { mirrored } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { figures, lettering } from '../paint/letters.ts';
import type { Person } from '../people/person.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
} from '../paint/svg.ts';
import type { Point, Svg } from '../paint/svg.ts';
import { chairInLight } from '../scenery/vacancy.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { staff } from '../people/workforce.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { grey, orange, yellow } = palette;
const WHITE = '#ffffff';
const NIGHT = '#14263f';
/**
 * The side above: its card, band and tally take this red, and so does the ribbon of a win. `ROYAL`
 * does the same for the card, band and tally of the side below.
 */
const CRIMSON = '#d8405a';
const ROYAL = '#2384d6';

/**
 * `fill` only refers to the gradient that `define` holds, so both have to reach the same picture;
 * returning them as one string sees to that.
 */
const filled = (shape: (fill: string) => Svg, ...paint: Parameters<typeof gradient>): Svg => {
  const { define, fill } = gradient(...paint);
  return define + shape(fill);
};

const fading = (from: string, to: string): Parameters<typeof gradient>[0] => [
  [0, from],
  [1, to],
];

/** A card that is thick at its foot, whatever the colour of the page. */
const memberCard = (): Svg =>
  rect(0, 0, 80, 180, '#1c2f55', 20, { 'fill-opacity': 0.42 }) +
  rect(0, 0, 80, 173, '#d9e4f2', 19) +
  filled((fill) => rect(2, 2, 76, 169, fill, 17), fading(WHITE, '#eef3fb'), 'down');

/** Its left end, where he stands. */
const [STAND, FOOT] = [143, 167];
/**
 * The outline from the height `from` down to the foot, round at the left and square at the right.
 * From 0 it starts at M15 0 and ends with an arc for the upper corner; from 140, as the foot strip
 * asks, it starts at M0 140 and that corner stays square. `from` must not pass FOOT - 15 = 152,
 * where the lower arc ends, or the left edge would run back down.
 */
const stand = (from: number): string =>
  `M${from ? 0 : 15} ${from}H${STAND}V${FOOT}H15A15 15 0 0 1 0 ${FOOT - 15}V${from || 15}${from ? '' : 'A15 15 0 0 1 15 0'}Z`;

/**
 * The rays reach 300 from (72, 72), far past a card of 143 by 167, so rays and glow are cut to the
 * same outline as the ground.
 */
const inLight = (colour: string): Svg =>
  filled((fill) => path(stand(0), fill), fading(shade(colour, 1.1), mix(colour, WHITE, 0.6)), 'down') +
  clipped(
    path(stand(0), '#000000'),
    polygon(starPoints(72, 72, 300, 34, 14), WHITE, { opacity: 0.24 }) + glowing(72, 72, 92, 92, WHITE, 0.6),
  );

/** Somebody who may come to stand there, as a shade whose head rises above the card. */
const awaited = (who: Person, colour: string): Recipe =>
  picture(STAND, FOOT + 12, () => {
    const shadow = mix(shade(colour, 0.8), '#3b5f9a', 0.35);
    // The ground sits 12 lower to leave room for the head. The clip is therefore square at the
    // top, but keeps the round corner at the lower left: FOOT - 3 = 164 is 15 short of the full
    // height of 179. At 172 / 360 and moved 15 to the left, a figure 360 wide runs from -15 to
    // 157, about the middle of the card.
    return (
      at(0, 12, inLight(mix(colour, WHITE, 0.35))) +
      clipped(
        path(`M0 0H${STAND}V${FOOT + 12}H15A15 15 0 0 1 0 ${FOOT - 3}Z`, '#000000'),
        at(-15, 0, stranger({ ...who, holds: undefined, gesture: undefined }, shadow, 0.84), 172 / 360),
      )
    );
  });

/** A row of towers with lit windows, standing on `ground`. */
function towers(width: number, ground: number, tallest: number, colour: string, opacity: number): Svg {
  // Towers are 52 wide at steps of 58, and their number is rounded up so that the right end is not
  // left bare. A width of 440 gives 8, the last of which ends at 458, so it can stand out past
  // `width`.
  const all = Array.from({ length: Math.ceil(width / 58) }, (_, n) => {
    // The remainder runs from 0 to 10, so a tower has between 0.4 and about 0.96 of `tallest`.
    // With 84, tower 1 has 37 % 11 = 4 and so 84 * 0.622, about 52.
    const height = tallest * (0.4 + ((n * 37) % 11) / 18);
    // Two windows to each full 26 of height: `w % 2` is the column, `w >> 1` the row. With k rows
    // the lowest window ends 26k - 1 below the roof, so none sinks into the ground. Tower 1 with 4
    // windows has the sums 1, 6, 11 and 16; only 6 divides by 3, so only its second window is lit.
    const windows = Array.from({ length: Math.floor(height / 26) * 2 }, (_, w) =>
      (n + w * 5) % 3 ? '' : rect(n * 58 + 11 + (w % 2) * 20, ground - height + 12 + (w >> 1) * 26, 10, 13, '#ffe9a0'),
    );
    return rect(n * 58, ground - height, 52, height, colour) + windows.join('');
  });
  // The opacity belongs to the group as a whole, so that the walls do not show through their
  // windows.
  return group(all.join(''), undefined, { opacity });
}

/** The light foot of a card that is all portrait, for letters. */
const sheet = (): Svg =>
  filled((fill) => path('M0 0H80V61A19 19 0 0 1 61 80H19A19 19 0 0 1 0 61Z', fill), fading(WHITE, '#e6eef8'), 'down');

/** What members stand on: also staff of shops. */
export const members = pictures('FMember', {
  FMember_Card_png: picture(80, 180, memberCard, { grid: [30, 30, 20, 120] }),
  ...Object.fromEntries(
    talents.map((colour, grade) => [`FMember_Ground${grade}_png`, picture(STAND, FOOT, () => inLight(colour))]),
  ),
  // His stars stand on it.
  FMember_Foot_png: picture(
    STAND,
    27,
    () => at(0, 27 - FOOT, path(stand(FOOT - 27), palette.frame)) + rect(0, 0, STAND, 3, WHITE, 0, { opacity: 0.5 }),
  ),
  FMember_Sheet_png: picture(80, 80, sheet, { grid: [24, 8, 32, 40] }),
  // Upon a portrait, so that its stars are seen on any clothes.
  FMember_Dusk_png: picture(
    80,
    40,
    () =>
      filled(
        (fill) => rect(0, 0, 80, 40, fill),
        [
          [0, palette.edge, 0],
          [0.6, palette.edge, 0.6],
          [1, palette.edge, 0.85],
        ],
        'down',
      ),
    { grid: [8, 0, 64, 40] },
  ),
  FMember_Chosen_png: field(palette.blue, 24, { opacity: 0, border: palette.blue, borderWidth: 7 }),
});

// ── The team's editor ──────────────────────────────────────────────────────────────────────────────────────────────

export const contestTeam = pictures('FTeam', {
  FTeam_Banner_png: picture(658, 160, () =>
    clipped(
      rect(0, 0, 658, 160, '#000000', 22),
      filled((fill) => rect(0, 0, 658, 160, fill), fading('#4b6fe0', '#3b2a86'), 'right') +
        polygon(starPoints(80, 80, 420, 50, 12), WHITE, { opacity: 0.1 }) +
        glowing(80, 80, 190, 130, '#ffe7a6', 0.7) +
        towers(440, 160, 84, '#1d1750', 0.42) +
        path('M446 0H658V160H410Z', '#150f3c', { opacity: 0.5 }) +
        path('M446 0H451L415 160H410Z', '#ffd86b', { opacity: 0.8 }) +
        rect(0, 154, 658, 6, '#150f3c', 0, { opacity: 0.6 }),
    ),
  ),
  FTeam_Lead_png: iconPicture('crown', 40),
  FTeam_Prestige_png: iconPicture('military-medal', 40),
  FTeam_Charm_png: iconPicture('sparkling-heart', 40),
  FTeam_Total_png: iconPicture('flexed-biceps', 48),
  FTeam_Seat_png: picture(658, 150, () => chairInLight(150)),
  ...Object.fromEntries(
    [staff[6], staff[21], staff[24], staff[45]].map((who, n) => [
      `FTeam_Awaited${n}_png`,
      awaited(who, ['#8d7ae0', '#5fa0e0', '#57b98c', '#e08a6a'][n]),
    ]),
  ),
  FTeam_SeatNumber_png: picture(40, 40, () => circle(20, 20, 20, WHITE) + circle(20, 20, 16.5, palette.frame)),
});

// ── The replay ─────────────────────────────────────────────────────────────────────────────────────────────────────

/** The defenders' red above the attackers' blue, split by a bolt. */
function stage(): Svg {
  // A half turn about (375, 667), the middle of the stage, lays the bolt upon itself: each point
  // and its partner add up to (750, 1334). Move one and its partner has to move too. The ends lie
  // 10 outside the picture, so that they are not seen.
  const bolt: Point[] = [
    [-10, 740],
    [300, 668],
    [330, 700],
    [420, 634],
    [450, 666],
    [760, 594],
  ];
  // The red sheet reaches 760, below the bolt's lowest point at 740, and the blue one covers it
  // along the bolt, so no gap can open between them. The red side's towers stand at 745 and go on
  // before the blue, whose edge hides their feet. The bolt is drawn last and from wide to narrow,
  // 46, 18 and 7; the other way round the broad strokes would cover the white core.
  return (
    filled((fill) => rect(0, 0, 750, 760, fill), fading('#4a1236', '#e85a5c')) +
    towers(750, 745, 380, '#5a1638', 0.3) +
    filled((fill) => polygon([...bolt, [760, 1334], [-10, 1334]], fill), fading('#35a4ee', '#10295a')) +
    towers(750, 1334, 420, '#0b1d42', 0.4) +
    polygon(starPoints(375, 667, 1500, 110, 16), WHITE, { opacity: 0.08 }) +
    filled(
      (fill) => ellipse(375, 667, 460, 260, fill),
      [
        [0, '#fff6d0', 0.6],
        [1, '#fff6d0', 0],
      ],
      'radial',
    ) +
    blurred(stroke(bolt, '#ffe27a', 46, { opacity: 0.75 }), 12) +
    stroke(bolt, yellow, 18, { opacity: 0.7 }) +
    stroke(bolt, WHITE, 7)
  );
}

/**
 * The pale rim is 3 wide, and the inner corner of 11 is the outer 14 less that rim, so it is
 * equally wide round the bends. The rays reach 110 from (50, 58) and need the clip. The dark foot
 * begins at 120, where the gradient ends.
 */
const card = (colour: string): Recipe =>
  picture(
    100,
    166,
    () =>
      rect(0, 0, 100, 166, mix(colour, WHITE, 0.75), 14) +
      clipped(
        rect(3, 3, 94, 160, '#000000', 11),
        filled((fill) => rect(0, 0, 100, 120, fill), fading(colour, mix(colour, WHITE, 0.55))) +
          polygon(starPoints(50, 58, 110, 22, 10), WHITE, { opacity: 0.2 }) +
          rect(0, 120, 100, 46, shade(colour, 0.5)),
      ),
  );

/** What each side has in its own colour; drawn for those above. */
function sidePictures(place: 'Above' | 'Below', colour: string): Record<string, Recipe> {
  // Drawn once, for the side above, and mirrored for the side below: the band's slanted end moves
  // from left to right, and the bubble's tail from right to left. The tally does not go through
  // here, so it leans the same way on both sides.
  const sided = (width: number, height: number, draw: () => Svg): Recipe =>
    picture(width, height, () => (place === 'Above' ? draw() : mirrored(width, draw())));
  // `place` becomes part of each name, as in FAthletice_AboveBand_png, so the two calls can be
  // spread into one set without either replacing the other's pictures.
  return {
    [`FAthletice_${place}Band_png`]: sided(
      750,
      160,
      () =>
        filled((fill) => path('M50 0H750V160H10Z', fill), fading('#fff0b0', '#d9962a')) +
        filled((fill) => path('M55 6H750V154H18Z', fill), fading(shade(colour, 0.45), colour), 'right') +
        [420, 470, 690].map((x) => path(`M${x} 6h24l-37 148h-24Z`, WHITE, { opacity: 0.12 })).join(''),
    ),
    [`FAthletice_${place}Bubble_png`]: sided(
      370,
      132,
      () =>
        rect(0, 6, 346, 126, NIGHT, 28, { opacity: 0.3 }) +
        rect(0, 0, 346, 126, WHITE, 28) +
        path('M340 56l30 34-34 2Z', WHITE),
    ),
    [`FAthletice_${place}Tally_png`]: picture(170, 76, () =>
      path('M20 3H166L150 73H4Z', shade(colour, 0.72), {
        stroke: WHITE,
        'stroke-width': 5,
        'stroke-linejoin': 'round',
      }),
    ),
  };
}

/**
 * The measures follow `size`, so one drawing serves 150 and 72. At 150 the points reach 74, the
 * dark ring 58.5 and the face 56.25. The face sits 0.5 lower than the ring, which shows more of
 * the ring above than below and makes the face look sunk.
 */
const seal = (size: number, colour: string, rim: string, depth = 0.86): Svg =>
  across(rim, (fill) => polygon(starPoints(size / 2, size / 2, size / 2 - 1, (size / 2) * depth, 14), fill)) +
  circle(size / 2, size / 2, size * 0.39, shade(rim, 0.66)) +
  across(colour, (fill) => circle(size / 2, size / 2 + 0.5, size * 0.375, fill), 1.4, 0.86);

/**
 * `shine` is the opacity at the middle of the glow; 0, as for a defeat, leaves no glow at all. The
 * ribbon goes on after the thing, which ends at 140, and covers its lowest 10. Its tails come
 * before the band, so that they seem to pass behind it.
 */
const outcome = (colour: string, thing: string, shine: number): Recipe =>
  picture(
    440,
    220,
    () =>
      filled(
        (fill) => circle(220, 104, 104, fill),
        [
          [0, '#fff2b0', shine],
          [1, '#fff2b0', 0],
        ],
        'radial',
      ) +
      icon(thing, 150, 0, 140) +
      path('M4 148H80V214H4L28 181Z', shade(colour, 0.68)) +
      path('M436 148H360V214H436L412 181Z', shade(colour, 0.68)) +
      rect(56, 130, 328, 76, shade(colour, 0.6), 10) +
      filled((fill) => rect(56, 130, 328, 71, fill, 10), fading(shade(colour, 1.3), shade(colour, 0.84))) +
      rect(66, 135, 308, 3, '#ffe28a', 1.5, { opacity: 0.85 }) +
      rect(66, 192, 308, 3, '#ffe28a', 1.5, { opacity: 0.85 }),
  );

/**
 * Both sides' pictures and the graded cards are spread in among the others, so a name used twice
 * would keep only the later picture.
 */
export const contestReplay = pictures('FAthletice', {
  FAthletice_Stage_jpg: picture(750, 1334, stage, { alone: true }),
  ...Object.fromEntries(talents.map((colour, savvy) => [`FAthletice_Card${savvy}_png`, card(colour)])),
  FAthletice_CardGray_png: card('#6d7782'),
  FAthletice_CombatRed_png: card(CRIMSON),
  FAthletice_CombatBlue_png: card(ROYAL),
  FAthletice_Turn_png: picture(
    120,
    186,
    () =>
      rect(7, 7, 106, 172, 'none', 17, { stroke: yellow, 'stroke-width': 14, opacity: 0.45 }) +
      rect(9, 9, 102, 168, 'none', 15, { stroke: '#ffe36b', 'stroke-width': 6 }),
  ),
  FAthletice_EmptyHalf_png: picture(180, 220, () =>
    group(circle(90, 90, 46, NIGHT) + path('M16 220c0-54 30-78 74-78s74 24 74 78Z', NIGHT), undefined, {
      opacity: 0.35,
    }),
  ),
  ...sidePictures('Above', CRIMSON),
  ...sidePictures('Below', ROYAL),
  FAthletice_ScoreGlow_png: picture(190, 40, () =>
    filled(
      (fill) => ellipse(95, 20, 95, 20, fill),
      [
        [0, yellow, 0.7],
        [1, yellow, 0],
      ],
      'radial',
    ),
  ),
  FAthletice_VS_png: picture(
    230,
    190,
    () =>
      polygon(starPoints(118, 101, 94, 64, 11), NIGHT, { opacity: 0.35 }) +
      across(orange, (fill) =>
        polygon(starPoints(115, 95, 94, 64, 11), fill, {
          stroke: WHITE,
          'stroke-width': 5,
          'stroke-linejoin': 'round',
        }),
      ) +
      group(
        lettering('V', 96, 88, 96, '#fff2b0', '#8a2a1c') + lettering('S', 161, 104, 96, '#fff2b0', '#8a2a1c'),
        'skewX(-8)',
      ),
  ),
  FAthletice_Clash_png: picture(
    200,
    200,
    () => polygon(starPoints(100, 100, 100, 34, 12), yellow) + polygon(starPoints(100, 100, 70, 28, 12), WHITE),
  ),
  FAthletice_DuelWon_png: picture(150, 150, () => seal(150, '#fff6d6', yellow) + icon('thumbs-up', 34, 30, 84)),

  FAthletice_Board_png: field(palette.inset, 28, { border: palette.head, borderWidth: 8, size: 96 }),
  FAthletice_win_png: outcome(CRIMSON, 'trophy', 0.9),
  FAthletice_lose_png: outcome('#6d8296', 'cloud-with-rain', 0),
  FAthletice_win2_png: picture(72, 72, () => seal(72, '#ffe27a', yellow)),
  FAthletice_lose2_png: picture(
    72,
    72,
    () =>
      circle(36, 37, 31, shade(grey, 0.62)) +
      across(shade(grey, 1.2), (fill) => circle(36, 35.5, 30.5, fill)) +
      across(grey, (fill) => circle(36, 36, 26, fill), 1.3, 0.86),
  ),
  FAthletice_Colon_png: picture(30, 120, () => lettering(':', 15, 49, 90, '#ffe9a0', NIGHT)),
  ...figures((n) => `FAthletice_Num${n}_png`, [90, 120], 110, '#ffe9a0', NIGHT),
});
