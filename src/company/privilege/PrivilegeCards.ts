import { Config } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';

/** The cards are the items above this, by rank. */
const FIRST_CARD = 9040;
const DESCRIPTIONS = 741720;
const PUBLIC_BUILDINGS = 2000;
/** By rank: the letters on the card, and the outline of its time. */
const INKS = [
  [0x313131, 0xb4b4b4],
  [0xffffff, 0x4f844a],
  [0xb36619, 0xb69848],
  [0xfcf8b7, 0x000000],
  [0xf1ebff, 0x000000],
];

/** What the privilege cards look like, and how more of them are made. Items wait for the celebration to end. */
export class PrivilegeCards {
  static faceOf(card: number) {
    const rank = card % FIRST_CARD;
    const row = Config.PreciousCard[card];
    const [ink, outline] = INKS[rank - 1] ?? INKS[0];
    const description = rich(
      DESCRIPTIONS + rank,
      `${(row?.AdditionValue ?? 0) / 10}%`,
      (1000 - (row?.DepartmentRecruitDiscount ?? 1000)) / 10,
      (Config.Equipment[card]?.StaffScoreAddition ?? 0) / 10,
    );
    return { rank, picture: `FPrivilege_card_${rank}_png`, ink, outline, description };
  }

  /** The type of building that an exchange's result is the drawing of; 0 when it is a card. */
  static buildingOf(item: number): number {
    return item % 100 ? 0 : PUBLIC_BUILDINGS + item / 100;
  }

  static exchange(item_id: number) {
    return request(
      lumo.ConfigProto.GReqPreciousCardCompose,
      { item_id },
      { pays: true, hold: ['items'], answered() {} },
    );
  }

  static compose(chipId: number) {
    return request(
      lumo.ConfigProto.GReqComposePreciousCard,
      { chipId },
      { pays: true, hold: ['items'], answered() {} },
    );
  }
}
