import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { addsToRole, corner, DAY, type Player, type Row, share, table } from '../kit/index.ts';
import { addsSales } from '../shop/figures.ts';

export const privilege = corner('privilege', () => ({ card: 0, until: 0 }));

export function cardInForce(player: Player): Row<'PreciousCard'> | undefined {
  const { card, until } = privilege(player);
  return until > player.seconds ? table('PreciousCard').find(({ ItemId }) => ItemId === card) : undefined;
}

/** As others see it. */
export const shownCard = (player: Player): number => cardInForce(player)?.ItemId ?? 0;

// The player is told of the last card, and when it ran out.
addsToRole((player) => ({
  precious_card: privilege(player).card,
  precious_card_time: privilege(player).until,
}));

addsSales(SalesAdditionType.SAT_ROLE_PRIVILEGE, (player) => cardInForce(player)?.AdditionValue ?? 0);

/** Some rivals have stocked up on one card for a year. */
export const privilegeShare = share('privilege', [], (player, { kind, dice }) => {
  if (kind !== 'rival' || !dice.chance(0.4)) return;
  const card = dice.pick(table('PreciousCard')).ItemId;
  Object.assign(privilege(player), { card, until: player.seconds + 365 * DAY });
});
