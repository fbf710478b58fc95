// Calls for capital that reach the player as a shareholder, or as the president of a clan that is one.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { corner, inbox, type Mail, type Player, sendMail } from '../kit/index.ts';
import { who } from '../social/chat.ts';

export const capitalCalls = corner('capital-calls', () => ({
  open: [] as { rid: number; cash: number; isToClan: boolean }[],
}));

const CALLS: readonly number[] = [SecretaryType.MCompanyAddCapital, SecretaryType.MClanAddCapital];

const isCallOf =
  (rid: number) =>
  ({ type, sender_rid }: Mail): boolean =>
    CALLS.includes(type) && sender_rid === rid;

/** An answer names only the company, so each has one call open at a time: for as long as its mail is kept. */
export function callForCapital(caller: Player, holder: Player, cash: number, isToClan = false): void {
  const { rid } = caller.role;
  if (inbox(holder).mails.some(isCallOf(rid))) return;
  const calls = capitalCalls(holder);
  calls.open = [...calls.open.filter((call) => call.rid !== rid), { rid, cash, isToClan }];
  const [link] = who(caller);
  const type = isToClan ? SecretaryType.MClanAddCapital : SecretaryType.MCompanyAddCapital;
  sendMail(holder, type, { from: caller, detail: [...who(caller), cash], hidden: [link, cash] });
}

/** It is answered, and its mail goes, too. */
export function closeCall(holder: Player, rid: number): void {
  const [calls, box] = [capitalCalls(holder), inbox(holder)];
  calls.open = calls.open.filter((call) => call.rid !== rid);
  box.mails = box.mails.filter((mail) => !isCallOf(rid)(mail));
}
