import { WIDE, openPacket, shutPacket } from '../scenery/redPacket.ts';
import { ellipse, gradient, group, type Svg } from '../paint/svg.ts';
import { burst, type Look, type Motion, rays } from './motions.ts';

/** The packet stands in the lower middle of its frame, with room for its corners as it turns; turned and sized about its own middle. */
const placed = ({ width, height }: Look, draw: Svg, turn = 0, size = 1): Svg => {
  const high = Math.min(height * 0.66, width * 0.92);
  return group(
    draw,
    `translate(${width / 2} ${height * 0.91 - high / 2}) rotate(${turn.toFixed(1)}) scale(${((size * high) / 100).toFixed(3)}) translate(${-WIDE / 2} -50)`,
  );
};

const wave = (time: number): number => Math.sin(time * 2 * Math.PI);

/** It comes from far away and settles. */
export const packetComes: Motion = (time, look) =>
  placed(
    look,
    shutPacket(),
    (1 - time) * -24,
    time < 0.7 ? 0.1 + (time / 0.7) * 0.98 : 1.08 - ((time - 0.7) / 0.3) * 0.08,
  );

/** It waits to be opened. */
export const packetWaits: Motion = (time, look) =>
  placed(look, shutPacket(), wave(time) * 4, 1 + wave(time * 2) * 0.012);

/** It trembles, springs open and stays open in its own light. */
export const packetOpens: Motion = (time, look) => {
  const opened = Math.min(1, Math.max(0, (time - 0.3) / 0.35));
  if (opened === 0) return placed(look, shutPacket(), Math.sin(time * 50) * 14 * time);
  const light = { ...look, colour: '#ffe9a0', second: '#fff3b0' };
  const shine = gradient(
    [
      [0, '#fff3b0', 0.75 * opened],
      [1, '#fff3b0', 0],
    ],
    'radial',
  );
  return (
    rays(time, light) +
    placed(
      look,
      shine.define + ellipse(WIDE / 2, 6, 62, 48, shine.fill) + openPacket(opened),
      0,
      1 + 0.08 * Math.sin(opened * Math.PI),
    ) +
    burst(Math.min(1, (time - 0.3) / 0.7), light)
  );
};
