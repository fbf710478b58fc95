/*
 * Lets the player pick a number of units of one good, see the total and exchange it. The good
 * arrives as viewData; the score comes from ClanBattleModel, and offer() turns it into the
 * slider's limits. The slider's callback and offer() both end in showTotal(), which writes the
 * total, its colours and the tip.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { BattleGood } from './ClanBattle_ShopView.ts';
import { ClanBattleModel } from './ClanBattleModel.ts';

const TEXT = { total: 732553, itemNames: 900000, itemDescriptions: 910000 };
const [AFFORDABLE, TOO_DEAR] = [0xffffff, 0xff0000];

/** How many units of one good to take. */
export class ClanBattle_ShopExchangeView extends BasePanel<BattleGood> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblDescription: Label;
  declare slider: SelectProgress;
  declare lblTotal: Label;
  declare totalPlate: Image;
  declare btnExchange: ComButton;

  constructor(good: BattleGood) {
    super(good);
    this.initApp('clan/ClanBattle/ClanBattle_ShopExchangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { type, item } = this.viewData;
    this.icon.setItemId(item.id);
    this.icon.setNum(item.num);
    this.lblName.text = text(TEXT.itemNames + item.id);
    this.lblDescription.text = text(TEXT.itemDescriptions + item.id);
    // showTotal() writes the tip instead.
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(() => this.showTotal());
    this.offer();
    // The shop may have failed to hear the score.
    if (!ClanBattleModel.clanBattleState)
      ClanBattleModel.getClanCompetitionInfo().for(this, { shows: () => this.offer() });
    this.tap(this.btnExchange, () => {
      ClanBattleModel.exchangeItem(type, this.slider.getValue());
      lumo.UpManager.history();
    });
  }

  private offer(): void {
    const most = Math.floor(ClanBattleModel.my_score / this.viewData.price);
    // At a price of 40, a score of 100 gives most = 2 and a range of 1 to 2, while 30 gives 0 to
    // 0, so the slider isn't offered a unit that is too dear.
    this.slider.offer(Math.min(1, most), most, 1);
    this.showTotal();
  }

  private showTotal(): void {
    const { price } = this.viewData;
    const units = this.slider.getValue();
    // One unit's price decides, not the total: with nothing affordable the total is that of 0
    // units, which would otherwise pass as cheap enough.
    const isTooDear = price > ClanBattleModel.my_score;
    this.lblTotal.text = text(TEXT.total) + units * price;
    this.lblTotal.textColor = isTooDear ? TOO_DEAR : AFFORDABLE;
    // Red would drown in the dark plate.
    this.totalPlate.source = isTooDear ? 'FCommon_ListItemBg_png' : 'FCommon_Toast_png';
    this.slider.setTipText(String(units));
  }
}
