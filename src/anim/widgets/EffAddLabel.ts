import { lumo } from '../../lumo.ts';
import { IEffectType } from '../celebration/IEffectType.ts';

export enum EffLabelType {
  /** A bonus line, shown as it is. */
  Normal = 1,
  /** The expected income: the old figure and the rise, joined by "+". */
  Income = 2,
}

export type EffLabel = [text: string, type: EffLabelType];

/** Collects the lines that tell of a higher income, and shows them together once no celebration is in the way. */
export class EffAddLabel {
  static m_pQueue: EffLabel[] = [];
  /** While a result is being celebrated, lines are only collected. */
  static IsLock = false;
  static isRunning = true;

  static AddMessage(text: string, type = EffLabelType.Normal): void {
    EffAddLabel.m_pQueue.push([text, type]);
  }

  static startEffect(): void {
    if (EffAddLabel.IsLock || !EffAddLabel.m_pQueue.length) return;
    // The list belongs to the effect from now on.
    const batch = EffAddLabel.m_pQueue;
    EffAddLabel.m_pQueue = [];
    lumo.EffectManager.startupEffect(IEffectType.ExpIncome, batch);
  }

  static removeEffect(): void {
    EffAddLabel.m_pQueue = [];
  }
}
