import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import type { Row } from '../../core/tables/Config.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import { Celebration } from '../Celebration.ts';
import { spriteOn } from '../spriteOn.ts';

/** Nobody waits longer than this for pictures that do not load, in milliseconds. */
const PATIENCE = 4000;

/** A card made of chips spins in, and stays until it is tapped. */
export class EffectRoleCardCompose extends Celebration<Row<'PreciousCard'>> {
  declare cardGroup: Group;
  /** Lies on the last picture of the turning card, which is small, once it rests. */
  declare finished: Image;
  declare captions: Group;
  declare m_pName: Label;

  private card!: EImageSprite;

  constructor() {
    super({ skin: 'role/EffectCardComposeSkin', taps: 'onceSettled', capped: true });
  }

  override SetData({ ItemId }: Row<'PreciousCard'>): void {
    this.card = spriteOn(this, `Eff_Card${ItemId % 10}`, this.cardGroup, 1 / 0.7);
    this.finished.source = `FPrivilege_New${ItemId % 10}_png`;
    this.m_pName.text = lumo.IconHelper.getItemName(ItemId);
  }

  override StartEffect(): void {
    super.StartEffect();
    NTweenAction.create(this.captions).wait(50).set().alphaTo(0).next(65).alphaTo(1).play();
    this.after(PATIENCE, this.settle);
    ImageEffect.runAction(this.card, () => {
      ImageEffect.getLastFrame(this.card);
      this.card.visible = true;
      this.finished.visible = true;
      this.settle();
    });
  }

  /** Before the screen below is redrawn, so that it counts the new bag. */
  protected override beforeClose(): void {
    letGo('items');
  }
}
