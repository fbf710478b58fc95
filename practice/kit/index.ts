// All that a rule or a feature's file needs, from one place. docs/practice.md shows it in use.
export { MoneyEvent } from './MoneyEvent.ts';
export { MsgRule } from '../../src/net/MsgRule.ts';
export type { Player } from '../Player.ts';
export { type Fields, on, refuse } from '../rule.ts';
export { exchangeRate, type Row, rowBy, rowsBy, settingIn, table, valueIn } from '../tables.ts';
export type { World } from '../world.ts';
export { addStacks, FOREVER, itemCount, stacksOf, takeStacks } from './bag.ts';
export {
  activitiesOf,
  type Activity,
  activity,
  chooseSeason,
  type Plan,
  runningFor,
  type Season,
  seasonal,
  seasonOf,
  takesTurns,
} from './calendar.ts';
export { corner, type Holder } from './corner.ts';
export { afterAnswer, looking, untold } from './deed.ts';
export { type Dice, diceFor } from './Dice.ts';
export { due, dueInWorld, every, rivalsAct } from './due.ts';
export { asRewards, give, gives, type Goods, items, moneyOf, pay, times, together, tried } from './goods.ts';
export { happened, tally, when } from './happenings.ts';
export { addsIncome, celebrateIncome, incomeOf, incomeToTell } from './income.ts';
export { pageOf, ranking, rankOf } from './lists.ts';
export {
  asMessage,
  claimMail,
  hasGoods,
  inbox,
  isReminder,
  type Mail,
  sendMail,
  sendReward,
  writeArguments,
} from './mail.ts';
export { balances, moneyLog } from './purse.ts';
export { addsToRole, isOpenTo, openingLevel, roleInfo } from './role.ts';
export { kindOf, share } from './shares.ts';
export { isPartOf, isSameName, named } from './texts.ts';
export { daily, DAY, dayOf, HOUR, midnight, MINUTE } from './time.ts';
