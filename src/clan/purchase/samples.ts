import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open } from '../donation/samples.ts';

const { VicePresident, Member } = ClanPosition;
const seats: Open = (game) => game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 2);

export const samples: Samples = {
  ClanPurchasePanel: as(Member, (game) => game.open(lumo.ClanCommand.ClanPurchaseView, 0)),
  ClanPurchaseMessageSub: {
    ...as(VicePresident, seats),
    polls: 'GReqClanGroupBuyingCompeteUI',
    allow: { aged: { lblScore: 'It grows with every minute.' } },
  },
  ClanPurchaseRankSub: as(Member, onTab(seats, 1)),
  ClanPurchaseRoleRankSub: as(Member, onTab(seats, 2)),
};
