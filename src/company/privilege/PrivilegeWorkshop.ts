import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { PrivilegeCards } from './PrivilegeCards.ts';
import { type CardChoice, lookOfResult } from './PrivilegeChangeItem.ts';

export type CardRow = Row<'PreciousCard'>;
export type CardWish = { index?: number; cardId?: number } | undefined;

/** So many of an item and so much silver make the result. */
export interface CardRecipe {
  item: number;
  count: number;
  silver: number;
  result: number;
}

const TEXT = {
  size: 741741,
  buildCost: 741742,
  drawingUse: 741743,
  lasts: 741751,
  cardUses: [741752, 741753, 741754],
  tooFew: 741766,
};
const CELLS_PER_BLOCK = 12;

/** What the exchange and the compose tab share: a row of results to choose from, the cost, and the button. */
export abstract class PrivilegeWorkshop extends BasePanel<CardWish> {
  declare lblTitle: Label;
  declare choices: ListBox<CardChoice>;
  declare imgCost: Image;
  declare lblCostName: Label;
  declare lblCostCount: Label;
  declare lblSilver: Label;
  declare imgResult: Image;
  declare imgDrawing: Image;
  declare lblResultName: Label;
  declare lblFacts: Rich;
  declare lblDescription: Label;
  declare btnMake: ComButton;

  private chosen: CardRow | undefined;
  private followed: CardWish;

  constructor(wish?: CardWish) {
    super(wish);
    this.initApp('role/Privilege/RolePrivilegeChangeSkin');
  }

  protected abstract get rows(): CardRow[];

  protected abstract recipeOf(row: CardRow): CardRecipe;

  /** Whether the view was opened for this row of this tab. */
  protected abstract isWished(row: CardRow, wish: NonNullable<CardWish>): boolean;

  protected abstract make(row: CardRow): void;

  override onCreate(): void {
    super.onCreate();
    this.choices.onItemTap((_, place) => {
      this.chosen = this.rows[place];
      this.onrefresh();
    });
    this.tap(this.btnMake, this.onMake);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.atEnd(() => letGo('items'));
    this.onrefresh();
  }

  override onrefresh(): void {
    const { rows, viewData: wish } = this;
    if (wish && wish !== this.followed) this.chosen = rows.findLast((row) => this.isWished(row, wish)) ?? this.chosen;
    this.followed = wish;
    this.chosen ??= rows.at(0);
    this.choices.items = rows.map((row) => ({ result: this.recipeOf(row).result, isChosen: row === this.chosen }));
    if (!this.chosen) return;
    const recipe = this.recipeOf(this.chosen);
    this.showCost(recipe);
    this.showResult(recipe.result);
  }

  private showCost({ item, count, silver }: CardRecipe): void {
    const { IconHelper } = lumo;
    const held = lumo.BagData.GetNum(item);
    this.imgCost.source = IconHelper.getItemIcon(item);
    this.lblCostName.text = text('privilege.cost', IconHelper.getItemName(item), count);
    this.lblCostCount.text = `${held}/${count}`;
    this.lblCostCount.textColor = held < count ? colours.unmet : colours.met;
    this.lblSilver.text = lumo.Utils.currencyForamt(silver);
    this.lblSilver.textColor = lumo.RoleData.Silver < silver ? colours.unmet : colours.text;
    this.btnMake.gray = held < count;
  }

  private showResult(item: number): void {
    const { picture, name, isDrawing } = lookOfResult(item);
    const facts = isDrawing ? buildingFacts(PrivilegeCards.buildingOf(item)) : cardFacts(item);
    this.imgResult.source = picture;
    this.imgDrawing.visible = isDrawing;
    this.lblResultName.text = name;
    this.lblFacts.text = facts.map((fact) => `· ${fact}`).join('\n');
    this.lblDescription.text = lumo.IconHelper.getItemDesc(item);
  }

  private onMake(): void {
    if (!this.chosen) return;
    const { item, count, silver } = this.recipeOf(this.chosen);
    if (lumo.BagData.GetNum(item) >= count) {
      if (lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, silver)) this.make(this.chosen);
    } else if (lumo.MallData.canBuy(item)) {
      notify(lumo.MallCommand.MALL_BUYTOOL, { id: item });
    } else {
      lumo.MessageTip.AddMessageError(rich(TEXT.tooFew, lumo.IconHelper.getItemName(item)));
    }
  }
}

function cardFacts(card: number): string[] {
  const lasts = lumo.Utils.formatTime3(Config.PreciousCard[card]?.Time ?? 0);
  return [rich(TEXT.lasts, lasts), ...TEXT.cardUses.map((use) => text(use))];
}

function buildingFacts(type: number): string[] {
  const { Utils } = lumo;
  const blocks = (lumo.ConfigBuildingSize.GetConfigByShopId(type).at(0)?.SizeWidth ?? 0) / CELLS_PER_BLOCK;
  const cash = Utils.ConvertNumberCommon(Config.BuildingPublic[type]?.BuildNeedCash ?? 0);
  return [
    rich(TEXT.size, text('privilege.blocks', blocks, blocks)),
    rich(TEXT.buildCost, markup(Utils.getRichCash() + cash)),
    text(TEXT.drawingUse),
  ];
}
