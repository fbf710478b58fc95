/*
 * Fills a hall with figures and keeps them moving. fill seats guests in the order of SEATS, and
 * react makes one of them hop under a sign with his name. A single looping tween moves confetti,
 * lights and swaying guests by the clock, while walks and hops have tweens of their own. busyUntil
 * keeps the two apart, since both write a figure's y.
 */
import { text } from '../../core/words.ts';
import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { outlined } from '../../ui/skins/look.ts';
import { BanquetBroadcastType } from '../banquetTypes.ts';

type Table = 'far' | 'near';
/**
 * x and y are where the feet stand, because figures are anchored at the middle of their lower
 * edge. The table names the group that gets the figure, so it must be a field of BanquetHall.
 */
type Seat = readonly [table: Table, x: number, y: number, scale: number];

/** The host's first, then in the order in which they fill. A larger party stands in the next room. */
const SEATS: readonly Seat[] = [
  ['far', 375, 268, 0.76],
  ['near', 140, 414, 0.92],
  ['near', 612, 414, 0.92],
  ['far', 150, 292, 0.64],
  ['far', 600, 292, 0.64],
  ['near', 222, 414, 0.92],
  ['near', 530, 414, 0.92],
  ['far', 212, 292, 0.64],
  ['far', 538, 292, 0.64],
  ['near', 58, 414, 0.92],
  ['near', 694, 414, 0.92],
  ['far', 88, 292, 0.64],
  ['far', 662, 292, 0.64],
  ['near', 304, 414, 0.92],
  ['near', 448, 414, 0.92],
];
/**
 * Shares no factor with the step of 5 in seat, so the first 14 places all look different: for host
 * 100 they begin with figures 3, 8 and 13. The fifteenth place comes round to the host's figure
 * again.
 */
const FIGURES = 14;
const FIGURE = { width: 130, height: 159 };

const SIGNS: Record<BanquetBroadcastType, string> = {
  [BanquetBroadcastType.Join]: 'FB_Sign_Join_png',
  [BanquetBroadcastType.Feast]: 'FB_Main_Btn_Feast_png',
  [BanquetBroadcastType.Dance]: 'FB_Main_Btn_Dance_png',
  [BanquetBroadcastType.Fireworks]: 'FB_Main_Btn_Fireworks_png',
  [BanquetBroadcastType.RedPacket]: 'FB_Main_Btn_RedPacket_png',
  [BanquetBroadcastType.Bless]: 'FB_Main_Btn_Bless_png',
  [BanquetBroadcastType.Fortune]: 'FB_Fortune_png',
};

const CONFETTI = 18;
/**
 * The height in pixels after which a piece of confetti starts again at the top.
 */
const FALL = 470;
const COLOURS = [0xffd867, 0xff7f9d, 0x7fd7ff, 0xb6f08a, 0xd9a8ff];
const WALK = 1100;
const WORDS_STAY = 2600;

interface Guest {
  figure: Image;
  seat: Seat;
  /** Known once he has done something. */
  name: string;
  /** Until then he walks or hops, and does not sway. */
  busyUntil: number;
}

/** The hall itself: guests come in, sway to the music, and show what they are up to. */
export class BanquetHall extends CComponent {
  declare far: Group;
  declare near: Group;
  declare air: Group;
  declare lights: Group;
  declare words: Group;

  /**
   * The index is the place in SEATS. The list just grows: a smaller count in fill sends nobody
   * away.
   */
  private guests: Guest[] = [];

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'BanquetHallSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const confetti = Array.from({ length: CONFETTI }, (_, n) => {
      const piece = this.air.addChild(new Image('FB_Confetti_png'));
      piece.tint = COLOURS[n % COLOURS.length];
      return piece;
    });
    const lights = this.lights.children as Image[];
    // The positions follow from clock.now() and not from the tween's share, so nothing jumps when
    // the loop starts over each second.
    this.tween(this.guests, { loop: true }).follow(1000, () => {
      const now = clock.now();
      confetti.forEach((piece, n) => drift(piece, n, now));
      // Swings between 0.2 and 0.9, and n * 2 puts the lights out of step with one another.
      lights.forEach((light, n) => (light.alpha = 0.55 + 0.35 * Math.sin(now / 700 + n * 2)));
      this.guests.forEach((guest, n) => guest.busyUntil < now && sway(guest, n, now));
    });
  }

  /** As many people as there are guests; whoever is new walks in, unless the hall has only just been entered. */
  fill(count: number, host: number): void {
    // Taken before the loop, since after the first seat the list is no longer empty and the rest
    // would walk in. A count of 20 fills the 15 seats and stops.
    const isFirst = !this.guests.length;
    while (this.guests.length < Math.min(count, SEATS.length)) this.seat(host, isFirst);
  }

  private seat(host: number, isThere: boolean): void {
    const place = this.guests.length;
    const seat = SEATS[place];
    const [table, x, y, scale] = seat;
    // The host looks the same to everybody, and so do the others at his party.
    const look = ((host + place * 5) % FIGURES) + 1;
    const figure = new Image(`FB_Guest_${look}_png`);
    Object.assign(figure, { anchorX: FIGURE.width / 2, anchorY: FIGURE.height, scaleX: scale, scaleY: scale, x, y });
    this[table].addChild(figure);
    const guest: Guest = { figure, seat, name: '', busyUntil: 0 };
    this.guests.push(guest);
    if (!isThere) this.walkIn(guest);
  }

  private walkIn(guest: Guest): void {
    const { figure, seat } = guest;
    const [, x, y] = seat;
    // The nearer side, out of sight. The seat at 375 itself is reached from the right.
    const from = x < 375 ? -80 : 830;
    guest.busyUntil = clock.now() + WALK;
    figure.x = from;
    this.tween(figure).follow(WALK, (share) => {
      figure.x = from + (x - from) * Ease.sineOut(share);
      // Five hops, their height falling from 14 towards 7. At a share of 1 the sine is 0, so he
      // lands exactly on his seat's y.
      figure.y = y - Math.abs(Math.sin(share * Math.PI * 5)) * 14 * (1 - share / 2);
    });
  }

  /** Somebody does something: he hops, and a sign and his name come up over him. */
  react(kind: BanquetBroadcastType, name: string): void {
    // Someone already named keeps his figure. A newcomer without one gets the last unnamed figure,
    // the one seated latest. If no figure is found, nothing is shown.
    const guest =
      this.guests.find((one) => one.name === name) ??
      (kind === BanquetBroadcastType.Join && this.guests.findLast((one) => !one.name)) ??
      this.guests.find((one, n) => n > 0 && !one.name);
    if (!guest) return;
    guest.name = name;
    const { figure, seat } = guest;
    const [, x, y, scale] = seat;
    const now = clock.now();
    // Who is still walking or hopping does not hop anew, and his sign waits until he is done: 400
    // into the walk that is another 700.
    const wait = Math.max(0, guest.busyUntil - now);
    if (!wait) {
      // As long as the hop itself, so that swaying does not write the same y meanwhile.
      guest.busyUntil = now + 500;
      this.tween(figure).follow(500, (share) => (figure.y = y - Math.sin(share * Math.PI) * 22));
    }
    // The top of his head: at the near table 414 - 159 * 0.92, about 268.
    const top = y - FIGURE.height * scale;
    const line = kind === BanquetBroadcastType.Join ? text('banquet.newGuest', name) : name;
    this.say(line, SIGNS[kind], x, top, wait);
  }

  private say(line: string, sign: string, x: number, top: number, wait: number): void {
    const label = new Label();
    Object.assign(label, { ...outlined, text: line, size: 21, stroke: 4, strokeColor: 0x4a1234, maxWidth: 230 });
    label.fit = 'shrink';
    const picture = Object.assign(new Image(sign), { width: 62, height: 62 });
    const words = this.words.addChild(new Group());
    words.setLayout({ layout: 'column', horizontalAlign: 'center', gap: 0 });
    words.addChild(picture);
    words.addChild(label);
    // Read once picture and label are in, as the width depends on them. The cap of 115 is half the
    // label's maxWidth.
    const half = Math.min(115, words.width / 2);
    Object.assign(words, { anchorX: words.width / 2, anchorY: words.height, scaleX: 0, scaleY: 0 });
    // Keeps the words inside the hall with 6 pixels to spare: over the seat at x = 58, with a half
    // width of 90, they move to 96. As they hang from their lower edge, a y of at least their
    // height keeps the sign from being cut off at the top.
    Object.assign(words, { x: Math.max(half + 6, Math.min(744 - half, x)), y: Math.max(words.height, top + 22) });
    this.tween(words)
      .wait(wait)
      .to({ scaleX: 1, scaleY: 1 }, 300, Ease.backOut)
      .wait(WORDS_STAY)
      .to({ alpha: 0, y: words.y - 20 }, 400)
      .call(() => words.removeFromParent());
  }
}

function sway({ figure, seat }: Guest, n: number, now: number): void {
  // n * 1.7 sets neighbours out of step. A bob takes about 1.5 seconds, and leaning to one side
  // and back lasts two bobs.
  const beat = now / 480 + n * 1.7;
  figure.rotation = Math.sin(beat / 2) * 2.2;
  figure.y = seat[2] - Math.abs(Math.sin(beat)) * 4;
}

function drift(piece: Image, n: number, now: number): void {
  // Pieces fall at five speeds, 26 to 50 milliseconds for each pixel, so a fall takes about 12 to
  // 23 seconds. n * 83 spreads them over the height from the start.
  const way = (now / (26 + (n % 5) * 6) + n * 83) % FALL;
  piece.x = ((n * 137) % 730) + Math.sin(now / 600 + n) * 16;
  piece.y = way;
  piece.rotation = (now / 9 + n * 40) % 360;
  // Fades over the last 120 pixels: at 410 of 470 it is half transparent, so the jump back to the
  // top is not seen.
  piece.alpha = Math.min(1, (FALL - way) / 120);
}
