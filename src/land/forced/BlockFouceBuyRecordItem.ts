import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LandTalk } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';

const TEXT = { heWon: 508461, heLost: 508462 };
const WON = 1;

/** One negotiation of another company's. */
export class BlockFouceBuyRecordItem extends ListItemRenderer<LandTalk> {
  declare imgOutcome: Image;
  declare lbl_record: Rich;
  declare lbl_time: Label;
  declare cb_show_detail: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockFouceBuyRecordItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(
      this.lbl_record,
      RichTextEvent.Link,
      () => this.data && notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid),
    );
    this.tap(this.cb_show_detail, this.replay);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { rid, nick, company_level, rate, result, time } = this.data;
    this.imgOutcome.source = result === WON ? 'FTakeover_Warning_png' : 'FTakeover_Shield_png';
    this.lbl_record.text = rich(
      result === WON ? TEXT.heWon : TEXT.heLost,
      rid,
      `Lv ${company_level}`,
      nick ?? '',
      rate / 10,
    );
    this.lbl_time.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm:ss', time);
  }

  private replay(): void {
    if (!this.data) return;
    const vs_data = { below_team_staff: this.data.our_list, above_team_staff: this.data.other_list };
    notify(lumo.ClanCommand.AthleticeVsView, { vs_data });
  }
}
