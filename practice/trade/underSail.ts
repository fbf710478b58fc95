import type { Player } from '../kit/index.ts';
import { cargoFrom, fleet, launch } from './fleet.ts';

/** From and to, by boat; three of them over the world's edge. */
const VOYAGES = [
  [25, 15],
  [10, 3],
  [18, 6],
  [2, 16],
  [22, 8],
  [12, 23],
];

/** All six boats, laden and a third of their way into voyages that last so long. */
export function putFleetToSea(player: Player, seconds = 600): void {
  fleet(player).boats = [];
  VOYAGES.forEach(([start_harbour, end_harbour], n) => {
    const travel_time_start = player.seconds - seconds / 3;
    const voyage = { start_harbour, end_harbour, travel_time_start, travel_time_end: travel_time_start + seconds };
    launch(player, n + 1, { ...voyage, ...cargoFrom(player, start_harbour, n + 1) });
  });
}
