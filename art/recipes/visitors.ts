import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { at, circle, ellipse, gradient, path, polygon, rect, type Svg } from '../paint/svg.ts';
import { candy, fence } from '../paint/visitors.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [870, 1374];

/** The town's roofs against the night, with a light in some of the windows. */
function roofs(colour: string, ground: number, high: number, seed: number): Svg {
  const roll = dice(seed);
  let town = '';
  for (let x = -30; x < WIDTH;) {
    const [wide, tall] = [90 + roll() * 70, high * (0.5 + roll() / 2)];
    town += rect(x, ground - tall, wide, HEIGHT, colour);
    town += polygon(
      [
        [x - 12, ground - tall + 4],
        [x + wide / 2, ground - tall - 70 * roll() - 40],
        [x + wide + 12, ground - tall + 4],
      ],
      colour,
    );
    for (let y = ground - tall + 30; y < ground - 20; y += 52) {
      if (roll() < 0.5)
        town += rect(x + wide * 0.2 + roll() * wide * 0.4, y, 20, 28, '#ffcf6b', 4, { 'fill-opacity': 0.85 });
    }
    x += wide + 6;
  }
  return town;
}

const night = (): Svg => {
  const sky = gradient([
    [0, '#1a1446'],
    [0.5, '#4b2f87'],
    [0.8, '#a4527f'],
    [1, '#2a1b4a'],
  ]);
  const roll = dice(31);
  const stars = Array.from({ length: 70 }, () =>
    circle(roll() * WIDTH, roll() * 640, 1.4 + roll() * 2.4, '#fff3c4', { 'fill-opacity': 0.3 + roll() * 0.6 }),
  );
  // In the corner: the visitor's words stand beside it.
  const moon =
    circle(775, 85, 122, '#ffe9a8', { 'fill-opacity': 0.12 }) +
    circle(775, 85, 90, '#ffe9a8') +
    [
      [743, 60, 16],
      [807, 110, 22],
      [794, 47, 10],
      [750, 123, 11],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#f4d27a', { 'fill-opacity': 0.7 }))
      .join('');
  // None behind the words.
  const bats = [
    [100, 28, 92],
    [250, 330, 60],
    [430, 34, 70],
    [770, 470, 66],
    [90, 520, 54],
  ].map(([x, y, size]) => icon('bat', x, y, size));
  const pumpkins = [
    [70, 1120, 130],
    [190, 1190, 96],
    [660, 1140, 140],
    [600, 1220, 90],
  ].map(([x, y, size]) => icon('jack-o-lantern', x, y, size));
  return (
    sky.define +
    rect(0, 0, WIDTH, HEIGHT, sky.fill) +
    stars.join('') +
    moon +
    bats.join('') +
    roofs('#3a2569', 930, 330, 4) +
    roofs('#281a50', 1080, 250, 9) +
    path(`M0 1110 Q260 1040 520 1096 T870 1070 V${HEIGHT} H0 Z`, '#1a1238') +
    ellipse(435, 1150, 330, 46, '#6a4a9c', { 'fill-opacity': 0.35 }) +
    pumpkins.join('')
  );
};

const golden = (): Svg => {
  const glow = gradient(
    [
      [0, '#ffe39a'],
      [0.35, '#f59a3d'],
      [1, '#8f1626'],
    ],
    'radial',
  );
  const far = (turn: number) =>
    [435 + 1100 * Math.cos(turn * 2 * Math.PI), 620 + 1100 * Math.sin(turn * 2 * Math.PI)] as const;
  const rays = Array.from({ length: 18 }, (_, n) =>
    polygon([[435, 620], far(n / 18), far((n + 0.5) / 18)], '#fff3b0', { 'fill-opacity': 0.13 }),
  );
  const lanterns = [
    [70, 110, 120],
    [210, 40, 90],
    [590, 40, 90],
    [690, 110, 120],
  ].map(([x, y, size]) => icon('red-paper-lantern', x, y, size));
  const gold = Array.from({ length: 26 }, (_, n) =>
    icon(n % 5 === 2 ? 'gem-stone' : 'coin', ((n * 137) % 840) - 10, 1170 + ((n * 53) % 130), 80),
  );
  return glow.define + rect(0, 0, WIDTH, HEIGHT, glow.fill) + rays.join('') + lanterns.join('') + gold.join('');
};

const sweet = (colour: string, stripe: string) => picture(129, 129, () => at(64.5, 64.5, candy(colour, stripe)));

export const visitorPlaces = pictures('FVisitors', {
  FVisitors_Night_jpg: picture(WIDTH, HEIGHT, night, { alone: true }),
  FVisitors_Fence_png: picture(WIDTH, 234, () => fence(WIDTH, 234)),
  FVisitors_Gold_jpg: picture(WIDTH, HEIGHT, golden, { alone: true }),
  FActivity_Hallowmas_candies1_png: sweet('#f0647a', '#ffffff'),
  FActivity_Hallowmas_candies2_png: sweet('#4cc38a', '#ffe27a'),
});
