/*
 * Plays one side's part in a replay by changing and tweening display objects it is handed; who
 * wins is decided by the caller. For a seat, `enter` must run first: it picks which of the two
 * figures is visible, and `win` and `lose` then scale that same figure. `fallSilent` and `leave`
 * hide what the earlier steps showed. Between duels the object keeps its points and the panel's
 * resting place, while everything else lives in the shared `parts`.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease, type Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { EMPTY_SEAT, type LineUp, strengthOf } from './battle.ts';
import type { DuelCard } from './DuelCard.ts';

interface CornerParts {
  cards: DuelCard[];
  /** Slides in with each fighter, and holds all that follows but the tally. */
  panel: Group;
  hero: Image;
  staff: Image;
  name: Label;
  caption: Label;
  score: Label;
  scoreGround: Image;
  bubble: Group;
  saying: Label;
  winMark: Image;
  tally: Label;
}

export type Animate = <Target extends object>(target: Target) => Tween<Target>;

/** The steps of a duel, in milliseconds. */
export const duelTimes = { slide: 400, talk: 350, verdict: 600 };

const TEXT = { tally: 308401, score: 308404 };
const CARD = { stagger: 250, fall: 200, bounce: 100, overshoot: 40, beyond: 20 };

/** How long until that card has landed. */
export const landingOf = (seat: number): number => CARD.stagger * seat + CARD.fall + CARD.bounce;

/** One side of a replay: its cards, its fighter on the stage, its tally. */
export class Corner {
  points = 0;
  /**
   * The panel's resting x, read once before any slide moves it; `enter` measures both ends of its
   * path from here.
   */
  private readonly home: number;

  /** `side` is −1 for those above, who come from the right, and 1 for those below. */
  constructor(
    private readonly parts: CornerParts,
    readonly fighters: LineUp,
    private readonly side: -1 | 1,
    private readonly animate: Animate,
  ) {
    this.home = parts.panel.x;
    parts.tally.text = text(TEXT.tally, 0);
  }

  /**
   * Cards start beyond their own edge, overshoot by 40 towards the middle and settle. Seat 6 waits
   * 1500 ms, falls for 200 and bounces for 100, so it lands at 1800, as `landingOf(6)` says.
   */
  dealCards(): void {
    for (const [seat, card] of this.parts.cards.entries()) {
      const { y } = card;
      card.y = y + this.side * (card.height + CARD.beyond);
      card.alpha = 0;
      this.animate(card)
        .wait(CARD.stagger * seat)
        .to({ y: y - this.side * CARD.overshoot, alpha: 1 }, CARD.fall, Ease.quadOut)
        .to({ y }, CARD.bounce, Ease.quadIn);
    }
  }

  /** `distance` takes the panel off the screen. */
  enter(seat: number, distance: number, bossName = ''): void {
    const { cards, panel, hero, staff, name, caption, score } = this.parts;
    const fighter = this.fighters[seat];
    const head = fighter?.head ?? 0;
    const isBoss = seat === 0 && head > 0;
    hero.visible = isBoss;
    staff.visible = !isBoss;
    if (isBoss) hero.source = lumo.IconHelper.getRoleBodyImg(head);
    else staff.source = head ? lumo.IconHelper.getStaffBodyIcon(head) : EMPTY_SEAT.picture;
    // Undoes the scaling left by an earlier `win` or `lose`. It has to follow the two `visible`
    // lines above, because `figure` chooses by `hero.visible`.
    Object.assign(this.figure, { scaleX: 1, scaleY: 1, rotation: 0 });

    if (seat === 0) name.text = fighter?.nick || bossName;
    else name.text = fighter ? lumo.StaffData.getStaffName(fighter.family_name ?? 0, head) : '';
    caption.text = text(fighter ? TEXT.score : EMPTY_SEAT.name);
    score.text = fighter ? lumo.Utils.ConvertNumberCommon(strengthOf(fighter), 0) : '';

    cards[seat].m_pSelectBg.visible = true;
    panel.x = this.home - this.side * distance;
    panel.visible = true;
    // The last `x: panel.x` is read while the chain is being built, when the panel still stands
    // off the screen, so it leaves the way it came. The whole trip takes 400 + 950 + 400 = 1750
    // ms.
    this.animate(panel)
      .to({ x: this.home }, duelTimes.slide, Ease.cubicOut)
      .wait(duelTimes.talk + duelTimes.verdict)
      .to({ x: panel.x }, duelTimes.slide, Ease.cubicIn);
  }

  speak(seat: number, saying: number): void {
    const { bubble, saying: words, scoreGround } = this.parts;
    scoreGround.visible = true;
    // An empty seat says nothing, though its score ground still shows.
    bubble.visible = Boolean(this.fighters[seat]);
    words.text = text(saying);
    bubble.scaleX = 0.5;
    this.animate(bubble).to({ scaleX: 1 }, duelTimes.talk, Ease.backOut);
  }

  win(): void {
    const { tally, winMark } = this.parts;
    tally.text = text(TEXT.tally, ++this.points);
    winMark.visible = true;
    for (const stamp of [winMark, tally]) {
      stamp.scaleX = stamp.scaleY = 2.2;
      this.animate(stamp).to({ scaleX: 1, scaleY: 1 }, 220, Ease.backOut);
    }
    this.animate(this.figure).to({ scaleX: 1.12, scaleY: 1.12 }, 180, Ease.backOut);
  }

  lose(seat: number): void {
    // The boss's card, seat 0, keeps its colours even in defeat.
    if (seat > 0) this.parts.cards[seat].fade();
    this.animate(this.figure).to({ scaleX: 0.86, scaleY: 0.86 }, 180, Ease.quadOut);
  }

  fallSilent(): void {
    const { bubble, scoreGround, winMark } = this.parts;
    bubble.visible = scoreGround.visible = winMark.visible = false;
  }

  leave(seat: number): void {
    this.parts.panel.visible = this.parts.cards[seat].m_pSelectBg.visible = false;
  }

  private get figure(): Image {
    return this.parts.hero.visible ? this.parts.hero : this.parts.staff;
  }
}
