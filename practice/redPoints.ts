import type { RedPointType } from '../src/boot/main/RedPointType.ts';
import type { GResRedPointInfo } from '../data/schema/messages.d.ts';
import { corner, type Player } from './kit/index.ts';

type Dot = Partial<GResRedPointInfo>;
const further: ((player: Player) => Dot[])[] = [];

/** For dots that follow from the state of something, or name what they are about: each login asks for them anew. */
export function showsDots(of: (player: Player) => Dot[]): void {
  further.push(of);
}

export const furtherDots = (player: Player): Dot[] => further.flatMap((of) => of(player));

/** The notices that a player has not looked at yet. */
export const redPoints = corner('red-points', () => ({ types: [] as RedPointType[] }));

/** It lights at once, and again at each login until it is cleared. */
export function raiseRedPoint(player: Player, type: RedPointType): void {
  const { types } = redPoints(player);
  if (!types.includes(type)) types.push(type);
  player.push('GResRedPointInfo', { red_point_type: type, red_point_id: 0 });
}

export function clearRedPoint(player: Player, type: RedPointType): void {
  const raised = redPoints(player);
  raised.types = raised.types.filter((one) => one !== type);
}
