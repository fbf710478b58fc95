/*
 * Spreads the seats of an election group over a fixed pyramid of cards. The chair is set on its
 * own, since it belongs to the whole tree; the tiers below are filled for the chosen page from the
 * store's holders and elections. The owner is handed through to each card, which registers its
 * countdown there.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { ConfigOfficial, type SubTypeIds } from '../model/ConfigOfficial.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import type { OfficialType } from '../model/enums.ts';
import type { OfficialElectionCard } from './OfficialElectionCard.ts';
import { type Seat, type SeatOwner, seatsOf } from './seats.ts';

interface Tree {
  sub_id_table: SubTypeIds;
  officialType: OfficialType;
  partNode: SeatOwner;
}

/** The pyramid of ten seats: the president, and one, three and five seats of a group. */
export class OfficialTreeCardPanel extends CComponent {
  declare m_pMainGroup: Group;
  declare card_0_1: OfficialElectionCard;
  declare card_1_1: OfficialElectionCard;
  declare card_2_1: OfficialElectionCard;
  declare card_2_2: OfficialElectionCard;
  declare card_2_3: OfficialElectionCard;
  declare card_3_1: OfficialElectionCard;
  declare card_3_2: OfficialElectionCard;
  declare card_3_3: OfficialElectionCard;
  declare card_3_4: OfficialElectionCard;
  declare card_3_5: OfficialElectionCard;

  protected override usualSkin(): AnySkin {
    return lumo.OfficialTreeCardPanelSkin;
  }

  /** From the top tier down. */
  get tiers(): OfficialElectionCard[][] {
    return [
      [this.card_1_1],
      [this.card_2_1, this.card_2_2, this.card_2_3],
      [this.card_3_1, this.card_3_2, this.card_3_3, this.card_3_4, this.card_3_5],
    ];
  }

  setChairData(seat: Seat, owner: SeatOwner): void {
    this.card_0_1.init(seat, owner);
  }

  dataChanged(page: number, { sub_id_table, officialType, partNode }: Tree): void {
    const group = ConfigOfficial.GetElectionTypeList(officialType).at(page)?.election_type;
    // A page beyond the list leaves the lower cards as they were.
    if (group === undefined) return;
    this.tiers.forEach((cards, n) => {
      // The tiers count from 1 in the table: the row of three cards has n = 1 and reads
      // sub_id_table[2].
      const subType = sub_id_table[n + 1];
      const post = ConfigOfficial.GetOfficialIdByElectionType(group, subType);
      // The number of cards sets the number of seats. With five cards, two holders and an election
      // for two people, the first two cards show holders, the next two the election, and the last
      // a vacant seat.
      const seats = seatsOf(post, cards.length, Store.GetOfficerList(group, subType), Store.GetElectionInfo(post));
      cards.forEach((card, place) => card.init(seats[place], partNode));
    });
  }
}
