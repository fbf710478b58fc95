/*
 * Keeps the surveys of other companies' shops that a player has bought, each until its end time.
 */
import { corner, HOUR, type Player, share } from '../kit/index.ts';

const SURVEY_LASTS = HOUR;

const shopSurveys = corner('shop-surveys', () => ({ bought: [] as { target_rid: number; end_time: number }[] }));

export const runningShopSurveys = (player: Player) =>
  shopSurveys(player).bought.filter(({ end_time }) => end_time > player.seconds);

/** A survey of the same company begins anew. */
export function surveyShops(player: Player, target_rid: number, seconds = SURVEY_LASTS): void {
  // Starting from the running ones also clears out the expired. The old survey's remaining time is
  // lost, not added.
  const others = runningShopSurveys(player).filter((survey) => survey.target_rid !== target_rid);
  shopSurveys(player).bought = [{ target_rid, end_time: player.seconds + seconds }, ...others];
}

export const surveyShare = share('shop-surveys', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  // The two highest by level; the highest is surveyed last and so stands first in the list.
  const greatest = player.world.rivals.toSorted((a, b) => a.role.company_level - b.role.company_level).slice(-2);
  for (const { role } of greatest) surveyShops(player, role.rid);
});
