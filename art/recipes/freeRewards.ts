import { palette, shade } from '../paint/colour.ts';
import { hosted, eventHosts, invites } from '../paint/eventHosts.ts';
import { icon } from '../paint/icon.ts';
import { blossom } from '../paint/party.ts';
import { beams, faced, shine, softShadow } from '../paint/places.ts';
import { poster } from '../paint/poster.ts';
import { clipped, ellipse, gradient, rect, type Svg } from '../paint/svg.ts';
import { field } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const dish = (x: number, y: number, size: number, food: string): Svg =>
  softShadow(x + size * 0.06, y + size * 0.4, size * 0.95, 0.4, '#6b3a12') +
  faced('#dfe6ec', 'across', (fill) => ellipse(x, y + size * 0.32, size * 0.72, size * 0.24, fill)) +
  ellipse(x, y + size * 0.29, size * 0.7, size * 0.22, '#ffffff') +
  ellipse(x, y + size * 0.28, size * 0.54, size * 0.15, '#d3dfe8') +
  icon(food, x - size / 2, y - size * 0.58, size);

/** A laid table under lanterns, with the evening city behind. */
function feast(): Svg {
  const [width, height] = [658, 540];
  const wall = gradient([
    [0, '#7c2438'],
    [1, '#d7614a'],
  ]);
  const cloth = gradient([
    [0, '#fff6e2'],
    [1, '#f3d9ae'],
  ]);
  const windows = [60, 250, 440].map(
    (x) =>
      rect(x, 78, 158, 210, '#ffd98a', 76, { stroke: '#5a1a2a', 'stroke-width': 8 }) +
      rect(x + 75, 80, 8, 206, '#5a1a2a') +
      rect(x + 4, 180, 150, 8, '#5a1a2a'),
  );
  const lanterns = [10, 200, 390, 580].map((x) => icon('red-paper-lantern', x - 14, -8, 96));
  const dishes =
    dish(112, 330, 116, 'steaming-bowl') +
    dish(546, 330, 116, 'dumpling') +
    dish(330, 308, 190, 'poultry-leg') +
    dish(212, 438, 130, 'shrimp') +
    dish(452, 438, 130, 'sushi') +
    icon('bottle-with-popping-cork', 22, 384, 104) +
    icon('moon-cake', 556, 424, 80);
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
  const roofs = [50, 84, 62, 110, 44, 78, 96, 58, 88, 70, 104, 52];
  const town = roofs.map((high, n) => rect(n * 48, height - high, 46, high, '#2a1d4e', 3));
  const lights = roofs.flatMap((high, n) =>
    Array.from({ length: Math.floor(high / 24) }, (_, storey) =>
      rect(n * 48 + 8 + ((n + storey) % 2) * 18, height - high + 10 + storey * 22, 10, 12, '#ffd98a', 2),
    ),
  );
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

export const dailyPictures = pictures('FFreeRewards', {
  DailyActivity_ItemBg1_jpg: poster(
    '#3f8fe0',
    () => invites(eventHosts.teacher) + icon('graduation-cap', 408, 78, 104) + icon('light-bulb', 592, 124, 64),
  ),
  DailyActivity_ItemBg2_jpg: poster(
    '#e0603f',
    () => invites(eventHosts.champion) + icon('crossed-swords', 404, 74, 112) + icon('shield', 592, 124, 64),
  ),
  DailyActivity_ItemBg4_jpg: poster(
    '#c4489a',
    () => invites(eventHosts.heiress) + icon('clinking-glasses', 408, 78, 108) + icon('bouquet', 592, 120, 68),
  ),
  DailyFeast_bg2_jpg: poster(
    palette.orange,
    () => invites(eventHosts.cook) + icon('pot-of-food', 402, 78, 112) + icon('dumpling', 592, 124, 64),
  ),
  DailyActivity_ItemBg_Gray_jpg: poster('#7b93a3', () => icon('hourglass-not-done', 492, 36, 128)),
  FFreeRewards_Veil_png: picture(658, 200, () => rect(0, 0, 658, 200, '#21384a', 18, { 'fill-opacity': 0.45 })),
  FFreeRewards_Online_png: picture(130, 130, () => icon('timer-clock', 6, 6, 92) + icon('wrapped-gift', 58, 58, 68)),
  FFreeRewards_Invite_png: hosted(
    '#3f8fe0',
    eventHosts.guide,
    ['love-letter', 'wrapped-gift'],
    ['handshake', 'balloon', 'handshake', 'balloon'],
  ),
  FFreeRewards_Profit_png: hosted(
    '#35a060',
    eventHosts.clerk,
    ['money-bag', 'coin'],
    ['bar-chart', 'bank', 'bar-chart', 'bank'],
  ),
  FFreeRewards_Share_png: picture(130, 130, () => icon('megaphone', 4, 8, 100) + icon('wrapped-gift', 62, 62, 64)),
  FFreeRewards_Daily_png: picture(130, 130, () => icon('sunrise', 4, 4, 100) + icon('wrapped-gift', 62, 62, 64)),
  FFreeRewards_Group_png: hosted(
    '#3f8fe0',
    eventHosts.musician,
    ['mobile-phone', 'wrapped-gift'],
    ['speech-balloon', 'speech-balloon', 'speech-balloon', 'speech-balloon'],
  ),
  FFreeRewards_Account_png: hosted(
    '#35a060',
    eventHosts.operator,
    ['bell', 'wrapped-gift'],
    ['speech-balloon', 'megaphone', 'speech-balloon', 'megaphone'],
  ),
  FFreeRewards_Tab_png: field(palette.inset, 16),
  FFreeRewards_TabOn_png: field(palette.yellow, 16),
  FFreeRewards_Login_png: hosted(
    '#239a86',
    eventHosts.seller,
    ['tear-off-calendar', 'wrapped-gift'],
    ['spiral-calendar', 'spiral-calendar', 'spiral-calendar', 'spiral-calendar'],
  ),
  FFreeRewards_Festival_png: picture(572, 330, festivalNight),
  FFreeRewards_Feast_png: picture(658, 540, feast),
});
