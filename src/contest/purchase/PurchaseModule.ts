import { atMidnight } from '../../core/atMidnight.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  GResPurchaseInvest,
  GResPurchasePowerList,
  GResPurchaseRankInfo,
  GResPurchaseScan,
} from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { PurchaseData } from './PurchaseData.ts';
import { setting } from './wording.ts';

const INVESTED = 350216;

const reads = (): unknown => PurchaseModule.ReqPurchaseScan();

/** The requests of the purchase centres. */
export class PurchaseModule {
  static {
    atMidnight(() => this.ReqPurchaseScan());
  }

  /** Asks again during the game. Who is restricted is told only once, as it begins, so what is known of it stays. */
  static ReqPurchaseScan() {
    return query(ConfigProto.GReqPurchaseScan, {}, (answer) => {
      const known = PurchaseData.center_infos;
      this.ResPurchaseScan(answer);
      for (const { center_id, clans } of known) {
        const centre = PurchaseData.GetShop(center_id);
        if (centre?.restrict === 1) centre.clans = clans;
      }
    });
  }

  static ResPurchaseScan({ center_infos }: GResPurchaseScan): void {
    PurchaseData.center_infos = center_infos.map(({ totalDivident, roleDivident, ...centre }) => ({
      ...centre,
      total_divident: totalDivident,
      role_divident: roleDivident,
      clans: [],
    }));
    refreshHub();
    notify(lumo.PurchaseCommand.refresh_PurchaseShopView);
  }

  static ReqPurchaseSimpleInfo() {
    return query(ConfigProto.GReqPurchaseSimpleInfo, {}, ({ center_info }) => {
      for (const summary of center_info) {
        const centre = PurchaseData.GetShop(summary.center_id);
        if (centre) Object.assign(centre, summary);
      }
      refreshHub();
    });
  }

  /** It counts towards the player's share from the next settlement on. */
  static ReqPurchaseInvest(centerId: number, cash: number) {
    const answered = (answer: GResPurchaseInvest): void => {
      const centre = PurchaseData.GetShop(answer.center_id);
      if (!centre) return;
      centre.total_cash += answer.cash;
      centre.cur_cash += answer.cash;
      notify(lumo.PurchaseCommand.refresh_PurchaseShopView);
      lumo.MessageTip.AddMessageInfo2Tag(INVESTED);
      lumo.MainTaskModule.CheckFinishTask('investCash');
    };
    return request(ConfigProto.GReqPurchaseInvest, { center_id: centerId, cash }, { answered, reads });
  }

  static treatDifferently(center_id: number) {
    const answered = (answer: { center_id: number }): void => PurchaseData.beginTreatment(answer.center_id);
    const addsTo = () => PurchaseData.GetShop(center_id)?.open_dif_treat;
    return request(ConfigProto.GReqPurchaseDifferentTreat, { center_id }, { answered, addsTo, reads });
  }

  static treatAllDifferently(center_id: number[]) {
    const answered = (answer: { center_id: number[] }): void =>
      answer.center_id.forEach((id) => PurchaseData.beginTreatment(id));
    const addsTo = () => PurchaseData.center_infos.filter(({ open_dif_treat }) => open_dif_treat === 1).length;
    return request(ConfigProto.GReqPurchaseDifferentTreatBatch, { center_id }, { answered, addsTo, reads });
  }

  static restrict(center_id: number, clan_id: number) {
    const answered = (answer: { center_id: number }): void => {
      const centre = PurchaseData.GetShop(answer.center_id);
      if (!centre) return;
      centre.restrict = 1;
      centre.restrict_cd = lumo.Utils.getServerTime() + setting('Absolute_Holder_Power_Forbid_Time');
    };
    return request(ConfigProto.GReqPurchaseRestrict, { center_id, clan_id }, { answered, reads });
  }

  static requestPurchaseDiffRecord() {
    return query(ConfigProto.GReqPurchaseDifferentTreatRecordList, {}, ({ list }) =>
      notify(lumo.PurchaseCommand.refresh_PurchaseIndustryNewsView, list),
    );
  }

  static GReqPurchaseRankInfo(centerId: number, callback?: (answer: GResPurchaseRankInfo) => void) {
    return query(ConfigProto.GReqPurchaseRankInfo, { center_id: centerId }, (answer) => callback?.(answer));
  }

  static GReqPurchasePowerList(centerId: number, callback?: (answer: GResPurchasePowerList) => void) {
    return query(ConfigProto.GReqPurchasePowerList, { center_id: centerId }, (answer) => callback?.(answer));
  }
}

function refreshHub(): void {
  const { PurchaseCommand } = lumo;
  notify(PurchaseCommand.refresh_PurchaseCenterView);
  notify(PurchaseCommand.refresh_PurchaseCenterCateView);
  notify(PurchaseCommand.refresh_PurchaseCenterClothView);
  notify(PurchaseCommand.refresh_PurchaseCenterEntertainmentView);
}
