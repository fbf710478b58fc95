/*
 * A single scene opens the officials' welfare window as a plain member, adding no preparation of
 * its own.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as } from '../donation/samples.ts';

export const samples: Samples = {
  ClanOfficialWelfare: as(ClanPosition.Member, (game) => game.open(lumo.ClanCommand.ClanOfficialWelfare)),
};
