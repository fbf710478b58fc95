import { addCard, cardList, emptyFund, fundAtEntrance, takeCardReward } from '../activity/cards.ts';
import { on } from '../kit/index.ts';

on('GReqPrivilegeCardList', (_, player) => {
  player.push('GResRoleVentureFund', fundAtEntrance(player));
  return cardList(player);
});

on('GReqPrivilegeCardReward', ({ Privilege_Card_type }, player) => {
  takeCardReward(player, Privilege_Card_type);
  return {};
});

on('GReqRoleVentureFund', (_, player) => emptyFund(player));
