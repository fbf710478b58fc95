/*
 * Keeps the order and filters of a list as indices inside a `StaffPreset`, and arranges records by
 * them. A tap on the button opens the panel on that preset; when a choice is confirmed, the new
 * indices are written into the same preset rows and `changed` runs, so that the owner can arrange
 * its records anew.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { OrganizeRow, UIOrganizeHelper } from '../../ui/filter/UIOrganizeHelper.ts';
import type { BasePanel } from '../../ui/panel/BasePanel.ts';
import { destroyPanel } from '../../ui/panel/destroyPanel.ts';
import {
  StaffFilterUtil,
  type StaffFilterChoice,
  type StaffFilterWish,
  type StaffPreset,
} from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';

/** The sort-and-filter panel behind a view's button. It is made at the first tap, and ends with the view. */
export class StaffOrganizer {
  private panel: UIOrganizeHelper | null = null;

  constructor(
    view: BasePanel,
    private readonly button: DisplayObject,
    private preset: StaffPreset,
    private readonly changed: () => void,
  ) {
    view.tap(button, () => this.open());
    view.atEnd(() => this.dropPanel());
  }

  /**
   * Turns each row's `index` into the entry it points at: a row with key `k` and `index` 2 gives
   * `k: data[2]`.
   */
  get choice(): StaffFilterChoice {
    const chosen = (rows: OrganizeRow[]) => Object.fromEntries(rows.map(({ key, data, index }) => [key, data[index]]));
    return { order: chosen(this.preset.order), filter: chosen(this.preset.filter) };
  }

  /** The titles of the filters that are in force. */
  get filters(): string[] {
    // Index 0 counts as no filter, so such a row adds no title.
    return this.preset.filter.filter(({ index }) => index > 0).map(({ data, index }) => data[index].title);
  }

  arrange<Record extends StaffModel>(records: readonly Record[]): Record[] {
    return StaffFilterUtil.arrange(records, this.choice);
  }

  /** Forgets what the player has chosen. */
  startAgain(preset: StaffPreset): void {
    // The panel was given the old preset when it was made, so it has to go; the next tap makes one
    // from the new preset. `changed` does not run here, so the caller refreshes its own list.
    this.dropPanel();
    this.preset = preset;
  }

  /** Chooses these entries for the player; his other choices stay. */
  wish(wish: StaffFilterWish): void {
    this.startAgain(StaffFilterUtil.startingOn(this.preset, wish));
  }

  private open(): void {
    if (!this.panel) {
      this.panel = new lumo.UIOrganizeHelper();
      this.panel.setDatas(this.preset);
      this.panel.addSureFilterListener(this, this.takeChoice);
    }
    this.panel.OpenView(this.button, 8, false);
  }

  private takeChoice(): void {
    const places = this.panel!.getCurrentFilterIndex();
    for (const row of this.preset.order) row.index = places.order[row.key];
    for (const row of this.preset.filter) row.index = places.filter[row.key];
    this.changed();
  }

  private dropPanel(): void {
    if (this.panel) destroyPanel(this.panel);
    this.panel = null;
  }
}
