/*
 * Builds the table from the names that code uses to the keys of the catalogue. A key stands under
 * itself unless `others` renames it, and then under the new name alone: `Mammon` is found as
 * `Eff_Mammon`.
 */
import { effects } from './effectCatalogue.ts';

/** Effects that code knows by another name than the catalogue. */
const others = {
  Eff_WhiteCard: 'Eff_Card1',
  Eff_GreenCard: 'Eff_Card2',
  Eff_GoldCard: 'Eff_Card3',
  Eff_BlackCard: 'Eff_Card4',
  Eff_ColoursCard: 'Eff_Card5',
  Eff_Firework_0: 'Eff_Firework0',
  Eff_Firework_1: 'Eff_Firework1',
  Eff_Firework_2: 'Eff_Firework2',
  Eff_NewYearGift_Light: 'Eff_NewYearGiftLight',
  Eff_Mammon: 'Mammon',
  Eff_HorseLamp: 'HorseLamp',
  Eff_ShwedagonPagoda: 'Eff_Shwedagon_Pagoda',
} as const;

type Others = typeof others;
type Renamed = Others[keyof Others];
/**
 * Repeats for the compiler what `own` does at run time, so both must change together.
 */
type Names = { readonly [Key in keyof typeof effects as Exclude<Key, Renamed>]: Key } & Others;

const renamed = new Set<string>(Object.values(others));
const own = Object.keys(effects).filter((key) => !renamed.has(key));

/** The names of all sprite effects. */
export const ImageEffectType = { ...Object.fromEntries(own.map((key) => [key, key])), ...others } as Names;
