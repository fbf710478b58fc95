import { heightBelowNotch } from '../../core/platform/stageRoom.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

/** So many shares leave the burst packet below them uncovered. */
const FEW = 2;

/** An opened red packet, as high as the screen: who sent it with what words, and who has had how much of it. */
export abstract class RedPacketPage<Data, Share> extends BasePanel<Data> {
  declare roleHead: RoleHead;
  declare lbl_name: Label;
  /** The packet itself: a tap on it leaves. */
  declare grpRedPacket: Group;
  declare img_money: Image;
  declare lbl_value: Label;
  declare lbl_num: Label;
  /** For whom nothing was left. */
  declare lblTooLate: Label;
  declare lbl_word: Label;
  declare m_LogsList: ListBox<Share>;
  declare imgFoot: Image;

  override onCreate(): void {
    super.onCreate();
    // No town in daylight on red paper.
    this.m_LogsList.horizon.visible = false;
  }

  protected showShares(shares: Share[]): void {
    this.m_LogsList.items = shares;
    const leavesRoom = shares.length > 0 && shares.length <= FEW;
    this.imgFoot.source = leavesRoom ? 'FRedPacket_Burst_png' : 'FRedPacket_Foot_png';
  }

  override resize(): void {
    this.height = heightBelowNotch();
  }
}
