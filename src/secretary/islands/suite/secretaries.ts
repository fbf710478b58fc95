import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { DubaiSecretaryType } from '../formulas.ts';
import { green, percent } from '../wording.ts';

/** A secretary in the strip. Only one who is employed has a level, stars and an impression. */
export type SecretaryEntry = { type: number; isSelect: boolean } & (Employed | { isActive: false });

export interface Employed {
  type: number;
  isActive: true;
  level: number;
  star: number;
  exp: number;
}

const TEXT = { beforeAdditions: 726411, beforeNames: 726440 };

export const nameOf = (type: number): string => text(TEXT.beforeNames + type);
export const additionName = (type: number): string => text(TEXT.beforeAdditions + type);
export const bodyOf = (type: number, pose: number | 'Black'): string => `SecretaryType_${type}_${pose}_png`;

/** In green: so many blocks of land, or a percentage. */
export const additionFigure = (type: number, addition: number) =>
  green(`+${type === DubaiSecretaryType.TypeFour ? addition : percent(addition)}`);

export const levelRow = (SecretaryType: number, SecretaryLevel: number) =>
  lumo.GameConfig.selectOne('MapDubaiSecretaryLevel', { SecretaryType, SecretaryLevel });

export const starRow = (SecretaryType: number, SecretaryStar: number) =>
  lumo.GameConfig.selectOne('MapDubaiSecretaryStar', { SecretaryType, SecretaryStar });

/** Of a cost, only the first item counts. */
export const firstItem = (row: { NeedItem: { item?: readonly { id: number; num: number }[] } } | null | undefined) => {
  const { id = 0, num = 0 } = row?.NeedItem.item?.[0] ?? {};
  return { id, num, name: lumo.IconHelper.getItemName(id) };
};

export const itemPrice =
  ({ id, num }: { id: number; num: number }) =>
  () => ({ icon: lumo.IconHelper.getItemIcon(id), amount: num, have: lumo.BagData.GetNum(id) });

/** All who can be employed, in the order of their types. */
export function listSecretaries(): SecretaryEntry[] {
  const offered = Object.values(lumo.GameConfig.selectDict('MapDubaiSecretaryEmploy', 'SecretaryType'));
  return offered.map(({ SecretaryType: type }) => {
    const her = lumo.IslandsModel.IslandSecretaryList.find((one) => one.type === type);
    return her ? { ...her, isActive: true, isSelect: false } : { type, isActive: false, isSelect: false };
  });
}
