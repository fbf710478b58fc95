/*
 * Stages the arrival of newly hired staff. SetData makes a card for each newcomer, picks the best
 * of them and fills in the large figure; run, which must come after it, starts separate scripts
 * for the cards, the figure and the button, kept in step merely by their frame numbers.
 * m_pShowStaff joins the two halves: it stays null when nobody has come, and then the button
 * appears by itself. Closing destroys the cards and clears m_pShowStaff.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import type { Group } from '../../engine/display/Group.ts';
import { resources } from '../../engine/resource/Resources.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Star } from '../../ui/controls/Star.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { type CardFace, EffectStaffItem } from './EffectStaffItem.ts';

/**
 * Required makes the optional fields mandatory, since the sort and the large figure read savvy,
 * stars and head without a check.
 */
type Newcomer = Required<CardFace>;

const COLUMNS = 3;
const CARD_GAP = 24;
/**
 * Slot 4 rests at 301 + 8 = 309 and 445.5 - 8 = 437.5, a little up and to the right of slot 0.
 */
const PILE = { x: 301, y: 445.5, step: 2 };
const ON_NOTCHED_SCREEN = 0.84;
const FEW_CARDS_ZOOM = 1.55;
const BUTTON_FRAME = 220;

/**
 * Newcomers are dealt as cards and turned over; then the best of them steps forward. It runs also while it waits unseen
 * behind another celebration.
 */
export class EffectStaffHire extends Celebration<{ staff_list: Newcomer[] }> {
  declare Group_Items: Group;
  /** Holds the halo behind the large figure. */
  declare Group_Halo: Group;
  declare Lbl_Title: Label;
  declare Img_Icon: Image;
  declare m_pStar: Star;
  declare Img_NameBg: Image;
  declare Lbl_Name: Label;
  declare Lbl_Savvy: Label;
  /** Who has come along with the one on show. */
  declare Lbl_Others: Label;
  declare Btn_Back: ComButton;
  declare Btn_Confirm: ComButton;

  m_pShowStaff: Newcomer | null = null;
  private eBao!: EImageSprite;
  private eHalo!: EImageSprite;

  constructor() {
    super({ skin: 'staff/EffectStaffHire', taps: 'fromLevel25', capped: true, hasControls: true });
  }

  override SetData(record: { staff_list: Newcomer[] } | null): void {
    const newcomers = record?.staff_list ?? [];
    this.tap(this.Btn_Back, this.onClose);
    if (newcomers.length) this.loadItemData(newcomers);
    this.eBao = this.addSprite(ImageEffectType.Eff_HireBao, this, { x: -139, y: 222, scale: 4 });
    this.eHalo = this.addSprite(ImageEffectType.Eff_HaloPaleBlue, this.Group_Halo, { x: 375, y: 436, scale: 1.7 });
  }

  protected override run(): void {
    for (const card of this.Group_Items.children as EffectStaffItem[]) card.doIdentifyAnim();
    if (this.m_pShowStaff) {
      this.doBaoAni();
      this.doStaffIconAni();
    }
    // By frame 220 the words beside the figure have faded in; with nobody to show, the button
    // comes at once.
    this.doButtonAni(this.m_pShowStaff ? BUTTON_FRAME : 0);
  }

  private loadItemData(newcomers: Newcomer[]): void {
    lumo.StaffData.addCollectList(newcomers);
    // Their faces come before what plays on the cards.
    for (const { head } of newcomers) resources.load(lumo.IconHelper.getStaffBodyIcon(head), () => {});
    this.createItems(newcomers);
    // This sorts the caller's array in place, so the cards had to be made first to keep the given
    // order. Savvy decides and stars break a tie: savvy 4 with 2 stars comes before savvy 3 with
    // 5.
    newcomers.sort((a, b) => b.savvy - a.savvy || b.stars - a.stars);
    const [best, ...others] = newcomers;
    this.updataShowStaff(best);
    if (others.length === 1) this.Lbl_Others.text = text('staff.hire.also', lumo.StaffUtil.nameOf(others[0]));
    if (others.length > 1) this.Lbl_Others.text = text('staff.hire.others', others.length);
  }

  /** The first slot lies on top of the pile, and the pile is filled from the bottom. */
  private createItems(newcomers: readonly Newcomer[]): void {
    // Of five newcomers the fifth gets slot 0 and the first slot 4. Inserting at index 0 puts a
    // card beneath those made before it.
    const cards = newcomers.toReversed().map((staff, slot) => {
      const card = this.Group_Items.addChildAt(new EffectStaffItem(), 0);
      const { width, height } = card;
      card.name = `card${slot}`;
      card.index = slot;
      card.anchorX = width / 2;
      card.anchorY = height / 2;
      // The place the card is dealt to: slot 4 goes to the second column of the second row. Half
      // the size is added because the anchor is the card's middle.
      card.order_x = width / 2 + (slot % COLUMNS) * (width + CARD_GAP);
      card.order_y = height / 2 + Math.floor(slot / COLUMNS) * (height + CARD_GAP);
      card.x = PILE.x + PILE.step * slot;
      card.y = PILE.y - PILE.step * slot;
      card.refreshHireInfo(staff);
      // They fade in when they are dealt, which is time enough for their faces to come.
      card.visible = false;
      return card;
    });
    this.centreGrid(cards);
  }

  /** However many there are, they come to lie in the middle of the screen. */
  private centreGrid(cards: readonly EffectStaffItem[]): void {
    const grid = this.Group_Items;
    // Slot 0 lies in the first column and row, so places[0] is the least. The list must not be
    // empty.
    const middle = (places: number[]): number => (places[0] + Math.max(...places)) / 2;
    grid.anchorX = middle(cards.map(({ order_x }) => order_x));
    grid.anchorY = middle(cards.map(({ order_y }) => order_y));
    // One or two cards are drawn at 1.55, or at 1.55 * 0.84 = 1.302 where isPHX is set; the
    // anchors above make them grow about the grid's middle.
    const zoom = cards.length < COLUMNS ? FEW_CARDS_ZOOM : 1;
    grid.scaleX = grid.scaleY = zoom * (lumo.AppConfig.isPHX ? ON_NOTCHED_SCREEN : 1);
  }

  private updataShowStaff(staff: Newcomer): void {
    const { StaffUtil } = lumo;
    this.m_pShowStaff = staff;
    this.Img_Icon.visible = false;
    this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(staff.head);
    this.m_pStar.setStaffStar(staff.stars, false, true);
    this.Lbl_Savvy.text = StaffUtil.savvyName(staff.savvy);
    this.Lbl_Savvy.textColor = StaffUtil.getSavvyColor(staff.savvy);
    this.Lbl_Name.text = StaffUtil.nameOf(staff);
  }

  private doBaoAni(): void {
    // The group just carries the timing. Frames count from the start of the script, so the second
    // sound comes at 95 and not 95 after 37.
    NTweenAction.create(this.Group_Items, 0, 0, true)
      .wait(37)
      .call(() => {
        play('staffH1');
        ImageEffect.runAction(this.eBao);
      })
      .wait(95)
      .play(() => play('staffH2'));
  }

  private doStaffIconAni(): void {
    const figure = this.Img_Icon;
    // Read before the script moves the figure, which is set 307.6 lower at frame 170 and has to be
    // back here by 183.
    const { x, y } = figure;
    NTweenAction.create(figure)
      .wait(170)
      .set()
      .alphaTo(0)
      .next(175)
      .alphaTo(1)
      .play(() => ImageEffect.runAction(this.eHalo));
    NTweenAction.create(figure)
      .wait(170)
      .set()
      .scaleTo(82)
      .orderTo(x - 3.75, y + 307.6)
      .call(() => play('staffH3'))
      .next(183)
      .orderTo(x, y)
      .scaleTo(200)
      .call(this.greet, this)
      .next(190)
      .scaleTo(180)
      .next(197)
      .scaleTo(200)
      .play();
    for (const part of [this.m_pStar, this.Img_NameBg]) {
      NTweenAction.create(part).wait(197).set().alphaTo(0).scaleTo(0).next(211).alphaTo(1).scaleTo(83).play();
    }
    const savvy = NTweenAction.create(this.Lbl_Savvy).wait(197).set().alphaTo(0).scaleTo(182);
    savvy.next(203).alphaTo(1).scaleTo(49).next(210).scaleTo(78).play();
    for (const words of [this.Lbl_Name, this.Lbl_Title, this.Lbl_Others]) {
      NTweenAction.create(words).wait(216).set().alphaTo(0).next(220).alphaTo(1).play();
    }
  }

  private greet(): void {
    throwConfetti(this);
    // beforeClose sets m_pShowStaff to null, hence the check.
    if (this.m_pShowStaff && lumo.SourceUtils.needStaffSound()) play(lumo.Sound.getStaffHire(this.m_pShowStaff.head));
  }

  private doButtonAni(frame: number): void {
    const button = this.Btn_Back;
    // A tap on a button still fading in would close the scene early, so touches wait for the
    // script's last step at frame + 8.
    button.touchEnabled = button.touchChildren = false;
    NTweenAction.create(button)
      .wait(frame)
      .set()
      .alphaTo(0)
      .next(frame + 8)
      .alphaTo(1)
      .scaleTo(140)
      .set()
      .scaleTo(100)
      .play(() => (button.touchEnabled = button.touchChildren = true));
  }

  protected override beforeClose(): void {
    lumo.DotUtils.sendTPHireDot(RoleDot.D_BTN_RETURN);
    // This has to come before removeChildren, which would leave no cards to loop over.
    for (const card of this.Group_Items.children as EffectStaffItem[]) card.onDestroy();
    this.Group_Items.removeChildren();
    this.m_pShowStaff = null;
  }

  protected override afterClose(): void {
    lumo.ImageManager.destroyStaffHalf();
  }
}

function play(sound: string): void {
  lumo.Sound.loadSound(sound, true);
}
