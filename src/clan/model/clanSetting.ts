/*
 * Reads a number from the clan system table; missing keys give 0.
 */
import { Config } from '../../core/tables/Config.ts';

export const clanSetting = (key: string): number => Number(Config.ClanSystem[key]?.Value ?? 0);
