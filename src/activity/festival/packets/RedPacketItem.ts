import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { RedPacket } from '../../../net/messages.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours } from '../../../ui/skins/look.ts';
import { RedPacketData, RedPacketState } from './RedPacketData.ts';

const { CanGet, HasGet, HasOver, WaitGet, Nothing } = RedPacketState;
const TEXT = { soon: 717906, isOver: 744599, notYet: 717952 };
const HOUR = 3600;
const WORDS: Partial<Record<RedPacketState, { key: number; colour: number }>> = {
  [CanGet]: { key: 717905, colour: colours.white },
  [HasGet]: { key: 717903, colour: 0xb8680a },
  [HasOver]: { key: 717904, colour: 0xb8680a },
};
/** The one to take stands out; those that are gone step back. */
const TILES: Record<RedPacketState, string> = {
  [Nothing]: 'Bare',
  [WaitGet]: 'Waiting',
  [CanGet]: 'Live',
  [HasGet]: 'Spent',
  [HasOver]: 'Spent',
};
const [LATER, SOON] = [0xbb1900, 0x0069d0];

/** One packet of the grid: when it is sent, or what has become of it. */
export class RedPacketItem extends ListItemRenderer<RedPacket> {
  declare lbl_text: Rich;
  declare img_redPacket: Image;
  declare img_tile: Image;
  /** Behind the words of one that waits to be taken. */
  declare img_grab: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'RedPacket/RedPacketItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.open);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.show();
    if (RedPacketData.stateOf(this.data) !== WaitGet) return;
    const stop = this.every(1000, () => {
      this.show();
      if (this.data && RedPacketData.stateOf(this.data) !== WaitGet) stop();
    });
  }

  private show(): void {
    const { data } = this;
    if (!data) return;
    const state = RedPacketData.stateOf(data);
    const words = WORDS[state];
    this.img_tile.source = `FPackets_Tile${TILES[state]}_png`;
    this.img_redPacket.source = `RedPacketState_${state}_png`;
    if (state === WaitGet) this.showWait(data.send_time);
    else this.lbl_text.text = words ? text(words.key) : '';
    if (words) this.lbl_text.textColor = words.colour;
    this.img_grab.visible = state === CanGet;
    this.lbl_text.size = state === CanGet ? 28 : 22;
    this.lbl_text.stroke = state === CanGet ? 3 : 0;
  }

  private showWait(sendTime: number): void {
    const { Utils } = lumo;
    const left = sendTime - Utils.getServerTime();
    const part = (pattern: string): string => Utils.dateFormat(pattern, sendTime);
    const lines =
      left > HOUR
        ? [Utils.shortDate(text('packets.day'), sendTime), text('packets.hour', part('hh'), part('mm'))]
        : [text(TEXT.soon), Utils.formatTime(left)];
    this.lbl_text.text = lines.join('\n');
    this.lbl_text.textColor = left > HOUR ? LATER : SOON;
  }

  private open(): void {
    const { data } = this;
    if (!data) return;
    if (!RedPacketData.isOpen()) {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.isOver);
      lumo.MenuBtnData.RemoveBtn('RedPacketBtn');
      return lumo.UpManager.close();
    }
    const state = RedPacketData.stateOf(data);
    if (state === Nothing) return;
    if (state === WaitGet) lumo.MessageTip.AddMessageInfo2Tag(TEXT.notYet);
    else if (state === CanGet) RedPacketData.GReqGetRedPackReward(data);
    else notify(lumo.ActivityCommand.RedPacketResultView_Open, { packet: data });
  }
}
