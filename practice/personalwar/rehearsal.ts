import { PCWST } from '../../src/crosswar/personal/stages.ts';
import type { Player } from '../kit/index.ts';
import { playMatch } from './races.ts';
import { beginSeason, hurryTo } from './timetable.ts';
import { MATCHES, season } from './war.ts';

/** A season that is so many seconds into a stage. Who `takesPart` has signed up, and fought all matches before it. */
export function seasonAt(player: Player, stage: PCWST, seconds = 0, takesPart = true): void {
  beginSeason(player);
  if (takesPart) season(player).reached = PCWST.POINT_RACE_CG;
  for (const race of [PCWST.POINT_RACE_CG, PCWST.SENIOR_RACE_CG]) {
    const isOver = race < stage || (race === stage && seconds >= MATCHES.until);
    if (!takesPart || !isOver) break;
    hurryTo(player, race, MATCHES.from);
    while (season(player).race.times) playMatch(player);
  }
  hurryTo(player, stage, seconds);
}
