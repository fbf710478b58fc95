import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { StrivePost } from './OfficialStriveRankPage.ts';

const TEXT = { since: 715252, clan: 715253, nobody: 715254, stand: 715255, post: 715256 };
const NONE = '--';

/** A post with its holder, or the way to the election for it. */
export class OfficialStriveRankItem extends ListItemRenderer<StrivePost> {
  declare lbl_timeText: Label;
  declare lbl_clanText: Label;
  declare btn_goto: ComButton;
  declare itemLv: Rich;
  declare roleHead: RoleHead;
  declare lbl_time: Label;
  declare lbl_clanName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/OfficialStrive', 'OfficialStriveRankItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lbl_timeText.text = text(TEXT.since);
    this.lbl_clanText.text = text(TEXT.clan);
    this.btn_goto.text = text(TEXT.stand);
    this.tap(this.btn_goto, () => notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id: this.data!.officialId }));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { officialId, nick, playerHead, rid, head_url, hanger_id, time, clanNick } = this.data;
    const post = rich(TEXT.post, lumo.ConfigOfficial.postName(officialId));
    this.itemLv.text = post + String(markup` <color=#CE6D6E>(${nick || text(TEXT.nobody)})</color>`);
    this.roleHead.role = { head: playerHead ?? null, rid, head_url, hanger_id };
    this.lbl_time.text = time ? lumo.Utils.dateFormat('yyyy.MM.dd hh:mm:ss', time) : NONE;
    this.lbl_clanName.text = clanNick || NONE;
    this.btn_goto.visible = !rid;
    // The button stands beside the empty frame.
    this.roleHead.horizontalCenter = rid ? 0 : -70;
  }
}
