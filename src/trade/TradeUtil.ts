import { Config } from '../core/tables/Config.ts';
import { Utils } from '../core/Utils.ts';
import { text } from '../core/words.ts';
import { speedOf } from './voyage.ts';

const SPEED_CLASS = 105350;
const NO_SPEED_CLASS = 105355;
const HOUR = 3600;

/** What the trade's tables say of boats and the warehouse. */
export class TradeUtil {
  /** Boat ids run from 1 to this. */
  static GetBoatMaxNumber(): number {
    return Object.keys(Config.TradeBoat).length;
  }

  /** Distance a second. */
  static GetBoatVelocityNumber(boatId: number, goods: number): number {
    return speedOf(Config.TradeBoat[boatId], goods);
  }

  /** Distance an hour, to be shown. */
  static GetBoatVelocity(boatId: number, goods: number): string {
    return Utils.ConvertNumberCommon(HOUR * TradeUtil.GetBoatVelocityNumber(boatId, goods));
  }

  static GetBoatVelocityName(boatId: number, goods: number): string {
    const speed = TradeUtil.GetBoatVelocityNumber(boatId, goods);
    const row = Object.values(Config.TradeBoatSpeed).find((one) => one.MinSpeed <= speed && speed <= one.TopSpeed);
    return text(row ? SPEED_CLASS + row.TypeId : NO_SPEED_CLASS);
  }

  static GetTradeStoreLevelLimit(): number {
    return Object.keys(Config.TradeWarehouse).length;
  }

  /** The one harbour that has the player's warehouse. */
  static GetStoreHarbour(): number {
    return Number(Config.System.Trade_Warehouse_Harbour.Value);
  }
}
