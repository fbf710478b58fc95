/*
 * Plays the exchange of cards as several tweens that run side by side and never wait for one
 * another; they keep in step only through shared frame numbers. SetData must come first, because
 * it fills the pictures and makes the sprites that StartEffect sets off. The background's tween
 * also serves as the clock: it starts the glow and the burst, and closes the scene at the end.
 * Closing then lets go of the items that were held back.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Row } from '../../core/tables/Config.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import { Celebration } from '../Celebration.ts';
import { MIDDLE } from '../sceneLook.ts';
import { spriteOn } from '../spriteOn.ts';

/** The fourth card glows like the first. */
const FACES: Record<number, number | undefined> = { 9044: 9041 };
/** The frames at which things happen. */
const AT = { glow: 26, gather: 27, met: 42, result: 60, end: 140 };

/** Four cards slide together, and become what they were exchanged for. */
export class EffectRoleCardCompound extends Celebration<Row<'PreciousCard'>> {
  declare m_pBg: DisplayObject;
  declare Title: Label;
  declare ImageGrass: Image;
  declare m_pName: Label;
  /** Four groups, each of a card and the light on its face. */
  declare cards: Group;
  declare m_pIconBg: Group;
  declare itemImg: Image;
  declare m_pDrawingImg: Image;
  declare EffectGroup: Group;
  declare effect2: Group;
  declare downEffect: Group;
  declare iconEffectGroup: Group;

  private sprites!: Record<'fire' | 'glow' | 'burst' | 'halo', EImageSprite>;

  constructor() {
    super({ skin: 'role/EffectCardCompoundSkin', taps: 'any', capped: true });
  }

  /**
   * Reads the skin by position: in each group the first image is the card and the second the light
   * on it. Another order in the skin would swap the two pictures without any error.
   */
  private get copies() {
    return (this.cards.children as Group[]).map((group) => {
      const [card, face] = group.children as Image[];
      return { group, card, face };
    });
  }

  override SetData({ ItemId, ExchangeItem }: Row<'PreciousCard'>): void {
    const { IconHelper } = lumo;
    const building = lumo.PrivilegeCards.buildingOf(ExchangeItem);
    for (const { card, face } of this.copies) {
      card.source = IconHelper.getItemIcon(ItemId);
      // Card 9044 takes FPrivilege_e_9041_png, while 9042 has no entry and keeps its own number.
      face.source = `FPrivilege_e_${FACES[ItemId] ?? ItemId}_png`;
    }
    this.m_pName.text = IconHelper.getItemName(ExchangeItem);
    // A building number above 0 shows the building's icon and, below, the drawing in its corner.
    // With 0 the item's own icon is shown and the drawing stays away.
    this.itemImg.source = building ? IconHelper.getBuildingIcon(building) : IconHelper.getItemIcon(ExchangeItem);
    this.m_pDrawingImg.visible = building > 0;
    this.sprites = {
      fire: spriteOn(this, ImageEffectType.Eff_CardFire, this.EffectGroup, 1.4),
      glow: spriteOn(this, ImageEffectType.Eff_CardBlue, this.effect2, 3.8),
      burst: spriteOn(this, ImageEffectType.Eff_CardGuang, this.downEffect, 4),
      halo: spriteOn(this, ImageEffectType.Eff_HaloBlue, this.iconEffectGroup, 1.4),
    };
  }

  override StartEffect(): void {
    super.StartEffect();
    const { glow, burst } = this.sprites;
    // The numbers in a chain are frames counted from its start, not lengths: after next(8),
    // wait(26) holds for 18 frames more.
    NTweenAction.create(this.m_pBg)
      .set()
      .alphaTo(0)
      .next(8)
      .alphaTo(1)
      .wait(AT.glow)
      .call(() => {
        lumo.Sound.loadSound('Eff_Card1', true);
        ImageEffect.runAction(glow);
      })
      .wait(AT.met)
      .call(() => ImageEffect.runAction(burst))
      .wait(AT.end)
      .call(() => this.onClose())
      .play();
    this.gatherCards();
    this.showResult();
    this.showTitle();
  }

  /**
   * Each group fades in by frame 14 and its light by 22. From 27 to 42 all four slide to the
   * icon's place, so they lie on one another when the burst starts, and they are gone by 47.
   */
  private gatherCards(): void {
    for (const { group, face } of this.copies) {
      NTweenAction.create(face).wait(17).set().alphaTo(0).next(22).alphaTo(1).play();
      NTweenAction.create(group)
        .wait(11)
        .set()
        .alphaTo(0)
        .next(14)
        .alphaTo(1)
        .wait(AT.gather)
        .next(AT.met)
        .orderToX(MIDDLE)
        .orderToY(this.m_pIconBg.y)
        .next(47)
        .alphaTo(0)
        .play();
    }
  }

  /**
   * The icon starts at 42, under the cards' fading, so that there is no empty moment between them.
   * Scales are percentages: it swells to 150 by frame 53, where the halo starts, falls to 100 by
   * 57 and rests at 120 from 60.
   */
  private showResult(): void {
    NTweenAction.create(this.m_pName).wait(57).set().alphaTo(0).next(61).alphaTo(1).play();
    NTweenAction.create(this.m_pIconBg)
      .wait(AT.met)
      .set()
      .alphaTo(0)
      .next(48)
      .alphaTo(0.5)
      .next(53)
      .scaleTo(150)
      .alphaTo(1)
      .call(() => ImageEffect.runAction(this.sprites.halo))
      .next(57)
      .scaleTo(100)
      .next(AT.result)
      .scaleTo(120)
      .play();
  }

  private showTitle(): void {
    // Read before the tween moves the label, since it falls from 125 above this place and must
    // land exactly on it.
    const { y } = this.Title;
    // The ribbon opens from 1 percent of its width and is full at frame 60, so the title, which
    // lands at 65, has something to land on.
    NTweenAction.create(this.ImageGrass)
      .wait(49)
      .set()
      .scaleTo(1, 100)
      .alphaTo(0)
      .next(51)
      .alphaTo(1)
      .next(AT.result)
      .scaleTo(100)
      .call(() => {
        lumo.Sound.loadSound('Eff_Card2', true);
        ImageEffect.runAction(this.sprites.fire);
      })
      .play();
    NTweenAction.create(this.Title)
      .wait(58)
      .set()
      .scaleTo(160, 100)
      .orderToY(y - 125)
      .alphaTo(0)
      .next(65)
      .scaleTo(100, 160)
      .orderToY(y)
      .alphaTo(1)
      .next(75)
      .scaleTo(100, 40)
      .set()
      .scaleTo(100)
      .play();
  }

  /** Before the screen below is redrawn, so that it counts the new bag. */
  protected override beforeClose(): void {
    letGo('items');
  }
}
