/*
 * Shows one boat part with its level, the chips held against those needed, the cash cost and what
 * the next level adds, and sends the upgrade request. The viewed part lives in viewData, whose
 * level is the key to it all: the getters next and gain look up table rows from it each time they
 * are read. News of an upgrade, of the boat or of the bag corrects that level and then calls draw,
 * which repaints everything.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { BlackMarketPart } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { BOAT_ATTRIBUTES, chipOf } from '../voyage.ts';
import type { BmEquipIcon } from './BmEquipIcon.ts';

/**
 * The number under gains is a base: the part's id is added to it, so each part has its own
 * sentence.
 */
const TEXT = { cost: 290298, gains: 690360, topLevel: 690382, chipsShort: 690383 };

/** Raises one part, for chips and cash. */
export class BmBoatEquipUp extends BasePanel<BlackMarketPart> {
  declare icon: BmEquipIcon;
  declare img_best: Image;
  declare label_desc: Label;
  declare progress: Meter;
  declare label_cost: Rich;
  declare btn_get: ComButton;
  declare btn_up: ComButton;

  constructor(part: BlackMarketPart) {
    // The panel raises the level in its own data, so it works on a copy and leaves the caller's
    // part unchanged.
    super({ ...part });
    this.initApp('BlackMarket/BmBoatEquipUpSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btn_get, () => notify(BlackMarketCommand.STORE_VIEW));
    this.tap(this.btn_up, this.upgrade);
    this.hear(BlackMarketCommand.REFRESH_EQUIP_UP, (raised) => {
      // Opened from the bag, there may be no boat to read the new level from.
      if (raised === this.viewData.part_id) this.viewData.level++;
      // If the boat is known, onrefresh overwrites the level with the boat's own, so the increment
      // above cannot count twice.
      this.onrefresh();
    });
    for (const news of [BlackMarketCommand.REFRESH_BOAT_EQUIP, lumo.BagCommand.REFRESH_LIST]) {
      this.hear(news, this.onrefresh);
    }
    this.draw();
  }

  override onrefresh(): void {
    // Parts are matched by part_id and not by position. With no boat data, or no such part on it,
    // the level already held stays.
    const known = BlackMarketData.boatData?.parts.find(({ part_id }) => part_id === this.viewData.part_id);
    if (known) this.viewData.level = known.level;
    this.draw();
  }

  /**
   * Undefined when the table has no row for the following level, which is how the rest of the
   * class recognises the top level.
   */
  private get next() {
    return BlackMarketData.partRow(this.viewData.part_id, this.viewData.level + 1);
  }

  /** Of several attributes that rise, the last is told. */
  private get gain(): string {
    // Both users, draw and upgrade, check that next exists before they read this. Without a next
    // row the differences would be taken against 0.
    const [now, next] = [BlackMarketData.partRow(this.viewData.part_id, this.viewData.level), this.next];
    const rise = (name: (typeof BOAT_ATTRIBUTES)[number]): number => (next?.[name] ?? 0) - (now?.[name] ?? 0);
    // A difference of 0 is falsy and gets skipped. If Speed goes from 10 to 12 and Lucky from 3 to
    // 4, whichever stands later in BOAT_ATTRIBUTES is told; with no difference at all, Speed is
    // told with 0.
    const name = BOAT_ATTRIBUTES.findLast(rise) ?? 'Speed';
    // StaffAddition is stored in tenths of a percent, so a rise of 25 becomes "2.5", without the
    // rounding that shownValue does.
    return name === 'StaffAddition' ? String(rise(name) / 10) : lumo.Utils.ConvertNumberCommon(rise(name));
  }

  private draw(): void {
    const { BagData, IconHelper, Utils } = lumo;
    const { next, viewData: part } = this;
    const chip = chipOf(part.part_id);
    const held = BagData.GetNum(chip);
    this.icon.setDatas(part, true);
    this.progress.icon = IconHelper.getItemIcon(chip);
    this.progress.caption = IconHelper.getItemName(chip);
    // At the top level there is no need to measure against, so 1 of 1 fills the bar and the figure
    // shows just the chips held.
    this.progress.progress = next ? [held, next.NeedChip] : [1, 1];
    this.progress.figure.text = next ? `${held} / ${next.NeedChip}` : String(held);
    // The description and the "best" picture exclude each other: the first goes with a next level,
    // the second with the lack of one.
    this.btn_up.visible = this.label_desc.visible = next !== undefined;
    this.img_best.visible = next === undefined;
    if (!next) {
      this.label_cost.text = rich(TEXT.topLevel);
      return;
    }
    this.label_desc.text = text(TEXT.gains + part.part_id, this.gain);
    this.label_cost.text = rich(TEXT.cost, markup(Utils.getRichCash()), Utils.ConvertNumberCommon(next.NeedCash));
    // The reason is set again on each draw, and null clears it once enough chips are held. Cash is
    // not looked at here but in upgrade.
    this.btn_up.whyNot = held < next.NeedChip ? text(TEXT.chipsShort, IconHelper.getItemName(chip)) : null;
  }

  private upgrade(): void {
    if (!this.next) return;
    // The request sits in the callback of the cash check. The gain is read when that callback
    // runs, so it follows the level held then.
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, this.next.NeedCash, MoneyEvent.BlackMaketEquipUp, () =>
      BlackMarketModel.GReqBtUpgradePart(this.viewData.part_id, this.gain),
    );
  }
}
