import type { Stop } from '../../core/chores.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Rect } from '../../engine/geometry.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { parseMarkup } from '../../engine/text/markup.ts';
import type { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ChatMessage } from './records.ts';

const TOP = 350;
const FADE = 500;
const BEAT = 500;

/** The band in which broadcasts roll over whatever is open. A notice passes once, a bulletin for as long as it lives. */
export class ChatNewsTickerView extends BasePanel {
  /** Pixels a second. */
  static readonly move_speed = 150;
  private static standing: ChatNewsTickerView | null = null;

  /** All that is to be seen; it is hidden while a bulletin rests. */
  declare ImageBg: Group;
  declare grpLabels: Group;
  /** Only one line rolls at a time, so one label serves them all. */
  declare lblNew: Label;

  /** The head is shown next; a bulletin stays there while it lives. */
  msg_list: ChatMessage[] = [];
  /** When the head's life ends; 0 when none runs. */
  private death_time = 0;
  private is_ready_show = false;
  private show_tween: Tween<ChatNewsTickerView> | null = null;
  private hide_tween: Tween<ChatNewsTickerView> | null = null;
  /** Set while a line is rolling, or resting after its pass. */
  private last_rich_label: Label | null = null;
  private disable_timer: Stop | null = null;

  static get Instance(): ChatNewsTickerView {
    if (this.standing?.stage) return this.standing;
    const { tickerLevel, stageWidth } = lumo.ApplicationMediator.app();
    const ticker = tickerLevel.addChild(new ChatNewsTickerView());
    ticker.validateNow();
    ticker.x = (stageWidth - ticker.width) / 2;
    ticker.y = TOP;
    return (this.standing = ticker);
  }

  static clearView(): void {
    this.standing?.removeFromParent();
    this.standing = null;
  }

  constructor() {
    super();
    this.initApp('chat/ChatNewsTickerViewSkin');
    this.touchEnabled = this.touchChildren = this.visible = false;
  }

  /** Notices have no id and so count as one: a second does not queue up behind one that waits. */
  AddMsg(line: ChatMessage): void {
    if (this.msg_list.some(({ id }) => id === line.id)) return;
    this.msg_list.push(line);
    this.ShowFrame();
  }

  /** A pass that is under way is finished. */
  removeMsg(id: number): void {
    const place = this.msg_list.findIndex((line) => line.id === id);
    if (place === 0) this.death_time = 0;
    if (place >= 0) this.msg_list.splice(place, 1);
    else if (!this.msg_list.length) this.HideFrame();
  }

  private ShowFrame(): void {
    if (this.is_ready_show || this.show_tween) return;
    this.alpha = 0;
    this.visible = true;
    this.ImageBg.visible = true;
    this.show_tween = this.tween<ChatNewsTickerView>(this)
      .to({ alpha: 1 }, FADE)
      .call(() => {
        this.show_tween = null;
        this.is_ready_show = true;
        this.StartTimer();
      });
  }

  private HideFrame(): void {
    if (!this.is_ready_show || this.hide_tween) return;
    this.StopTimer();
    this.hide_tween = this.tween<ChatNewsTickerView>(this)
      .to({ alpha: 0 }, FADE)
      .call(() => {
        this.hide_tween = null;
        this.is_ready_show = this.visible = false;
        if (this.msg_list.length) this.ShowFrame();
      });
  }

  private StartTimer(): void {
    this.disable_timer = this.every(BEAT, this.Update);
    this.Update();
  }

  private StopTimer(): void {
    this.disable_timer?.();
    this.disable_timer = null;
  }

  private Update(): void {
    if (this.death_time > 0 && lumo.Utils.getServerTime() >= this.death_time) {
      this.death_time = 0;
      this.msg_list.shift();
    }
    if (this.last_rich_label) return;
    if (this.msg_list.length) this.ShowMessage();
    else this.HideFrame();
  }

  private ShowMessage(): void {
    const { survival_time = 0, chat_msg } = this.msg_list[0];
    if (survival_time > 0) this.death_time ||= lumo.Utils.getServerTime() + survival_time;
    else this.msg_list.shift();
    const words = chat_msg.chat_data.replace(/\[img\]\w*\[\/img\]/g, '').replace(/<br>|\n/gi, ' ');
    if (!words) return;

    const { lblNew: label, grpLabels: band, ImageBg } = this;
    this.last_rich_label = label;
    ImageBg.visible = true;
    band.mask = new Rect(0, 0, band.width, band.height);
    label.runs = parseMarkup(lumo.Utils.parseLanRich(words));
    label.x = band.width;
    this.tween(label)
      .to({ x: -label.width }, ((band.width + label.width) / ChatNewsTickerView.move_speed) * 1000)
      .call(() => (ImageBg.visible = false))
      .wait((chat_msg.roll_interval ?? 0) * 1000)
      .call(() => (this.last_rich_label = null));
  }
}
