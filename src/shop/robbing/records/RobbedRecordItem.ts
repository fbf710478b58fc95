/*
 * Tells past shop duels in the rows of the record lists. The kind of list, together with the
 * record, selects the wording, and the kind alone selects the request that fetches a replay. The
 * base row supplies who attacked and who won, and puts the returned story on screen.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResViewShopRobRecord, ShopDuelRecord } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';
import { PERCENT_PER_POINT } from '../terms.ts';
import { FightRecordRow, type Story } from './FightRecordRow.ts';

export enum RobbedType {
  /**
   * This member is 0 and therefore falsy, so a kind has to be compared and not tested for truth.
   */
  Rebbed,
  Hit,
}

/** By who attacked, and how it ended for the player. */
const WORDING = {
  robbing: { own: { won: 715001, lost: 715002 }, other: { won: 715009, lost: 715010 } },
  fightBack: { own: { won: 715007, lost: 715008 }, other: { won: 715003, lost: 715004 } },
  strike: { own: { won: 715051, lost: 715052 }, other: { won: 715053, lost: 715054 } },
};

export class RobbedRecordItem extends FightRecordRow<ShopDuelRecord> {
  constructor(private readonly kind: RobbedType) {
    super('Robbed/Record', 'RobbedRecordItemSkin');
  }

  protected override getInfomationByData(record: ShopDuelRecord, hasAttacked: boolean, hasWon: boolean): Story {
    const { shop_type, fight_back, atk_point, def_point } = record;
    // The sign is dropped and the larger change counts: -3 and 2 give 3 points. The figure is that
    // number times PERCENT_PER_POINT, and with no points it stays empty.
    const points = Math.max(Math.abs(atk_point), Math.abs(def_point));
    // In the list of strikes, fight_back is not looked at; it only separates the two kinds of
    // robbery record.
    const duel = this.kind === RobbedType.Hit ? 'strike' : fight_back ? 'fightBack' : 'robbing';
    // For example, a fight back by the other company that the player lost leads through fightBack,
    // other and lost to 715004.
    return {
      wording: WORDING[duel][hasAttacked ? 'own' : 'other'][hasWon ? 'won' : 'lost'],
      buildingType: shop_type,
      buildingName: lumo.ConfigBuildingShop.GetShopTypeLanguageID(shop_type),
      figure: points ? `${PERCENT_PER_POINT * points}%` : '',
    };
  }

  protected override onClickSeeBtn(record_id: number): void {
    const id = this.kind === RobbedType.Hit ? ConfigProto.GReqViewShopStrikeRecord : ConfigProto.GReqViewShopRobRecord;
    const replay = ({ battle }: GResViewShopRobRecord) => notify(lumo.ClanCommand.AthleticeVsView, { battle });
    request(id, { record_id }, replay);
  }
}

/**
 * The list is given a row class and no kind, so each kind has a class of its own that fills it in.
 */
export class RobbedNegotiation extends RobbedRecordItem {
  constructor() {
    super(RobbedType.Rebbed);
  }
}

export class RobbedHitItem extends RobbedRecordItem {
  constructor() {
    super(RobbedType.Hit);
  }
}
