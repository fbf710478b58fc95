import { sayMissing } from '../../../../core/unbuilt.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { ExchangeCount } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';

const [BUTTON, PAGE, TAB] = ['ChristmasBtn', 'ExchangeGift', 1] as const;

/** Christmas: small things are traded for gifts. */
export class ChristmasData {
  static isOpen = false;
  static startTime: number | null = null;
  static endTime: number | null = null;
  /** How often each exchange was made, in the order of their types. Null until it is known. */
  static hasExchangeList: ExchangeCount[] | null = null;

  static clear(): void {
    Object.assign(this, { isOpen: false, startTime: null, endTime: null, hasExchangeList: null });
  }

  /** A tree on the map was tapped. */
  static getSeekNPCData(..._place: unknown[]): void {
    sayMissing();
  }

  static timesUsed(type: number): number {
    return this.hasExchangeList?.[type - 1]?.count ?? 0;
  }

  static getHasExchangeTimes() {
    return request(lumo.ConfigProto.GReqConvertCondition, {}, ({ list }) => {
      this.hasExchangeList = list;
      this.tell();
    });
  }

  static exchangeItem(convert_type: number) {
    return request(
      lumo.ConfigProto.GReqFestivalConvert,
      { convert_type },
      {
        ifBusy: 'ignore',
        answered: () => {
          const entry = this.hasExchangeList?.[convert_type - 1];
          if (entry) entry.count++;
          this.tell();
        },
      },
    );
  }

  private static tell(): void {
    notify(lumo.ActivityCommand.ChristmasExchangeGift_Refresh);
    lumo.MenuBtnData.RefreshBtn(BUTTON);
  }

  /** Whether some exchange can be made, which an open page also shows on its tab. */
  static haveExchange(): boolean {
    if (!this.hasExchangeList) return false;
    const isPossible = Object.values(lumo.Config.FestivalActivity).some(
      ({ Type, ExchangeTimes, ExchangeFormula }) =>
        this.timesUsed(Type) < ExchangeTimes &&
        ExchangeFormula.item.every(({ id, num }) => lumo.BagData.GetNum(id) >= num),
    );
    const { UpManager } = lumo;
    if (UpManager.havePanelInTabView(PAGE)) {
      if (isPossible) UpManager.showTagTips(UpManager.currentTagPanal, PAGE, [TAB]);
      else UpManager.hideTagTips(PAGE, TAB);
    }
    return isPossible;
  }
}
