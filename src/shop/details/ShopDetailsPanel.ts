/*
 * Shows how the figures of one own shop are made up, as groups of rows with a total each. The
 * panel builds its groups once from `groupsFor`, and from then on only pours new terms into them:
 * `fill` works out the terms, each group picks those of its rows, and each row writes its own.
 * Details that are missing or out of date are asked for while the page already shows what is
 * known. One tip is shared by all groups and lives outside the panel, on the app's top level.
 */
import { whereabouts } from '../../core/whereabouts.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { colours } from '../../ui/skins/look.ts';
import { askOwn, openAddress } from '../status/deeds.ts';
import {
  type DetailsTopic,
  type GroupPlan,
  groupsFor,
  type RowPlan,
  type Term,
  type Terms,
  termsOf,
  totalOf,
} from './layout.ts';

/** Where a tip stands from the finger. */
const TIP_OFFSET = [20, -20] as const;

/** How each of an own shop's figures is made up. */
export class ShopDetailsPanel extends BasePanel {
  /** The group that is to be at the top when the page is shown. */
  static scrollHeight: DetailsTopic | null = null;

  declare scroller: Scroller;
  declare m_pGroup: Group;
  groups: ShopDetailsGroup[] = [];
  /**
   * Taken once, when the panel is made, and used for the record, the details and the request
   * alike, so that all three concern the same shop.
   */
  private readonly address = openAddress();
  private readonly detailTip = new DetailTip();

  constructor() {
    super();
    this.initApp('shop/ShopDetailsSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const shop = lumo.ShopData.GetShopData(this.address.building_id);
    // Without a record of the shop there are no groups, and a later refresh does not build them:
    // it only fills those made here.
    this.groups = (shop ? groupsFor(shop) : []).map((plan) => this.m_pGroup.addChild(new ShopDetailsGroup(plan)));
    for (const group of this.groups) group.explain();
    for (const group of this.groups) this.tap(group.tipIcon, (event) => this.showName(group, event));
    this.listen(lumo.ApplicationMediator.app().popUpLevel, TouchEvent.TAP, () => this.detailTip.removeFromParent());
    // Tied to `fill` and not to `onrefresh`, so that this news redraws the figures without asking
    // the server again or moving the scroller.
    this.hear(lumo.ShopCommand.SHOP_DETAIL_REFRESH, this.fill);
    // The tip is no child of this panel and would stay on the screen after it. The static wish
    // would likewise outlive the panel and scroll the next one.
    this.atEnd(() => {
      this.detailTip.removeFromParent();
      ShopDetailsPanel.scrollHeight = null;
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    // The status page may not have asked, or may have lost the answer.
    const isKnown = lumo.ShopData.GetInfoDetial(this.address.building_id) !== undefined;
    // `needRefreshDetail` is set elsewhere when the details have gone stale, for example by a
    // campaign's answer in supplies.ts.
    if (lumo.ShopData.needRefreshDetail || !isKnown || whereabouts.isRenewing) askOwn(this, this.address);
    this.fill();
    const wanted = this.groups.find(({ plan }) => plan.topic === ShopDetailsPanel.scrollHeight);
    // The wish holds for one refresh; left standing, it would pull the page back to that group on
    // each later one.
    ShopDetailsPanel.scrollHeight = null;
    // The group's place is read when the deferred call runs and not now, as filling has just
    // changed texts and folds.
    if (wanted) this.later(() => (this.scroller.scrollY = wanted.y));
  }

  private fill(): void {
    const shop = lumo.ShopData.GetShopData(this.address.building_id);
    // No record gives empty terms, which the rows take as not known yet.
    const terms = shop ? termsOf(shop) : {};
    for (const group of this.groups) group.show(terms);
  }

  private showName({ tipIcon, TitleLabel }: ShopDetailsGroup, event: TouchEvent): void {
    // Otherwise the same tap could go on to the listener on `popUpLevel`, which takes the tip
    // away.
    event.stopPropagation();
    const { topLevel } = lumo.ApplicationMediator.app();
    // A point 10 to the left of the icon and halfway down it: (-10, 20) for an icon 40 high. It
    // goes through global coordinates because icon and tip have different parents.
    const beside = tipIcon.localToGlobal(-10, tipIcon.height / 2);
    topLevel.addChild(this.detailTip).text = TitleLabel.text;
    Object.assign(this.detailTip, topLevel.globalToLocal(beside.x, beside.y));
  }
}

/** A figure's total over its terms. */
export class ShopDetailsGroup extends CComponent {
  declare TitleLabel: Label;
  declare TotalValueLabel: Label;
  declare tipIcon: Image;
  declare contentGroup: Group;
  readonly rows: ShopDetailsRow[];
  private readonly foldLine = new lumo.FoldLine();

  /**
   * The skin has to be set before the labels and `contentGroup` are used, as it supplies them. The
   * rows are made in the plan's order, which `show` relies on.
   */
  constructor(readonly plan: GroupPlan) {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopDetailsItemViewSkin');
    this.TitleLabel.text = text(plan.title);
    this.tipIcon.source = plan.icon;
    this.rows = plan.rows.map((row) => this.contentGroup.addChild(new ShopDetailsRow(row)));
    this.contentGroup.addChild(this.foldLine);
  }

  /** The whole of a row calls up its tip: the mark alone would be hard to hit. */
  explain(): void {
    lumo.TipsManager.registerTips(this.TitleLabel, text(this.plan.tip), ...TIP_OFFSET);
    for (const row of this.rows) lumo.TipsManager.registerTips(row, text(row.plan[2]), ...TIP_OFFSET);
  }

  show(terms: Terms): void {
    // One entry for each row, in the same order, with undefined where a term is missing. The rows,
    // the folding and the total all go by this index.
    const own = this.plan.rows.map(([, kind]) => terms[kind]);
    this.rows.forEach((row, n) => row.show(own[n]));
    // Only a term that is there and amounts to exactly 0 is folded. Before the details have come
    // the comparison is with undefined, so the rows stay in sight.
    this.foldLine.fold(this.rows, (_, n) => own[n]?.amount === 0);
    this.TotalValueLabel.text = totalOf(this.plan, own);
  }
}

export class ShopDetailsRow extends CComponent {
  declare ItemTitleLabel: Label;
  declare ItemValueLabel: Label;
  declare ItemAddLabel: Label;
  declare tipIcon: Image;
  declare splitImg: Image;

  constructor(readonly plan: RowPlan) {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopDetailsItemSkin');
  }

  /**
   * Rows are reused, so title, rate and colour are set on each call, even without a term. The
   * value label alone is left as it was when there is none.
   */
  show(term: Term | undefined): void {
    this.ItemTitleLabel.text = text(term?.title ?? this.plan[0]);
    this.ItemAddLabel.text = term?.rate ?? '';
    this.ItemAddLabel.visible = Boolean(term?.rate);
    // What counts stands out from the many sources that bring nothing yet.
    this.ItemTitleLabel.textColor = term?.amount ? colours.text : colours.quiet;
    if (!term) return;
    // The sign comes from `isLoss`, not from the amount: a loss of 120 is written with a minus, a
    // loss of 0 without one.
    const amount = (term.isLoss && term.amount ? '-' : '') + lumo.Utils.ConvertNumberCommon(Math.abs(term.amount));
    this.ItemValueLabel.text = term.wording?.(amount) ?? amount;
    this.ItemValueLabel.textColor = !term.amount ? colours.quiet : term.isLoss ? colours.unmet : colours.text;
  }
}

/** A word beside something; it is placed by the middle of its right edge. */
export class DetailTip extends CComponent {
  declare label: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'DetailTipSkin');
    // The tip lies over other things and must not catch the touches meant for them.
    this.touchEnabled = this.touchChildren = false;
  }

  /**
   * The anchor follows the size, which follows the words, so it is worked out anew after each
   * change of text.
   */
  set text(words: string) {
    this.label.text = words;
    this.anchorX = this.width;
    this.anchorY = this.height / 2;
  }
}
