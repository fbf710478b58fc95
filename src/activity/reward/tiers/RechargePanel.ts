import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { type Note, rich } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { ActivityReItem } from '../../awards/ActivityReItem.ts';
import type { FestivalTier } from './ActRechargeItem.ts';

const PERIOD = 744301;
const USED = 2;

/** What all the records of these activities have; each names its tiers in its own way. */
interface Period {
  start_time: number;
  end_time: number;
}

/** A page of the festival hub: tiers of something that is counted while the activity runs. */
export class RechargePanel extends BasePanel {
  declare img_bg: Image;
  declare label_time: Rich;
  declare label_content: Rich;
  declare itemList: ListBox<FestivalTier>;
  /** Under the road, where there is one. */
  declare land?: Image;
  /** What goes for all the tiers. */
  declare descGroup: Group;

  /** The activity, which an heir names. */
  showType: number = ActivityTyps.CompanyGift;
  /** Deeds are stops on a road, and recharges fill shelves. */
  protected readonly countsDeeds: boolean = true;
  /** The text under the dates; 0 for none. */
  protected content = 0;

  constructor(viewData?: unknown, skin = 'RechargePanelSkin') {
    super(viewData);
    this.initApp(`activity/LanternAndLover/${skin}`);
  }

  // ── For an heir to say ──

  /** The tiers as they stand. */
  getListData(): FestivalTier[] {
    return [];
  }

  getItemRenderer(): new () => InstanceType<typeof lumo.ActRechargeItem> {
    return lumo.ActRechargeItem;
  }

  /** The notification after which it is drawn anew. */
  protected refreshName(): Note {
    return lumo.ActivityCommand.Recharge3_Refresh;
  }

  protected backdrop(): string {
    return `FActivity_recharge_${this.showType}_png`;
  }

  // ── The page ──

  /** The last record that the server has sent. */
  get festivalData(): Period | undefined {
    return lumo.LanternAndLoverData.getOtherDataByType(this.showType) as Period | undefined;
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityData, DotUtils } = lumo;
    DotUtils.sendActivityDot(ActivityData.getIndexByType(this.showType), USED);
    this.itemList.rowClass = this.getItemRenderer();
    if (this.land) this.land.visible = this.countsDeeds;
    this.listen(this.itemList, TouchEvent.TAP, ({ target }) => this.isActivityReItemChild(target)?.explain());
    this.hear(this.refreshName(), this.showTiers);
    this.onrefresh();
  }

  initView(): void {
    const { festivalData: period } = this;
    this.img_bg.source = this.backdrop();
    this.label_time.text = period
      ? rich(PERIOD, ...lumo.Utils.dateSpan('MM.dd hh:mm', period.start_time, period.end_time))
      : '';
    if (this.content) this.label_content.text = rich(this.content);
  }

  protected showTiers(): void {
    this.initView();
    this.itemList.items = this.getListData();
  }

  /** The player may come back from what is counted here. */
  override onrefresh(): void {
    this.showTiers();
    lumo.ActivityData.getActivityDetailedInfo([this.showType]).for(this, { shows: () => this.showTiers() });
  }

  /** The reward's icon that this is, or lies in. */
  isActivityReItemChild(touched: DisplayObject | null): ActivityReItem | null {
    return lumo.ActivityReItem.around(touched);
  }
}

/** Adds to each tier what its row needs of the whole. */
export function tiersOf<Tier extends { condition: number }>(
  tiers: readonly Tier[],
  spend_sum: number,
  act_type: number,
): (Tier & { spend_sum: number; act_type: number; all_condition: number })[] {
  let before = 0;
  return tiers.map((tier) => {
    const all_condition = before;
    before += tier.condition;
    return { ...tier, spend_sum, act_type, all_condition };
  });
}
