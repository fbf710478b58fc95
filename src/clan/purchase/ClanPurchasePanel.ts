/*
 * Lists the purchase markets and opens the one that is tapped. Creating or refreshing the panel
 * only sends a request; the rows are built when the refresh command brings the answer. Each row
 * joins the table's data on a market with the clan's standing there, and the item class turns it
 * into pictures and text.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResClanGroupBuyingView } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { percentOf } from '../economy/formulas.ts';

const TEXT = { names: 311000, share: 321605 };

/**
 * The server's part is optional, because the answer may lack an entry for a market in the table.
 */
type PurchaseType = Row<'GroupPurchaseType'> & { type_id: number } & Partial<GResClanGroupBuyingView['list'][number]>;

/** The markets in which clans contend for purchase seats. */
export class ClanPurchasePanel extends BasePanel {
  declare types: ListBox<PurchaseType>;

  constructor() {
    super();
    this.initApp('clanPurchase/ClanPurchaseSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.types.rowClass = ClanPurchaseScreenItem;
    this.types.onItemTap(({ type_id }) => notify(lumo.ClanCommand.ClanPurchaseMessageSub, type_id));
    this.hear(lumo.ClanCommand.refresh_ClanPurchasePanel, ({ list }) => {
      // If find yields nothing, spreading undefined adds no fields. The market keeps its row with
      // the table's data alone.
      this.types.items = Object.values(Config.GroupPurchaseType).map((row) => ({
        ...row,
        type_id: row.GroupPurchase,
        ...list.find(({ type }) => type === row.GroupPurchase),
      }));
    });
    // The listener above is in place before the request goes out, so the answer cannot be missed.
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.ClanMudule.GReqClanGroupBuyingView();
  }
}

export class ClanPurchaseScreenItem extends ListItemRenderer<PurchaseType> {
  declare imgBanner: Image;
  declare lblTitle: Label;
  declare lblLevels: Label;
  declare lblIndex: Label;
  declare lblShare: Label;
  declare tagHolding: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanPurchase', 'ClanPurchaseScreenItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // The zeros stand in for a market without an entry in the answer, which is then shown with no
    // seat held.
    const { type_id, Index, ClanLevelMin, ClanLevelMax, occupied = 0, score = 0, total_score = 0 } = this.data;
    this.imgBanner.source = lumo.IconHelper.getClanPurchaseIcon(type_id);
    this.lblTitle.text = text(TEXT.names + type_id);
    this.lblLevels.text = text('clanPurchase.levels', ClanLevelMin, ClanLevelMax);
    this.lblIndex.text = text('clanPurchase.index', Index);
    this.lblShare.text = `${text(TEXT.share)}${percentOf(score, total_score)}%`;
    // The tag shows once the clan holds at least one seat here.
    this.tagHolding.visible = occupied > 0;
  }
}
