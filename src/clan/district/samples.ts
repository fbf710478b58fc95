/*
 * Maps sample names to ways of opening them: the district's window by its command, two further
 * pages through onTab with 1 and 2, and the growth effect started directly, without an upgrade.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open, president } from '../donation/samples.ts';

const { Director, Member } = ClanPosition;
const district: Open = (game) => game.open(lumo.ClanCommand.ClanAreaView);

export const samples: Samples = {
  ClanAreaView: as(Director, district),
  ClanAreaRankView: as(Member, onTab(district, 1)),
  ClanAreaMemView: president(onTab(district, 2)),
  EffectClanZoneUpGrade: {
    open: () => lumo.EffectManager.startupEffect(lumo.IEffectType.ClanZoneUpgrade, { level: 1 }),
    moment: 2400,
  },
};
