/*
 * Runs the house of buttons from one table, BUTTONS, keyed by button number. A button either
 * counts staff through a filter and opens the list with that filter, or opens a screen of its own.
 * The number is also the place in Group_Buttons, the key of the skin's pictures and titles, and
 * the guides' parameter. StaffCenter calls `showCounts` and `report`; nothing here refreshes by
 * itself.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import { StaffFilterUtil, StaffPositionFilter } from '../model/StaffFilterUtil.ts';

interface Button {
  /** Whom it counts, and lists unless it opens something else. */
  counts?: StaffPositionFilter;
  open?: () => void;
}

/** By their numbers, at which the guides point. */
const BUTTONS: Record<number, Button> = {
  1: { counts: StaffPositionFilter.All },
  2: { counts: StaffPositionFilter.Idle },
  3: { counts: StaffPositionFilter.Shop },
  4: { open: () => notify(lumo.ClanCommand.EditTeamSubView) },
  5: { counts: StaffPositionFilter.Department },
  6: { counts: StaffPositionFilter.Director },
  7: { counts: StaffPositionFilter.Keeper },
  8: { open: () => notify(lumo.StaffCommand.STAFF_ADJUST_IN) },
  9: { open: () => notify(lumo.StaffCommand.STAFF_COLLECT) },
};

/**
 * Keys that are whole numbers come in rising order, as strings, hence `Number`. The skin builds
 * its rooms from this same list.
 */
export const centerButtonNumbers = Object.keys(BUTTONS).map(Number);

/** The nine buttons of the staff centre. */
export class StaffCenterContent extends BasePanel {
  declare Group_Buttons: Group;

  constructor() {
    super();
    this.initApp('staff/staffCenter/StaffCenterContentSkin');
  }

  override onCreate(): void {
    super.onCreate();
    for (const number of centerButtonNumbers) this.tap(this.button(number), () => this.open(number), { spring: true });
  }

  /**
   * Numbers start at 1 and children at 0, so button 4 is child 3. The numbers must therefore run
   * without gaps.
   */
  button(number: number): Group {
    return this.Group_Buttons.getChildAt(number - 1) as Group;
  }

  showCounts(): void {
    const { everybody } = lumo.StaffData;
    for (const number of centerButtonNumbers) {
      const { counts } = BUTTONS[number];
      // Tested against undefined, so that a filter whose value is 0 would still be counted.
      if (counts === undefined) continue;
      const choice = { filter: { position: { value: counts } } };
      // Found by the name that the skin gives it.
      const figure = this.button(number).getChildByName('count') as Label;
      figure.text = String(everybody.filter((staff) => StaffFilterUtil.onCanFilter(choice, staff)).length);
    }
  }

  report(): void {
    this.showGuideWithType(lumo.GuideUI.StaffCenterContent);
  }

  /** The arrow stands on the button's picture, so that it hides no other. */
  override getGuideNode({ Param }: GuideStep): DisplayObject | null {
    return this.button(Number(Param)).getChildByName('title');
  }

  private open(number: number): void {
    const { counts, open } = BUTTONS[number];
    // `open` goes first; a button without it has `counts` and leads to the list.
    if (open) return open();
    if (counts === StaffPositionFilter.Shop) lumo.DotUtils.sendTPStaffTrainDot(RoleDot.D_BTN_SHOP_L);
    lumo.StaffCommand.showCenter(1, { filter: { position: counts } });
  }
}
