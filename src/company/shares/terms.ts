import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Shareholder } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { HolderMemberType } from './holders.ts';

const SYSTEM_INVESTOR = { id: 1, name: 91 };

export const companySetting = (key: string): number => Number(Config.CompanySystem[key]?.Value ?? 0);

/** What is kept back of the player's own dividend, per mille. The owner of the lucky car pays nothing. */
export const dividendTax = (): number =>
  lumo.RoleModule.checkHasLuckyCar() ? 0 : companySetting('Share_Bonus_Tax_Rates');

export const isOwnHolding = ({ member_id }: Shareholder): boolean => member_id === lumo.RoleData.RoleID;

export const hasSystemInvestorId = ({ member_id }: Shareholder): boolean =>
  member_id === Number(Config.RoleCreate.SystemInvestorId?.Value);

/** The one who backs every new company. */
export const isSystemInvestor = ({ member_type, member_id }: Shareholder): boolean =>
  member_type === HolderMemberType.INVEST && member_id === SYSTEM_INVESTOR.id;

export const holderName = (holder: Shareholder): string =>
  isSystemInvestor(holder) ? text(SYSTEM_INVESTOR.name) : (holder.name ?? '');

/** A player's face, a clan's emblem, or that of the backer of new companies. */
export function showHolder(widget: RoleHead, holder: Shareholder): void {
  const { member_type, member_id, head_url, hanger_id } = holder;
  const head = holder.head || 1;
  if (member_type === HolderMemberType.CLAN) widget.setHeadwithHanger(lumo.IconHelper.getClanIcon(head));
  else if (isSystemInvestor(holder)) widget.setHeadwithHanger('FRoleHead_SecretaryHead99_png');
  else widget.role = { head, rid: member_id, head_url, hanger_id };
}
