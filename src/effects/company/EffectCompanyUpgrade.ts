/*
 * Celebrates a company level in a chain where each stage starts the next: the old number turns
 * into the new one, up to three awards appear, the rank counts up if the level is high enough, and
 * then the buttons show. `SetData` prepares the old level, the awards and the sprites, so that
 * `playMyEffect` only has to set things moving. Wings, title, confetti and the awards' shelf run
 * beside that chain on times of their own. The close button is what lets the player leave.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { NumberRollAction } from '../../anim/actions/NumberRollAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { EffAwardIcon } from '../../anim/widgets/EffAwardIcon.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { GResCompanyUp } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { runAll } from '../badge/badgeMoves.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { spriteOn } from '../spriteOn.ts';
import { awardsOf } from './awards.ts';

type Rise = Pick<GResCompanyUp, 'rank_cur' | 'rank_up'>;

export const DIGIT_WIDTH = 127;
/** The awards that appear one by one; further ones wait beyond the edge. */
const REVEALED = 3;
const SCROLL_STEP = 171;
const SHARE_LEVEL = 1;

/** The company's new level, what it brings, and whom it has overtaken. It stays until its button is pressed. */
export class EffectCompanyUpgrade extends Celebration<Rise> {
  declare grpLights: Group;
  declare m_pTitleBg: Image;
  declare m_pTitleImg: Group;
  declare m_pTitleImg0: Group;
  declare m_pWingLeft: Image;
  declare m_pWingRight: Image;
  declare grpFeatherLeft: Group;
  declare grpFeatherRight: Group;
  declare m_pCompanyLevelGroup: Group;
  declare m_pItemsBgGroup: Group;
  declare m_pAwardScroller: Scroller;
  declare m_pAwardList: List;
  declare m_pPreArrow: Image;
  declare m_pNextArrow: Image;
  declare m_pGroupRank: Group;
  declare m_pRankBg: Image;
  declare m_pRankLbl: Label;
  declare m_pRankCount: Label;
  declare m_pRankArrow: Image;
  declare btn_close: ComButton;
  declare btn_share: ComButton;

  private level = 0;
  private companyRank = 0;
  private companyRankUp = 0;
  private awardCount = 0;
  private lights: EImageSprite[] = [];
  private particles!: EImageSprite;

  constructor() {
    super({ skin: 'role/EffectCompanyUpgradeSkin', taps: 'buttonsOnly', capped: true });
  }

  override SetData({ rank_cur, rank_up }: Rise): void {
    // The role's data already holds the new level. The digits start one lower, and `turnDigits`
    // changes them.
    this.level = lumo.RoleData.CompanyLevel;
    this.companyRankUp = rank_up;
    // Goes back to the count before this rise: with `rank_cur` 1200 and `rank_up` 50 the label
    // starts at 1150, and `showRank` adds the rolled part until it reads 1200.
    this.companyRank = rank_cur - this.companyRankUp;
    this.setCompanyLv(this.level - 1);
    this.showRank(0);

    const awards = awardsOf(this.level);
    this.awardCount = awards.length;
    this.m_pAwardList.dataSource = awards;
    // Made here but run only when the digits turn.
    this.lights = [
      spriteOn(this, ImageEffectType.Eff_HaloPaleBlue, this.grpLights, 1.5),
      spriteOn(this, ImageEffectType.Eff_HireBao, this.grpLights, 4),
    ];
    this.particles = spriteOn(this, ImageEffectType.Eff_CompanyUpgrade_lizi, this.grpLights, 3);

    this.tap(this.btn_close, this.onClose);
    this.tap(this.btn_share, share);
    this.tap(this.m_pPreArrow, () => this.scrollBy(-SCROLL_STEP));
    this.tap(this.m_pNextArrow, () => this.scrollBy(SCROLL_STEP));
    lumo.DotUtils.sendTPUpCompanyDot(RoleDot.D_ON_UPGRADE_C);
    if (canShare()) lumo.RoleData.pushAchievement();
  }

  setCompanyLv(level: number): void {
    // Pads with blanks to the number of digit images: with three of them, level 7 becomes two
    // blanks and a 7. Blanks hide their image, so the number sits at the right.
    const digits = String(level).padStart(this.m_pCompanyLevelGroup.numChildren);
    this.m_pCompanyLevelGroup.children.forEach((image, place) => {
      image.visible = digits[place] !== ' ';
      if (image.visible) (image as Image).source = `FCommonEffect_VIP_${digits[place]}_png`;
    });
  }

  override StartEffect(): void {
    super.StartEffect();
    this.later(this.playMyEffect);
  }

  private playMyEffect(): void {
    lumo.Sound.loadSound('companyUp', true);
    NTweenAction.create(this.m_pTitleBg).wait(10).set().scaleTo(30).alphaTo(1).next(20).scaleTo(100).play();
    this.spreadWing(this.m_pWingLeft, this.grpFeatherLeft, -1);
    this.spreadWing(this.m_pWingRight, this.grpFeatherRight, 1);
    this.stampTitle();
    this.turnDigits();
    throwConfetti(this, 65);
    // The shelf opens from 103 on, just when the digits come to rest. Its arrows appear once it is
    // open, and only if there are more than three awards to scroll through.
    NTweenAction.create(this.m_pItemsBgGroup)
      .set()
      .scaleToX(0.01)
      .alphaTo(0)
      .wait(103)
      .next(110)
      .scaleToX(100)
      .alphaTo(1)
      .play(() => (this.m_pPreArrow.visible = this.m_pNextArrow.visible = this.awardCount > REVEALED));
  }

  /**
   * `side` mirrors the swing. The right wing goes from 120 degrees to 36, past its place to -20
   * and back to 0; the left one takes the same angles with the sign turned. The feathers start
   * only when the wing rests.
   */
  private spreadWing(wing: Image, feathers: Group, side: 1 | -1): void {
    const feather = spriteOn(this, ImageEffectType.Eff_Feather, feathers, 1.5);
    NTweenAction.create(wing)
      .wait(14)
      .set()
      .rotateTo(120 * side)
      .alphaTo(0)
      .next(20)
      .rotateTo(36 * side)
      .alphaTo(1)
      .next(24)
      .rotateTo(-20 * side)
      .next(44)
      .rotateTo(0)
      .play(() => ImageEffect.runAction(feather));
  }

  private stampTitle(): void {
    NTweenAction.create(this.m_pTitleImg)
      .wait(35)
      .set()
      .scaleTo(300)
      .alphaTo(0)
      .next(45)
      .scaleTo(80)
      .alphaTo(1)
      .next(50)
      .scaleTo(100)
      .play();
    // A second copy of the title starts at 45, as the first one lands at its smallest. It swells
    // to 150 and fades out by 80, like an echo of the blow.
    NTweenAction.create(this.m_pTitleImg0)
      .wait(45)
      .set()
      .scaleTo(95)
      .alphaTo(0.6)
      .next(70)
      .scaleTo(150)
      .next(80)
      .alphaTo(0)
      .play();
  }

  /**
   * The old number comes in, holds until 54 and shrinks by 65. The digits are exchanged at that
   * smallest point and made transparent straight after, so the change is hardly seen; the new
   * number then swells in. The awards hang on the end of this chain.
   */
  private turnDigits(): void {
    NTweenAction.create(this.m_pCompanyLevelGroup)
      .wait(10)
      .set()
      .scaleTo(30)
      .alphaTo(0)
      .next(25)
      .scaleTo(110)
      .alphaTo(1)
      .next(32)
      .scaleTo(100)
      .wait(54)
      .next(65)
      .scaleTo(20)
      .call(() => {
        runAll(this.lights);
        this.setCompanyLv(this.level);
      })
      .set()
      .scaleTo(50)
      .alphaTo(0)
      .next(77)
      .scaleTo(170)
      .alphaTo(1)
      .call(() => ImageEffect.runAction(this.particles))
      .next(94)
      .scaleTo(95)
      .next(103)
      .scaleTo(100)
      .play(() => this.playItemAction(0));
  }

  /**
   * Calls itself for the next row when one has appeared. Past the third row, or where there is no
   * award icon at that place, it goes on to `endAwards`; with no awards at all that happens at
   * once. The pause before a row grows with its index: 0, 10, then 20.
   */
  private playItemAction(index: number): void {
    const row = index < REVEALED ? this.m_pAwardList.rowAt(index) : null;
    if (!(row instanceof EffAwardIcon)) return this.endAwards();
    const hold = 10 * index;
    NTweenAction.create(row)
      .wait(hold)
      .set()
      .alphaTo(0)
      .next(hold + 5)
      .alphaTo(1)
      .play(() => {
        row.playAction();
        this.playItemAction(index + 1);
      });
  }

  private endAwards(): void {
    for (const row of this.m_pAwardList.visibleRows) if (row instanceof EffAwardIcon) row.playEffect();
    // Without a configured level the comparison is with NaN and fails, so the rank is skipped and
    // the buttons come directly.
    if (this.level >= Number(Config.CompanySystem.Company_Rank_Display_Level?.Value)) this.playRankAction();
    else this.showButtons();
  }

  private playRankAction(): void {
    this.m_pGroupRank.visible = true;
    NTweenAction.create(this.m_pRankBg).set().scaleToY(0.01).alphaTo(0).next(10).scaleToY(100).alphaTo(1).play();
    for (const label of [this.m_pRankLbl, this.m_pRankCount]) {
      NTweenAction.create(label).wait(10).set().alphaTo(0).next(14).alphaTo(1).play();
    }
    // The resting height must be read before the tween moves the arrow: it comes in 28 lower and
    // rises back to this height.
    const { y } = this.m_pRankArrow;
    NTweenAction.create(this.m_pRankArrow)
      .wait(24)
      .set()
      .alphaTo(0)
      .next(32)
      .alphaTo(0.5)
      .orderToY(y + 28)
      .scaleToY(120)
      .call(() => lumo.Sound.loadSound('companyUpArrow', true))
      .next(40)
      .alphaTo(1)
      .orderToY(y)
      .scaleToY(100)
      .play(() => {
        const roller = new NumberRollAction();
        // The roll does not belong to the scene's tweens, so it is tied to the scene's end here.
        // Otherwise closing during the count would leave it running.
        this.atEnd(() => roller.onDestroy());
        roller.roll(this.companyRankUp, 1, this.showRank, this);
        // The buttons do not wait for the count to finish.
        this.showButtons();
      });
  }

  private showRank(risen: number): void {
    this.m_pRankCount.text = lumo.Utils.ConvertNumberCommon(this.companyRank + risen);
  }

  /**
   * Both ways through the chain, with the rank and without it, end here; the close button is not
   * shown before.
   */
  private showButtons(): void {
    this.settle();
    this.btn_close.visible = true;
    this.btn_share.visible = canShare();
  }

  private scrollBy(distance: number): void {
    const scroller = this.m_pAwardScroller;
    // Keeps the position within the list: from 100 with a maximum of 250, a step of 171 forward
    // stops at 250 and one back at 0.
    scroller.scrollX = Math.max(0, Math.min(scroller.maxScrollX, scroller.scrollX + distance));
  }

  protected override beforeClose(): void {
    const { TaskGuidanceUtil } = lumo;
    TaskGuidanceUtil.isGuideToHeishi();
    TaskGuidanceUtil.isGuideToBourse();
    TaskGuidanceUtil.checkTaskTip();
  }

  protected override afterClose(): void {
    lumo.DotUtils.sendTPUpCompanyDot(RoleDot.D_BTN_CONFIRM_C);
    // Undoes what `share` has set, so that the choice does not outlast this scene.
    lumo.AppConfig.shareType = null;
    lumo.ActivityData.WanBaShowShare(SHARE_LEVEL, this.level, 0);
  }
}

/** One platform, and there only in one of its apps, keeps the players' levels and lets them be shown around. */
const canShare = (): boolean => lumo.SourceUtils.isWanBa() && lumo.AppConfig.OPEN_DATA?.qua.app === 'SQ';

/**
 * The type is set before the menu is asked for. Where the platform offers no menu, nothing opens.
 */
function share(): void {
  lumo.AppConfig.shareType = 'Picture';
  lumo.AppConfig.showShareMenu?.();
}
