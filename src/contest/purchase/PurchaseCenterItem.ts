import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { PurchaseRecord } from './PurchaseData.ts';
import { shareOf } from './terms.ts';
import { centreName, showClan } from './wording.ts';

const [NO_CLAN, TREATMENT_OFF, TREATMENT_ON] = [740617, 350135, 350136];

export type CentreRow = ReturnType<typeof rowOf>;

/** Powers are in per cent. */
export function rowOf(centre: PurchaseRecord) {
  const { center_id, first_clan, rank } = centre;
  return {
    shopType: center_id,
    shopName: centreName(center_id),
    isInvest: centre.cur_cash > 0,
    isMine: rank === 1,
    usedDiff: centre.open_dif_treat === 1,
    myPower: 100 * shareOf(centre.role_cash, centre.yesterday_cash),
    clanPower: rank ? centre.stock_per_mille / 10 : 0,
    firstClan: first_clan?.clan_name || text(NO_CLAN),
    firstPower: (first_clan?.stock_per_mille ?? 0) / 10,
    firstClanId: first_clan?.clan_id,
  };
}

/** One centre, and who has the say in it. */
export class PurchaseCenterItem extends ListItemRenderer<CentreRow> {
  declare imgShop: Image;
  declare lblName: Label;
  declare lblMyPower: Label;
  declare lblClanPower: Label;
  declare lblFirstClan: Label;
  declare lblFirstPower: Label;
  declare lblTreatment: Label;
  /** Shown where the player's clan is the first. */
  declare leadMark: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'Center/PurchaseCenterItemSkin');
  }

  static getPowerStr(value: number, inParentheses = false): string {
    const percent = `${value.toFixed(2)}%`;
    return inParentheses ? `(${percent})` : percent;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, () => this.data && notify(lumo.PurchaseCommand.PurchaseShopView, this.data.shopType));
    this.tap(this.lblFirstClan, (event) => {
      event.stopPropagation();
      if (this.data?.firstClanId) showClan(this.data.firstClanId);
    });
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    this.currentState = row.isInvest ? 'invest' : 'normal';
    this.imgShop.source = lumo.IconHelper.getBuildingIcon(row.shopType);
    this.lblName.text = row.shopName;
    this.lblMyPower.text = PurchaseCenterItem.getPowerStr(row.myPower);
    this.lblClanPower.text = PurchaseCenterItem.getPowerStr(row.clanPower);
    this.lblFirstPower.text = PurchaseCenterItem.getPowerStr(row.firstPower, true);
    this.lblFirstClan.text = row.firstClan;
    this.lblFirstClan.underline = Boolean(row.firstClanId);
    this.leadMark.visible = row.isMine;
    this.lblTreatment.text = text(row.usedDiff ? TREATMENT_ON : TREATMENT_OFF);
    this.lblTreatment.textColor = (row.usedDiff ? this.lblMyPower : this.lblFirstClan).textColor;
  }
}
