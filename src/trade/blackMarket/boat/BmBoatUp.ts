/*
 * Compares the boat with its next level: both pictures, each attribute with its gain, the
 * conditions and the silver price. onrefresh rebuilds all of it from the boat data and two
 * neighbouring rows of the NavigationTradeBoat table, and leaves the gains in a field. The upgrade
 * button later passes that field to the model, so a drawing has to come before a useful tap. At
 * the top level the view changes to its other group and lists attributes without gains.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { shipPicture } from '../pictures.ts';
import { attributesBy, BOAT_ATTRIBUTES, type BoatAttributes } from '../voyage.ts';
import { captionOf, shownValue, withUnit } from './attributes.ts';

const TEXT = { companyLevel: 690402, partsLevel: 690403 };
/**
 * This is the order in which the lines appear. It is separate from the order of BOAT_ATTRIBUTES,
 * which numbers the pictures.
 */
const LINES = ['Speed', 'Voyage', 'Capacity', 'Lucky', 'StaffAddition'] as const;

/** What the boat's next level takes and brings. Only the server says no. */
export class BmBoatUp extends BasePanel {
  declare img_boat: Image;
  declare img_next: Image;
  declare label_level: Label;
  declare desc_condition: UpgradeCom;
  declare desc_effect: UpgradeCom;
  /** The boat in its dock, until there is no finer one. */
  declare grp_dock: Group;
  declare grp_max: Group;
  declare label_max: Label;
  declare label_tip: Label;
  declare btn_up: ComButton;

  /** Null at the top level. */
  private gains: BoatAttributes | null = null;

  constructor() {
    super();
    this.initApp('BlackMarket/BmBoatUpSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.desc_condition.setTitle(text('blackMarket.needs'));
    this.desc_effect.setTitle(text('blackMarket.brings'));
    // While gains is null, before the first drawing or at the top level, the tap sends nothing.
    this.tap(this.btn_up, () => this.gains && BlackMarketModel.GReqBtUpgradeBoat(this.gains));
    for (const news of [BlackMarketCommand.REFRESH_BOAT_UP, BlackMarketCommand.REFRESH_BOAT_EQUIP]) {
      this.hear(news, this.onrefresh);
    }
    this.onrefresh();
  }

  override onrefresh(): void {
    const [boat, attributes] = [BlackMarketData.boatData, BlackMarketData.getBoatAttr()];
    // Without boat data the panel stays as it was, and the news heard above brings it back here
    // later.
    if (!boat || !attributes) return;
    // The rows are keyed by level, so a boat of level 3 reads rows 3 and 4. A missing second row
    // means that the top is reached.
    const [now, next] = [boat.level, boat.level + 1].map((level) => lumo.Config.NavigationTradeBoat[level]);
    // The difference is taken first and rounded afterwards: a StaffAddition step of 13 tenths is
    // shown as a gain of 2.
    this.gains = now && next ? attributesBy((name) => shownValue(name, next[name] - now[name])) : null;
    this.img_boat.source = shipPicture(boat.level);
    this.img_next.source = shipPicture(boat.level + 1);
    this.label_level.text = next ? `Lv ${boat.level} → Lv ${next.Level}` : `Lv ${boat.level}`;
    // What belongs to a further level shows or hides together, and grp_max is its exact opposite,
    // so one of the two groups is visible after each drawing.
    this.btn_up.visible = this.desc_condition.visible = this.grp_dock.visible = next !== undefined;
    this.grp_max.visible = !next;

    // Lines are appended below, so without clearing first every refresh would add the list once
    // more.
    this.desc_effect.clearItems();
    for (const name of LINES) {
      const gain = this.gains ? String(markup`<color=209D0F> +${withUnit(name, this.gains[name])}</color>`) : '';
      // The present value comes from getBoatAttr, while the gain comes from the table rows alone.
      const line = text(captionOf(name)) + withUnit(name, shownValue(name, attributes[name])) + gain;
      // The number follows the position in BOAT_ATTRIBUTES and not the line, so an attribute has
      // the same picture here as in the dock. The first one there has number 1.
      this.desc_effect.appendEff(line).setPicture(`FBlackMarket_equip${BOAT_ATTRIBUTES.indexOf(name) + 1}_png`);
    }

    this.desc_condition.clearItems();
    // The old conditions are already gone at this point; conditions and price need a next row to
    // read from.
    if (!next) return;
    const condition = (line: number, level: number, reached: number): unknown =>
      this.desc_condition.appendItem(text(line, level), reached >= level, true, true, null, false);
    // Reaching the needed level exactly is enough, as the comparison is "at least".
    condition(TEXT.companyLevel, next.NeedCompanyLevel, lumo.RoleData.CompanyLevel);
    // The weakest part decides: with parts at 3, 5, 4, 5 and 4, the level reached is 3.
    condition(TEXT.partsLevel, next.NeedPartsLevel, Math.min(...boat.parts.map(({ level }) => level)));
    this.btn_up.price = { money: MoneyTypeConfig.MTC_SILVER, amount: next.NeedSilver };
  }
}
