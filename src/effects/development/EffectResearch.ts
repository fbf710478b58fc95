/*
 * Plays a single research as one chain, each step starting the next: the piece rises, the bar
 * runs, the piece swells, the title drops and the scene closes. Success and failure share the
 * chain and differ in the bar's end, the colour, the moment of the aura and the way out. SetData
 * must run before StartEffect, since it prepares the bar and the outcome the chain reads.
 */
import { sized } from '../../anim/actions/enter.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { type BarScript, framesOf } from '../trial/Trial.ts';
import { Experiment, type Outcome } from './Experiment.ts';

const begins = { fadeIn: [0, framesOf(100)], start: framesOf(100) } as const;
// oxfmt-ignore
const FILLS: BarScript = {
  ...begins,
  steps: [[70, framesOf(500)], [80, framesOf(700)], [100, framesOf(750)]],
  fadedOut: framesOf(1050),
};
// oxfmt-ignore
const FALLS_BACK: BarScript = {
  ...begins,
  steps: [[60, framesOf(500)], [70, framesOf(700)], [0, framesOf(1000)]],
  fadedOut: framesOf(1150),
};

const RISE = 300;
/** Where the piece lies on the bench below. */
const slotOf = (piece: number) => ({ x: 80 * (piece % 100) + 60, y: 890 });

/** One research: the piece takes on colour and flies to its place on the bench, or stays grey under a cloud. */
export class EffectResearch extends Experiment {
  declare iconGroup: Group;
  declare m_pIconImg1: ItemIcon;
  declare m_pItemName: Label;

  constructor() {
    super('building/EffectResearchSkin', { won: 741443, failed: 721287 });
  }

  override SetData(outcome: Outcome): void {
    super.SetData(outcome);
    this.m_pIconImg1.setItemId(outcome.item_id);
    this.m_pIconImg1.setBgVisible(false);
    this.m_pIconImg1.setGray(true);
    this.m_pItemName.text = lumo.IconHelper.getItemName(outcome.item_id);
    // After a failure the name stays out of sight, yet its tween still runs in TitleAction1 and
    // keeps the same pause before the end.
    this.m_pItemName.visible = outcome.is_success;
  }

  override StartEffect(): void {
    super.StartEffect();
    const { y } = this.iconGroup;
    // The piece starts 300 lower at no size. It ends this entrance at 1.2 and keeps that size
    // while the bar runs.
    Object.assign(this.iconGroup, { y: y + RISE, ...sized(0) });
    this.tween(this.iconGroup)
      .to({ y, alpha: 1, ...sized(1) }, 300)
      .to(sized(1.2), 300)
      .call(() => this.ProgressAc());
  }

  private ProgressAc(): void {
    this.bar.run(this.is_success ? FILLS : FALLS_BACK, () => this.TitleAction());
  }

  private TitleAction(): void {
    const { is_success } = this;
    const showAura = (): void => {
      lumo.Sound.loadSound(is_success ? 'chipResearchS' : 'chipResearchF', true);
      ImageEffect.runAction(this.aura);
    };
    if (is_success) this.m_pIconImg1.setGray(false);
    // A success shows its aura and sounds at the peak of 1.5, after 250. A failure waits until the
    // piece has shrunk back, after 300.
    this.tween(this.iconGroup)
      .to(sized(1.5), 250)
      .call(() => is_success && showAura())
      .to(sized(1), 50)
      .call(() => {
        if (!is_success) showAura();
        this.TitleAction1();
      });
  }

  private TitleAction1(): void {
    // No landing sound is passed, because showAura has already played the one for this outcome.
    this.showTitle(100, null, () => {
      this.tween(this.m_pItemName)
        .to({ alpha: 1 }, 180)
        .wait(800)
        .to({ alpha: 0 }, 100)
        .call(() => this.OverAction());
    });
  }

  private OverAction(): void {
    // A failure closes at once, with the cloud still behind the grey piece.
    if (!this.is_success) return this.onClose();
    for (const part of [this.m_pTitle, this.m_pTitleName]) this.tween(part).to({ alpha: 0 }, 100);
    // The aura goes before the flight, so it does not stay behind in the middle. The last 100 lets
    // the piece vanish on the bench before the scene closes.
    this.tween(this.iconGroup)
      .wait(600)
      .call(() => ImageEffect.removeAction(this.aura))
      .to({ ...slotOf(this.m_pViewData.item_id), alpha: 0, ...sized(0) }, 100)
      .wait(100)
      .call(() => this.onClose());
  }
}
