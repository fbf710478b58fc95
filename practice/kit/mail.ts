import { MoneyEvent } from './MoneyEvent.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { MsgRule } from '../../src/net/MsgRule.ts';
import type { Player } from '../Player.ts';
import { refuse } from '../rule.ts';
import { FOREVER } from './bag.ts';
import { corner } from './corner.ts';
import { asRewards, give, type Goods, type GoodsCell, together } from './goods.ts';
import { MONEY } from './purse.ts';
import { named } from './texts.ts';

/** An argument of a message: a text, a number, or a kind with its values, as `[MsgRule.Building, 1001]`. */
export type Argument = string | number | readonly [kind: MsgRule, ...values: (string | number)[]];

export interface Letter {
  /** For the line in the list of mails. */
  brief?: Argument[];
  /** For the opened mail, and for a reminder. */
  detail?: Argument[];
  /** For the buttons of a question. */
  hidden?: Argument[];
  title?: string;
  /** A company, or somebody without one. */
  from?: { role: Pick<Player['role'], 'rid' | 'nick' | 'head'> };
  goods?: GoodsCell;
  /** Lies in the clan's box. */
  isOfClan?: boolean;
  /** When it happened, if that is noticed only now. */
  time?: number;
  /** Who was away finds only the newest of its kind. */
  replacesUnread?: boolean;
}

export interface Mail {
  msg_id: number;
  big_type: number;
  type: number;
  is_new: number;
  /** 1 once its goods are claimed. */
  state: number;
  title: string;
  create_time: number;
  sender_rid: number;
  sender_nick: string;
  sender_head: number;
  hanger_id: number;
  content: { brief: string; detail: string; hidden: string };
  goods: Goods;
}

const OWN_BOX = 1;
export const CLAN_BOX = 2;
const CAR = 50;
const ALREADY_CLAIMED = 'refused.mailClaimed';
const KEPT = 100;

/** Reminders and mails, the newest first. */
export const inbox = corner('inbox', () => ({ mails: [] as Mail[] }));

export const isReminder = ({ type }: Mail): boolean => type < 20000;
export const hasGoods = (mail: Mail): boolean => !mail.state && Object.keys(mail.goods).length > 0;

type Sender = NonNullable<Letter['from']>;
let frameOf: (sender: Sender) => number = () => 0;

/** Says which frame a sender's head wears. */
export const framesSenders = (frame: typeof frameOf): void => void (frameOf = frame);

/** Sends a reminder or a mail, as the type says. Of old ones only those stay whose goods are not claimed. */
export function sendMail(player: Player, type: number, letter: Letter = {}): Mail {
  const { brief = [], detail = [], hidden = [], title = '', from, goods, isOfClan, time = player.seconds } = letter;
  const mail: Mail = {
    msg_id: player.world.newId(),
    big_type: isOfClan ? CLAN_BOX : OWN_BOX,
    type,
    is_new: 1,
    state: 0,
    title,
    create_time: time,
    sender_rid: from?.role.rid ?? 0,
    sender_nick: from?.role.nick ?? '',
    sender_head: from?.role.head ?? 0,
    hanger_id: from ? frameOf(from) : 0,
    content: { brief: writeArguments(brief), detail: writeArguments(detail), hidden: writeArguments(hidden) },
    goods: together(goods),
  };
  const box = inbox(player);
  const isReplaced = (one: Mail): boolean =>
    Boolean(letter.replacesUnread && !player.line && one.is_new) && one.type === type;
  const kept = [mail, ...box.mails.filter((one) => !isReplaced(one))];
  let alike = 0;
  box.mails = kept
    .sort((a, b) => b.create_time - a.create_time)
    .filter((one) => isReminder(one) !== isReminder(mail) || ++alike <= KEPT || hasGoods(one));
  player.push('GResMsgList', { list: [asMessage(mail)] });
  return mail;
}

/** A reward by mail. `goal.week` has its subject in `practice.goal.weekBrief`, and its words in `practice.goal.weekLetter`. */
export const sendReward = (player: Player, words: string, goods: GoodsCell): Mail =>
  sendMail(player, SecretaryType.MSystemGMReward, {
    brief: [named(`${words}Brief`)],
    detail: [named(`${words}Letter`)],
    goods,
  });

/** Hands over what came with a mail, once. What expires does so counted from the day it was sent. */
export function claimMail(player: Player, mail: Mail): void {
  if (!hasGoods(mail)) refuse(ALREADY_CLAIMED);
  const age = player.seconds - mail.create_time;
  const item = Object.values(mail.goods.item ?? [])
    .filter(({ time }) => !time || time > age)
    .map((one) => (one.time ? { ...one, time: one.time - age } : one));
  give(player, { ...mail.goods, item }, MoneyEvent.SecretaryMailAttachmentReward);
  Object.assign(mail, { state: 1, is_new: 0 });
}

/** A mail as it is sent. */
export function asMessage({ goods, ...mail }: Mail) {
  const { money, items, cars } = asRewards(goods);
  const expiry = (time: number): number => (time ? mail.create_time + time : FOREVER);
  const attachments = [
    ...Object.values(MONEY).map(({ type, field }) => ({ item_id: type, amount: money[field] ?? 0, info: '' })),
    ...items.map(({ item_id, number, time }) => ({
      item_id,
      amount: number,
      info: time ? writeArguments([expiry(time)]) : '',
    })),
    ...cars.map(({ car_id, time }) => ({
      item_id: CAR,
      amount: 1,
      info: writeArguments([expiry(time), [MsgRule.CarId, car_id], car_id]),
    })),
  ];
  return { ...mail, attachments: attachments.filter(({ amount }) => amount) };
}

/** The argument list of a mail, broadcast or record. The marks that part it are taken out of the values. */
export function writeArguments(list: readonly Argument[]): string {
  const write = (one: Argument): string => {
    const [kind, ...values] =
      typeof one === 'object' ? one : [typeof one === 'number' ? MsgRule.Number : MsgRule.Str, one];
    return `${kind}◆${values.map((value) => String(value).replace(/[◎◆★]/g, '')).join('★')}`;
  };
  return list.map(write).join('◎');
}
