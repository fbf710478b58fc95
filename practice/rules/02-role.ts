import { incomeOf, rankOf } from '../company.ts';
import { islandDetail } from '../islands.ts';
import { on, refuse } from '../rule.ts';
import { corner } from '../world.ts';

const FIRST_WORDS = ['晨光', '远航', '金诺', '星河', '华盛', '恒信', '嘉禾', '瑞丰', '云帆', '立诚', '鼎新', '百川'];
const LAST_WORDS = ['商行', '实业', '贸易', '置业', '百货', '控股'];

const pick = (words: string[]): string => words[Math.floor(Math.random() * words.length)];

on('GReqRoleName', (_, world) => {
  const taken = new Set(world.accounts.map(({ role }) => role.nick));
  let name = pick(FIRST_WORDS) + pick(LAST_WORDS);
  while (taken.has(name)) name = `${pick(FIRST_WORDS)}${pick(LAST_WORDS)}${Math.floor(Math.random() * 1000)}`;
  return { name };
});

on('GReqRoleInfo', (_, world, player) => {
  const { nick, head, secretary_id, create_time, company_level, vip_level } = player.role;
  const { cash, silver, gold, binding_gold, personal_cash } = player.role;
  const income = incomeOf(player);
  return {
    nick,
    head,
    actor: head,
    secretary_id,
    create_time,
    company_level,
    vip_level,
    cash,
    silver,
    gold,
    binding_gold,
    personal_cash,
    income,
    expected_income: income,
    clan_id: 0,
    consortium_id: 0,
    role_detail: {
      carport_level: 1,
      total_login_day: 1 + Math.floor((player.seconds - create_time) / 86400),
      friend_to_follow: 0,
      micro_reward_state: 0,
      first_recharge_gifted: 0,
      recharge_gift_id: 0,
      recharge_gift_cash: 0,
      ...islandDetail(world, player),
    },
  };
});

on('GReqCompanyInfo', (_, world, player) => {
  const income = incomeOf(player);
  return {
    rank: rankOf(world, player),
    all_shop_income: income,
    all_shop_cost: Math.floor(income * 0.4),
    all_shop_maintain: Math.floor(income * 0.05),
    all_building_maintain: 0,
    all_tradewarehouse_maintain: 0,
    all_loan_cost: 0,
  };
});

on('GReqUseHeadSwitch', (request) => ({ switch: request.switch }));
on('GReqWechatPushSwitch', (request) => ({ switch: request.switch }));

/** The one gift code of the practice world, and who has used it. */
const GIFT_CODE = 'LUMO';
const gifts = corner('gifts', () => ({ used: [] as string[] }));

on('GReqUseRedeemCode', ({ code_id }, _world, player) => {
  const code = (code_id ?? '').toUpperCase();
  const { used } = gifts(player);
  if (code !== GIFT_CODE) refuse('没有这个兑换码，请检查后重新输入。');
  if (used.includes(code)) refuse('您已经使用过这个兑换码。');
  used.push(code);
  const gift = { cash: 50_000, gold: 20 };
  const { role } = player;
  role.cash += gift.cash;
  role.gold += gift.gold;
  player.pushMoney();
  return { resource: JSON.stringify(gift) };
});
