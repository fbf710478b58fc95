import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { OnlineMessage } from './OnlineMessageModule.ts';
import type { MessageRecord } from './OnlineMessageUtil.ts';

export class MessageItemView extends ListItemRenderer<OnlineMessage> {
  declare imgKind: Image;
  declare TipName: Label;
  declare TimeLab: Label;
  declare MessageLab: Rich;
  declare GoBtn: ComButton;

  private msg_data: MessageRecord | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.MessageItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.GoBtn, this.jump);
    this.listen(this.MessageLab, RichTextEvent.Link, (link) => this.LinkClick(link.text));
  }

  protected override dataChanged(): void {
    const message = this.data;
    if (!message) return;
    const record = (this.msg_data = lumo.OnlineMessageUtil.describe(message));
    this.imgKind.source = record ? `FMessages_Kind${message.push_id}_png` : 'FMessages_Bell_png';
    this.TipName.text = record?.tip_name ?? '';
    this.TimeLab.text = lumo.Utils.dateFormat('hh:mm:ss', message.time);
    this.MessageLab.text = record?.message_lab ?? '';
    this.MessageLab.visible = Boolean(record?.message_lab);
    this.GoBtn.text = record?.btn_text ?? '';
    this.GoBtn.visible = record !== null;
  }

  private jump(): void {
    const message = this.data;
    if (message)
      lumo.OnlineMessageUtil.MessageController(message, () => lumo.OnlineMessageModule.DealNoticeBtnActive(message));
  }

  private LinkClick(link: string): void {
    const { role_id, role_id2, clan_id } = this.msg_data ?? {};
    if (link === `${MsgRule.RoleId}` && role_id) notify(lumo.RoleCommand.ROLE_CARDINFO, role_id);
    if (link === `next${MsgRule.RoleId}` && role_id2) notify(lumo.RoleCommand.ROLE_CARDINFO, role_id2);
    if (link === `${MsgRule.ClanId}` && clan_id) notify(lumo.ClanCommand.RoleClanInfoPanel, { clanId: clan_id });
  }
}
