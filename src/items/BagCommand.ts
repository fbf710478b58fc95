import type { BriefcaseRecord } from '../../data/schema/messages.d.ts';
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, notify, rich, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GPanel } from '../ui/panel/GPanel.ts';
import type { UseRecord } from './BagData.ts';
import type { FruitPrizes } from './prizes/FruitRollerItemList.ts';
import type { Award } from './prizes/PrizeRow.ts';
import type { RandomPrize } from './prizes/RandomItemRender.ts';

const TITLE = {
  bag: 213,
  bagTab: 730101,
  use: 730103,
  briefcase: 731800,
  record: 731802,
  awards: 731804,
  prizes: 731881,
  levelGift: 731900,
  intro: 509062,
  notice: 720153,
};
const BUY_IT = 711206;
const TO_THE_MALL = 720255;
const NOTHING_TO_USE = 730123;

const popup = (view: GPanel, title: number): void => lumo.UpManager.popView(view, text(title));
const small = (view: GPanel, title: number): void => lumo.UpManager.popSmallView(view, text(title));

/** Opens the bag, the use of an item, the briefcases and the lists of what was won. */
export class BagCommand extends FeatureCommand {
  static readonly BAG = this.answers('bag', () =>
    lumo.UpManager.tabOneView(text(TITLE.bag), text(TITLE.bagTab), 'BagItemPanel'),
  );
  static readonly ITEM_USE = this.answers('itemUse', (use: UseRecord) => {
    const { BagData, MessageTip } = lumo;
    if (BagData.GetOptimizeNum(use) > 0) small(new lumo.ItemUsePanel(use), TITLE.use);
    else if (BagData.GetNum(use.item_id, use.expire_time) > 0) MessageTip.AddMessageError(text('bag.staffIsFull'));
    else offerToBuy(use.item_id);
  });
  static readonly OpenBriefcase = this.answers('OpenBriefcase', () =>
    popup(new lumo.OpenBriefcasePanel(), TITLE.briefcase),
  );
  static readonly BriefcaseAwardPanel = this.answers('BriefcaseAwardPanel', (awards: readonly Award[]) =>
    popup(new lumo.BriefcaseGetAward(awards), TITLE.awards),
  );
  static readonly OpenBriefcaseRecordPanel = this.answers('OpenBriefcaseRecordPanel', (records: BriefcaseRecord[]) =>
    popup(new lumo.OpenBriefcaseRecord(records), TITLE.record),
  );
  static readonly OpenBriefcaseIntro = this.answers('OpenBriefcaseIntro', () =>
    small(new lumo.OpenBriefcaseIntroPanel(), TITLE.intro),
  );
  static readonly ShowRandomItemList = this.answers('ShowRandomItemList', (prizes: readonly RandomPrize[]) =>
    popup(new lumo.ShowRandomItemList(prizes), TITLE.prizes),
  );
  static readonly ShowRandomItemList_SmallView = this.answers(
    'ShowRandomItemList_SmallView',
    (prizes: readonly RandomPrize[]) => small(new lumo.ShowRandomItemList(prizes), TITLE.prizes),
  );
  static readonly FruitRollerItemList_SmallView = this.answers('FruitRollerItemList_SmallView', (prizes: FruitPrizes) =>
    small(new lumo.FruitRollerItemList(prizes), TITLE.prizes),
  );
  static readonly CompanyLevelGift = this.answers('CompanyLevelGift', (itemId: number) =>
    small(new lumo.CompanyLevelGift(itemId), TITLE.levelGift),
  );

  static readonly REFRESH_LIST = note('REFRESH_LIST');
  /** A list of prizes has closed. */
  static readonly OpenBriefcase_Refresh = note('OpenBriefcase_Refresh');
}

function offerToBuy(id: number): void {
  if (!lumo.MallData.canBuy(id)) return lumo.MessageTip.AddMessageError(text(NOTHING_TO_USE));
  lumo.UpManager.offer(
    rich(BUY_IT, lumo.IconHelper.getItemName(id)),
    text(TO_THE_MALL),
    () => notify(lumo.MallCommand.MALL_BUYTOOL, { id }),
    text(TITLE.notice),
  );
}
