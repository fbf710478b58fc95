import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { poster } from '../paint/poster.ts';
import { packetIcon } from '../paint/redPacket.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { circle, clipped, ellipse, gradient, group, path, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const [RED, GOLD, FADED] = ['#d9303e', '#ffd35c', '#cc5c66'];

/** A shut packet with its seal. */
const shut = (paper: string, gold: string, sign: string): Svg =>
  raised(moulded(rect(22, 6, 96, 140, paper, 13), 6, '#4a0014'), 5) +
  raised(moulded(path('M22 20 Q22 6 36 6 H104 Q118 6 118 20 V40 Q70 82 22 40 Z', shade(paper, 1.1)), 5, '#6a0420'), 5) +
  path('M23 40 Q70 81 117 40', 'none', { stroke: gold, 'stroke-width': 3 }) +
  raised(moulded(circle(70, 60, 25, gold), 4, '#8a3d00'), 3) +
  icon(sign, 52, 42, 36);

/** An open one, with what is left in it. */
const opened = (paper: string, inside: Svg): Svg =>
  moulded(path('M24 54 L70 12 L116 54 Z', shade(paper, 0.8)), 4, '#3a000c') +
  path('M24 50H116V100H24Z', shade(paper, 0.45)) +
  inside +
  raised(moulded(path('M22 52 Q70 106 118 52 V132 Q118 146 104 146 H36 Q22 146 22 132 Z', paper), 6, '#4a0014'), 4);

const state = (draw: () => Svg): Recipe => picture(140, 160, draw);
const shine = (): Svg => sunburst(70, 78, 76, '#ffb400', 0.9, 14) + halo(70, 78, 74, '#ffd34d', 1);

interface Niche {
  edge: string;
  rim: string;
  lip: string;
  light: readonly [string, string, string];
  rays: number;
  paper: string;
}

/** Where a packet hangs above its words: in golden light while it can be had. */
const niches = {
  Live: {
    edge: '#8a2410',
    rim: '#d9402f',
    lip: '#ff8f6a',
    light: ['#fff2a8', '#ffc63f', '#f08a1c'],
    rays: 0.7,
    paper: '#fff8e6',
  },
  Waiting: {
    edge: '#a8682c',
    rim: '#e2a45c',
    lip: '#ffdca6',
    light: ['#fff6dc', '#ffe7b4', '#fbd08a'],
    rays: 0,
    paper: '#fff8e6',
  },
  Spent: {
    edge: '#b3a48c',
    rim: '#d3c6ae',
    lip: '#ece3d0',
    light: ['#f3ecdd', '#ebe2d0', '#dfd3bc'],
    rays: 0,
    paper: '#f8f2e4',
  },
} as const satisfies Record<string, Niche>;

function tile({ edge, rim, lip, light: [centre, middle, end], rays, paper }: Niche): Svg {
  const [width, height, words] = [206, 246, 168];
  const light = gradient(
    [
      [0, centre],
      [0.55, middle],
      [1, end],
    ],
    'radial',
  );
  return (
    rect(0, 0, width, height, edge, 20) +
    rect(0, 0, width, height - 6, rim, 20) +
    rect(3, 2, width - 6, 12, lip, 10) +
    light.define +
    clipped(
      rect(7, 7, width - 14, height - 20, '#000000', 14),
      rect(0, 0, width, height, light.fill) +
        (rays ? sunburst(width / 2, 88, 170, '#fffbe0', rays, 14) : '') +
        rect(0, words - 5, width, 6, edge, 0, { 'fill-opacity': 0.35 }) +
        rect(0, words, width, height, paper),
    )
  );
}

export const packets = pictures('FPackets', {
  FPackets_TileLive_png: picture(206, 246, () => tile(niches.Live)),
  FPackets_TileWaiting_png: picture(206, 246, () => tile(niches.Waiting)),
  FPackets_TileSpent_png: picture(206, 246, () => tile(niches.Spent)),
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
  RedPacketState_3_png: state(() => opened(FADED, ellipse(70, 46, 22, 8, '#a8454d'))),
  RedPacketState_4_png: state(() => shut('#d8414e', '#ffdf8a', 'hourglass-not-done')),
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
