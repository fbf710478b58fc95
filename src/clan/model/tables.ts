/*
 * Looks up rows of the clan tables by the numbers the game works with. A pair of keys goes through
 * GameConfig.selectOne, and a null result is turned into undefined.
 */
import { Config, type Row } from '../../core/tables/Config.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';

const DONATED_GOLD = [100, 500, 1000, 5000];

export class ConfigClanDonate {
  /** The four steps count from 1. */
  static GetConfigById(id: number): Row<'ClanDonate'> | undefined {
    // The table is keyed by the amount, not by the step: id 3 reads place 2 of the list and so the
    // row 1000.
    return Config.ClanDonate[DONATED_GOLD[id - 1]];
  }
}

export class ConfigGroupPurchaseScore {
  static GetConfigByKey(type: number, seat: number): Row<'GroupPurchaseScore'> | undefined {
    return GameConfig.selectOne('GroupPurchaseScore', { GroupPurchase: type, Number: seat }) ?? undefined;
  }
}

export class ConfigClanPve {
  static GetConfigByKey(type: number, mission: number): Row<'ClanPve'> | undefined {
    return GameConfig.selectOne('ClanPve', { Type: type, Mission: mission }) ?? undefined;
  }
}

export class ConfigClanGve {
  static GetConfigByKey(level: number, mission: number): Row<'ClanGve'> | undefined {
    return GameConfig.selectOne('ClanGve', { Level: level, Mission: mission }) ?? undefined;
  }

  static GetLevelNpcNum(level: number): number {
    // Counts the rows of that level; Number lets a level stored as text match too.
    return Config.ClanGve.filter(({ Level }) => Number(Level) === level).length;
  }
}
