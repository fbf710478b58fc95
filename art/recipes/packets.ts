import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { poster } from '../paint/poster.ts';
import { packetIcon } from '../paint/redPacket.ts';
import { circle, ellipse, group, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const [RED, GOLD, FADED] = ['#d9303e', '#ffd35c', '#b98b86'];

/** A shut packet with its seal. */
const shut = (paper: string, gold: string, sign: string): Svg =>
  rect(26, 12, 88, 132, shade(paper, 0.75), 12) +
  rect(26, 8, 88, 132, paper, 12) +
  path('M26 22 Q26 8 38 8 H102 Q114 8 114 22 V40 Q70 78 26 40 Z', shade(paper, 1.12)) +
  path('M26 40 Q70 78 114 40', 'none', { stroke: gold, 'stroke-width': 3 }) +
  circle(70, 60, 23, shade(gold, 0.78)) +
  circle(70, 58, 22, gold) +
  icon(sign, 56, 44, 28);

/** An open one, with what is left in it. */
const opened = (paper: string, inside: Svg): Svg =>
  path('M26 52 L70 14 L114 52 Z', shade(paper, 0.8)) +
  inside +
  rect(26, 52, 88, 92, shade(paper, 0.75), 10) +
  rect(26, 50, 88, 90, paper, 10) +
  path('M26 56 Q70 104 114 56 V60 Q70 110 26 60 Z', shade(paper, 0.82));

const state = (draw: () => Svg): Recipe => picture(140, 160, draw);
const shine = (): Svg =>
  polygon(starPoints(70, 76, 74, 58, 16), '#ffe9a0', { 'fill-opacity': 0.75 }) +
  circle(70, 76, 56, '#fff6d0', { 'fill-opacity': 0.8 });

export const packets = pictures('FPackets', {
  RedPacketState_0_png: state(() =>
    rect(30, 14, 80, 126, 'none', 12, { stroke: '#cfdfe8', 'stroke-width': 4, 'stroke-dasharray': '10 8' }),
  ),
  RedPacketState_1_png: state(
    () => shine() + group(shut(RED, GOLD, 'coin'), 'rotate(-6 70 76)') + icon('sparkles', 100, 4, 36),
  ),
  RedPacketState_2_png: state(
    () =>
      opened(RED, icon('coin', 38, 16, 36) + icon('coin', 66, 10, 38) + icon('coin', 54, 26, 34)) +
      icon('check-mark-button', 94, 108, 36),
  ),
  RedPacketState_3_png: state(() => opened(FADED, ellipse(70, 46, 22, 8, '#8f6c67'))),
  RedPacketState_4_png: state(() => shut('#c95a62', '#f0d9a0', 'hourglass-not-done')),
  FPackets_Head_png: poster(
    '#c92a3c',
    () =>
      group(packetIcon(0, 0, 106), 'translate(440 26) rotate(-14)') +
      group(packetIcon(0, 0, 130), 'translate(518 46) rotate(10)') +
      icon('coin', 452, 128, 46) +
      icon('coin', 610, 26, 40) +
      icon('coin', 500, 20, 30) +
      icon('coin', 612, 144, 44),
  ),
});
