/*
 * Lists the goods of Config.ClanBattleStore and shows the score that pays for them. Each table row
 * becomes a BattleGood, which a list row draws and which a tap hands whole to the exchange popup.
 * The score label is redrawn through onrefresh(), called on creation, on the shop's refresh
 * command and when missing battle information arrives.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ClanBattleModel } from './ClanBattleModel.ts';

const TEXT = { score: 732552, itemNames: 900000 };

export interface BattleGood {
  type: number;
  /** One unit. */
  item: { id: number; num: number };
  /**
   * What one unit costs in the battle's score.
   */
  price: number;
}

/** What the battle's score buys. */
export class ClanBattle_ShopView extends BasePanel {
  declare lblScore: Label;
  declare goods: ListBox<BattleGood>;

  constructor() {
    super();
    this.initApp('clan/ClanBattle/ClanBattle_ShopSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.goods.rowClass = ClanBattle_ShopItem;
    // The first entry of Goods.item stands for the whole good; further entries are not read.
    this.goods.items = Object.values(Config.ClanBattleStore).map(({ Type, Goods, NeedPoint }) => ({
      type: Type,
      item: Goods.item[0],
      price: NeedPoint,
    }));
    this.goods.onItemTap((good) => notify(lumo.ClanCommand.ClanBattleExchangeView, good));
    this.hear(lumo.ClanCommand.refresh_ClanBattle_ShopView, this.onrefresh);
    // Who comes by the team's tab may not have heard his score yet.
    if (!ClanBattleModel.clanBattleState)
      ClanBattleModel.getClanCompetitionInfo().for(this, { shows: () => this.onrefresh() });
    this.onrefresh();
  }

  override onrefresh(): void {
    const { clanBattleState, my_score } = ClanBattleModel;
    // An unknown state leaves the label empty, so an unheard score isn't shown as a real number.
    this.lblScore.text = clanBattleState ? text(TEXT.score) + my_score : '';
  }
}

export class ClanBattle_ShopItem extends ListItemRenderer<BattleGood> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblPrice: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanBattle/ClanBattle_ShopItem');
  }

  protected override dataChanged(): void {
    // A row without data keeps what it showed.
    if (!this.data) return;
    const { item, price } = this.data;
    this.lblName.text = text(TEXT.itemNames + item.id);
    this.icon.setItemId(item.id);
    this.icon.setBgVisible(false);
    this.icon.setNum(lumo.Utils.ConvertNumberCommon(item.num));
    this.lblPrice.text = lumo.Utils.ConvertNumberCommon(price);
  }
}
