import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { rich } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data, tellBlessing } from '../FamousBanquetData.ts';
import { SET } from './FamousBanquetBlessView.ts';

const SPREADS = 725425;

/** A bag with one of four blessings; some of the other guests get one too. */
export class FamousBanquetBlessBagView extends BasePanel<number> {
  declare lbl_tip: Rich;
  declare lbl_cost: Label;
  declare list_bless: ListBox<{ id: number }>;
  declare img_bag: Image;
  declare grp_effect: Group;
  declare btn_bless: ComButton;

  private isBuying = false;

  constructor(type: number) {
    super(type);
    this.initApp('FamousBanquet/FamousBanquetBlessBagSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.UpManager.IsClickBackClose = false;
    const type = this.viewData;
    this.lbl_cost.text = lumo.Utils.ConvertNumberCommon(lumo.Config.PartyBlessingType[type]?.BuyNeedGold ?? 0);
    this.list_bless.items = Array.from({ length: SET }, (_, n) => ({ id: (type - 1) * SET + n + 1 }));
    this.tap(this.btn_bless, this.onBless, { spring: true });
    this.hear(FamousBanquetCommand.FamousBanquetSendBlessing, this.playEffect);
    this.hear(FamousBanquetCommand.FamousBanquetMain_Refresh, this.showGuests);
    this.showGuests();
  }

  private showGuests(): void {
    const row = lumo.Config.PartyBlessingType[this.viewData];
    const { banquet } = Data;
    const room = (banquet && lumo.Config.PartyType[banquet.type]?.PeopleLimit) ?? 0;
    const guests = Math.max(0, Math.min(banquet?.member_num ?? 0, room - (row?.GiveOthersNum ?? 0)));
    this.lbl_tip.text = rich(SPREADS, guests, row?.BuyAddAtmosphere ?? 0);
  }

  /** One bag at a time. One that was not bought after all leaves the button free. */
  private onBless(): void {
    const row = lumo.Config.PartyBlessingType[this.viewData];
    if (this.isBuying || !row) return;
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, row.BuyNeedGold, MoneyEvent.BanquetSendBlessing, () => {
      if (this.isBuying) return;
      this.isBuying = true;
      const sent = Data.GReqBanquetSendBlessing(Data.join_id, row.BlessingType);
      sent.for(this, { failed: () => (this.isBuying = false) });
    });
  }

  private playEffect(blessing: number): void {
    // A bag of another set may have been left before it was paid for.
    if (Math.ceil(blessing / SET) !== this.viewData) return;
    this.img_bag.visible = false;
    const sprite = this.addSprite(ImageEffectType.Eff_BlessBag, this.grp_effect, { scale: 1.3889 });
    ImageEffect.runAction(sprite, () => {
      this.img_bag.visible = true;
      tellBlessing(blessing);
      lumo.UpManager.dismiss(this);
    });
  }
}
