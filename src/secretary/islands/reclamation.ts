import { rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** What opening land takes beside money, and the permits from which it can be made. */
const MATERIAL = 9097;
export const PERMIT = 9100;

const TEXT = { question: 726051, count: 726052 };

interface Price {
  money: Map<string, number>;
  items: Map<number, number>;
}

/** How many cells a block has. */
export function cellsOf(blockId: number): number {
  const { AppConfig, Config } = lumo;
  const isPart = (cell: { MapType: unknown; BlockID: unknown }): boolean =>
    Number(cell.MapType) === AppConfig.MAP_ISLAND && Number(cell.BlockID) === blockId;
  return (Config.Map ?? []).filter(isPart).length;
}

/** Each cell costs more than the one before; null once the list of prices has run out. */
export function priceOf(blockId: number): Price | null {
  const { landCount } = lumo.IslandsModel;
  const cells = cellsOf(blockId);
  const prices = [...(lumo.Config.MapDubaiExploitPrice ?? [])].sort((a, b) => a.ExploitedNum - b.ExploitedNum);
  const rows = prices.slice(landCount, landCount + cells);
  if (!cells || rows.length < cells) return null;
  const price: Price = { money: new Map(), items: new Map() };
  const add = <Key>(to: Map<Key, number>, key: Key, amount: number): unknown =>
    to.set(key, (to.get(key) ?? 0) + amount);
  for (const { Cost } of rows) {
    const { item = [], ...money } = Cost as Record<string, number> & { item?: { id: number; num: number }[] };
    for (const [name, amount] of Object.entries(money)) add(price.money, name, Number(amount));
    for (const { id, num } of item) add(price.items, id, num);
  }
  return price;
}

/** Tells the player the price. Whoever agrees and lacks something is led to it, else `pay` follows. */
export function askForBlock(blockId: number, pay: () => void): void {
  const { IconHelper, MessageTip, MoneyEvent, MoneyManager, MoneyTypeConfig, UpManager, Utils } = lumo;
  const price = priceOf(blockId);
  if (!price) {
    MessageTip.AddMessageInfo2Tag('islandNoPrice');
    return;
  }
  let short: (() => void) | null = null;
  const parts: string[] = [];
  for (const [name, amount] of price.money) {
    const type = Utils.getRewardMoneyType(name);
    if (type === undefined || !(amount > 0)) continue;
    parts.push(Utils.getCoinIcon(type) + Utils.ConvertNumberCommon(amount));
    // Gold pays what the bound gold does not cover.
    const isPayable =
      type === MoneyTypeConfig.MTC_BINDING_GOLD
        ? MoneyManager.CheckMoney(MoneyTypeConfig.MTC_GOLD, amount)
        : MoneyManager.CheckMoney(type, amount, MoneyEvent.UnlockLand);
    if (!isPayable) {
      short = () => MoneyManager.MoneyCheck(type, amount, MoneyEvent.UnlockLand);
    }
  }
  const held = (item: number): number => lumo.BagData.GetNum(item);
  for (const [item, count] of price.items) {
    parts.push(text(TEXT.count, count) + IconHelper.getItemName(item));
    if (held(item) >= count) continue;
    short =
      item === MATERIAL
        ? () => lumo.IslandsModel.tipsCombineAptitude(held(item), count)
        : () => MessageTip.AddMessageInfo(rich('islands.itemShort', IconHelper.getItemName(item)));
  }
  const list = `<color=${lumo.UIColorTypeStr.Green}>${parts.join(text('mail.and'))}</color>`;
  UpManager.dialog(text(TEXT.question, list), (isAgreed) => {
    if (isAgreed) (short ?? pay)();
  });
}
