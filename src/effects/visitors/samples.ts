/*
 * Opens the visitor scenes for the tour. The ghost is shown both as it first appears and after a
 * played round, for which `hunt` presses the fight button and strikes once.
 */
import { visits } from '../../../practice/activity/visitors.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import type { Visitor as Player } from '../../../tests/tour/Visitor.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

const haunt = () => lumo.EffectManager.startupEffect(IEffectType.HallowmasGhost);
/**
 * The witch and the god of wealth differ here in their type alone, so they share one fixed meeting
 * time.
 */
const call = (type: IEffectType.HallowmasWitch | IEffectType.GodOfWealth): Sample => ({
  open: () => lumo.EffectManager.startupEffect(type, { meet_time: 1 }),
  allow: { aged: { grp_main: 'Whoever was answered may still be on the way out.' } },
});

async function hunt(game: Player): Promise<void> {
  haunt();
  await game.wait(300);
  await game.tap(game.view('HallowmasGhost').btn_fight);
  await game.tapAt({ x: 375, y: lumo.ApplicationMediator.app().stageHeight / 2 });
}

export const samples: Samples = {
  HallowmasGhost: haunt,
  'HallowmasGhost.driven': {
    // The season and the ghost's time are set in the practice world for the round that `open` then
    // plays.
    arrange(player, world) {
      chooseSeason(world, 'games');
      visits(player).ghost.since = player.seconds;
    },
    async open(game) {
      await hunt(game);
      // The result appears only after the clock has run out and the request has been answered.
      await game.wait(17_000);
    },
  },
  HallowmasWitch: call(IEffectType.HallowmasWitch),
  EffectGodOfWealth: call(IEffectType.GodOfWealth),
  Visitor: { noScreen: 'The base of those who leave when they are answered.' },
};
