/*
 * Prepares the arena's panels and effects for the tour, each in the states worth seeing. A sample
 * first arranges the practice player, as a member, a holder of a post or a fighter with records,
 * and then opens its panel the way a player would, through the hall. The ranking is opened
 * directly, and the effects are started without any panel.
 */
import { seatAs } from '../../../practice/clan/posts.ts';
import { attackPost, handOver, record, round } from '../../../practice/contest/arena.ts';
import { fight, sideOf } from '../../../practice/contest/battle.ts';
import type { Player } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

type Game = Parameters<Sample['open']>[0];

const joins = (player: Player): void => void seatAs(player, ClanPosition.Member);

function holds(player: Player, type: number) {
  const post = round(player).posts.find((one) => one.type === type)!;
  handOver(player, post, player.role.rid);
  // Moves the start of the holding back, so the post looks as if it had been held for a while.
  post.since -= 1500;
  return post;
}

const hall = (game: Game) => game.open(lumo.ClanCommand.ClanArenaView);

/**
 * The index counts from 0, so level(3) opens the level on which holds(player, 4) has seated the
 * player. Tab 0 is the arena itself and needs no further tap.
 */
const level =
  (index: number, tab = 0) =>
  async (game: Game) => {
    await hall(game);
    await game.tap(game.view('ClanArenaLevelList').levels.list.rowAt(index)!);
    if (tab) await game.tap((lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.PopTabView>).y_TabBar.rowAt(tab)!);
  };

const ranking = (type: number) => async (game: Game) => {
  // Opening the ranking directly skips the hall, which would otherwise store the level, so it is
  // set here first. Type 0 lies below the first level and serves for the empty list.
  lumo.ClanArenaData.currClanLevel = type;
  lumo.UpManager.tabOneView(text(322100), text('arena.ranking'), 'ClanScoreListView');
  await game.wait(500);
};

export const samples: Samples = {
  ClanArenaLevelList: { like: 'tycoon', arrange: (player) => void holds(player, 3), open: hall },
  ClanArenaMaching: { arrange: joins, open: level(0) },
  'ClanArenaMaching.holding': { like: 'tycoon', arrange: (player) => void holds(player, 4), open: level(3) },
  ClanArenalRecord: {
    arrange(player, { rivals: [weak, , strong] }) {
      joins(player);
      // Attacks are recorded against both rivals, so that the list can show fights of different
      // strength.
      for (const rival of [strong, weak]) record(player, 1, fight(sideOf(player), sideOf(rival)));
      const post = holds(player, 1);
      // The weak rival attacks before the strong one, so the post meets the easier fight first.
      for (const rival of [weak, strong]) attackPost(player, post, rival);
    },
    open: level(0, 2),
  },
  'ClanArenalRecord.empty': { arrange: joins, open: level(0, 2) },
  ClanScoreListView: {
    arrange: joins,
    open: ranking(1),
    allow: { aged: { lblScore: 'The others go on fighting.' } },
  },
  'ClanScoreListView.empty': { arrange: joins, open: ranking(0) },
  EffectClanAreanSearch: () => lumo.EffectManager.startupEffect(IEffectType.ClanAreanSearch),
  EffectClanAreanResult: () => lumo.EffectManager.startupEffect(IEffectType.ClanAreanResult, { state: 1, position: 3 }),
  'EffectClanAreanResult.lost': () =>
    lumo.EffectManager.startupEffect(IEffectType.ClanAreanResult, { state: 0, position: 0 }),
};
