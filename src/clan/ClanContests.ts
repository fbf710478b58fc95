import { unbuilt } from '../core/unbuilt.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { request } from '../net/request.ts';

const IDLE = 0;

/** The requests of `ClanMudule` for the contests. */
export class ClanContests {
  static IsClanBattleOpen = unbuilt.gives<[isOpen: boolean]>([false]);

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
