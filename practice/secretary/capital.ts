// Calls for capital that reach the player as a shareholder, or as the president of a clan that is one.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { corner, type Player, sendMail } from '../kit/index.ts';
import { who } from '../social/chat.ts';

export const capitalCalls = corner('capital-calls', () => ({
  open: [] as { rid: number; cash: number; isToClan: boolean }[],
}));

/** An answer names only the company, so each has one call open at a time. */
export function callForCapital(caller: Player, holder: Player, cash: number, isToClan = false): void {
  const { rid } = caller.role;
  const { open } = capitalCalls(holder);
  if (open.some((call) => call.rid === rid)) return;
  open.push({ rid, cash, isToClan });
  const [link] = who(caller);
  const type = isToClan ? SecretaryType.MClanAddCapital : SecretaryType.MCompanyAddCapital;
  sendMail(holder, type, { from: caller, detail: [...who(caller), cash], hidden: [link, cash] });
}
