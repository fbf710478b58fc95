/*
 * Shows one firework with its price and its gains, and lets the player buy it: the button asks
 * first, then payAsTold takes over, and the request to light it is handed on as the last step.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import type { Row } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { payAsTold } from '../prices.ts';

/**
 * name is a base to which FireworkType is added: type 2 has the text 725322. Types from 10 on
 * would run into the ids of the captions, which start at 725330.
 */
const TEXT = { question: 724523, name: 725320, atmosphere: 725330, social: 725331, light: 725332 };

export class FamousBanquetFireworksItem extends ListItemRenderer<Row<'PartyFirework'>> {
  declare img_icon: Image;
  declare lbl_name: Label;
  declare lbl_cost: Label;
  declare lbl_atmosphere: Label;
  declare lbl_social: Label;
  declare btn_buy: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetFireworksItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Set here and not in dataChanged, as caption and tap handler do not depend on the data and
    // need to be attached once.
    this.btn_buy.text = text(TEXT.light);
    this.tap(this.btn_buy, this.buy, { spring: true });
  }

  protected override dataChanged(): void {
    // A row without data keeps what it showed last.
    if (!this.data) return;
    const { FireworkType, FireworkCost, AtmosphereAdd, SocialPointAdd } = this.data;
    this.img_icon.source = `FB_Fireworks_Icon${FireworkType}_png`;
    this.lbl_name.text = text(TEXT.name + FireworkType);
    this.lbl_cost.text = FireworkCost;
    this.lbl_atmosphere.text = `${text(TEXT.atmosphere)} ${AtmosphereAdd}`;
    this.lbl_social.text = `${text(TEXT.social)} ${SocialPointAdd}`;
  }

  private buy(): void {
    if (!this.data) return;
    // Taken out before the question is asked, so that the answer applies to the firework and price
    // named in it, even if the row gets other data meanwhile.
    const { FireworkType, FireworkCost } = this.data;
    const light = (): unknown => Data.GReqBanquetFireworks(Data.join_id, FireworkType);
    // A refusal stops here, before any payment or request.
    const pay = (agreed: boolean): unknown => agreed && payAsTold(FireworkCost, MoneyEvent.BanquetFireWork, light);
    lumo.UpManager.dialog(rich(TEXT.question, FireworkCost, text(TEXT.name + FireworkType)), pay);
  }
}
