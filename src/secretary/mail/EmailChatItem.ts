import { lumo } from '../../lumo.ts';
import { ChatBubbleRow } from '../../social/chat/ChatBubbleRow.ts';
import type { ChatRoleInfo, PrivateChatMessage } from '../../social/chat/records.ts';

/** A private line in the dress of the public chat: with name, level, badges and rank. */
export class EmailChatItem extends ChatBubbleRow<PrivateChatMessage> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { ChatContentConfig } = lumo;
    const { type, chat_data: said, rid, head, head_url, hanger_id } = this.data;
    if (type === ChatContentConfig.History) return this.divide(said);
    const isOwn = type === ChatContentConfig.Self;
    const role = this.getData(isOwn);
    const looks = { head: head ?? 0, head_url: isOwn ? role.head_url : (head_url ?? 0), hanger_id: hanger_id ?? 0 };
    this.speak({ isOwn, said, speaker: { ...role, ...looks, rid } });
  }

  private getData(isOwn: boolean): ChatRoleInfo {
    const { ChatModel, DataUserOfficialInfo, OfficialType } = lumo;
    if (!isOwn) return { ...ChatModel.GetPrivateFriendData(), clan_land_mark_id: [] };
    return { ...ChatModel.getSelfRoleInfo(), officialIds: [DataUserOfficialInfo.GetMyPosition(OfficialType.Trade)] };
  }

  protected override headClick(): void {
    const { RoleData, UIMenu, UIMenuType } = lumo;
    const rid = Number(this.data?.rid);
    if (!rid || rid === RoleData.RoleID) return;
    this.showMenu([UIMenu.getMenuItem(UIMenuType.OtherRoleInfo, rid, this.getData(false).level)], true);
  }
}
