import { shade } from './colour.ts';
import { circle, ellipse, group, path, polygon, rect, stroke, type Svg } from './svg.ts';

export interface Person {
  woman?: boolean;
  skin?: string;
  hair?: string;
  /** Which of the haircuts: four for men, four for women. */
  cut?: number;
  suit?: string;
  shirt?: string;
  tie?: string;
  glasses?: boolean;
  beard?: boolean;
}

/**
 * A person from the waist up, 360 wide and 440 high, in the manner of the icon set: flat, friendly, no outline.
 * Heads and half figures are drawn from the same description, so a face is known again wherever it is shown.
 */
export function person(options: Person): Svg {
  const {
    woman = false,
    skin = '#fbd3b8',
    hair = '#33251f',
    cut = 0,
    suit = '#3b4a7a',
    shirt = '#ffffff',
    tie = '#d1495b',
  } = options;
  const shadow = shade(skin, 0.86);
  const line = shade(hair, 0.8);
  const eyes = [146, 214]
    .map(
      (x) =>
        ellipse(x, 168, 8, 10, '#2b2430') +
        circle(x + 3, 164, 3, '#ffffff') +
        (woman
          ? stroke(
              [
                [x - 11, 160],
                [x, 154],
                [x + 11, 160],
              ],
              '#2b2430',
              4,
            )
          : ''),
    )
    .join('');
  const face =
    ellipse(112, 172, 12, 18, shadow) +
    ellipse(248, 172, 12, 18, shadow) +
    path('M112 140 Q112 72 180 72 Q248 72 248 140 L248 176 Q246 236 180 244 Q114 236 112 176 Z', skin) +
    eyes +
    stroke(
      [
        [134, 144],
        [146, 139],
        [159, 143],
      ],
      line,
      woman ? 4 : 7,
    ) +
    stroke(
      [
        [201, 143],
        [214, 139],
        [226, 144],
      ],
      line,
      woman ? 4 : 7,
    ) +
    ellipse(132, 196, 13, 8, '#f28b82', { 'fill-opacity': 0.4 }) +
    ellipse(228, 196, 13, 8, '#f28b82', { 'fill-opacity': 0.4 }) +
    path('M174 188 Q180 194 186 188', 'none', { stroke: shadow, 'stroke-width': 5, 'stroke-linecap': 'round' }) +
    path('M158 208 Q180 228 202 208 Q180 216 158 208 Z', woman ? '#d64f67' : '#a4453f') +
    (options.beard
      ? path(
          'M116 190 Q120 246 180 250 Q240 246 244 190 Q236 226 206 226 L204 232 Q180 240 156 232 L154 226 Q124 226 116 190 Z',
          hair,
        )
      : '') +
    (options.glasses
      ? [146, 214]
          .map((x) => circle(x, 168, 23, '#ffffff', { 'fill-opacity': 0.2, stroke: '#3a3a46', 'stroke-width': 5 }))
          .join('') +
        stroke(
          [
            [169, 166],
            [191, 166],
          ],
          '#3a3a46',
          5,
        )
      : '');
  const body =
    path('M40 440 Q38 306 118 282 L158 270 H202 L242 282 Q322 306 320 440 Z', suit) +
    path('M40 440 Q38 330 84 300 Q100 360 98 440 Z', shade(suit, 0.85)) +
    path('M320 440 Q322 330 276 300 Q260 360 262 440 Z', shade(suit, 0.85)) +
    polygon(
      [
        [146, 268],
        [214, 268],
        [196, 440],
        [164, 440],
      ],
      shirt,
    ) +
    path('M156 222 H204 V268 Q180 296 156 268 Z', shadow) +
    (woman
      ? polygon(
          [
            [146, 264],
            [180, 316],
            [214, 264],
            [236, 284],
            [188, 440],
            [172, 440],
            [124, 284],
          ],
          'none',
        ) +
        path('M124 280 L148 262 L180 340 L212 262 L236 280 L206 440 H154 Z', suit) +
        path('M148 262 L180 330 L212 262 L200 256 Q180 290 160 256 Z', shirt) +
        path('M156 252 H204 V262 Q180 292 156 262 Z', shadow) +
        circle(180, 300, 6, '#ffd867')
      : polygon(
          [
            [156, 268],
            [180, 296],
            [150, 316],
            [138, 272],
          ],
          shade(shirt, 0.93),
        ) +
        polygon(
          [
            [204, 268],
            [180, 296],
            [210, 316],
            [222, 272],
          ],
          shade(shirt, 0.93),
        ) +
        polygon(
          [
            [170, 296],
            [190, 296],
            [196, 316],
            [192, 440],
            [168, 440],
            [164, 316],
          ],
          tie,
        ) +
        polygon(
          [
            [170, 296],
            [190, 296],
            [186, 312],
            [174, 312],
          ],
          shade(tie, 0.8),
        )) +
    polygon(
      [
        [138, 270],
        [122, 282],
        [112, 330],
        [134, 336],
        [124, 352],
        [166, 440],
        [150, 340],
      ],
      shade(suit, 1.18),
    ) +
    polygon(
      [
        [222, 270],
        [238, 282],
        [248, 330],
        [226, 336],
        [236, 352],
        [194, 440],
        [210, 340],
      ],
      shade(suit, 1.1),
    );
  const [behind, above] = woman ? womanHair(hair, cut) : manHair(hair, cut);
  return behind + body + face + above;
}

function manHair(hair: string, cut: number): [behind: Svg, above: Svg] {
  const shine = shade(hair, 1.18);
  const tops = [
    path('M106 158 Q92 66 160 56 Q244 36 254 158 L242 150 Q240 112 222 104 Q176 118 140 98 Q118 118 118 150 Z', hair) +
      path('M140 72 Q176 52 216 68 Q178 66 152 84 Z', shine),
    path(
      'M106 156 Q84 84 132 62 Q150 34 196 46 Q258 48 254 156 L242 148 Q244 110 214 96 Q160 124 120 112 Q116 130 118 148 Z',
      hair,
    ) + path('M150 60 Q190 46 220 66 Q184 62 160 78 Z', shine),
    path('M106 150 Q100 58 180 54 Q260 58 254 150 L244 140 Q240 104 180 100 Q120 104 116 140 Z', hair),
    [126, 152, 180, 208, 234].map((x, i) => circle(x, 84 - (i % 2) * 12 - (i === 2 ? 10 : 0), 27, hair)).join('') +
      rect(106, 92, 16, 54, hair, 8) +
      rect(238, 92, 16, 54, hair, 8),
  ];
  return ['', tops[cut % tops.length]];
}

function womanHair(hair: string, cut: number): [behind: Svg, above: Svg] {
  const shine = shade(hair, 1.2);
  const fringe =
    path('M104 176 Q92 60 180 52 Q268 60 256 176 L246 168 Q246 118 196 92 Q160 132 116 138 Q114 156 114 168 Z', hair) +
    path('M132 86 Q170 52 214 72 Q170 72 142 100 Z', shine);
  const parted =
    path('M104 176 Q92 56 180 52 Q268 56 256 176 L247 166 Q240 116 180 86 Q120 116 113 166 Z', hair) +
    path('M196 66 Q232 76 240 112 Q222 84 196 66 Z', shine);
  const long = path(
    'M98 160 Q84 48 180 46 Q276 48 262 160 Q276 260 264 320 Q180 348 96 320 Q84 260 98 160 Z',
    shade(hair, 0.88),
  );
  const short = path('M98 160 Q88 48 180 46 Q272 48 262 160 Q270 216 250 244 H110 Q90 216 98 160 Z', shade(hair, 0.88));
  const bun = circle(180, 42, 34, shade(hair, 0.9));
  const tail = group(path('M240 90 Q324 110 300 250 Q290 300 262 318 Q280 220 236 150 Z', shade(hair, 0.88)));
  const cuts: [Svg, Svg][] = [
    [long, fringe],
    [short, parted],
    [bun, parted],
    [tail, fringe],
  ];
  return cuts[cut % cuts.length];
}

/** The cast: whoever needs "some person" takes one by number. Odd numbers are men, even ones women. */
export function castMember(number: number): Person {
  const skins = ['#fbd3b8', '#f6c5a1', '#ffdfc8', '#e0a982'];
  const hairs = ['#33251f', '#5b3a29', '#1f2430', '#8a5a34', '#4a2f3a'];
  const suits = ['#3b4a7a', '#b4485c', '#2f7f86', '#5a4a8a', '#3f4a56', '#c2703a', '#3a7bb5'];
  const ties = ['#d1495b', '#ffc53d', '#4cc38a', '#3aa0e8'];
  const woman = number % 2 === 0;
  return {
    woman,
    skin: skins[number % skins.length],
    hair: hairs[(number * 3) % hairs.length],
    cut: Math.floor(number / 2) % 4,
    suit: suits[(number * 5) % suits.length],
    tie: ties[number % ties.length],
    glasses: number % 5 === 3,
    beard: !woman && number % 7 === 5,
  };
}
