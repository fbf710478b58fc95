/*
 * Runs a popup panel whose main button opens and closes a block of SelectTags, some for the order
 * and some for filters. The owner supplies entries through setFilterDatas, may register a
 * listener, and reads the result with getCurrentFilter once that listener is told of the closing.
 * Choices live in the tags themselves, not here; the box finds a tag by a name made of its kind
 * and index. Tags report their taps to the box, which closes the other lists so that they do not
 * overlap.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { GPanel } from '../panel/GPanel.ts';
import type { CCButton } from '../controls/CCButton.ts';
import type { SelectTag, TagEntry } from './SelectTag.ts';
import { FilterBoxType } from '../sharedEnums.ts';

interface TagChoice {
  data: TagEntry[];
  index: number;
}

/** Tags for the order and tags for the filters behind one button. */
export class FilterBox extends GPanel {
  declare Group_Order: Group;
  declare Group_Filter: Group;
  declare Group_Content: Group;
  declare Btn_Main: CCButton;
  declare Btn_Reset: ComButton;

  /**
   * Whether Group_Content is open. openOrClose flips it, so it has to agree with the group's
   * visibility from the start; onCreate hides the group for that reason.
   */
  m_pIsShow = false;
  /** The last tap was on a tag: it must not close what it opened. */
  m_pIsShowTag = false;
  m_pObj: unknown = null;
  m_pListener: (() => unknown) | null = null;

  constructor() {
    super();
    this.initCom('filter/FilterBoxSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const events = lumo.EventManager;
    events.addTouchTapListener(this, this, this.onBoxTap);
    events.addScaleListener(this.Btn_Main, 0.9, this, this.openOrClose);
    events.addTouchTapListener(this.Btn_Reset, this, () => {
      // Goes through the tag's setter, so the header row is redrawn and a select listener is told,
      // even for tags already at 0. The box stays open.
      for (const tag of this.tags) tag.selectIndex = 0;
    });
    this.Btn_Reset.setText(this.lan?.[202001] ?? '');
    this.Group_Content.visible = false;
  }

  private get tags(): SelectTag[] {
    return [...this.Group_Order.children, ...this.Group_Filter.children] as SelectTag[];
  }

  private tagNamed(type: FilterBoxType, index: number): SelectTag | null {
    // Makes names such as "order0" and "filter2". They are given out in setFilterDatas, and a
    // lookup by name still works after the children have been put in another order.
    const [group, name] = type === FilterBoxType.ORDER ? [this.Group_Order, 'order'] : [this.Group_Filter, 'filter'];
    return group.getChildByName(name + index) as SelectTag | null;
  }

  setFilterDatas(data: { order: readonly TagChoice[]; filter: readonly TagChoice[] }): void {
    const fill = (group: Group, name: string, choices: readonly TagChoice[]): void => {
      const tags = [...group.children] as SelectTag[];
      // The tags come from the skin and are reused: one without a choice is hidden, and choices
      // beyond the number of tags are ignored.
      tags.forEach((tag, i) => {
        const choice = choices[i];
        tag.visible = choice !== undefined;
        if (!choice) return;
        tag.name = name + i;
        // The entries must come before the index, because assigning dataSource sets the choice
        // back to 0.
        tag.dataSource = choice.data;
        tag.selectIndex = choice.index;
        tag.addClickListener(this, this.onTagTap);
      });
    };
    fill(this.Group_Order, 'order', data.order);
    fill(this.Group_Filter, 'filter', data.filter);
    // An open list lies over the tags below it.
    for (let i = 0; i < 3; i++) {
      // A missing name is skipped, so fewer than three filter tags do no harm.
      const tag = this.tagNamed(FilterBoxType.FILTER, i);
      if (tag) this.Group_Filter.addChild(tag);
    }
  }

  /**
   * Answers with one place per tag in the group, in order of the index in the name. A place is
   * null if no tag bears that name or the tag has nothing chosen, so callers must allow for null.
   */
  getCurrentFilter(): { order: (TagEntry | null)[]; filter: (TagEntry | null)[] } {
    const chosen = (type: FilterBoxType, group: Group): (TagEntry | null)[] =>
      group.children.map((_, i) => this.tagNamed(type, i)?.selectData ?? null);
    return {
      order: chosen(FilterBoxType.ORDER, this.Group_Order),
      filter: chosen(FilterBoxType.FILTER, this.Group_Filter),
    };
  }

  /**
   * An index that no tag bears is ignored silently.
   */
  setSelectIndex(type: FilterBoxType, index: number, selected: number): void {
    const tag = this.tagNamed(type, index);
    if (tag) tag.selectIndex = selected;
  }

  /** Told each time the box closes. */
  addSureFilterListener(receiver: unknown, callback: () => unknown): void {
    this.m_pObj = receiver;
    this.m_pListener = callback;
  }

  /**
   * SelectTag calls this before it toggles its own list. The tapped tag is left out of the
   * closing, or else the toggle that follows would open a list that the tap meant to close.
   */
  private onTagTap(tapped: SelectTag): void {
    for (const tag of this.tags) if (tag !== tapped) tag.isShowContent = false;
    this.m_pIsShowTag = true;
  }

  private onBoxTap(): void {
    if (!this.m_pIsShowTag) for (const tag of this.tags) tag.isShowContent = false;
    this.m_pIsShowTag = false;
  }

  private openOrClose(): void {
    this.m_pIsShow = !this.m_pIsShow;
    this.Group_Content.visible = this.m_pIsShow;
    this.Btn_Main.currentState = this.m_pIsShow ? 'down' : 'up';
    // The listener is told after the group is hidden and the button has changed, and not when the
    // box opens.
    if (!this.m_pIsShow) this.m_pListener?.call(this.m_pObj);
    // This very tap must not also count as one on the stage.
    const app = lumo.ApplicationMediator.app();
    app.isClickListerner = false;
    // The flag goes back up in a deferred call, because the tap is still under way while this
    // method runs.
    lumo.Utils.callLater(() => {
      app.isClickListerner = true;
    });
  }

  /** For the owner, who hears of taps anywhere: one beside the open box closes it. */
  override onStageClick({ stageX, stageY }: TouchEvent): void {
    // openOrClose is a toggle, so without this check a tap anywhere would open a closed box.
    if (!this.m_pIsShow) return;
    const { x, y } = this.Group_Content.localToGlobal();
    const { width, height } = this.Group_Content;
    // The edges count as inside: with x at 100 and a width of 200, a tap at 300 keeps the box open
    // and one at 301 closes it.
    if (stageX < x || stageY < y || stageX > x + width || stageY > y + height) this.openOrClose();
  }

  override onDestroy(): void {
    lumo.EventManager.removeEventListeners(this);
    for (const tag of this.tags) tag.onDestroy();
    this.m_pObj = null;
    this.m_pListener = null;
  }
}
