import { lumo } from '../../../lumo.ts';
import { RedPacketShareRow } from '../../redPacket/RedPacketShareRow.ts';
import type { RankedLog } from './RedPacketData.ts';

const [OWN, OTHERS] = [0x00fffc, 0xffffff];

export class RedPacketLogItem extends RedPacketShareRow<RankedLog & { picture: string }> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { server_name, nick, value, isBest, isSelf, picture } = this.data;
    this.lbl_name.text = `[${server_name ?? ''}] ${nick ?? ''}`;
    this.lbl_name.textColor = isSelf ? OWN : OTHERS;
    this.img_money.source = picture;
    this.lbl_value.text = lumo.Utils.ConvertNumberCommon(value);
    this.img_best.visible = isBest;
  }
}
