/*
 * Draws red packets in their states, the cells of a blossoming branch, a header and the garden
 * behind the branches. The helpers shut and opened are the two forms of a packet, drawn for a
 * field of 140 by 160 and varied by colours, seal or contents. A cell made by branch has to join
 * its neighbours on both sides, which fixes where its line begins and ends. The garden goes into a
 * sheet of its own with other options.
 */
import { shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { framed } from '../paint/sceneParts.ts';
import { poster } from '../scenery/poster.ts';
import { packetIcon } from '../scenery/redPacket.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { circle, ellipse, gradient, group, path, rect, type Svg, times } from '../paint/svg.ts';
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

/**
 * One size for the states, so one can replace another in the same spot.
 */
const state = (draw: () => Svg): Recipe => picture(140, 160, draw);
/**
 * Centred on 70, 78, close to the packet's own middle at 70, 76.
 */
const shine = (): Svg => sunburst(70, 78, 76, '#ffb400', 0.9, 14) + halo(70, 78, 74, '#ffd34d', 1);

/** A cell with what reaches over to its neighbours. */
const [WIDTH, HEIGHT] = [216, 258];

/** A branch in blossom, which goes on from cell to cell; a packet hangs from it above a tag for its words. */
function branch(state: 'live' | 'waiting' | 'spent' | 'bare'): Svg {
  // In this function state is the parameter and hides the helper of that name.
  const isSpent = state === 'spent';
  // Both ends lie at y 12, 4 outside the cell, and T mirrors the control point 54, 2 to 162, 22.
  // The line therefore leaves with the slope it came in with, and the next cell carries it on
  // without a kink. Changing one end alone breaks the join.
  const line = (colour: string, width: number): Svg =>
    path(`M-4 12Q54 2 108 12T${WIDTH + 4} 12`, 'none', { stroke: colour, 'stroke-width': width });
  // Middle, top and size; half the size is taken off the middle below to get the left edge.
  const blossoms = [
    [20, 8, 34],
    [56, 16, 26],
    [150, 0, 28],
    [188, 10, 36],
  ] as const;
  // Called for 92 and 124, which is 16 to either side of the cell's middle at 108.
  const thread = (x: number): Svg =>
    path(`M${x} 12V44`, 'none', { stroke: isSpent ? '#c98a5a' : '#ffcf4a', 'stroke-width': 4 });
  // Only live gets the light, bare goes without the tag, and spent has other colours for threads
  // and tag; waiting is the plain form. The branch is drawn twice, 13 and then 8 wide, so the dark
  // one remains as an outline. The packet itself is not part of this drawing.
  return (
    (state === 'live' ? sunburst(108, 90, 124, '#ffffff', 0.95, 16) + halo(108, 90, 118, '#fff6b0', 1) : '') +
    line('#5a2a1a', 13) +
    line('#8f4a2c', 8) +
    thread(92) +
    thread(124) +
    raised(blossoms.map(([x, y, size]) => icon('cherry-blossom', x - size / 2, y, size)).join(''), 3, '#7a1f3f', 0.4) +
    (state === 'bare'
      ? ''
      : rect(17, 185, WIDTH - 34, 71, isSpent ? '#c9a27a' : '#b0602a', 16) +
        rect(17, 183, WIDTH - 34, 68, isSpent ? '#f3e6cf' : '#fffaec', 16))
  );
}

/** Behind the branches: a golden morning over the roofs of the old town. */
function garden(): Svg {
  // Must match the size given for FPacketGarden_Sky_png.
  const [width, height] = [638, 794];
  const sky = gradient([
    [0, '#ff9a6a'],
    [0.5, '#ffc86a'],
    [1, '#fff0b8'],
  ]);
  const roll = dice(23);
  // Four rolls for a petal: x, y, turn and, inside the call, the one that picks white or pink.
  // Their order fixes the whole pattern.
  const petals = times(46, () => {
    const [x, y, turn] = [roll() * width, roll() * height, Math.round(roll() * 180)];
    return ellipse(x, y, 9, 5, roll() < 0.5 ? '#ffffff' : '#ff9ab4', {
      transform: `rotate(${turn} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.75,
    });
  });
  return framed(
    width,
    height,
    sky.define + rect(0, 0, width, height, sky.fill) + sunburst(width / 2, 420, 760, '#ffffff', 0.35, 24) + petals,
  );
}

/**
 * States 0 to 4 are a lantern, a shut packet in the light, an opened one with coins and a tick, an
 * opened and empty one, and a shut one with an hourglass. In the head each packet is turned about
 * its own origin and then moved, since SVG applies the last transform first; swapping the two
 * would swing it elsewhere.
 */
export const packets = pictures('FPackets', {
  FPackets_TileLive_png: picture(WIDTH, HEIGHT, () => branch('live')),
  FPackets_TileWaiting_png: picture(WIDTH, HEIGHT, () => branch('waiting')),
  FPackets_TileBare_png: picture(WIDTH, HEIGHT, () => branch('bare')),
  FPackets_TileSpent_png: picture(WIDTH, HEIGHT, () => branch('spent')),
  RedPacketState_0_png: state(() => raised(icon('red-paper-lantern', 14, 10, 112), 5)),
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

/**
 * Apart from packets, because scale and soft are set for a whole sheet.
 */
export const packetGarden = pictures(
  'FPacketGarden',
  { FPacketGarden_Sky_png: picture(638, 794, garden) },
  { scale: 1, soft: true },
);
