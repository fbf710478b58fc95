import { companyRank } from '../company.ts';
import { freeName } from '../company/names.ts';
import { balances, incomeOf, incomeToTell, moneyLog, on, pageOf, roleInfo } from '../kit/index.ts';

const LOG_PAGE = 20;
const [GAINS, COSTS] = [1, 2];

on('GReqRoleName', (_, player) => ({ name: freeName(player) }));

on('GReqRoleInfo', (_, player) => {
  const income = incomeToTell(player);
  return { ...roleInfo(player), income, expected_income: income };
});

on('GReqMoneyInfo', (_, player) => balances(player));

on('GReqMoneyLog', ({ moneyType, changeType, page }, player) => {
  const entries = moneyLog(player).entries.filter(
    (entry) =>
      (!moneyType || entry.moneyType === moneyType) && (!changeType || changeType === (entry.cnt > 0 ? GAINS : COSTS)),
  );
  return { logs: pageOf(entries, page, LOG_PAGE).list };
});

on('GReqCompanyInfo', (_, player) => {
  const income = incomeOf(player);
  return {
    rank: companyRank(player),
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
