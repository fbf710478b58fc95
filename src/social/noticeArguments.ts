import { lumo } from '../lumo.ts';
import { MsgRule } from '../net/MsgRule.ts';

/** These hand on what somebody has typed; all others give numbers, or texts of ours that may hold mark-up. */
const PASSED_THROUGH: ReadonlySet<number> = new Set([MsgRule.Str, MsgRule.Company, MsgRule.NoticeTitle]);

/** The arguments of a notice or an online message, fit to be put into mark-up. */
export function noticeArguments(parameters: readonly string[]): string[] {
  return parameters.map((parameter) => {
    const isTyped = PASSED_THROUGH.has(Number.parseInt(parameter));
    return String(lumo.NetArgDecoder.DecodeSingleParam(isTyped ? lumo.Utils.escapeRich(parameter) : parameter) ?? '');
  });
}
