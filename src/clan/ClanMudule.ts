import { unbuilt } from '../core/unbuilt.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { request } from '../net/request.ts';
import type { ClanInvestData } from './model/ClanInvestData.ts';

const IDLE = 0;

/** The clan's requests. So far only the seating of the contest team is sent; the others rest. */
export class ClanMudule {
  static INFO_TAG = 0;
  static SKILL_SELECT = 1;
  static show_info_view = false;
  static Init_Data: unknown = null;
  static m_clanInvest: ClanInvestData | null = null;

  static CheckJoinClan = unbuilt.sayMissing;
  static SendJoinClanRes = unbuilt.sayMissing;
  static IsClanBattleOpen = unbuilt.gives<[isOpen: boolean]>([false]);
  static SendClanRoleManager = unbuilt.sayMissing;
  static HandleClanCancelInvestment = unbuilt.sayMissing;
  static SendClanInfo = unbuilt.ignore;
  static SendClanUserList = unbuilt.ignore;
  static DealReturnData = unbuilt.ignore;
  static GetRoleClanInfoRes = unbuilt.ignore;
  static GResClanDonation = unbuilt.ignore;
  static GResClanSendMessageData = unbuilt.ignore;

  /** The roster changes at once, and changes back on a refusal. With `moveCards` 1 he takes over the seat's cards. */
  static GReqStaffSetPosition(staffId: number, position: number, _slot = 0, moveCards = 0) {
    return request(
      ConfigProto.PRO_REQ_STAFFSETPOSITION,
      { staff_id: staffId, position, move_equip: moveCards },
      {
        change: () => takeSeat(staffId, position, moveCards === 1),
        answered: () => lumo.StaffModule.GReqStaffCapability(),
        failed: () => notify(lumo.ClanCommand.refresh_EditTeamSubView, 'se'),
      },
    );
  }
}

/** Gives what puts both people and their cards back. */
function takeSeat(staffId: number, position: number, takesCards: boolean): () => void {
  const { StaffData, StaffSeating } = lumo;
  const comer = StaffData.m_pStaffList[staffId];
  if (!comer || comer.position === position) return () => {};
  const holders = StaffData.everybody.filter((record) => record.position === position);
  const cards = [comer, ...holders].map(({ staff_id, card_list }) => ({ staff_id, card_list }));

  comer.card_list = takesCards ? holders.flatMap(({ card_list }) => card_list) : [];
  for (const holder of holders) holder.card_list = [];
  const bringBack = StaffSeating.place(holders, IDLE);
  const unseat = StaffSeating.place([comer], position);
  return () => {
    for (const { staff_id, card_list } of cards) Object.assign(StaffData.m_pStaffList[staff_id] ?? {}, { card_list });
    unseat();
    bringBack();
  };
}
