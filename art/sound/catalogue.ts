/*
 * Maps the name of each effect to a function that builds its list of voices. One-off sounds are
 * written out by hand as calls to the house instruments, overlaid or shifted in time with a small
 * helper, while long runs of numbered names are generated and draw on small pools of shared
 * functions. Importing the module already reads the task table, because the guide names come from
 * it, but no voice is built until its function is called. Mixing and encoding happen in the
 * recorder, which recognises a shared sound by the identity of its function.
 */
import { table } from '../tables.ts';
import {
  chime,
  click,
  coins,
  fanfare,
  greeting,
  gull,
  knock,
  pop,
  rattle,
  rise,
  shopDoor,
  sorry,
  sparkle,
  water,
  whoosh,
} from './effects.ts';
import type { Voice } from './synth.ts';

/**
 * Copies the voices and delays them, leaving the originals alone. A voice without a time counts as
 * starting at 0, and the spacing inside the group is kept: after(0.1, coins(2)) moves the coins
 * from 0 and 0.07 to 0.1 and 0.17 seconds.
 */
const after = (seconds: number, voices: readonly Voice[]): Voice[] =>
  voices.map((voice) => ({ ...voice, at: (voice.at ?? 0) + seconds }));

/**
 * Hand-written entries. Object.assign at the end fills this very object, so a generated name equal
 * to one of these would replace it. Each arrow here is a function of its own, so two entries with
 * the same body are still rendered separately.
 */
const named: Record<string, () => Voice[]> = {
  BtnClick: () => click(),
  // The click sounds at 0 and the two bells follow at 0.06 and 0.15, as chime spaces its notes
  // 0.09 apart.
  GameStartBtnClk: () => [...click(79), ...after(0.06, chime(84, 91))],
  showRoleHead: () => pop(74),
  showStaffHead: () => pop(70),
  setPosition: () => [...knock(1), ...after(0.08, chime(84))],
  wave: () => whoosh(0.6),
  Trave: () => whoosh(0.8),

  CollectCash: () => coins(5),
  GetMoney: () => coins(6, 94),
  EffIncome1: () => coins(3, 92),
  EffIncome2: () => coins(4, 95),
  TradeBuy1: () => coins(3, 90),
  buyStock: () => coins(4, 91),
  StockBuyLow: () => [...coins(3, 91), ...after(0.25, chime(84, 88))],
  StockSellHigh: () => [...coins(5, 95), ...after(0.35, chime(88, 91, 96))],
  // The held chord of the fanfare begins at 0.38 and lasts 0.9 seconds, so the coins from 0.5 on
  // fall over it.
  GodOfWealth: () => [...fanfare(65), ...after(0.5, coins(6))],
  richRedPacketShow: () => [...whoosh(0.3), ...after(0.2, coins(6))],
  Eff_OpenRed: () => [...whoosh(0.25), ...after(0.15, coins(4))],
  BankEnter: () => [...knock(1, 50), ...after(0.15, coins(2, 89))],

  GetProp: () => chime(79, 84, 88),
  getItem2: () => chime(84, 91),
  Good2: () => chime(81, 88),
  taskFinished: () => [...rise(4), ...after(0.3, chime(91, 96))],
  getRoleMedal: () => [...fanfare(67, 0.7), ...after(0.5, sparkle(0.6))],
  openBriefcase: () => [...knock(2, 52), ...after(0.3, chime(79, 86))],
  Boxmunsin: () => [...rattle(0.5, 60), ...after(0.5, sparkle(0.4))],

  CommonLevelUp2: () => [...rise(6), ...after(0.4, sparkle(0.5))],
  companyUp: () => [...fanfare(69, 1.2), ...after(0.5, sparkle(0.9))],
  companyUpArrow: () => rise(4, 76),
  companyUpItem: () => chime(88, 93),
  'DepartmentUpgrade-1': () => rise(5, 69),
  'DepartmentUpgrade-2': () => fanfare(67, 0.7),
  roleHonorUpgrade: () => [...fanfare(70, 1), ...after(0.5, sparkle(0.7))],
  roleSkillUpgrade: () => [...rise(6, 74), ...after(0.4, chime(93))],
  unlockPublicPosition: () => [...knock(1, 55), ...after(0.12, chime(81, 86, 93))],
  AniBlockUnlock: () => [...knock(1, 50), ...after(0.15, rise(5, 74))],
  EffectNpcUnlock: () => [...sparkle(0.5), ...after(0.4, chime(84, 91))],
  // The third argument slows the steps from 0.07 to 0.11 seconds, so the eighth note starts at
  // 0.77 instead of 0.49.
  EffProgress: () => rise(8, 67, 0.11),

  buildingStart: () => knock(3, 47),
  buildingFinish: () => [...knock(1, 45), ...after(0.15, fanfare(67, 0.6))],
  buyBlock: () => [...knock(1, 43), ...after(0.1, coins(4))],
  hammer: () => knock(2, 44),
  // Only the first of the three falling notes is kept, and the knock sounds together with it.
  pain: () => [...sorry(74).slice(0, 1), ...knock(1, 50)],

  EffFailed: () => sorry(),
  staffUpF: () => sorry(66),
  staffStarUpF: () => sorry(65),
  staffSkillUpF: () => sorry(66),
  staffSkillLearnF: () => sorry(68),
  chipResearchF: () => sorry(64),
  mapCompositeF: () => sorry(64),
  resultLose: () => sorry(62),
  vsLose: () => sorry(63),

  staffUpS: () => rise(6),
  staffUp1: () => rise(4, 74),
  staffUp5: () => [...rise(8, 72), ...after(0.5, chime(93))],
  staffStarUpS: () => [...rise(5, 76), ...after(0.35, sparkle(0.5))],
  staffSkillUpS: () => [...rise(5, 74), ...after(0.35, chime(93))],
  staffSkillLearnS: () => [...sparkle(0.4), ...after(0.35, chime(86, 91))],
  staffSkillTrans: () => [...whoosh(0.4), ...after(0.3, sparkle(0.5))],
  chipResearchS: () => [...rise(5, 71), ...after(0.35, chime(88, 95))],
  mapCompositeS: () => [...rise(5, 69), ...after(0.35, fanfare(69, 0.5))],
  staffH1: () => greeting(1, false),
  staffH2: () => greeting(2, true),
  staffH3: () => greeting(3, false),
  EmploySec1: () => [...greeting(4, true), ...after(0.45, chime(88))],
  EmploySec2: () => [...greeting(5, true), ...after(0.45, chime(91))],

  resultWin: () => fanfare(69, 1),
  vsWin: () => fanfare(70, 0.9),
  ClanVs: () => [...knock(2, 42), ...after(0.3, fanfare(62, 0.6))],
  VsCarnet: () => [...whoosh(0.3), ...after(0.2, chime(81, 88))],
  // Equal delays are meant to overlap here: rattle and sparkle both start at 0.6.
  NewYear: () => [...fanfare(67, 1), ...after(0.6, rattle(0.6, 84)), ...after(0.6, sparkle(0.9))],
  BeginScene: () => [...whoosh(1.2), ...after(0.9, chime(72, 79, 84, 91))],
  ChapterAnimatino_BGM: () => [...whoosh(1.5), ...after(0.6, fanfare(60, 1.6)), ...after(1.6, sparkle(1.2))],
  ChapterAnimation_Title: () => [...knock(1, 40), ...after(0.1, chime(72, 79, 84))],

  EffPrivilegeBg: () => whoosh(0.8),
  EffPrivilegeGuang: () => sparkle(0.9),
  EffPrivilegeMedal: () => [...knock(1, 50), ...after(0.1, chime(84, 91))],
  EffPrivilegeTime: () => chime(88, 93),
  // Passing false makes the band of noise fall in pitch instead of rising.
  EffWu: () => whoosh(0.5, false),
  EffXiu: () => whoosh(0.25),
  Eff_Card1: () => whoosh(0.2),
  Eff_Card2: () => [...whoosh(0.2), ...after(0.15, sparkle(0.4))],

  Shake: () => rattle(0.7, 66),
  'Roller-1-0': () => rattle(2.8, 76),
  'Roller-1-1': () => Array.from({ length: 9 }, (_, i) => after((i * i) / 60 + i * 0.04, click(76))).flat(),
  'Roller-2': () => [...rattle(1, 74), ...after(1.05, chime(84, 88, 91))],
  socialEventSeatOpen: () => [...knock(1, 55), ...after(0.1, chime(81, 86))],
  socialEventSeatShake: () => rattle(0.5, 70),

  Watering: () => water(1),
  treeWater: () => water(0.8, 5),
  treeFertilize: () => [...rattle(0.4, 62), ...after(0.35, chime(79))],
  treeLight: () => sparkle(0.8, 86),

  // The second water runs from 1.2 to 3.4 seconds, inside the 3.5 of the first; another seed gives
  // it different noise.
  BmStatic: () => [...water(3.5, 8), ...after(1.2, water(2.2, 9))],
  BmSailing1: () => water(3, 11),
  BmSailing2: () => whoosh(2.6),
  BmSetSail1: () => [...whoosh(0.9), ...after(0.4, water(1.2, 4))],
  BmSetSail2: () => [...knock(2, 48), ...after(0.3, whoosh(0.7))],
  BmStop1: () => [...water(0.9, 6), ...after(0.5, knock(1, 42))],
  BmStop2: () => whoosh(0.7, false),
  // The cries start at pitches 90, 91 and 92. Each lasts 0.4 seconds, so the second overlaps the
  // first, while the third waits until the second has ended at 0.68.
  BmSeagulls: () => [0, 0.28, 0.7].flatMap((at, i) => after(at, gull(90 + i))),
  Smuggling: () => [...knock(3, 40), ...after(0.5, coins(4, 88))],
};

/**
 * Builds one entry for every number, both ends included: numbered(0, 14, ...) gives fifteen. The
 * callback returns a name with its function, and should two numbers yield the same name, the later
 * one wins.
 */
const numbered = (from: number, to: number, entry: (number: number) => [string, () => Voice[]]) =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, i) => entry(from + i)));

/** Few recordings stand behind many names: each is made once and shared. */
const doors = Array.from({ length: 6 }, (_, kind) => () => shopDoor(kind));
/**
 * Six indexes give six different greetings: greeting picks the root by n % 5 and the melody by n %
 * 6, so 0 and 5 share a root but not a melody. A seventh would bring the first melody back on
 * another root.
 */
const men = Array.from({ length: 6 }, (_, n) => () => greeting(n, false));
/**
 * The same melodies, 12 half tones higher. StaffFemale_2_5, for example, has kind 1 and number 5,
 * so (5 + 1) % 6 picks the first of these.
 */
const women = Array.from({ length: 6 }, (_, n) => () => greeting(n, true));

/** Staff answer when they are hired or placed: by sex, kind of answer and number. */
const staffVoices = Object.entries({ Male: [14, 8, 13], Female: [12, 11, 9] }).flatMap(([sex, counts]) =>
  counts.map((last, kind) =>
    numbered(0, last, (n) => [`Staff${sex}_${kind + 1}_${n}`, (sex === 'Male' ? men : women)[(n + kind) % 6]]),
  ),
);

/** The secretary clears her throat, or his, before the guide of a task; the opening belongs to task 0. */
const guideVoices = ['0', ...table('TaskNew').map(({ TaskId }) => TaskId)].map((task, n) => ({
  [`Task_Male_${task}`]: men[n % 6],
  [`Task_Female_${task}`]: women[n % 6],
}));

/** Every effect of the game by name. */
export const effects: Record<string, () => Voice[]> = Object.assign(
  named,
  numbered(1001, 1099, (type) => [`Shop${type}`, doors[type % 6]]),
  numbered(1, 6, (role) => [`SoundRole${role}`, (role % 2 ? men : women)[role % 6]]),
  numbered(1, 8, (secretary) => [`SoundSecretary${secretary}`, (secretary < 3 ? men : women)[(secretary + 2) % 6]]),
  ...staffVoices,
  ...guideVoices,
);
