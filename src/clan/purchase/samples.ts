import { membersOf, ownClan } from '../../../practice/clan/clans.ts';
import { scoreInMarket } from '../../../practice/rules/07-clan-purchase.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, onTab, type Open } from '../donation/samples.ts';

const { VicePresident, Member } = ClanPosition;
const seats: Open = (game) => game.open(lumo.ClanCommand.ClanPurchaseMessageSub, 2);
const grows = { lblScore: 'It grows with every minute.' };

export const samples: Samples = {
  ClanPurchasePanel: as(Member, (game) => game.open(lumo.ClanCommand.ClanPurchaseView, 0)),
  ClanPurchaseMessageSub: {
    ...as(VicePresident, seats),
    polls: 'GReqClanGroupBuyingCompeteUI',
    allow: { aged: grows },
  },
  ClanPurchaseRankSub: { ...as(Member, onTab(seats, 1)), allow: { aged: grows } },
  ClanPurchaseRoleRankSub: {
    ...as(Member, onTab(seats, 2), (player) => {
      const members = membersOf(player.world, ownClan(player)).slice(0, 6);
      for (const [n, member] of members.entries()) scoreInMarket(member, 2, 214 - 31.6 * n);
    }),
    allow: { aged: grows },
  },
};
