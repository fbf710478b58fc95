/** A reward by what it is: the key of a money, or the id of an item. */
export type RewardMap = Record<string, number>;

type Items = readonly { id?: number; num?: number }[] | Record<string, number>;

const MONEY_ICONS: Record<string, string | undefined> = {
  gold: 'FCommon_Gold_png',
  silver: 'FCommon_Silver_png',
  cash: 'FCommon_Cash_png',
  bindingGold: 'FCommon_BindingGold_png',
};

export const moneyIcon = (key: string): string | undefined => MONEY_ICONS[key];

/** Puts the items of a table's reward beside its money. Tables list them in either of two ways. */
export function flatten(reward: unknown): RewardMap {
  const { item = [], ...money } = (reward && typeof reward === 'object' ? reward : {}) as { item?: Items };
  const items = Array.isArray(item) ? Object.fromEntries(item.map(({ id, num }) => [id, num])) : item;
  return { ...money, ...items };
}
