import { markup, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { FINALISTS, PCWST, PointRule, raceNumber } from './stages.ts';

/** Inside this war, the kind of money that its coin is. */
export const WAR_COIN = 6;
export const COIN_PICTURE = 'FPersonalCW_Gold_png';
export const SHOP_TAB = 3;

type Setting = 'Open_Level' | 'Entry_Fee_Need_Silver' | 'First_Group_Match_Advance_Team';

export const setting = (key: Setting): number => Number(lumo.Config.SingleCompetitionSystem[key].Value);

/** How many of a group, or of the senior race, go on. */
export const advancing = (race: PCWST): number =>
  race === PCWST.POINT_RACE_CG ? setting('First_Group_Match_Advance_Team') : FINALISTS;

export const pointRule = (rule: PointRule, race: PCWST) =>
  Object.values(lumo.Config.SingleCompetitionPointReward).find(
    ({ Type, Stage }) => Type === rule && Stage === raceNumber(race),
  );

/** So many points earn so many coins. */
export function exchangeRate(race: PCWST): [points: number, coins: number] {
  const rule = pointRule(PointRule.Exchange, race);
  return [rule?.NeedPoint ?? 0, rule?.Reward.coin ?? 0];
}

/** Mark-up: a caption, and its value in the war's colour. */
export const captioned = (caption: number, value: string | number): string =>
  `${text(caption)}${markup`<color=CE6C6C>${value}</color>`}`;

export const clockTime = (seconds: number): string => lumo.Utils.dateFormat('hh:mm', seconds);

/** What the statistics hear of: that something was shown, or that it was pressed. */
export const beacon = {
  shown: (dot: number): void => lumo.DotUtils.sendActivityDot(dot, 1),
  pressed: (dot: number): void => lumo.DotUtils.sendActivityDot(dot, 2),
};
