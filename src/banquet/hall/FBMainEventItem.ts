/*
 * Fills one tile of the welfare list from its entry and turns a tap on it into the matching
 * request. The entry's type decides both: a fortune opens through a notification, a red packet is
 * asked for or shown again, and whatever else comes is handled as a blessing.
 */
import { notify, text } from '../../core/words.ts';
import { FBWelfareType } from '../banquetTypes.ts';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { isCollected, type WelfareEntry } from '../welfare.ts';
import { GiftTile } from './GiftTile.ts';

const TEXT = { fortune: 725201, redPacket: 725223, blessing: 725224 };

export class FBMainEventItem extends GiftTile<WelfareEntry> {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.getReward);
  }

  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    // Welfare entries show no amount, so the number that the shared skin has room for stays empty.
    this.lbl_num.text = '';
    this.img_hasGet.visible = isCollected(entry);
    if (entry.type === FBWelfareType.Fortune) {
      this.img_event.source = 'FB_Fortune_png';
      this.lbl_name.text = text(TEXT.fortune);
      return;
    }
    const isPacket = entry.type === FBWelfareType.RedPack;
    this.img_event.source = isPacket ? 'FB_Main_Btn_RedPacket_png' : 'FB_Main_Btn_Bless_png';
    this.lbl_name.text = `${entry.info.nick ?? ''}\n${text(isPacket ? TEXT.redPacket : TEXT.blessing)}`;
  }

  getReward(): void {
    const entry = this.data;
    const id = Data.join_id;
    if (entry?.type === FBWelfareType.Fortune) notify(Command.FamousBanquetFortune, entry.info);
    else if (entry?.type === FBWelfareType.RedPack) {
      const { red_packet_id } = entry.info;
      // A packet already taken opens its view instead of being asked for again, while a blessing
      // already taken does nothing when tapped.
      if (entry.is_reward) notify(Command.FamousBanquetRedPacket_Open, { id, red_packet_id });
      else Data.GReqBanquetReceiveRedPacket(id, red_packet_id);
    } else if (entry && !entry.is_reward) Data.GReqBanquetReceiveBlessing(id, entry.info.blessing_packet_id);
  }
}
