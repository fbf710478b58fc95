import { freshAtLogout } from '../../../../core/atLogout.ts';
import { atMidnight } from '../../../../core/atMidnight.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { ExchangeCount, GResSeekNPCView } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

const [BUTTON, PAGE, TAB] = ['ChristmasBtn', 'ExchangeGift', 1] as const;

/** A tree that stands in the city. */
export interface FestiveTree {
  npc_id: number;
  map_type: number;
  x: number;
  y: number;
  server_id: number;
  /** Waterings that it still needs. */
  remainCount: number;
  /** Waterings that the player has left, and how often more were bought today. */
  role_count: number;
  day_buy_time: number;
  /** When the player can water again, in server seconds. */
  cd_time: number;
}

/** What an answer tells of it; whatever is missing has not changed. */
export type TreeNews = { [Name in 'cd_time' | 'role_count' | 'day_buy_time' | 'remainCount']?: number | null } & {
  /** Only after a watering. */
  changeRemainCount?: boolean | number;
};

const showTree = ({ count, ...own }: GResSeekNPCView): void =>
  notify(lumo.ActivityCommand.ChristmasWater_Refresh, { ...own, remainCount: count });

/** Christmas: small things are traded for gifts. */
export class ChristmasData {
  static isOpen = false;
  static startTime: number | null = null;
  static endTime: number | null = null;
  /** How often each exchange was made, in the order of their types. Null until it is known. */
  static hasExchangeList: ExchangeCount[] | null = null;

  /** No watering is on its way. */
  static can_request = true;

  static {
    atMidnight(() => (this.isOpen &&= Number(this.endTime) > lumo.Utils.getServerTime()));
  }

  static readonly clear = freshAtLogout(this);

  // ── The trees in the city ──

  static getSeekNPCData(npc_id: number, map_type: number, x: number, y: number, server_id: number) {
    const place = { npc_id, map_type, x, y, server_id };
    const answered = ({ count, role_count, cd_time, day_buy_time }: GResSeekNPCView): void =>
      notify(lumo.ActivityCommand.ChristmasWater, {
        ...place,
        remainCount: count,
        role_count,
        cd_time,
        day_buy_time,
      });
    return request(lumo.ConfigProto.GReqSeekNPCView, place, { shows: showTree, answered });
  }

  /** For its open window. */
  static readTree({ npc_id, map_type, x, y, server_id }: FestiveTree) {
    const place = { npc_id, map_type, x, y, server_id };
    return request(lumo.ConfigProto.GReqSeekNPCView, place, { again: true, shows: showTree });
  }

  /** What is won flies into the bag when the tree's light has faded. */
  static waterChristmasTrees(tree: FestiveTree) {
    this.can_request = false;
    const { npc_id, map_type, x, y, server_id } = tree;
    const place = { npc_id, map_type, x, y, server_id };
    return request(lumo.ConfigProto.GReqSeekNPCAction, place, {
      hold: ['items'],
      free: () => (this.can_request = true),
      answered: (answer) => {
        const news = { ...answer, changeRemainCount: true, remainCount: answer.count };
        notify(lumo.ActivityCommand.ChristmasWater_Refresh, news);
        notify(lumo.ActivityCommand.ChristmasWater_Water);
      },
      reads: () => this.readTree(tree),
    });
  }

  static buyWaterTreesTimes(tree: FestiveTree) {
    const answered = (answer: TreeNews): void => notify(lumo.ActivityCommand.ChristmasWater_ClearCd, answer);
    return request(lumo.ConfigProto.GReqSeekNPCBuyCount, {}, { answered, reads: () => this.readTree(tree) });
  }

  static cleanWaterTreesCD(tree: FestiveTree) {
    // A rest that is over may be told by saying nothing of it.
    const answered = (answer: TreeNews): void =>
      notify(lumo.ActivityCommand.ChristmasWater_Refresh, { ...answer, cd_time: answer.cd_time ?? 0 });
    return request(lumo.ConfigProto.GReqSeekNPCCleanCD, {}, { answered, reads: () => this.readTree(tree) });
  }

  // ── The exchange ──

  static timesUsed(type: number): number {
    return this.hasExchangeList?.[type - 1]?.count ?? 0;
  }

  static getHasExchangeTimes() {
    return query(lumo.ConfigProto.GReqConvertCondition, {}, ({ list }) => {
      this.hasExchangeList = list;
      this.tell();
    });
  }

  static exchangeItem(convert_type: number) {
    return request(
      lumo.ConfigProto.GReqFestivalConvert,
      { convert_type },
      {
        pays: true,
        answered: () => {
          const entry = this.hasExchangeList?.[convert_type - 1];
          if (entry) entry.count++;
          this.tell();
        },
        reads: () => this.getHasExchangeTimes(),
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
