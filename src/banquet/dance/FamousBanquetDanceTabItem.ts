import type { BanquetDance } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { party } from '../party.ts';

const TEXT = { name: 725300, atmosphere: 725303, social: 725304, perStep: 725305, combo: 725306, free: 725307 };

export class FamousBanquetDanceTabItem extends ListItemRenderer<BanquetDance> {
  declare img_dance: Image;
  declare lbl_title: Label;
  declare lbl_social_title: Label;
  declare lbl_social: Label;
  declare lbl_atmosphere_title: Label;
  declare lbl_atmosphere: Label;
  declare lbl_combo: Label;
  declare lbl_free: Label;
  declare grp_ticket: Group;
  declare lbl_ticket: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetDanceTab');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lbl_social_title.text = text(TEXT.social);
    this.lbl_atmosphere_title.text = text(TEXT.atmosphere);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, join_times, buy_times } = this.data;
    const row = lumo.Config.PartyDance[type];
    if (!row) return;
    this.img_dance.source = `FB_DanceType_${type}_png`;
    this.lbl_title.text = text(TEXT.name + type - 1);
    this.lbl_social.text = row.SocialPointAdd;
    this.lbl_atmosphere.text = text(TEXT.perStep) + row.AtmosphereAdd;
    this.lbl_combo.text = `${text(TEXT.combo)}${row.ComboAddition}%`;
    const free = row.FreeNum - join_times;
    this.lbl_free.visible = free > 0;
    this.lbl_free.text = text(TEXT.free, Math.max(0, free));
    this.grp_ticket.visible = free <= 0;
    const held = lumo.BagData.GetNum(party('Party_Dance_Need_Item'));
    this.lbl_ticket.text = `${held} / ${row.NeedTicket + buy_times * row.AddTicket}`;
  }
}
