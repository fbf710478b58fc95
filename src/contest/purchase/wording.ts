/*
 * Turns settings, centre ids and fractions into the numbers and strings that purchase panels show,
 * and asks the live clan data about the player's post.
 */
import { NumberUtil } from '../../core/NumberUtil.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const FIRST_NAME = 500000;

/**
 * Names are text entries counted up from 500000, so centre 12 reads 500012. Number() matters for
 * an id that arrives as a string: '12' would otherwise be joined on as 50000012.
 */
export const centreName = (centerId: number): string => text(FIRST_NAME + Number(centerId));

export const industryOf = (centerId: number): number | undefined =>
  lumo.ConfigBuildingShop.GetConfig(centerId)?.IndustryId;

/**
 * An absent row or value counts as 0.
 */
export const setting = (key: string): number => Number(Config.PurchaseSystem[key]?.Value ?? 0);

/** The settings are per mille. */
export const percentOf = (key: string): number => setting(key) / 10;

/** A fraction, as "12.50%". */
export const asShare = (fraction: number): string => NumberUtil.ConvertNumberPrecent(100 * fraction);

export const inRed = (words: string) => markup`<color=#CE6C6C>${words}</color>`;

export const presides = (): boolean => lumo.ClanInfo.Position === lumo.ClanPosition.President;

export const showClan = (clanId: number): void => notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId });
