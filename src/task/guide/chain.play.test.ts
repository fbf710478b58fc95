import { expect, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import { Dice } from '../../../practice/kit/Dice.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { bareShop, emptyBlock } from '../../../practice/land/sites.ts';
import { giveStaff } from '../../../practice/staff/roster.ts';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { Pupil } from '../../../tests/support/Pupil.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { GuideId } from './table/rows.ts';

const LAST_LEVEL = 8;
/** Three shops to level 4, whose supervisors need stars and levels of their own. */
const POSTS_WITH_STARS = 12005;
const BEFORE_SECOND_SHOP = 1003;
const FIRST_KINDS = [1001, 1002, 1003, 1004];

/** A company whose founder has just chosen a secretary. */
async function found(language: 'Cn' | 'En'): Promise<Playing> {
  const game = await play({ like: 'unattended', opening: true, language });
  await game.tap(game.view(lumo.SecretaryCreateView).btn_Sure);
  await game.until(() => lumo.TaskData.IsTalk);
  return game;
}

/** Nor may the arrow lie on what the pupil has to read. */
async function follow(...lesson: Parameters<typeof followGuide>): Promise<string[]> {
  const moves = await followGuide(...lesson);
  expect(moves.filter((move) => move.includes('on words'))).toEqual([]);
  return moves;
}

const claimed = (game: Playing): number[] => progress(game.player).claimed;
const hasRisen = ({ player }: Playing): boolean => player.role.company_level === LAST_LEVEL;

test('who only follows the arrow and the strip never has to guess up to level 8', async () => {
  const game = await found('En');
  const pupil = new Pupil();
  const moves = await follow(game, () => lumo.RoleData.CompanyLevel === 6, pupil);
  // So far the arrow never leaves the player alone, but for a button that says where it leads. An "OK" would be to a
  // warning, as before a shop that takes the customers of another.
  expect(moves.filter((move) => /^alone (?!UIDialog.* "Go")/.test(move))).toEqual([]);

  // The next level is within reach, and still worth some work.
  const next = lumo.Config.CompanyLevel[6]!.RequiredCash;
  expect(game.player.role.cash).toBeLessThan(2.5 * next);

  await follow(game, () => hasRisen(game), pupil);
  expect(lumo.GuideCfg.getGuideConfig(GuideId.LevelTip, 1)?.IsGuide).toBe(true);

  await follow(game, () => claimed(game).includes(POSTS_WITH_STARS), pupil);
});

test.each([1334, 1450, 1624])(
  'what the first tasks lead to is there before the arrow points at it, also on a dear line (screen of %i)',
  // A game before this one may still have had a picture to come.
  { retry: 1 },
  async (height) => {
    // From the login on: nothing is to be on its way that only fills a quick line.
    vi.spyOn(resources, 'isLineDear', 'get').mockReturnValue(true);
    const game = await found('En');
    await game.resize(height);
    // Nothing is kept of other games.
    const { spareBytes } = resources;
    resources.spareBytes = 0;
    resources.trim();
    resources.spareBytes = spareBytes;
    const late = new Set<string>();
    vi.spyOn(resources['loader'], 'picture').mockImplementation(async (url) => {
      const isGuided = lumo.TaskData.CurrTaskId > 0 && lumo.UpManager.CurrentPanel;
      // The town below has its sprites, and a board for the cup of its square.
      const isOfTown = /\/effects\/|FSquare$/.test(url);
      if (isGuided && !isOfTown) late.add(url);
      return { handle: { destroy() {} }, width: 1, height: 1 };
    });
    await follow(game, () => lumo.RoleData.CompanyLevel === 2);
    // Unseen on every card lies what only a training shows.
    expect([...late]).toEqual(['resource/FStaffTrain']);
  },
);

test.each([1450, 1624])('the arrow also leads up to level 3 on a screen of %i', async (height) => {
  const game = await found('Cn');
  await game.resize(height);
  await follow(game, () => lumo.RoleData.CompanyLevel === 3);
});

test('who has spent the money for a shop is led to a loan, and back to the shop', async () => {
  const game = await found('En');
  const pupil = new Pupil();
  await follow(game, () => claimed(game).includes(BEFORE_SECOND_SHOP), pupil);
  game.player.role.cash = 45_000;
  await game.reload();
  const moves = await follow(game, () => company(game.player).shops.length === 2, pupil);
  expect(moves.filter((move) => move.includes('PledgeShop'))).toHaveLength(1);
});

/** In the order in which the first tasks ask for them. */
const FIRST_DEEDS = [
  'GReqStaffHires',
  'GReqLandBuy',
  'GReqBuildingAdd',
  'GReqStaffSetPosition',
  'GReqEnvironmentAdd',
  'GReqShopPublicize',
  'GReqBuildingUpgrade',
  'GReqCompanyUp',
] as const;

test('who hears nothing of what he has paid for is led on, and not asked to pay again', async () => {
  const game = await found('En');
  const pupil = new Pupil();
  for (const deed of FIRST_DEEDS) {
    const asked = (): number => game.requests.filter((name) => name === deed).length;
    const before = asked();
    game.loseAnswer(deed);
    await followGuide(game, () => asked() > before, pupil);
    const done = claimed(game).length;
    await game.wait(12_000);
    await game.celebrate();
    await followGuide(game, () => claimed(game).length > done, pupil);
    expect([deed, asked()]).toEqual([deed, before + 1]);
  }
});

/** What a player may do between two tasks that nobody has asked him for. */
function strayFrom(player: Player, dice: Dice): void {
  const { lands, openBlocks } = company(player);
  const free = openBlocks.filter(([x, y]) => !lands.some((land) => land.x === x && land.y === y));
  const [x, y] = dice.pick(free);
  const deeds = [
    () => bareShop(player, { x, y }, dice.pick(FIRST_KINDS)),
    () => emptyBlock(player, { x, y }),
    () => giveStaff(player, [{}, {}]),
    () => (player.role.cash += 50_000),
  ];
  if (dice.chance(0.3)) dice.pick(deeds)();
}

test.each([1, 2])('nor does who goes his own way in between, and begins the game anew (%i)', async (seed) => {
  const game = await found('Cn');
  const [pupil, dice] = [new Pupil(), new Dice(() => seed++ * 7919)];
  while (!hasRisen(game)) {
    const before = claimed(game).length;
    await follow(game, () => claimed(game).length > before || hasRisen(game), pupil);
    strayFrom(game.player, dice);
    await game.reload();
  }
});
