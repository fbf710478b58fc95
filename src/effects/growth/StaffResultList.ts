import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { Celebration, type TapRule } from '../Celebration.ts';
import type { StaffResult, StaffResultCard } from './StaffResultCard.ts';

const COLUMNS = 3;
/** So many cards are in view at once; only they are dealt. */
const DEALT = 9;
/** How many lie in each line where threes would leave the hall empty. */
const FEW: Record<number, readonly number[]> = { 1: [1], 2: [2], 3: [1, 2], 4: [2, 2], 5: [2, 3] };
const MOST_ZOOM = 2.2;
const PITCH = { x: 230, y: 297 };
const GAP = { x: 20, y: 16 };
/** Over the first line, for the cloud above a card that failed. */
const HEADROOM = 32;

/**
 * The result of a batch, a card for each member. It runs also while it waits unseen behind another celebration.
 */
export abstract class StaffResultList<Record, Result extends StaffResult> extends Celebration<Record> {
  declare Lbl_Title: Label;
  /** Rays behind the cards, from its own place. */
  declare Group_Halo: Group;
  declare m_pScroll: Scroller;
  declare m_pSrcollGroup: Group;
  /** Says that there are further lines below. */
  declare more: Image;
  declare m_pSureBtn: ComButton;
  declare label_percent: Label;
  declare label_tip: Label;

  m_pShowData: readonly Result[] = [];
  cards: StaffResultCard<Result>[] = [];

  constructor(taps: TapRule) {
    super({ skin: 'staff/EffectStaffUpgradeSkin', taps, capped: true, hasControls: true });
  }

  abstract get haveSuccess(): boolean;
  protected abstract makeCard(): StaffResultCard<Result>;
  /** The sounds, and the moment of the close button. It starts with the cards' outcomes. */
  protected abstract playSummary(): void;

  protected get dealt(): readonly Result[] {
    return this.m_pShowData.slice(0, DEALT);
  }

  protected initView(results: readonly Result[]): void {
    this.m_pShowData = results;
    this.m_pScroll.touchEnabled = this.m_pScroll.touchChildren = false;
    this.tap(this.m_pSureBtn, this.onClose);
    this.cards = results.map(() => this.m_pSrcollGroup.addChild(this.makeCard()));
    this.placeCards();
    const dealt = this.cards.slice(0, DEALT);
    if (!dealt.length) return;
    dealt.forEach((card, n) => {
      card.refreshHireInfo(results[n]);
      card.nextItem = dealt[n + 1] ?? null;
    });
    // A table full of cards would hide them.
    const rays =
      results.length <= COLUMNS && this.addSprite(ImageEffectType.Eff_HaloPaleBlue, this.Group_Halo, { scale: 2.5 });
    dealt[dealt.length - 1].startAllEffect = () => {
      for (const card of dealt) card.StartEffect();
      if (rays && this.haveSuccess) ImageEffect.runAction(rays);
      this.playSummary();
    };
  }

  protected override run(): void {
    if (this.cards.length) this.cards[0].playCardAction(this.dealt.length - 1);
    else this.showCloseBtn();
  }

  /** However many there are, they lie in the middle. Few of them are larger, the first most of all. */
  private placeCards(): void {
    const { cards, m_pSrcollGroup: table, m_pScroll } = this;
    const few = FEW[cards.length];
    const lines = few ?? cards.flatMap((_, n) => (n % COLUMNS ? [] : [Math.min(COLUMNS, cards.length - n)]));
    const zooms = lines.map((count) => (few ? Math.min(COLUMNS / count, MOST_ZOOM) : 1));
    const height = zooms.reduce((sum, zoom) => sum + zoom * PITCH.y, 0);
    const headroom = HEADROOM * Math.max(1, ...zooms);
    const fit = few ? Math.min(1, m_pScroll.height / (height + headroom)) : 1;
    table.height = Math.max((height + headroom) * fit, m_pScroll.height);
    let [n, y] = [0, Math.max(headroom * fit, (table.height + HEADROOM - height * fit) / 2)];
    lines.forEach((count, line) => {
      const zoom = zooms[line] * fit;
      const left = (table.width - (count * PITCH.x - GAP.x) * zoom) / 2;
      cards.slice(n, (n += count)).forEach((card, place) => {
        Object.assign(card, { x: left + place * PITCH.x * zoom, y, scaleX: zoom, scaleY: zoom, visible: false });
      });
      y += PITCH.y * zoom;
    });
  }

  protected atFrame(frame: number, call: () => void): void {
    this.after(Math.floor((frame * 1000) / 60), call);
  }

  protected showCloseBtn(): void {
    this.m_pSureBtn.visible = true;
    this.m_pScroll.touchEnabled = this.m_pScroll.touchChildren = true;
    for (const card of this.cards) card.visible = true;
    this.listen(this.m_pScroll, Scroller.CHANGE, this.onScrollChange);
    this.pointDown();
  }

  private pointDown(): void {
    const { scrollY, height } = this.m_pScroll;
    this.more.visible = scrollY + height < this.m_pSrcollGroup.height - GAP.y;
  }

  private onScrollChange(): void {
    this.pointDown();
    this.cards.forEach((card, n) => {
      if (card.is_load) return;
      card.refreshHireInfo(this.m_pShowData[n]);
      card.playEffect();
    });
  }

  protected override beforeClose(): void {
    for (const card of this.cards) card.onDestroy();
    this.m_pSrcollGroup.removeChildren();
    this.cards = [];
  }
}
