import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { markup, notify, rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { DividendRow } from './SocialInvestDividentView.ts';

const PAID = 721852;

const green = (figure: string) => markup`<color=#209D0F>${figure}</color>`;

/** One dividend; the payer's name leads to its card. */
export class SocialInvestDividentItem extends ListItemRenderer<DividendRow> {
  declare DividentText: Rich;
  declare DividentTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('SocialInvest', 'SocialInvestDividentItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.DividentText.maxLines = 4;
    this.listen(this.DividentText, RichTextEvent.Link, () => {
      if (this.data) notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.company_rid);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Utils } = lumo;
    const { company_rid, company_name, share, dividend_money, dividend_time } = this.data;
    this.DividentText.text = rich(
      PAID,
      markup`<color=#209D0F><clk=${company_rid}>${company_name}</clk></color>`,
      markup(`<color=#209D0F>${Utils.toFixed(share)}%</color>`),
      markup(Utils.getRichCash()),
      green(Utils.ConvertNumberCommon(dividend_money)),
    );
    this.DividentTime.text = Utils.dateFormat('yyyy-MM-dd hh:mm:ss', dividend_time);
  }
}
