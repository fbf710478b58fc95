import { asMessage, inbox, isReminder, on, pageOf } from '../kit/index.ts';

const PAGE = 20;
const REMINDERS = 1;

/** Without a type, as at the login, it is the mails that are asked for. */
on('GReqMsgList', ({ type, page }, player) => {
  const mails = inbox(player).mails.filter((mail) => isReminder(mail) === (type === REMINDERS));
  return { list: pageOf(mails, page, PAGE).list.map(asMessage) };
});
