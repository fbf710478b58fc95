/*
 * Fills one row of the friends list with the state of the cooperation between two companies. The
 * base class sets head and name and then calls fill, which sorts the friend with cooperationOf and
 * takes picture, colours and state text from LOOKS. While a cooperation runs, a countdown shows
 * the time left, and its end fills the row again.
 */
import type { Friend } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { colours } from '../../ui/skins/look.ts';
import { type Cooperation, cooperationOf } from './cooperation.ts';
import { FriendsItemBase } from './FriendsItemBase.ts';

const TEXT = { shops: 740621, noShops: 740617, cooperation: 740655, running: 740658 };

const LOOKS: Record<Cooperation, { picture: string; plate?: number; state?: number; colour?: number }> = {
  noShops: { picture: 'gray_FFriends_Cooperate_png' },
  free: { picture: 'FFriends_Cooperate_png' },
  invited: { picture: 'FFriends_Waiting_png', plate: 0xfdeaf2, state: 740657, colour: 0xe41977 },
  inviting: { picture: 'FFriends_Invitation_png', plate: 0xe2f7d6, state: 740656, colour: 0x32aa0d },
  running: { picture: 'FFriends_Running_png', plate: 0xfff0c2 },
};

/** A friend, and how the two companies' shops stand to each other. */
export class FriendsItem extends FriendsItemBase<Friend> {
  declare plate: Image;
  declare StoreNums: Label;
  declare CooIcon: Image;
  declare CooTitle: Label;
  declare CooState: Label;
  declare Time: Countdown;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Time.format = lumo.Utils.formatTime;
    // The same friend is sorted anew when the time is up, without waiting for new data.
    this.listen(this.Time, Countdown.END, this.dataChanged);
  }

  protected override fill(friend: Friend): void {
    const cooperation = cooperationOf(friend);
    // A row can be filled again with another state, so a look without a plate goes back to white
    // instead of keeping the last tint.
    const { picture, plate = colours.white, state, colour } = LOOKS[cooperation];
    const isRunning = cooperation === 'running';
    this.StoreNums.text = cooperation === 'noShops' ? text(TEXT.noShops) : text(TEXT.shops, friend.cooperate_num);
    this.plate.tint = plate;
    this.CooIcon.source = picture;
    this.CooTitle.text = text(isRunning ? TEXT.running : TEXT.cooperation);
    this.CooState.text = state ? text(state) : '';
    this.CooState.visible = Boolean(state);
    // Each look with a state has a colour too; without one the label is hidden, and its old colour
    // does not show.
    if (colour) this.CooState.textColor = colour;
    this.Time.until = isRunning ? friend.cooperate_time : null;
    this.Time.visible = isRunning;
  }
}
