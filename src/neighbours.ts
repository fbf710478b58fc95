import { debug } from './core/debug.ts';
import type { Lumo } from './lumo.generated.ts';
import { lumo } from './lumo.ts';

/* eslint-disable @typescript-eslint/no-explicit-any */
type Does = (...args: any[]) => void;

/**
 * What the framework says to classes that are still being built. Once a class stands, its own type counts, and its
 * entry here can go.
 */
export interface Neighbours {
  ActivityBcData: { FileData: any; curVisitFile: number; clear: Does };
  ActivityShareData: { shareSucceed: Does };
  BuyGoldData: { good_id: number; rechargeAgain: Does };
  FailGuideType: { PersonalCash: number; Gold: number; Silver: number; Cash: number };
  FailGuideUtil: { Instance: { Show: Does } };
  MessageTip: { AddMessageInfo: Does; AddMessageError: Does; AddMessageInfo2Tag: Does; AddMessageError2Tag: Does };
  ResLoadErrEvent: { onLoadError: Does };
  RoleData: {
    RoleID: number | string;
    Cash: number | string;
    Silver: number | string;
    Gold: number | string;
    BindingGold: number | string;
    PersonalCash: number | string;
    CompanyLevel: number;
    CompanyName: string;
    isCacheLogin: boolean;
    CumulativeRecharge: number;
  };
  SceneData: { inBcMap: boolean; MapType: number; serverId: number };
  ShopData: { ExpIncome: number | string };
  UIDialog: new () => any;
  UpManager: { closeAll: Does; dialog: Does; dialogShow: Does; hideTagTips: Does };
}

/** Values that are read before their class stands. */
const values: { [K in keyof Neighbours]?: Partial<Neighbours[K]> } = {
  ActivityBcData: { FileData: {}, curVisitFile: 0 },
  BuyGoldData: { good_id: 0 },
  RoleData: {
    RoleID: 0,
    Cash: 0,
    Silver: 0,
    Gold: 0,
    BindingGold: 0,
    PersonalCash: 0,
    CompanyLevel: 1,
    CompanyName: '',
    isCacheLogin: false,
    CumulativeRecharge: 0,
  },
  SceneData: { inBcMap: false, MapType: -1, serverId: 0 },
  ShopData: { ExpIncome: 0 },
};

type Neighbour<K extends keyof Neighbours> = K extends keyof Lumo ? Lumo[K] : Neighbours[K];

const standIns = new Map<string, object>();

/** The class of that name; while it is missing a stand-in that keeps what is written to it and ignores calls. */
export function neighbour<K extends keyof Neighbours>(name: K): Neighbour<K> {
  const there = (lumo as unknown as Record<string, unknown>)[name];
  if (there) return there as Neighbour<K>;
  let standIn = standIns.get(name);
  if (!standIn) {
    debug(`${name} is not built yet: calls to it are left out`);
    standIn = makeStandIn({ ...values[name] });
    standIns.set(name, standIn);
  }
  return standIn as Neighbour<K>;
}

/** Can be called and made with `new`; whatever is not kept in it can be called in turn. */
function makeStandIn(kept: Record<PropertyKey, unknown>): object {
  return new Proxy(function () {}, {
    get: (_, key) => (key in kept ? kept[key] : ignore),
    set: (_, key, value) => {
      kept[key] = value;
      return true;
    },
    construct: () => makeStandIn({}),
  });
}

const ignore = makeStandIn({});
