/*
 * Makes the pictures for daily gifts and events. Two of them, the feast and the festival night,
 * are painted here from many layers; the others put hosts, things and colours into shared scenes
 * and posters. The roast and the buns are drawn about their own origin and set on the table by
 * `at`, whereas steam and single dishes take their place as arguments. In both large scenes the
 * order of the strings is the depth, and a rounded rectangle cuts off what runs over the edge.
 */
import { eventScene } from '../scenery/eventScenes.ts';
import { palette, shade } from '../paint/colour.ts';
import { cheers } from '../people/crowd.ts';
import { hosted, eventHosts, invites } from '../scenery/eventHosts.ts';
import { onGold } from '../scenery/goldHeap.ts';
import { icon } from '../paint/icon.ts';
import { chunky } from '../paint/moulded.ts';
import { blossom } from '../scenery/party.ts';
import { beams, faced, shine, softShadow } from '../paint/sceneParts.ts';
import { poster } from '../scenery/poster.ts';
import { at, blurred, clipped, ellipse, gradient, path, rect, type Svg } from '../paint/svg.ts';
import { field } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** Rises from what is hot. */
const steam = (x: number, y: number, size: number): Svg =>
  blurred(
    [-1, 0, 1]
      .map((n) => {
        // Zero counts as false, so the middle wisp gets the full height and the two beside it 0.8
        // of it. At size 92 these stand 38.6 to either side and are reckoned with 73.6.
        const [from, high] = [x + n * size * 0.42, size * (n ? 0.8 : 1)];
        // The `t` mirrors the bend of the `q` before it, so a wisp sways left and then right. Two
        // steps of 0.55 make it rise 1.1 times `high`.
        return path(`M${from} ${y}q${-size * 0.2} ${-high * 0.3} 0 ${-high * 0.55}t0 ${-high * 0.55}`, 'none', {
          stroke: '#ffffff',
          'stroke-width': size * 0.11,
          'stroke-linecap': 'round',
          'stroke-opacity': 0.7,
        });
      })
      .join(''),
    3,
  );

/** Whatever is on the table has the body and the dark line of the things that stand beside it. */
const dish = (inside: Svg): Svg => chunky(inside, 8, 4.4);

/** A glazed bird on its platter, among leaves and fruit; about the middle of the platter. */
function roast(): Svg {
  // Shared by body, wing and leg. Its definition travels inside `bird`, so `roast` can be placed
  // without the caller knowing of it.
  const skin = gradient(
    [
      [0, '#ffc766'],
      [0.45, '#e08434'],
      [1, '#8f3a1a'],
    ],
    'across',
  );
  const leaves = Array.from({ length: 13 }, (_, n) => {
    // Dividing by 12 and not 13 puts a leaf at both ends of the half circle. As y grows downwards,
    // the row passes in front of the bird: from (150, 4) over (0, 28) to (-150, 4).
    const turn = (n / 12) * Math.PI;
    const [x, y] = [Math.cos(turn) * 150, 4 + Math.sin(turn) * 24];
    return ellipse(x, y, 27, 15, n % 2 ? '#5db04a' : '#86cc5c', { stroke: '#3c8436', 'stroke-width': 2 });
  });
  // The bone is drawn twice, and the wider brown stroke leaves a rim of 2.5 on either side of the
  // pale one. The meat comes later and hides the end where the bone begins.
  const leg =
    path('M104 -88 L152 -132', 'none', { stroke: '#c9a98a', 'stroke-width': 21, 'stroke-linecap': 'round' }) +
    path('M104 -88 L152 -132', 'none', { stroke: '#fff3e0', 'stroke-width': 16, 'stroke-linecap': 'round' }) +
    ellipse(148, -143, 12, 12, '#fff3e0') +
    ellipse(163, -128, 12, 12, '#fff3e0') +
    path('M20 -34 C14 -84 66 -116 116 -104 C134 -88 130 -64 112 -40 C90 -6 30 0 20 -34 Z', skin.fill, {
      stroke: '#8f3a1a',
      'stroke-width': 3,
    }) +
    path('M42 -62 C52 -84 74 -94 98 -93', 'none', {
      stroke: '#ffeab8',
      'stroke-width': 9,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    });
  // The white top lies higher and is a little smaller than the body beneath it, so about 11 of the
  // body shows as the front edge.
  const platter =
    faced('#dfe6ec', 'across', (fill) => ellipse(0, 16, 212, 52, fill)) +
    ellipse(0, 9, 208, 48, '#ffffff') +
    ellipse(0, 8, 176, 36, '#d3dfe8');
  const bird =
    skin.define +
    path('M-142 -6 C-164 -84 -104 -150 -12 -150 C84 -150 150 -92 140 -6 C104 26 -106 26 -142 -6 Z', skin.fill) +
    path('M-116 -62 C-104 -106 -66 -128 -18 -131', 'none', {
      stroke: '#fff0c4',
      'stroke-width': 13,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    }) +
    path('M-112 -22 C-110 -62 -62 -76 -22 -50 C-40 -44 -46 -20 -76 -12 C-92 -8 -108 -10 -112 -22 Z', skin.fill, {
      stroke: '#8f3a1a',
      'stroke-width': 3,
    }) +
    leg;
  const fruit = [-118, -62, 0, 62, 118]
    .map((x) => {
      // Bends the row along the front of the platter: the middle fruit lies at 26, those at 62 to
      // either side at about 22.5, and the outer ones at about 13.3.
      const y = 26 - (x * x) / 1100;
      return faced('#f2553d', 'across', (fill) => ellipse(x, y, 14, 13, fill)) + ellipse(x - 4, y - 5, 4, 3, '#ffd9cc');
    })
    .join('');
  // Each of the three parts gets its own dark line, which sets the bird off from the platter;
  // leaves and fruit share one. The shadow stays outside, or it would be outlined too.
  return softShadow(8, 34, 236, 0.5, '#6b3a12') + [platter, bird, leaves.join('') + fruit].map(dish).join('');
}

/** Buns in a bamboo steamer, about the middle of its rim. */
const buns = (): Svg =>
  softShadow(6, 66, 122, 0.5, '#6b3a12') +
  dish(
    faced('#d99a50', 'right', (fill) => path('M-104 0 V46 C-90 84 90 84 104 46 V0 Z', fill)) +
      path('M-104 24 C-90 62 90 62 104 24', 'none', { stroke: '#8a5426', 'stroke-width': 5 }) +
      ellipse(0, 0, 104, 34, '#f0c27c') +
      ellipse(0, 2, 92, 27, '#8a5426'),
  ) +
  [
    [-46, -14],
    [46, -14],
    [0, -4],
  ]
    .map(([x, y]) =>
      dish(
        faced('#f6e6d2', 'across', (fill) => ellipse(x, y, 42, 31, fill), 0.8) +
          path(`M${x} ${y - 20}q-12 5 -18 17M${x} ${y - 20}q0 9 0 19M${x} ${y - 20}q12 5 18 17`, 'none', {
            stroke: '#cfae8c',
            'stroke-width': 3,
            'stroke-linecap': 'round',
          }),
      ),
    )
    .join('');

/** What comes in a dish of its own, by the middle of its foot. */
const served = (food: string, x: number, foot: number, size: number): Svg =>
  softShadow(x + 5, foot - size * 0.1, size * 0.62, 0.5, '#6b3a12') + icon(food, x - size / 2, foot - size, size);

/** A laid table under lanterns, with the evening city behind. */
function feast(): Svg {
  // Has to agree with the size given to `picture` for this scene in the set below, as has the size
  // in `festivalNight`.
  const [width, height] = [658, 540];
  const wall = gradient([
    [0, '#7c2438'],
    [1, '#d7614a'],
  ]);
  const cloth = gradient([
    [0, '#fff6e2'],
    [1, '#f3d9ae'],
  ]);
  // A corner radius of 76 on a width of 158 rounds top and bottom almost to half circles. The
  // upright bar is centred, 75 + 8 / 2 = 79, and the crossbar starts 4 in, where the frame's line
  // ends.
  const windows = [60, 250, 440].map(
    (x) =>
      rect(x, 78, 158, 210, '#ffd98a', 76, { stroke: '#5a1a2a', 'stroke-width': 8 }) +
      rect(x + 75, 80, 8, 206, '#5a1a2a') +
      rect(x + 4, 180, 150, 8, '#5a1a2a'),
  );
  // They begin 8 above the picture, and the outer two run 4 past its sides, so the clipping makes
  // the row seem to go on.
  const lanterns = [10, 200, 390, 580].map((x) => icon('red-paper-lantern', x - 14, -8, 96));
  // Listed by the height of their feet, from 344 at the back to 540 in front, so nearer dishes
  // cover farther ones. Steam comes last and drifts over them all.
  const dishes =
    served('teapot', 84, 344, 128) +
    served('green-salad', 574, 346, 134) +
    at(329, 372, roast()) +
    at(126, 440, buns()) +
    served('cooked-rice', 330, 530, 104) +
    served('curry-rice', 530, 540, 196) +
    steam(318, 214, 92) +
    steam(126, 398, 62) +
    steam(530, 400, 58);
  // The table is wider than the picture, so just its far edge is seen: at 266 in the middle,
  // falling to about 337 at the sides. The glow lies on the cloth but under the dishes.
  const inside =
    rect(0, 0, width, height, wall.fill) +
    windows.join('') +
    lanterns.join('') +
    ellipse(width / 2, 482, 430, 200, shade('#b98a4c', 0.8)) +
    ellipse(width / 2, 466, 430, 200, cloth.fill) +
    shine(width / 2, 330, 330, '#fff3c4', 0.75) +
    dishes;
  return wall.define + cloth.define + clipped(rect(0, 0, width, height, '#fff', 20), inside);
}

/** Fireworks over the town, and a present as large as a house. */
function festivalNight(): Svg {
  const [width, height] = [572, 330];
  const sky = gradient([
    [0, '#1d2b64'],
    [0.7, '#7a3f9d'],
    [1, '#f08a5d'],
  ]);
  // Heights of the houses from left to right. Each takes 48, and the twelve together 576, which
  // covers the width of 572.
  const roofs = [50, 84, 62, 110, 44, 78, 96, 58, 88, 70, 104, 52];
  const town = roofs.map((high, n) => rect(n * 48, height - high, 46, high, '#2a1d4e', 3));
  // A window for each full 24 of height, though they stand 22 apart, so the lowest always ends
  // above the ground: a house of 50 has two, which end 44 below its roof. The remainder shifts
  // them sideways by turns, also from house to house.
  const lights = roofs.flatMap((high, n) =>
    Array.from({ length: Math.floor(high / 24) }, (_, storey) =>
      rect(n * 48 + 8 + ((n + storey) % 2) * 18, height - high + 10 + storey * 22, 10, 12, '#ffd98a', 2),
    ),
  );
  // Beams and glow spread from (292, 200), and the present is centred on the same 292, since 200 +
  // 184 / 2 = 292. Moving it means moving them too.
  const things =
    blossom(88, 78, 62, '#ff8f9f', '#ffe27a') +
    blossom(482, 74, 66, '#7fd7ff', '#ffffff', 22) +
    beams([292, 200], 330, 20, '#ffe7b0', 0.26) +
    shine(292, 200, 190, '#ffe3a0', 0.95) +
    icon('sparkles', 176, 40, 64) +
    icon('party-popper', 96, 196, 110) +
    icon('wrapped-gift', 200, 118, 184) +
    icon('balloon', 398, 160, 110);
  const all = rect(0, 0, width, height, sky.fill) + town.join('') + lights.join('') + things;
  return sky.define + clipped(rect(0, 0, width, height, '#fff', 20), all);
}

/**
 * Where a host is spread into `who`, the fields after it override his own, so `holds: undefined`
 * empties the guide's hands. The cheering crowd is scaled by 658 / 750, about 0.88, to fit its
 * picture.
 */
export const dailyPictures = pictures('FFreeRewards', {
  DailyActivity_ItemBg1_jpg: poster(
    '#3f8fe0',
    () => invites(eventHosts.teacher, 'graduation-cap') + icon('light-bulb', 592, 124, 64),
  ),
  DailyActivity_ItemBg2_jpg: poster(
    '#e0603f',
    () => invites(eventHosts.champion, 'crossed-swords') + icon('shield', 592, 124, 64),
  ),
  DailyActivity_ItemBg4_jpg: poster(
    '#c4489a',
    () => invites(eventHosts.heiress, 'clinking-glasses') + icon('bouquet', 592, 120, 68),
  ),
  DailyFeast_bg2_jpg: poster(
    palette.orange,
    () => invites(eventHosts.cook, 'pot-of-food') + icon('dumpling', 592, 124, 64),
  ),
  DailyActivity_ItemBg_Gray_jpg: poster('#7b93a3', () => icon('hourglass-not-done', 492, 36, 128)),
  FFreeRewards_Veil_png: picture(658, 200, () => rect(0, 0, 658, 200, '#21384a', 18, { 'fill-opacity': 0.45 })),
  FFreeRewards_Online_png: picture(130, 130, () => icon('timer-clock', 6, 6, 92) + icon('wrapped-gift', 58, 58, 68)),
  FFreeRewards_Invite_png: eventScene({
    place: 'Post',
    colour: '#3f8fe0',
    who: { ...eventHosts.guide, gesture: 'triumphs', holds: undefined, mood: 'laughs' },
    things: ['love-letter', 'wrapped-gift', 'balloon'],
  }),
  /** The friends are glad, too. */
  FFreeRewards_Profit_png: picture(
    658,
    330,
    () =>
      onGold(658, 330, '#2fa85a', 'money-bag') +
      clipped(rect(0, 0, 658, 330, '#ffffff', 18), at(0, 330, cheers('staff', true), 658 / 750)),
  ),
  FFreeRewards_Share_png: picture(130, 130, () => icon('megaphone', 4, 8, 100) + icon('wrapped-gift', 62, 62, 64)),
  FFreeRewards_Daily_png: picture(130, 130, () => icon('sunrise', 4, 4, 100) + icon('wrapped-gift', 62, 62, 64)),
  FFreeRewards_Group_png: hosted(
    '#3f8fe0',
    eventHosts.musician,
    ['mobile-phone', 'wrapped-gift'],
    ['speech-balloon', 'speech-balloon'],
  ),
  FFreeRewards_Account_png: hosted(
    '#35a060',
    eventHosts.operator,
    ['bell', 'wrapped-gift'],
    ['speech-balloon', 'megaphone'],
  ),
  FFreeRewards_Tab_png: field(palette.inset, 16),
  FFreeRewards_TabOn_png: field(palette.yellow, 16),
  FFreeRewards_Login_png: eventScene({
    place: 'Door',
    colour: '#1f8a78',
    who: { ...eventHosts.seller, holds: 'wrapped-gift' },
    things: ['tear-off-calendar', 'coin'],
  }),
  FFreeRewards_Festival_png: picture(572, 330, festivalNight),
  FFreeRewards_Feast_png: picture(658, 540, feast),
});
