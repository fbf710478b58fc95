import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { known, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';

const TEXT = { investor: 743903, system: 10000033, clan: 10000044 };

export const ADMIN_HEAD = 'FRoleHead_Admin_png';

interface Sender {
  name: string;
  /** What the mail is filed under: the name, but for the clan's. */
  title: string;
  /** For those who write without being a company. */
  portrait?: string;
}

export function senderOf({ type, sender_nick, sender_rid }: SecretaryMessage): Sender {
  const companion = lumo.RoleData.accompanySecID() ?? lumo.RoleData.SecretaryID;
  if (type === SecretaryType.MInverstFirstEmail) {
    const name = text(TEXT.investor);
    return { name, title: name, portrait: `FRoleHead_SecretaryHead${sender_rid ? 99 : companion}_png` };
  }
  if (type === SecretaryType.MInitEmail) {
    const name = lumo.SourceUtils.getSecName(companion);
    return { name, title: name, portrait: lumo.IconHelper.getSecretaryHead(companion) };
  }
  const name = sender_nick ? known`${sender_nick}` : text(TEXT.system);
  return { name, title: type === SecretaryType.MClanMail ? text(TEXT.clan) : name };
}
