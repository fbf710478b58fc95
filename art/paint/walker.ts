import type { Heading } from './car.ts';
import { shade } from './colour.ts';
import { shadow, SLOPE } from './iso.ts';
import { circle, path, rect, stroke, type Svg } from './svg.ts';

export interface Walker {
  shirt: string;
  trousers: string;
  hair: string;
  skin: string;
  wears: 'suit' | 'dress' | 'cap';
}

/** Towards where on the screen each heading goes, and whether the face is seen. */
const ways: Record<Heading, { x: number; y: number; isSeen: boolean }> = {
  Up: { x: 1, y: -SLOPE, isSeen: false },
  Right: { x: 1, y: SLOPE, isSeen: true },
  Down: { x: -1, y: SLOPE, isSeen: true },
  Left: { x: -1, y: -SLOPE, isSeen: false },
};

/** Somebody standing at (0, 0), or at one of the six moments of two steps. */
export function walker({ shirt, trousers, hair, skin, wears }: Walker, heading: Heading, moment?: number): Svg {
  const { x, y, isSeen } = ways[heading];
  const swing = moment === undefined ? 0 : Math.sin(((moment + 0.5) / 6) * 2 * Math.PI);
  const bob = moment === undefined ? 0 : -Math.abs(Math.cos(((moment + 0.5) / 6) * 2 * Math.PI)) * 0.9;
  const limb = (side: number, top: number, length: number, reach: number, colour: string, width: number): Svg => {
    const across = side * 1.7;
    const foot = [across * 0.9 + x * reach, top + length + y * reach] as const;
    return stroke([[across, top], foot], colour, width);
  };
  const leg = (side: number): Svg =>
    limb(side, -9 + bob, 8.4 - bob, side * swing * 3.4, wears === 'dress' ? skin : trousers, 2.7);
  const arm = (side: number): Svg => limb(side * 2.1, -16 + bob, 6.4, -side * swing * 2.8, shade(shirt, 0.84), 2.1);
  // The far limbs first.
  const near = x > 0 ? 1 : -1;
  const body =
    wears === 'dress'
      ? path(`M-3 ${-17 + bob}h6l2.2 10.4q-5.2 1.8 -10.4 0z`, shirt)
      : rect(-3.6, -17.4 + bob, 7.2, 9.4, shirt, 2.4) +
        (wears === 'suit' && isSeen ? path(`M${x * 0.8 - 1.2} ${-17.2 + bob}h2.4l-1.2 4z`, '#ffffff') : '');
  const head = -20.6 + bob;
  const face = isSeen ? circle(x * 0.9, head + 0.7, 3, skin) : '';
  const cap =
    wears === 'cap'
      ? path(`M-3.7 ${head - 0.4}a3.7 3.9 0 0 1 7.4 0z`, '#f0425c') +
        (isSeen ? rect(x > 0 ? 1 : -5.4, head - 1.1, 4.4, 1.2, '#d23a50', 0.6) : '')
      : '';
  const long = wears === 'dress' ? rect(-3.7, head - 0.6, 7.4, isSeen ? 4.6 : 6.4, hair, 2) : '';
  return (
    shadow(1.6, 0.4, 6.4, 2.7, 0.22) +
    arm(-near) +
    leg(-near) +
    leg(near) +
    (isSeen ? long : '') +
    body +
    arm(near) +
    circle(0, head, 3.8, hair) +
    face +
    (isSeen ? '' : long) +
    cap
  );
}
