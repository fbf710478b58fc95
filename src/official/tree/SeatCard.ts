/*
 * Draws a seat either with its holder or as a vacancy, and opens the matching page when tapped.
 * Showing a seat settles its state, its texts and the time to count down to, and then applies a
 * look for colours and frame. A time still to come is handed to the owner, whose timer writes into
 * the card's label from then on. Subclasses supply the frames, the resting text and the way to a
 * holder.
 */
import { markup, notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Election, Official } from '../../net/messages.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { stateOfElection } from '../model/DataUserOfficialInfo.ts';
import { OfficialElectionState as State } from '../model/enums.ts';
import type { Seat, SeatOwner } from './seats.ts';

const TEXT = { level: 201, noClan: 400746, noElection: 741173 };
/**
 * Covers the states of a vacancy only; a held seat shows the holder's name in this place.
 */
const STATE_TEXTS: Partial<Record<State, number>> = {
  [State.Waiting]: 741033,
  [State.Electing]: 741052,
  [State.Counting]: 741035,
  [State.Ready]: 741057,
};

export enum SeatLook {
  Counting = 1,
  Held = 2,
  Contested = 3,
  Open = 4,
}

const LETTERS_OF_HOLDER = { stroke: 2, strokeColor: 0xba5d00, textColor: 0xfefefe };
const LOOKS = {
  [SeatLook.Counting]: { ground: 'FOfficial_Bg_Gray_png', frame: 0, letters: { stroke: 0, textColor: 0x31587f } },
  [SeatLook.Held]: { ground: 'FOfficial_Bg_Yellow_png', frame: 4, letters: LETTERS_OF_HOLDER },
  [SeatLook.Contested]: { ground: 'FOfficial_Bg_Red_png', frame: 5, letters: LETTERS_OF_HOLDER },
  [SeatLook.Open]: {
    ground: 'FOfficial_Bg_Blue_png',
    frame: 1,
    letters: { stroke: 2, strokeColor: 0x1961a2, textColor: 0xfefefe },
  },
};

/** What the full and the compact card of a seat have in common. */
export abstract class SeatCard extends CComponent {
  declare Bg: Image;
  declare HeadBg: Image;
  declare head_img: CCImage;
  declare level_label: Label;
  declare state_rich_txt: Label;
  declare time_label: Rich;
  declare image_delate: Image;

  user_data: Seat | null = null;
  cur_state = State.Waiting;
  /** The server time that it counts down to; 0 for none. */
  target_time = 0;

  protected abstract headFrame(grade: number): string;
  /** What the time line of a vacant seat reads while nothing is counted down in it. */
  protected abstract restingTime(seat: Seat): string;
  protected abstract openHolder(holder: Official): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.open);
  }

  protected show(seat: Seat | null | undefined, owner: SeatOwner): void {
    // Without a seat the card keeps what it showed and registers no countdown.
    if (!seat) return;
    this.user_data = seat;
    if (seat.rid === undefined) this.showVacancy(seat);
    else this.showHolder(seat);
    const { time_label: label, target_time: time, cur_state: status } = this;
    // Comes last because the owner may write the time left into the label at once, and the show
    // methods would overwrite it.
    if (time > 0) owner.pushInTimeArray({ label, time, status });
  }

  /**
   * Both show methods call this at their end, when user_data, cur_state and the texts are set,
   * because the overrides in subclasses rely on them.
   */
  setStatus(look: SeatLook): void {
    const { ground, frame, letters } = LOOKS[look];
    this.Bg.source = ground;
    this.HeadBg.source = this.headFrame(frame);
    this.image_delate.visible = look === SeatLook.Contested;
    // The grey look names no strokeColor, so a reused card keeps the old one; with a stroke of 0
    // it doesn't show.
    Object.assign(this.state_rich_txt, letters);
  }

  private showHolder({
    rid,
    head,
    head_url,
    nick,
    company_level,
    impeach_time,
    clan_level,
    clan_name,
  }: Official): void {
    lumo.IconHelper.loadRoleHeadImage(this.head_img, head, rid, head_url);
    this.level_label.text = text(TEXT.level, company_level);
    this.state_rich_txt.text = nick;
    this.time_label.text = clan_level
      ? String(markup`[img]FOfficial_ClanHead5_png[/img]${clan_name ?? ''}`)
      : text(TEXT.noClan);
    // Once the time is up, the outcome is the server's to tell.
    this.target_time = impeach_time > lumo.Utils.getServerTime() ? impeach_time : 0;
    // Any impeach_time other than 0 keeps the seat contested, even a past one: at server time 1000
    // a value of 900 still gives the red look, but no countdown.
    this.cur_state = impeach_time ? State.Impeaching : State.InService;
    this.setStatus(impeach_time ? SeatLook.Contested : SeatLook.Held);
  }

  private showVacancy(seat: Seat & Partial<Election>): void {
    const state = stateOfElection(seat);
    // Between two of its times, and after the last, an election waits for the server's count.
    this.cur_state = state === State.Waiting && seat.people ? State.Counting : state;
    const isCounting = this.cur_state === State.Counting;
    // A bare seat lacks these times. Number(undefined) is NaN, which is greater than nothing, so
    // no countdown starts.
    const ends = Number(isCounting ? seat.count_end_time : seat.elect_end_time);
    const runs = (isCounting || state === State.Electing) && ends > lumo.Utils.getServerTime();
    this.target_time = runs ? ends : 0;
    // The card may have shown a holder before, so the loader is told to let go of the image before
    // the vacant picture is set.
    lumo.ImageQLoader.remove(this.head_img);
    this.head_img.source = 'FOfficial_headBg_vote_png';
    this.level_label.text = '';
    this.state_rich_txt.text = text(STATE_TEXTS[this.cur_state]!);
    this.time_label.text = this.restingTime(seat);
    this.setStatus(isCounting ? SeatLook.Counting : SeatLook.Open);
  }

  private open(): void {
    const seat = this.user_data;
    if (!seat) return;
    if (seat.rid !== undefined) this.openHolder(seat);
    else if (this.cur_state === State.Waiting) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noElection);
    else notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id: seat.official_id });
  }
}
