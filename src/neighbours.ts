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
  ActivityBcData: { gameFile: any };
  FailGuideType: { PersonalCash: number; Gold: number; Silver: number; Cash: number };
  FailGuideUtil: { Instance: { Show: Does } };
  MessageTip: { AddMessageInfo: Does; AddMessageError: Does; AddMessageInfo2Tag: Does; AddMessageError2Tag: Does };
  RoleData: {
    Cash: number | string;
    Silver: number | string;
    Gold: number | string;
    BindingGold: number | string;
    PersonalCash: number | string;
    CompanyLevel: number;
  };
  SceneData: { inBcMap: boolean; MapType: number; serverId: number };
}

/** Values that are read before their class stands. */
const values: { [K in keyof Neighbours]?: Partial<Neighbours[K]> } = {
  RoleData: { Cash: 0, Silver: 0, Gold: 0, BindingGold: 0, PersonalCash: 0, CompanyLevel: 1 },
  SceneData: { inBcMap: false, MapType: -1, serverId: 0 },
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
    standIn = new Proxy({ ...values[name] }, { get: (kept, key) => (key in kept ? Reflect.get(kept, key) : ignore) });
    standIns.set(name, standIn);
  }
  return standIn as Neighbour<K>;
}

function ignore(): void {}
