// One season after another, for as long as the player is in the game, and what he is told of each step.
import { isKnockout, PCWST } from '../../src/crosswar/personal/stages.ts';
import { corner, due, type Player, when } from '../kit/index.ts';
import { bracketOf, championOf, pairRings, payOut, playRound, ringInfo } from './knockout.ts';
import { drawGroups, gatherSeniors, raceRecord, seedFinalists, settleRace } from './races.ts';
import {
  fighterOf,
  freshSeason,
  GROUPS,
  isIn,
  MATCHES,
  OWN_GROUP,
  ROUND_TIMES,
  season,
  standings,
  startOf,
} from './war.ts';

const { SIGNUP, POINT_RACE_CG, SENIOR_RACE_CG, QUARTER_RACE_CG, HALF_RACE_CG, FINAL_RACE_CG, SHOW_TIME_CG, RACE_END } =
  PCWST;
/**
 * Counted from the opening of RACE_END, like the seconds of each step.
 */
const BETWEEN_SEASONS = 30;
/** By then the main screen stands. */
const AFTER_LOGIN = 2;
/** These stages take the popup of the one before away, which says goodbye as if the player had closed it. */
const NEW_POPUPS = [POINT_RACE_CG, QUARTER_RACE_CG, SHOW_TIME_CG];

/**
 * Kept apart from the season, so a new season does not reset it by itself; stopWatching does.
 * While isWatching is false, the steps still happen and only the popup records are left out.
 */
export const audience = corner('personal-war-audience', () => ({ isWatching: false, closingsToIgnore: 0 }));

/**
 * is_apply looks at the furthest stage reached, not at isIn, so a company that has dropped out
 * still counts as having signed up.
 */
export function mainRecord(player: Player) {
  const { stage, reached, race, start } = season(player);
  const { score, is_settle } = race;
  return { step_type: stage, max_step_type: reached, is_apply: reached > 0, is_settle, score, create_time: start };
}

/** The record that opens the running stage's popup. */
export function pushStage(player: Player): void {
  const { stage, hasWorshipped } = season(player);
  if (stage === SIGNUP) {
    player.push('GResIndividualCombatSignUp', { end_time: startOf(player, POINT_RACE_CG) });
  } else if (stage === POINT_RACE_CG) {
    const arena_info = GROUPS.map((group) => standings(player, group).length);
    // Group 0 tells that the company is not in this race.
    const group_id = isIn(player) ? OWN_GROUP : 0;
    player.push('GResIndividualCombatGroupPoint', { ...raceRecord(player), arena_info, group_id });
  } else if (stage === SENIOR_RACE_CG) {
    player.push('GResIndividualCombatSeniorPoint', raceRecord(player));
  } else if (isKnockout(stage)) {
    // Rounds are stored as seconds into the stage and sent as points in time: a stage that opens
    // at 1000 has its battles at 1030, 1090 and 1150.
    const [first_battle, second_battle, third_battle] = ROUND_TIMES.map((time) => startOf(player) + time);
    player.push('GResIndividualCombatKnockout', { ...bracketOf(player), first_battle, second_battle, third_battle });
  } else if (stage === SHOW_TIME_CG) {
    const { looks, company_level } = fighterOf(player, championOf(player));
    const champion = { ...looks, company_level };
    player.push('GResIndividualCombatShow', { ...bracketOf(player), had_worship: hasWorshipped, champion });
  }
}

function tell(player: Player): void {
  player.push('GResIndividualCombatMain', mainRecord(player));
  if (audience(player).isWatching) pushStage(player);
}

interface Step {
  stage: PCWST;
  /** Into the stage. */
  seconds: number;
  /**
   * Runs from catchUp when war.steps already points to the next step.
   */
  work(player: Player): void;
}

const during = (stage: PCWST, seconds: number, work: Step['work']): Step => ({ stage, seconds, work });

/** `prepare` still sees the stage before. */
const opening = (stage: PCWST, ...prepare: ((player: Player, stage: PCWST) => void)[]): Step =>
  during(stage, 0, (player) => {
    // These run in the order listed, so seedFinalists comes before pairRings. They get the new
    // stage as an argument because the season still holds the old one.
    for (const one of prepare) one(player, stage);
    season(player).stage = stage;
    // Counted before tell pushes the popup that causes the goodbye.
    if (audience(player).isWatching && NEW_POPUPS.includes(stage)) audience(player).closingsToIgnore++;
    tell(player);
  });

const settling = (race: PCWST): Step =>
  during(race, MATCHES.until, (player) => {
    // Settling comes before tell, so the records go out with the result. The stage stays the same,
    // hence no closing is counted.
    settleRace(player);
    tell(player);
  });

const rounds = (stage: PCWST): Step[] =>
  ROUND_TIMES.map((time) =>
    during(stage, time, (player) => {
      // The round is played whether or not anybody watches; only the report depends on it.
      playRound(player);
      if (audience(player).isWatching) player.push('GResKonckoutInfo', ringInfo(player));
    }),
  );

/**
 * Must stay in order of time: war.steps is an index into this list, and catchUp stops at the first
 * step that is not yet due. Signing up has no step, since beginSeason sets that stage itself.
 */
const STEPS: Step[] = [
  opening(POINT_RACE_CG, drawGroups),
  settling(POINT_RACE_CG),
  opening(SENIOR_RACE_CG, gatherSeniors),
  settling(SENIOR_RACE_CG),
  opening(QUARTER_RACE_CG, seedFinalists, pairRings),
  ...rounds(QUARTER_RACE_CG),
  opening(HALF_RACE_CG, pairRings),
  ...rounds(HALF_RACE_CG),
  opening(FINAL_RACE_CG, pairRings),
  ...rounds(FINAL_RACE_CG),
  opening(SHOW_TIME_CG, payOut),
  during(RACE_END, 0, (player) => {
    // Set here and not through opening, so neither a main record nor a popup follows, just the
    // short notice below.
    season(player).stage = RACE_END;
    stopWatching(player);
    player.push('GResIndividualCombatInfo', { is_login: false, step_type: RACE_END });
  }),
  during(RACE_END, BETWEEN_SEASONS, (player) => {
    // A jump of the clock does not play out all the seasons that it passes.
    if (player.world.present.includes(player))
      beginSeason(player, player.world.trueSeconds + player.clockOffset / 1000);
  }),
];

const nextStep = due('personal-war-step', (player) => catchUp(player));

/**
 * In a season that began at 10000, a race that opens 600 seconds in is settled at 10000 + 600 +
 * 155 = 10755.
 */
const timeOf = (player: Player, { stage, seconds }: Step): number => startOf(player, stage) + seconds;

/**
 * Plays all steps that are due, in order, then sets the timer for the next one. A jump of the
 * clock over several stages therefore skips none of their work.
 */
function catchUp(player: Player): void {
  const war = season(player);
  const isDue = (step?: Step): boolean => step !== undefined && timeOf(player, step) <= player.seconds;
  // The index moves on before the work runs. The last step calls beginSeason, which sets steps
  // back to 0 in this same object; an increment afterwards would skip the first step of the new
  // season.
  while (isDue(STEPS[war.steps])) STEPS[war.steps++].work(player);
  // beginSeason and hurryTo also lead here, perhaps with a timer still pending, so the old one
  // goes first. After the last step none is set.
  nextStep.cancel(player);
  if (STEPS[war.steps]) nextStep.at(player, timeOf(player, STEPS[war.steps]), {});
}

function stopWatching(player: Player): void {
  Object.assign(audience(player), { isWatching: false, closingsToIgnore: 0 });
}

const announce = (player: Player): void =>
  player.push('GResIndividualCombatInfo', { is_login: true, step_type: season(player).stage });

/**
 * Overwrites the season in place, because a running catchUp still holds the object. With a start
 * in the past, catchUp plays what is due first, so that announce names the stage really reached.
 */
export function beginSeason(player: Player, start = player.seconds): void {
  Object.assign(season(player), freshSeason(), { start: Math.floor(start), stage: SIGNUP });
  catchUp(player);
  announce(player);
}

/** Lets the season be so many seconds into a later stage, as if it had begun that much earlier. */
export function hurryTo(player: Player, stage: PCWST, seconds = 0): void {
  // Moves the start so that the wanted moment is now. With start 1000, a stage 600 in, 10 seconds
  // and the clock at 1100, start drops by 1610 - 1100 = 510 to 490, and 490 + 600 + 10 = 1100.
  // Steps already played are not undone.
  season(player).start -= startOf(player, stage) + seconds - player.seconds;
  catchUp(player);
}

export const isRunning = (player: Player): boolean => ![PCWST.NOT_YET_START, RACE_END].includes(season(player).stage);

/**
 * A pending step after the season's end will begin the next one itself. Without one, as when the
 * player was away at that moment, the greeting begins it.
 */
const greeting = due('personal-war-greeting', (player) => {
  if (isRunning(player)) announce(player);
  else if (player.world.isLively && !nextStep.pending(player).length) beginSeason(player);
});

// A new login starts with no popup open, and a greeting left from an earlier login must not come
// as well.
when('login', (player) => {
  stopWatching(player);
  greeting.cancel(player);
  if (isRunning(player) || player.world.isLively) greeting.after(player, AFTER_LOGIN, {});
});
