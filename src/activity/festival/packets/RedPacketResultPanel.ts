import { figure, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { RedPacketPage } from '../../redPacket/RedPacketPage.ts';
import { type OpenedPacket, type RankedLog, RedPacketData, type Shares } from './RedPacketData.ts';
import { RedPacketLogItem } from './RedPacketLogItem.ts';

const TEXT = { packetOf: 717907, sender: 743903, tooLate: 717951 };
const SENDER = 'FRoleHead_SecretaryHead99_png';

/** The packet that the player has opened, or came too late for. */
export class RedPacketResultPanel extends RedPacketPage<OpenedPacket, RankedLog & { picture: string }> {
  constructor(opened: OpenedPacket) {
    super(opened);
    this.initApp('activity/RedPacket/RedPacketResultPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_LogsList.rowClass = RedPacketLogItem;
    this.roleHead.setHead(SENDER);
    this.lbl_name.text = text(TEXT.packetOf, text(TEXT.sender));
    this.tap(this.grpRedPacket, () => (RedPacketData.isOpen() ? lumo.UpManager.history() : lumo.UpManager.close()));
    const { packet, shares } = this.viewData;
    if (shares) this.show(shares);
    else RedPacketData.GReqRedPacketDetail(packet.type).for(this, { shows: (told) => this.show(told) });
  }

  private show({ logs, total_num, total_value }: Shares): void {
    const { packet } = this.viewData;
    const picture = lumo.Utils.getCoinIconSrc(packet.reward_type);
    this.img_money.source = picture;
    this.lbl_value.text = [total_value, packet.reward_total].map(figure).join('/');
    this.lbl_num.text = text('packets.taken', total_num, packet.reward_limit);
    this.lbl_word.text = packet.word ?? '';
    const shares = RedPacketData.getRedPacketLogs(logs);
    const hasShare = packet.is_reward || shares.some(({ isSelf }) => isSelf);
    const isTooLate = total_num >= packet.reward_limit && !hasShare;
    this.lblTooLate.text = isTooLate ? text(TEXT.tooLate) : '';
    this.showShares(shares.map((log) => ({ ...log, picture })));
  }
}
