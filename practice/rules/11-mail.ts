/*
 * Lists a player's mails and reminders, marks them read, hands out their goods and clears them
 * away. Both kinds lie in the one array of the inbox, and `isReminder` tells them apart. Marking
 * and removing each have one function that takes a test for the mails meant, and its empty object
 * serves as the reply.
 */
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { SecretaryKindType } from '../../src/core/shared/secretaryTypes.ts';
import { heldCars, placesFor } from '../cars/carport.ts';
import {
  asMessage,
  claimMail,
  hasGoods,
  inbox,
  isReminder,
  type Mail,
  on,
  pageOf,
  type Player,
  tried,
} from '../kit/index.ts';
import { CLAN_BOX } from '../kit/mail.ts';

const PAGE = 20;
/** The `error_tips` of claiming all. */
const FULL = { bag: 1, carport: 2 };

/** These go once they are answered. */
const QUESTIONS: ReadonlySet<number> = new Set([
  SecretaryType.MCompanyAddCapital,
  SecretaryType.MClanInvestmentConfirm,
  SecretaryType.MClanAddCapital,
  SecretaryType.MConsortiumInvite,
  SecretaryType.MGetInviteBattle,
  SecretaryType.MGVEInvite,
]);

/** Without a kind, as at the login, the mails are meant. */
const listOf = (player: Player, kind: SecretaryKindType | null): Mail[] =>
  inbox(player).mails.filter((mail) => isReminder(mail) === (kind === SecretaryKindType.Reminder));

const find = (player: Player, id: number): Mail | undefined => inbox(player).mails.find(({ msg_id }) => msg_id === id);

function markRead(player: Player, isMeant: (mail: Mail) => boolean): object {
  for (const mail of inbox(player).mails) if (isMeant(mail)) mail.is_new = 0;
  return {};
}

function remove(player: Player, isMeant: (mail: Mail) => boolean): object {
  // Puts a new array in the inbox, so a reference to the old one no longer shows what is there.
  inbox(player).mails = inbox(player).mails.filter((mail) => !isMeant(mail));
  return {};
}

on('GReqMsgList', ({ type, page }, player) => {
  const all = listOf(player, type);
  // Reminders are asked for once.
  if (type === SecretaryKindType.Reminder) return { list: all.map(asMessage) };
  return { list: pageOf(all, page, PAGE).list.map(asMessage) };
});

on('GReqMsgRead', ({ msg_id }, player) => markRead(player, (mail) => mail.msg_id === msg_id));

on('GReqMsgReadAll', ({ msg_type }, player) =>
  markRead(player, (mail) => isReminder(mail) === (msg_type === SecretaryKindType.Reminder)),
);

on('GReqWorldMsgRead', (_, player) => markRead(player, isReminder));

on('GReqClanMailRead', (_, player) => markRead(player, ({ big_type }) => big_type === CLAN_BOX));

on('GReqMsgProcess', ({ msg_id }, player) => {
  const mail = find(player, msg_id);
  // An unknown id comes through here as well: no mail equals `undefined`, so nothing is removed
  // and the reply is empty.
  if (!mail || QUESTIONS.has(mail.type)) return remove(player, (one) => one === mail);
  if (hasGoods(mail)) claimMail(player, mail);
  return { msg: asMessage(mail) };
});

// What does not fit stays for later.
on('GReqMsgProcessAll', (_, player) => {
  let error_tips = 0;
  for (const { msg_id, goods } of listOf(player, SecretaryKindType.Mail).filter(hasGoods)) {
    // Each mail is tried by itself, so one that does not fit doesn't hold up those after it.
    if (tried(() => claimMail(player, find(player, msg_id)!))) continue;
    const cars = Object.keys(goods.car ?? []).length;
    // With 3 cars held, 2 in the mail and 4 places, 5 is over 4 and the carport is named;
    // otherwise it is the bag. After several failures the last one decides.
    error_tips = cars && heldCars(player).length + cars > placesFor(player) ? FULL.carport : FULL.bag;
  }
  return { error_tips };
});

// Unread mails and those with goods still to claim are kept, and reminders are not touched.
on('GReqMsgDeleteAllRead', (_, player) =>
  remove(player, (mail) => !isReminder(mail) && !mail.is_new && !hasGoods(mail)),
);
