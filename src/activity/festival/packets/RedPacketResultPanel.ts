import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { RedPacketPage } from '../../redPacket/RedPacketPage.ts';
import { type RankedLog, RedPacketData } from './RedPacketData.ts';
import { RedPacketLogItem } from './RedPacketLogItem.ts';

const TEXT = { packetOf: 717907, sender: 743903, taken: 717903 };
const SENDER = 'FRoleHead_SecretaryHead99_png';

/** The packet that the player has opened, or came too late for. */
export class RedPacketResultPanel extends RedPacketPage<unknown, RankedLog> {
  constructor() {
    super(null);
    this.initApp('activity/RedPacket/RedPacketResultPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_LogsList.rowClass = RedPacketLogItem;
    this.roleHead.setHead(SENDER);
    this.lbl_name.text = text(TEXT.packetOf, text(TEXT.sender));
    this.tap(this.grpRedPacket, () => (RedPacketData.isOpen() ? lumo.UpManager.history() : lumo.UpManager.close()));
    this.hear(lumo.ActivityCommand.RedPacketLogsDetail_Refresh, this.show);
    const packet = RedPacketData.curRedPacketData;
    if (RedPacketData.isUpdateLogs && packet) return void RedPacketData.GReqRedPacketDetail(packet.type);
    // Right after a share was taken the logs are up to date.
    RedPacketData.isUpdateLogs = true;
    this.show();
  }

  private show(): void {
    const packet = RedPacketData.curRedPacketData;
    if (!packet) return;
    const { total_num, total_value } = RedPacketData;
    this.img_money.source = RedPacketData.moneyPicture();
    this.lbl_value.text = `${total_value}/${packet.reward_total}`;
    this.lbl_num.text = `${text(TEXT.taken)}:${total_num}/${packet.reward_limit}`;
    this.lbl_word.text = packet.word ?? '';
    this.m_LogsList.items = RedPacketData.getRedPacketLogs();
  }
}
