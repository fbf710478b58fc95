import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import type { Row } from '../../../../core/tables/Config.ts';
import { notify, text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { Prize } from '../OfferRow.ts';

const { MTC_CASH, MTC_SILVER, MTC_BINDING_GOLD } = MoneyTypeConfig;
const TEXT = { noContent: 10003, bagIsFull: 10000012, carportIsFull: 710106, toCarport: 710107, money: 710010 };

export interface PackPrize extends Prize {
  /** Only for a while. */
  isExtra?: boolean;
  stage: number;
}

type PackContent = Row<'BuyGift'>['Content'];

/** What a pack holds, money first. Its cars go by the words of the pack. */
export function prizesOf(stage: number, content: PackContent, car: { title: number; content: number }): PackPrize[] {
  const { IconHelper, Utils } = lumo;
  const { Coin, Car, Item } = ActivityRewardType;
  const money: [number, number | undefined][] = [
    [MTC_BINDING_GOLD, content.bindingGold],
    [MTC_CASH, content.cash],
    [MTC_SILVER, content.silver],
  ];
  return [
    ...money.flatMap(([itemId, amount]) =>
      amount
        ? {
            stage,
            itemId,
            type: Coin,
            title: text(TEXT.money + itemId),
            amount: Utils.ConvertNumberCommon(amount),
            content: '',
          }
        : [],
    ),
    ...Object.values(content.car ?? {}).map(({ id }) => {
      return { stage, itemId: id, type: Car, title: text(car.title), content: text(car.content) };
    }),
    ...Object.values(content.item ?? {}).map(({ id, num }) => {
      return {
        stage,
        itemId: id,
        type: Item,
        title: IconHelper.getItemName(id),
        amount: `×${num}`,
        content: IconHelper.getItemDesc(id),
      };
    }),
  ];
}

/** Whether bag and carport take what a pack holds; if not, the player is told. */
export function hasRoomFor(content: PackContent | undefined): boolean {
  const { BagData, CarModule, MessageTip, RoleCommand, UpManager } = lumo;
  if (!content) {
    MessageTip.AddMessageError2Tag(TEXT.noContent);
    return false;
  }
  const [items, cars] = [content.item, content.car].map((things) => Object.keys(things ?? {}).length);
  // Both may be more than full already, which does not matter to a pack without any of that kind.
  if (items && items + BagData.GetItemCount() > BagData.GetItemLimit()) {
    MessageTip.AddMessageError2Tag(TEXT.bagIsFull);
    return false;
  }
  if (!cars || cars <= CarModule.getRemainPackingNum()) return true;
  UpManager.offer(text(TEXT.carportIsFull), text(TEXT.toCarport), () => notify(RoleCommand.ROLE_CARINFO));
  return false;
}
