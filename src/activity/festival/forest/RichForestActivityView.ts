/*
 * Shows the chosen tree with its helpers, rewards and growth, and starts planting, fertilizing and
 * watering. Everything is drawn by `show` from the static state in `RichForestData`, once on
 * creation and again on each refresh event or tab choice. The choice itself lives there too,
 * because the tab, reward and watering rows work with the same data class. Taps first pass the
 * checks on the tree and the event; paid ones then go through a question and a gold check before a
 * request is sent.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { figure, notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { List } from '../../../engine/kit/List.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantTreeInfo, GPlantTreeRewardInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import { isCurrent } from '../../data/prices.ts';
import { RichForestData as Data, RichForestTreeType } from './RichForestData.ts';
import type { TreeTab } from './RichForestTabItem.ts';

const TEXT = {
  time: 717801,
  growth: 717803,
  plant: 717823,
  fertilize: 717824,
  notPlanted: 717854,
  fullyGrown: { fertilize: 717851, water: 717852 },
  ok: 732783,
  gold: 710013,
};
const NO_NOTICE = 1;
/** A tree grows from this size to its whole one. */
const SAPLING = 0.55;
/** Milliseconds, and how high the tree is by then. */
const SWAY = [
  [167, 0.95],
  [167, 0.98],
  [167, 1],
] as const;

/** A clearing with one of the player's three trees. */
export class RichForestActivityView extends BasePanel {
  declare lbl_time: Label;
  declare m_pListView: List;
  declare m_taskListView: ListBox<GPlantTreeRewardInfo>;
  declare m_helpList: List;
  declare lbl_helpers: Label;
  declare img_leaf: Image;
  declare img_plantBtn: Image;
  declare lbl_plantText: Label;
  declare lbl_plantCost: Label;
  declare growProgress: Meter;
  declare lbl_progress: Label;
  /** Holds the tree, and is as large as it has grown. */
  declare grown: Group;
  declare img_tree: Image;
  declare plantBtn: Group;
  declare fertilizeBtn: ComButton;
  declare waterBtn: ComButton;

  /**
   * The same three objects serve for the panel's whole life: `choose` changes `isSelect` in place,
   * and it has to agree with `Data.selectTreeType`.
   */
  private readonly tabs = new Collection<TreeTab>(
    [RichForestTreeType.TreeOne, RichForestTreeType.TreeTwo, RichForestTreeType.TreeThree].map((type) => {
      return { type, isSelect: type === Data.selectTreeType };
    }),
  );

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RichForest/RichForestActivityViewSkin');
  }

  /** The record of the chosen tree; missing until the details have come. */
  get treeInfo(): GPlantTreeInfo | null {
    return Data.getTreeInfo(Data.selectTreeType);
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, LanternAndLoverData, MenuBtnData, Utils } = lumo;
    const record = LanternAndLoverData.getFestivalDataByType(ActivityTyps.RichForest);
    const dates = Utils.dateSpan('yyyy.MM.dd hh:mm', record?.start_time, record?.end_time);
    this.lbl_time.text = text(TEXT.time) + dates.join('-');
    this.m_pListView.dataSource = this.tabs;
    this.askDetails();
    MenuBtnData.RefreshBtn('LanternAndLoverBtn', NO_NOTICE);

    this.tap(this.plantBtn, this.plant, { spring: true });
    this.tap(this.fertilizeBtn, this.fertilize, { spring: true });
    this.tap(this.waterBtn, this.water, { spring: true });
    this.tap(this.img_tree, this.sway);
    this.listen(this.m_pListView, List.ITEM_TAP, ({ item }) => this.choose((item as TreeTab).type));
    this.hear(ActivityCommand.RichForestView_Refresh, this.show);
    this.hear(ActivityCommand.RichForestView_ActionTree, this.sway);
    // The choice is static and would outlive the panel, so it is put back for the next opening.
    this.atEnd(() => (Data.selectTreeType = RichForestTreeType.TreeOne));
    // Draws at once from whatever the data class already holds; until the details have come, both
    // the plant button and the tree stay hidden.
    this.show();
  }

  /**
   * Only asks again; the drawing is left to the refresh event.
   */
  override onrefresh(): void {
    this.askDetails();
  }

  private askDetails(): void {
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.RichForest]);
  }

  /**
   * Both the tab flags and the shared type must be set before `show`, which reads them. The reward
   * list goes back to its top because it is about to hold another tree's rewards.
   */
  private choose(type: number): void {
    for (const tab of this.tabs.source) tab.isSelect = tab.type === type;
    Data.selectTreeType = type;
    this.m_taskListView.scroller.scrollY = 0;
    this.show();
  }

  private show(): void {
    const { treeInfo } = this;
    const type = Data.selectTreeType;
    // The tabs are changed in place, so the collection has to be told. This is done on every
    // drawing, not just after a choice, since a tab's red spot depends on growth and rewards.
    for (const tab of this.tabs.source) this.tabs.itemUpdated(tab);
    const helps = Data.getHelpInfo(type);
    this.m_helpList.dataSource = new Collection(helps);
    this.lbl_helpers.text = text(helps.length ? 'forest.helpers' : 'forest.noHelpers');
    this.img_leaf.source = `RichForest_leaf${type}_png`;
    this.img_plantBtn.source = `RichForest_PlantBtn${type}_png`;
    this.lbl_plantText.strokeColor = Data.getTextColor(type);
    // Three cases: no record shows neither button nor tree, an unplanted tree shows the button, a
    // planted one shows the tree.
    this.plantBtn.visible = treeInfo !== null && !treeInfo.is_bought;
    this.img_tree.visible = Boolean(treeInfo?.is_bought);
    // Without a record the rewards, cost and progress below keep their former content.
    if (!treeInfo) return;
    const { reward, cost, growth, growth_limit } = treeInfo;
    // Growth beyond the limit is cut off: 410 of 400 reads 400/400 and never scales the tree past
    // its full size.
    const shown = Math.min(growth, growth_limit);
    this.m_taskListView.items = reward;
    this.lbl_plantCost.text = figure(cost);
    this.growProgress.progress = [shown, growth_limit];
    this.lbl_progress.text = `${text(TEXT.growth)}${figure(shown)}/${figure(growth_limit)}`;
    this.img_tree.source = this.img_tree.visible ? `RichForest_Tree${type}_png` : '';
    // Half grown, 200 of 400, gives 0.55 + 0.45 * 0.5 = 0.775. The `Math.max` keeps a limit of 0
    // from dividing by zero. The size is set on the group and the swaying on the image inside it,
    // so neither overwrites the other.
    this.grown.scaleX = this.grown.scaleY = SAPLING + (1 - SAPLING) * (shown / Math.max(1, growth_limit));
  }

  /**
   * A new sway first removes the one still running, so quick taps restart it instead of piling up.
   * The three steps take 501 ms, and after a further 500 ms the image is put back to full scale.
   * Visibility is read again at that point, for the tree that is chosen by then.
   */
  private sway(): void {
    const tree = this.img_tree;
    Tween.removeTweens(tree);
    const swing = this.tween(tree);
    for (const [time, scaleY] of SWAY) swing.to({ scaleY }, time);
    swing.wait(500).call(() => {
      tree.scaleX = tree.scaleY = 1;
      tree.visible = Boolean(this.treeInfo?.is_bought);
    });
  }

  /** Asks first, since it costs gold. */
  private confirm(question: string, gold: number, reason: MoneyEvent, pay: () => unknown): void {
    // Nothing is paid here directly: the offer receives `check`, and `check` hands `pay` on to the
    // money manager together with the price.
    const check = () => lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, reason, pay);
    lumo.UpManager.offer(question, text(TEXT.ok), check);
  }

  private plant(): void {
    const { treeInfo } = this;
    // The order matters: `stillRuns` is more than a question, as it closes what is open and shows
    // a message once the event is over. `isCurrent` also rules out a missing record.
    if (!isCurrent(treeInfo) || !Data.stillRuns()) return;
    const { cost, type } = treeInfo;
    const question = text(TEXT.plant, figure(cost), text(TEXT.gold), Data.treeName(type));
    // The type was read at the tap, so the request is for the tree named in the question.
    this.confirm(question, cost, MoneyEvent.PlantTreeBuy, () => Data.GReqPlantTreeBuy(type));
  }

  /** The tree, if it is planted and has room to grow; otherwise the player is told. */
  private growingTree(fullyGrown: number): GPlantTreeInfo | null {
    // A missing record ends silently, and a finished event has already been reported by
    // `stillRuns`. Otherwise an unplanted tree gets one message for both buttons, while a fully
    // grown one gets the caller's own. Growth equal to the limit counts as fully grown.
    const { treeInfo } = this;
    if (!treeInfo || !Data.stillRuns()) return null;
    const { is_bought, growth, growth_limit } = treeInfo;
    if (is_bought && growth < growth_limit) return treeInfo;
    lumo.MessageTip.AddMessageInfo2Tag(is_bought ? fullyGrown : TEXT.notPlanted);
    return null;
  }

  private fertilize(): void {
    const tree = this.growingTree(TEXT.fullyGrown.fertilize);
    // `growingTree` has told the player whatever there was to tell; a record that is not current
    // ends here without a message.
    if (!isCurrent(tree)) return;
    const { type, fertilizer_times } = tree;
    // Price and gain both rise in a straight line with earlier fertilizings: a base of 10 and a
    // step of 5 make 20 after two. A missing setting counts as 0.
    const rising = (what: string): number =>
      Data.setting(`Fertilize_Base_${what}`) + Data.setting(`Fertilize_Add_${what}`) * fertilizer_times;
    const cost = rising('Gold');
    const question = text(TEXT.fertilize, figure(cost), text(TEXT.gold), Data.treeName(type), figure(rising('Growth')));
    this.confirm(question, cost, MoneyEvent.PlantTreeFertilize, () => Data.GReqPlantTreeFertilizer(type));
  }

  private water(): void {
    // The chosen tree must be able to grow, because the watering request names it as the player's
    // own tree that grows along.
    if (this.growingTree(TEXT.fullyGrown.water)) notify(lumo.ActivityCommand.RichForestWaterView);
  }
}
