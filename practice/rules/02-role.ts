import { freeName } from '../company/names.ts';
import { balances, incomeToTell, moneyLog, on, pageOf, roleInfo } from '../kit/index.ts';

const LOG_PAGE = 20;
const [GAINS, COSTS] = [1, 2];

on('GReqRoleName', (_, player) => ({ name: freeName(player) }));

on('GReqRoleInfo', (_, player) => {
  const income = incomeToTell(player);
  return { ...roleInfo(player), income, expected_income: income };
});

on('GReqMoneyInfo', (_, player) => balances(player));
on('GReqPersonalCash', (_, { role }) => ({ personal_cash: role.personal_cash }));

on('GReqMoneyLog', ({ moneyType, changeType, page }, player) => {
  const entries = moneyLog(player).entries.filter(
    (entry) =>
      (!moneyType || entry.moneyType === moneyType) && (!changeType || changeType === (entry.cnt > 0 ? GAINS : COSTS)),
  );
  return { logs: pageOf(entries, page, LOG_PAGE).list };
});

on('GReqUseHeadSwitch', (request) => ({ switch: request.switch }));
on('GReqWechatPushSwitch', (request) => ({ switch: request.switch }));
