/*
 * Shows one gain or loss and carries it from the middle of the screen to where it is kept. The
 * manager calls setData, then playIn, whose end starts the flight through onCall. On landing the
 * gain has the manager run the callback, and after the burst it asks to be removed. Leaving the
 * stage stops the tweens and drops the data, so a gain serves once.
 */
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { showWhenWhole } from '../../engine/resource/showWhenWhole.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { EffectData } from '../sprites/EffectData.ts';
import type { EImageSprite } from '../images/EImageSprite.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';
import { ImageEffectType } from '../sprites/ImageEffectType.ts';
import { NTweenAction } from '../actions/NTweenAction.ts';
import { TweenAnim } from '../actions/TweenAnim.ts';

const { OTHER_ITEM, REPUTATION, ...money } = MoneyTypeConfig;

/** Gains that are no money of the player's. */
const PICTURES: { [gain: number]: string | undefined } = {
  [money.MTC_CLAN]: 'FMainUI_ClanCash_png',
  [REPUTATION]: 'FCommon_ThumbIcon_png',
};

/** Pictures come in many sizes; as an icon each has this longer side. */
const ICON_SIZE = 66;

/** One gain on the screen: an icon with the amount beside it. */
export class GainEffect extends CComponent {
  declare Number: Label;
  declare IconImg: Image;
  declare item_icon: ItemIcon;
  declare IconType: Group;
  declare IconEffectGroup: Group;
  declare MainGroup: Group;

  isFlyMoneyEffect = false;
  /** On its way to where it is kept. */
  IsFlaying = false;
  /** Bursts behind the icon when it has come up. */
  iconEffect2: EImageSprite | null = null;
  /** Bursts in the upper bar on arrival. */
  moneyTabEffect: EImageSprite | null = null;
  private m_pEffectData: EffectData | null = null;

  constructor() {
    super();
    showWhenWhole(this);
    this.skinName = lumo.Utils.getAppSkin('effects', 'gain/GainEffectSkin');
    // With the anchor in the middle, x and y name the centre of the gain. The size is read after
    // the skin is set.
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  get effectData(): EffectData | null {
    return this.m_pEffectData;
  }

  /**
   * GainEffectManager imports this class, so it is reached through lumo. After a logout this
   * getter would build a new manager, one more reason why no tween may outlive the gain.
   */
  private get manager() {
    return lumo.GainEffectManager.getInstance();
  }

  // ── Filling ────────────────────────────────────────────────────────────────────────────────────────────────────

  setData(data: EffectData): void {
    this.m_pEffectData = data;
    const { gain_type, number } = data;
    const { Utils, Language, Sound } = lumo;
    const unit = gain_type === REPUTATION ? Language.getLanguage(118111) : '';
    // The sign is put in front by hand and the number converted without it: 1200 becomes +1,200
    // and -500 becomes -500.
    this.Number.text = (number > 0 ? '+' : '-') + Utils.ConvertNumberCommon(Math.abs(number)) + unit;
    this.Number.textColor = number < 0 ? 0xff0000 : 0xffffff;
    if (number < 0) this.Number.strokeColor = 0xffffff;
    this.showIcon(data);
    Sound.fetch(this.sound);
    Sound.fetch('getItem2');
    this.isFlyMoneyEffect = !this.manager.isShowBag(gain_type);
    this.initEffect();
  }

  private showIcon({ gain_type, item_id }: EffectData): void {
    const isItem = gain_type === OTHER_ITEM;
    this.item_icon.visible = isItem;
    this.IconImg.visible = !isItem;
    if (isItem) {
      this.item_icon.setItemId(item_id!);
      this.item_icon.m_pItemBg.visible = false;
      return;
    }
    // The picture may arrive later or be there already, so it is fitted both on loading and at the
    // end of this method.
    this.IconImg.on(Image.LOADED, this.fitIcon, this);
    const gain = gain_type ?? 0;
    // The first match wins: points in place of cash on that map, then the pictures above, then the
    // coin icon, and last the item id taken as a picture name. A gain without a kind counts as 0.
    if (gain === money.MTC_CASH && lumo.SceneData.inBcMap) this.IconImg.source = 'FActivity_BcPoint_png';
    else this.IconImg.source = PICTURES[gain] ?? (lumo.Utils.getCoinIconSrc(gain) || (item_id as string | null));
    this.fitIcon();
  }

  private fitIcon(): void {
    const { texture } = this.IconImg;
    // One factor for both sides keeps the proportions: 132 by 88 is scaled by 66 / 132 = 0.5 and
    // shows as 66 by 44. Without a texture nothing is scaled yet.
    if (texture) this.IconImg.scaleX = this.IconImg.scaleY = ICON_SIZE / Math.max(texture.width, texture.height);
  }

  private get sound(): string {
    return this.m_pEffectData?.gain_type === OTHER_ITEM ? 'GetProp' : 'GetMoney';
  }

  private initEffect(): void {
    this.IconEffectGroup.touchEnabled = false;
    this.iconEffect2 = this.IconEffectGroup.addChild(ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Comp1));
    this.iconEffect2.x = -200;
    this.iconEffect2.y = -220;
    ImageEffect.setIsRepeat(ImageEffectType.Eff_Comp2, true);
    // Without a bar the burst has no parent but still exists, so the flight can use it unchecked.
    this.moneyTabEffect = ImageEffect.loadSpriteAnimation(ImageEffectType.Eff_Comp2);
    // It belongs to the bar, so that popups and celebrations cover it.
    this.manager.getMenuPanel()?.addChild(this.moneyTabEffect);
  }

  // ── Coming up ──────────────────────────────────────────────────────────────────────────────────────────────────

  playIn(): void {
    NTweenAction.create(this.IconType, 38, 30)
      .set()
      .offsetToY(-431)
      .scaleTo(80)
      .next(13)
      .offsetToY(30)
      .scaleTo(160)
      .call(() => {
        lumo.Sound.play(this.sound);
        ImageEffect.runAction(this.iconEffect2!);
      })
      .next(18)
      .scaleTo(110)
      .next(23)
      .scaleTo(130)
      .wait(60)
      .play(() => {
        // The end of the icon's animation is what starts the flight; the manager does not trigger
        // it.
        this.iconEffect2!.visible = false;
        this.onCall();
      });

    NTweenAction.create(this.Number, -39, 34)
      .set()
      .offsetTo(101, 34)
      .alphaTo(0)
      .wait(10)
      .next(18)
      .offsetToX(-64.4)
      .alphaTo(1)
      .next(23)
      .offsetToX(-39)
      .play();
  }

  /**
   * Makes room for a newer gain. The move takes 100 ms, less than the 250 ms between two ticks of
   * the manager.
   */
  moveUp(y: number): void {
    TweenAnim.get(this).to({ y }, 100);
  }

  // ── Flying away ────────────────────────────────────────────────────────────────────────────────────────────────

  onCall(): void {
    Tween.removeTweens(this.Number);
    // From here on the manager no longer moves this gain up, which would disturb its flight.
    this.IsFlaying = true;
    if (this.isFlyMoneyEffect) this.flyToMoneyTab();
    else this.flyToRoleHead();
    lumo.Sound.loadSound('getItem2', true);
  }

  flyToMoneyTab(): void {
    const { x, y } = this.manager.getMoneyTabPosition(this.m_pEffectData!.gain_type);
    // The burst is a child of the bar and needs the bar's own coordinates, while the gain flies to
    // the point on the screen. With the bar at the origin and cash at 300, 20 the gain lands at
    // 400, 20 and the burst stands at 100, -150.
    const inBar = this.manager.getMenuPanel()?.globalToLocal(x, y) ?? { x, y };
    this.fly(x + 100, y, inBar.x - 200, inBar.y - 170);
  }

  flyToRoleHead(): void {
    const { x, y } = this.manager.getRoleHeadPosition();
    this.fly(x + 160, y + 80, -100, -120);
  }

  private fly(x: number, y: number, burstX: number, burstY: number): void {
    this.moneyTabEffect!.x = burstX;
    this.moneyTabEffect!.y = burstY;
    // It first draws back to the lower left, from 375, 667 to 279, 747, and then darts to its
    // place, landing after 160 + 133 = 293 ms.
    TweenAnim.get(this)
      .to({ x: this.x - 96, y: this.y + 80 }, 160)
      .to({ x, y }, 133)
      .call(() => {
        ImageEffect.runAction(this.moneyTabEffect!);
        // The manager marks the callback as run, so its second call at the end of the gain does
        // nothing.
        this.manager.runCallback(this);
      })
      .wait(560)
      .call(() => {
        Tween.removeTweens(this);
        this.manager.onGainEffectEnd(this);
      });
    // Shrinking ends after 170 + 150 = 320 ms, just after the landing; for the rest of its time
    // the gain is there but not seen.
    Tween.get(this.MainGroup).wait(170).to({ scaleX: 0, scaleY: 0 }, 150);
  }

  /**
   * Also covers a gain taken away halfway. With its data gone the manager finds no callback to
   * run, so a logout tells nothing. The burst in the bar is not a child of the gain and has to be
   * ended by hand.
   */
  protected override onLeaveStage(): void {
    this.m_pEffectData = null;
    for (const part of [this, this.MainGroup, this.IconType, this.Number]) Tween.removeTweens(part);
    ImageEffect.removeAction(this.iconEffect2);
    ImageEffect.removeAction(this.moneyTabEffect);
    super.onLeaveStage();
  }
}
