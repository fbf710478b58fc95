/*
 * Opens the exchange view in two situations: for a member with no wait arranged here, and for a
 * director after a cooldown of 3000 has been started for the finance department.
 */
import { DepartmentType, startCooldown } from '../../../practice/company/departments.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, type Open } from '../donation/samples.ts';

const { Director, Member } = ClanPosition;
const exchange: Open = (game) => game.open(lumo.ClanCommand.ClanSilverExchangeView);

export const samples: Samples = {
  ClanSilverExchangeView: as(Member, exchange),
  'ClanSilverExchangeView.cooling': as(Director, exchange, (player) =>
    startCooldown(player, DepartmentType.Finance, 3000),
  ),
};
