import { corner, give, type Goods, MoneyEvent, on, refuse } from '../kit/index.ts';

const GIFTS = new Map<string, Goods>([['LUMO', { cash: 50_000, gold: 20 }]]);

const gifts = corner('gifts', () => ({ used: [] as string[] }));

on('GReqUseRedeemCode', ({ code_id }, player) => {
  const code = (code_id ?? '').toUpperCase();
  const gift = GIFTS.get(code) ?? refuse('refused.giftCodeUnknown');
  const { used } = gifts(player);
  if (used.includes(code)) refuse('refused.giftCodeUsed');
  used.push(code);
  give(player, gift, MoneyEvent.UseRedeemCode);
  return { resource: JSON.stringify(gift) };
});
