/*
 * Shows the whole activity, one round at a time: a tab picks the round, and its times, treasures
 * and gift bags are filled in from TimelimitIndianaData. The panel keeps just the number of the
 * round and looks the rest up when needed, so a refresh finds the latest spending. What a tap on a
 * treasure opens depends on whether its round is running, still to come or over.
 */
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../../../core/words.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { Collection } from '../../../../engine/kit/Collection.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { List } from '../../../../engine/kit/List.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResItemInfo } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import type { ExtraRewardList } from './ExtraRewardList.ts';
import { span } from './wording.ts';

const ABOUT = 716802;

/** All rounds: their times, their treasures and their gift bags. */
export class IndianaInfoPanel extends BasePanel {
  declare lbl_activity_time: Label;
  declare lbl_activity_info: Rich;
  declare tb_rounds: List;
  declare list_Indiana: ListBox<GResItemInfo>;
  declare lbl_round_time: Label;
  declare cp_extraReward: ExtraRewardList;
  declare btn_desc: DisplayObject;

  /**
   * 0 stands for no round shown yet, so the first call of showRound is not taken for a repeat.
   */
  private round = 0;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/TimelimitIndiana/IndianaInfoPanel');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, TimelimitIndianaData: data } = lumo;
    this.lbl_activity_time.text = span(data.startTime ?? 0, data.endTime);
    this.lbl_activity_info.text = text(ABOUT);
    // The store is indexed by round number and may have empty places, which must not become tabs.
    const rounds = data.rounds.filter((one) => one !== undefined).map(({ round }) => round);
    this.tb_rounds.rowClass = lumo.TabRoundsItem;
    this.tb_rounds.dataSource = new Collection(rounds);
    this.listen(this.tb_rounds, List.ITEM_TAP, ({ item }) => this.showRound(item as number));
    this.list_Indiana.onItemTap((treasure) => this.openTreasure(treasure));
    this.tap(this.btn_desc, () => notify(ActivityCommand.IndianaDescribe), { spring: true });
    this.hear(ActivityCommand.IndianaCostRefresh, () => this.onrefresh());
    // Comes last, since it needs the tabs and their data. With no round running it falls back to
    // the first.
    this.showRound(data.getCurRound() || 1);
  }

  override onrefresh(): void {
    this.cp_extraReward.setCurCost(lumo.TimelimitIndianaData.rounds[this.round]?.useMoney ?? 0);
  }

  private showRound(number: number): void {
    const round = lumo.TimelimitIndianaData.rounds[number];
    // A round that is unknown or already shown changes nothing, so tapping the same tab again does
    // not reset the lists.
    if (!round || number === this.round) return;
    this.round = number;
    this.tb_rounds.selectedItem = number;
    this.lbl_round_time.text = span(round.startTime, round.endTime);
    this.list_Indiana.items = [...round.itemInfos];
    this.cp_extraReward.setExtraListData(round.giftBags);
    this.onrefresh();
  }

  /**
   * If round 2 is running, a treasure of round 2 opens its shares, one of round 3, whose start
   * lies ahead, shows just the item, and one of round 1 has its details fetched. The running round
   * is tested first, whatever its start time says.
   */
  private openTreasure({ key, itemId }: GResItemInfo): void {
    const { TimelimitIndianaData: data, ActivityCommand, Utils } = lumo;
    if (this.round === data.getCurRound()) notify(ActivityCommand.ChangeToDetailPanel, key);
    else if (data.rounds[this.round]!.startTime > Utils.getServerTime()) {
      notify(ActivityCommand.AwardItemInfo, { itemId, itemType: ActivityRewardType.Item });
    } else data.getItemDetailInfo(this.round, key);
  }
}
