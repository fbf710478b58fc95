/*
 * Shows a shop's new level as a card with its house, a title and the figures that have grown.
 * SetData hands these to the base class, and the other methods give the card its own entrances and
 * its fanfare. Their frames have to fit together: the house settles by 28, the ribbon opens from
 * 33 to 38, and the word lands at 68.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { spriteOn } from '../spriteOn.ts';
import { type CardTimes, type Gain, UpgradeCard } from '../upgrade/UpgradeCard.ts';

const TEXT = { title: 508824, capacity: 508822, strength: 508823, served: 508840 };
const FANFARE = 'setPosition';

/** The server's push knows no figures. */
export interface ShopUpgrade {
  building_id: number;
  type: number;
  new_level: number;
  pre_capacity?: number;
  new_capacity?: number;
  pre_competition?: number;
  new_competition?: number;
}

/** A shop has risen a level. */
export class EffectShopUpgrade extends UpgradeCard<ShopUpgrade> {
  protected override readonly place = 'street';
  /**
   * The lines begin to fade in at 73, after the title has landed at 68.
   */
  protected override readonly times: CardTimes = { linesFadeIn: [73, 86], roll: 93, end: 200 };

  constructor() {
    super('ignored');
  }

  override SetData(upgrade: ShopUpgrade): void {
    this.showCard(lumo.IconHelper.getBuildingIcon(upgrade.type), text(TEXT.title), gainsOf(upgrade));
    // The house stands in the street as it is, and needs no plate.
    this.plate.visible = false;
    Object.assign(this.m_pIcon, { left: -46, right: -46, top: -140, bottom: -28 });
    lumo.Sound.fetch(FANFARE);
  }

  protected override onBackingShown(): void {
    lumo.Sound.loadSound(FANFARE, true);
  }

  protected override enterIcon(): void {
    ImageEffect.runAction(spriteOn(this, ImageEffectType.Eff_OpenBox2, this.groupPanelShop, 1.4));
    // The house drops in from 170 percent, shrinks a little too far, to 90 at frame 19, and is
    // back at full size by 28.
    NTweenAction.create(this.m_pIconBg).wait(10).set().scaleTo(170).next(19).scaleTo(90).next(28).scaleTo(100).play();
  }

  protected override enterTitle(landed: () => void): void {
    const ribbon = NTweenAction.create(this.m_pTitle).wait(33).set().scaleTo(8.74, 100).alphaTo(0);
    ribbon.next(38).scaleTo(100).alphaTo(1).play();

    const { y } = this.m_pTitleName;
    // The word bounces about its own place: from y 60 it goes up to 8, down to 72 and back to 60.
    const [above, below] = [y - 52, y + 12];
    const word = NTweenAction.create(this.m_pTitleName).wait(38).set().alphaTo(0);
    word.next(53).orderToY(above).scaleTo(100, 127.5).alphaTo(1);
    word.next(63).orderToY(below).scaleTo(100, 63.5);
    // Handed to the last step, so that landed is called when the word is at rest and not before.
    word.next(68).orderToY(y).scaleTo(100).play(landed);
  }
}

/** A figure that the record lacks has no line. */
function gainsOf(upgrade: ShopUpgrade): Gain[] {
  const { ShopData, Utils } = lumo;
  const { building_id: id, new_level } = upgrade;
  // Tests for undefined, so a figure of 0 still gets its line. A capacity that goes from 1324 to
  // 1836 gives 1324 as the start and 512 as the amount.
  const line = (name: number, from?: number, to?: number): Gain[] =>
    from === undefined || to === undefined
      ? []
      : [{ name: text(name, ''), before: Utils.ConvertNumberCommon(from), amount: to - from }];
  // These numbers come from the shop data and not from the record, so this line can appear even
  // for a push. It is left out if the sum is 0.
  const served = ShopData.GetBaseReceivePopulation(id) + ShopData.GetShopLevelPop(id, new_level);
  return [
    ...line(TEXT.capacity, upgrade.pre_capacity, upgrade.new_capacity),
    ...line(TEXT.strength, upgrade.pre_competition, upgrade.new_competition),
    ...(served ? line(TEXT.served, served, served + ShopData.GetShopSizePopulation(id)) : []),
  ];
}
