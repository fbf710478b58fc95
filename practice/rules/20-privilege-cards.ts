/*
 * Puts privilege cards into force and trades them: one request turns cards into another item, the
 * other turns chips into a card, both for silver. The rows come from PreciousCard through
 * cardWhere, which refuses when none fits.
 */
import { ItemType } from '../../src/core/shared/itemTypes.ts';
import { usable } from '../items/uses.ts';
import { give, MoneyEvent, on, pay, refuse, type Row, table } from '../kit/index.ts';
import { cardInForce, privilege } from '../role/privilege.ts';

const HIGHER_CARD = 741717;

const cardWhere = (fits: (row: Row<'PreciousCard'>) => boolean): Row<'PreciousCard'> =>
  table('PreciousCard').find(fits) ?? refuse('refused.itemNoUse');

usable(ItemType.PrivilegeCard, (player, { Key }) => {
  // Card ids serve as ranks. Without a card in force the 0 lets any positive Key through;
  // otherwise a lower Key is refused.
  const inForce = cardInForce(player)?.ItemId ?? 0;
  if (Key < inForce) refuse(HIGHER_CARD);
  const own = privilege(player);
  // The same card adds its Time to the present end, while a higher one counts from now and drops
  // the rest. With 500 left and a Time of 1000, that makes 1500 or 1000.
  own.until = (Key === inForce ? own.until : player.seconds) + cardWhere(({ ItemId }) => ItemId === Key).Time;
  own.card = Key;
});

on('GReqPreciousCardCompose', ({ item_id }, player) => {
  const card = cardWhere((row) => row.ItemId === item_id && row.ExchangeItem > 0 && row.ExchangeCostSilver > 0);
  const item = [{ id: item_id, num: card.ExchangeCostNum }];
  pay(player, { silver: card.ExchangeCostSilver, item }, MoneyEvent.PrivilegeCard);
  give(player, { item: [{ id: card.ExchangeItem, num: 1 }] }, MoneyEvent.PrivilegeCard);
});

on('GReqComposePreciousCard', ({ chipId }, player) => {
  const card = cardWhere(({ MixNeedChip }) => MixNeedChip === chipId);
  pay(
    player,
    { silver: card.MixNeedSilver, item: [{ id: chipId, num: card.MixNeedChipNum }] },
    MoneyEvent.PrivilegeCard,
  );
  give(player, { item: [{ id: card.ItemId, num: 1 }] }, MoneyEvent.PrivilegeCard);
});
