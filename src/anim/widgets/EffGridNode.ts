/*
 * Plays a list of shop rows one after another and then the line with the expected income. SetData
 * fills everything, stores the finished look and folds the panel up; play unfolds the background,
 * then lets each row start the next, and the last one brings in the bottom part. SpeedEffect drops
 * all this and goes back to the stored look, so SetData has to come first.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { Tween } from '../../engine/time/Tween.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { EffPreIncome } from './EffPreIncome.ts';
import type { EffShopItem, ShopRow } from './EffShopItem.ts';

/** By the number of rows that the state shows. */
const SCROLLER_HEIGHTS = [0, 220, 398, 460, 620];

/** The shops that an event touched, and beneath them what it does to the expected income. */
export class EffGridNode extends CComponent {
  declare m_pListView: List;
  declare scroller: Scroller;
  declare bgImage: Image;
  declare bottomImage: Image;
  declare effprelncome: EffPreIncome;

  /** Lets the effect show its button. */
  showBtnAnim: (() => unknown) | null = null;
  stateMap: ViewStates = {};

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffGridNodeSkin');
    // Every row plays, also those that are out of view.
    this.m_pListView.virtual = false;
  }

  SetData(record: { shop_list: ShopRow[]; cur_exp_income: number; old_exp_income: number }): void {
    const { shop_list, cur_exp_income, old_exp_income } = record;
    this.validateNow();
    this.m_pListView.rowClass = lumo.EffShopItem;
    this.m_pListView.dataSource = shop_list;
    this.effprelncome.SetData({ add: cur_exp_income - old_exp_income, lastAdd: old_exp_income });
    this.stateMap = {};
    // Has to be stored before the next two lines fold the panel, or SpeedEffect would return to a
    // folded one.
    lumo.Utils.saveViewState(this.stateMap, this);
    this.bottomImage.alpha = 0;
    this.bgImage.scaleY = 0;
  }

  private get rows(): EffShopItem[] {
    return this.m_pListView.visibleRows as EffShopItem[];
  }

  /** How many rows the state has room for. */
  private get room(): number {
    // The state "s_3" gives 3; a name without a number behind the prefix gives 0.
    return Number(this.currentState.slice('s_'.length)) || 0;
  }

  play(): void {
    this.bgImage.scaleY = 0.019;
    Tween.get(this.bgImage).to({ scaleY: 0.038 }, 42).to({ scaleY: 1 }, 167).call(this.playRows, this);
  }

  private playRows(): void {
    const { rows } = this;
    // With room for 3 and 5 rows, last is 2: rows 0 and 1 start their successors, row 2 closes the
    // panel, and rows 3 and 4 appear without playing. With room for 4 and only 3 rows, last is 2
    // as well.
    const last = Math.min(this.room, rows.length) - 1;
    rows.forEach((row, i) => {
      if (i < last) row.callNext = () => rows[i + 1].play();
      else if (i === last) row.nextAnim = () => this.close();
      else row.canVisibel();
    });
    rows[0]?.play();
  }

  private close(): void {
    Tween.get(this.bottomImage)
      .to({ alpha: 1 }, 167)
      .call(() => {
        this.effprelncome.play();
        this.showBtnAnim?.();
      });
  }

  SpeedEffect(): void {
    this.effprelncome.SpeedEffect();
    lumo.Utils.resetViewState(this.stateMap, this);
    // Set after the reset, so that this height is the one that stays.
    this.scroller.height = SCROLLER_HEIGHTS[this.room];
    for (const row of this.rows) row.SpeedEffect();
  }
}
