import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { RedPacket } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { RedPacketData, RedPacketState } from './RedPacketData.ts';

const TEXT = { time: 717901, about: 717902 };
const COLUMNS = 3;
/** Nobody tells that others have emptied a packet: so often it is asked as long as one seems to be had. */
const LOOK_AGAIN = 60_000;
const GONE: ReadonlySet<RedPacketState> = new Set([RedPacketState.HasGet, RedPacketState.HasOver]);
const askDetails = (): void => void lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.RichRedPacket]);

const emptyPlace = (): RedPacket => ({
  type: -1,
  send_time: 0,
  is_over: false,
  is_reward: false,
  reward_type: 0,
  reward_total: 0,
  reward_limit: 0,
  word: '',
});

/** All packets of the event, three in a row. */
export class RedPacketMainView extends BasePanel {
  declare lbl_time: Label;
  declare lbl_des: Label;
  declare m_redPacketList: ListBox<RedPacket>;

  private hasBegun = false;

  constructor() {
    super();
    this.initApp('activity/RedPacket/RedPacketMainViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const dates = lumo.Utils.dateSpan('yyyy.MM.dd hh:mm', RedPacketData.startTime, RedPacketData.endTime);
    this.lbl_time.text = text(TEXT.time) + dates.join('-');
    this.lbl_des.text = text(TEXT.about);
    this.hear(lumo.ActivityCommand.RedPacketInfo_Refresh, this.show);
    this.every(LOOK_AGAIN, () => RedPacketData.isOpen() && RedPacketData.hasRedPacketReward() && askDetails());
    this.atEnd(() => RedPacketData.isOpen() && askDetails());
    askDetails();
  }

  /** Also when the opened packet that lay on top has gone. */
  override onrefresh(): void {
    askDetails();
  }

  private show(): void {
    const packets = RedPacketData.getRedPacketList();
    const missing = (COLUMNS - (packets.length % COLUMNS)) % COLUMNS;
    this.m_redPacketList.items = [...packets, ...Array.from({ length: missing }, emptyPlace)];
    if (this.hasBegun || !packets.length) return;
    // What is still to be had comes before what has gone.
    this.hasBegun = true;
    const first = packets.findIndex((packet) => !GONE.has(RedPacketData.stateOf(packet)));
    if (first > 0) this.m_redPacketList.scrollToItem(first - (first % COLUMNS));
  }
}
