import { FeatureCommand } from '../core/FeatureCommand.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';
import type { GResClanCompetitionInfo } from '../net/messages.ts';
import { inClan } from './inClan.ts';

/** The share of `ClanCommand` that opens the arena and the clan battle. */
export class ClanArenaCommand extends FeatureCommand {
  static readonly ClanArenaView = this.answers<unknown>('ClanArenaView', inClan(sayMissing));
  static readonly ClanArenaMaching = this.answers<unknown>('ClanArenaMaching', inClan(sayMissing));
  static readonly ClanBattleView = this.answers<number | undefined>('ClanBattleView', inClan(sayMissing));

  static readonly refresh_ClanActivitySubView = note('refresh_ClanActivitySubView');
  static readonly refresh_ClanAreanLevelList = note('refresh_ClanAreanLevelList');
  static readonly refresh_ClanArenalRecord = note('refresh_ClanArenalRecord');
  static readonly refresh_ClanBattle_ChallengeView = note<GResClanCompetitionInfo>('refresh_ClanBattle_ChallengeView');
  static readonly refresh_ClanBattle_MemberView = note('refresh_ClanBattle_MemberView');
  static readonly refresh_ClanBattle_OpponentView = note('refresh_ClanBattle_OpponentView');
  static readonly refresh_ClanBattle_ShopView = note('refresh_ClanBattle_ShopView');
}
