import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

/** One of the six, as the messages tell of them. */
export interface MatchPlayer {
  rid: number;
  nick: string | null;
  head: number;
  seat: string | number | null;
  value?: number | null;
  last_value?: number | null;
}

const PLATE = 'DecodeGame_RoleHeadBG_png';
const CHOSEN_PLATE = 'DecodeGame_RoleHeadBG_Selected_png';
const FREE_PLATE = 'DecodeGame_RoleHeadBG_Free_png';
const NOBODY = 'FCommonEx1_PosOn_png';
const NAME = { textColor: 0x85f5ff, strokeColor: 0x264967 };
const FREE_NAME = { textColor: 0x39738e, strokeColor: 0xe9f4fa };
const OWN_NAME = { textColor: 0xfff7c6, strokeColor: 0xb17f06 };

/** A player in a team match: head, name, what he has guessed, and what he has just said. "up" and "down" are the rows. */
export abstract class MatchRoleItem extends CComponent {
  declare lbl_name: Label;
  declare img_head: Image;
  declare img_BG: Image;
  declare lbl_number: Label;
  declare group_chat: Group;
  declare lbl_content: Label;
  declare own_mark: Group;

  rid = 0;
  seat: string | number = '';
  chat_time = 0;

  /** The seat of a place that nobody has taken. */
  protected abstract readonly freeSeat: string | number;

  /** A place that nobody has taken yet. */
  initRoleItem(name: number, state: string): void {
    this.takeUsualSkin();
    this.currentState = state;
    this.rid = 0;
    this.seat = this.freeSeat;
    this.lbl_name.text = text(name);
    this.img_head.source = NOBODY;
    this.setDecodeNumberText('');
    this.group_chat.visible = false;
    this.chat_time = 0;
    this.setSelected(false);
    this.highlightName(false);
    Object.assign(this.lbl_name, FREE_NAME);
  }

  setRoleItem({ rid, nick, head, seat, value, last_value }: MatchPlayer, state: string): void {
    this.takeUsualSkin();
    this.currentState = state;
    const wasFree = !this.rid;
    this.rid = rid;
    if (wasFree) {
      this.setSelected(false);
      this.highlightName(false);
    }
    this.seat = seat ?? this.freeSeat;
    this.lbl_name.text = nick ?? '';
    this.img_head.source = lumo.IconHelper.getRoleHead(head);
    // An absent guess is null, which passes for 0 in a comparison.
    const guess = [last_value, value].find((one) => one != null && one >= 0);
    if (guess != null) this.setDecodeNumberText(String(guess));
  }

  setSelected(isSelected: boolean): void {
    this.img_BG.source = isSelected ? CHOSEN_PLATE : this.rid ? PLATE : FREE_PLATE;
  }

  highlightName(isOwn: boolean): void {
    Object.assign(this.lbl_name, isOwn ? OWN_NAME : NAME);
    this.own_mark.visible = isOwn;
  }

  setDecodeNumberText(guess: string): void {
    this.lbl_number.text = guess;
    // Without a number below it, the name has the whole plate.
    this.lbl_name.height = guess ? 46 : 82;
  }

  setChatContent(words: string, now: number): void {
    this.lbl_content.text = words;
    this.chat_time = now;
  }

  showChatContent(now: number): void {
    const lasts = Number(lumo.Config.ActivitySystem.Decode_Chat_Display_Time?.Value);
    this.group_chat.visible = now - this.chat_time < lasts;
  }
}
