/*
 * Stages a tug of war over a member of staff as a chain of stages, from the portrait to the
 * buttons. SetData fills in both sides and places the parts just outside the stage, and
 * StartEffect sets off the first stage. Each stage moves its parts through move, whose callback
 * starts the next one, so a stage that drops its callback would leave the scene without buttons.
 * The outcome is known from the beginning: m_bIsSuccess merely picks the pulls, the winner and the
 * buttons.
 */
import { sized } from '../../anim/actions/enter.ts';
import type { EffRoleHead } from '../../anim/widgets/EffRoleHead.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Box } from '../../engine/kit/Box.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { Celebration } from '../Celebration.ts';
import { crestfallen, MIDDLE } from '../sceneLook.ts';

/**
 * Builds the field names from the prefix: Side<'new'> has new_role_head, new_role_rid and
 * new_role_head_url as numbers, and new_role_name as a string.
 */
type Side<Name extends string> = Record<`${Name}_role_${'head' | 'rid' | 'head_url'}`, number> &
  Record<`${Name}_role_name`, string>;

/** The player is the "new" side, the present employer the "cur" one. */
interface Duel extends Side<'new'>, Side<'cur'> {
  is_success: boolean;
  staff_id: number;
  staff_head: number;
  staff_level: number;
  staff_name: string;
}

/** What is reached, and in how many frames of 24 a second. */
type Step = readonly [values: Record<string, number>, frames: number];

const TEXT = { won: 292180, lost: 292181 };
const FIGURE = { width: 409, height: 500 };
/** How far from the edge a head's middle is. */
const HEAD_MARGIN = 101;
const NAME_MARGIN = 80;
/**
 * How far each half of the bar springs back when the two collide.
 */
const RECOIL = 55;
/** How much the winner's name grows. */
const GROWN = 1.4;

/** How far the bar is pulled towards the employer's side, and in how many frames. */
const TUG = {
  won: {
    offsets: [45, -28, 76, -59, -98, 151, 33, -83, 60, -32, -94, 155, 204, 173],
    frames: [4, 4, 2, 3, 3, 5, 5, 3, 4, 4, 4, 7, 4, 5],
  },
  lost: {
    offsets: [-61, -13, -72, 0, 117, -43, 0, 185, -137, -32, -94, -43, -290, -308],
    frames: [4, 4, 2, 3, 3, 5, 5, 3, 4, 5, 4, 7, 3, 5],
  },
};

/**
 * A step without values changes nothing and just takes up its frames, which makes it a pause.
 */
const hold = (frames: number): Step => [{}, frames];

/** Two companies tug for a member of staff. It cannot be hurried, and only its buttons close it. */
export class EffectHeadhuntingPoach extends Celebration<Duel> {
  declare Group_Main: Group;
  declare Img_Icon: Image;
  /** Where the portrait sits. */
  declare desk: Image;
  declare Lbl_StaffLevel: Label;
  declare Lbl_StaffName: Label;
  declare Img_Vs: Image;
  declare m_pMyHead: EffRoleHead;
  declare m_pOpponeHead: EffRoleHead;
  declare Group_Bar: Group;
  declare Group_My: Group;
  declare Group_Oppone: Group;
  /** Where both sides meet. */
  declare knot: Box;
  declare Lbl_MyName: Label;
  declare Lbl_OpponeName: Label;
  declare Group_Title: Group;
  declare Img_Title: Image;
  declare Lbl_Title: Label;
  declare Btn_Sure: ComButton;
  declare Btn_Look: ComButton;

  /**
   * Kept from SetData, as onLook needs it long after the data was handed over.
   */
  m_iStaffId = 0;
  m_bIsSuccess = false;

  constructor() {
    super({ skin: 'staff/EffectHeadhuntingPoachSkin', taps: 'buttonsOnly' });
  }

  protected override childrenCreated(): void {
    // Set before the call to super, so that it is in place while the inherited set-up runs.
    this.m_pMainGroup = this.Group_Main;
    super.childrenCreated();
    this.tap(this.Btn_Sure, this.onConti);
    this.tap(this.Btn_Look, this.onLook);
  }

  override SetData(duel: Duel): void {
    const { width, height } = FIGURE;
    this.m_iStaffId = duel.staff_id;
    this.m_bIsSuccess = duel.is_success;
    this.Img_Icon.source = lumo.IconHelper.getStaffBodyIcon(duel.staff_head);
    Object.assign(this.Img_Icon, { width, height, anchorX: width / 2, anchorY: height / 2 });
    this.Lbl_StaffLevel.text = `Lv ${duel.staff_level}`;
    this.Lbl_StaffName.text = duel.staff_name;
    this.m_pMyHead.setHead(duel.new_role_head, duel.new_role_rid, duel.new_role_head_url);
    this.m_pOpponeHead.setHead(duel.cur_role_head, duel.cur_role_rid, duel.cur_role_head_url);
    this.Lbl_MyName.text = duel.new_role_name;
    this.Lbl_OpponeName.text = duel.cur_role_name;
    // Has to follow the texts, whose heights it measures, and precede initView, which reads the
    // width of the player's name.
    this.levelNames();
    this.Lbl_Title.text = text(duel.is_success ? TEXT.won : TEXT.lost);
    if (!duel.is_success) {
      // After a defeat the other button is never brought in, so this one takes the middle.
      this.Btn_Sure.x = MIDDLE;
      this.Img_Title.source = 'FCommonEffect_FailedTitle_png';
      Object.assign(this.Lbl_Title, { textColor: crestfallen.textColor, strokeColor: crestfallen.strokeColor });
    }
    this.initView();
  }

  /** Both names in the size that the longer one has room for. */
  private levelNames(): void {
    // If both names have size 40 but are measured 40 and 30 high, the first goes down to 40 * 30 /
    // 40 = 30, while the second keeps 40 and the height it already had.
    const names = [this.Lbl_MyName, this.Lbl_OpponeName];
    const height = Math.min(...names.map(({ textHeight }) => textHeight));
    for (const name of names) name.size = Math.round((name.size * height) / name.textHeight);
  }

  /** The width of the stage, in the picture's units. */
  getScaleWidth(): number {
    // With a MIDDLE of 375 and a scale of 0.8 this is 937.5, rounded up to 938 so that no gap is
    // left at the edge.
    return Math.ceil((2 * MIDDLE) / this.Group_Main.scaleX);
  }

  private initView(): void {
    const width = this.getScaleWidth();
    // The bar is two stages wide and centred on MIDDLE, one stage for each side. It can thus be
    // pulled half a stage either way and still cover everything.
    Object.assign(this.Group_Bar, { x: MIDDLE - width, width: 2 * width });
    this.Group_My.width = this.Group_Oppone.width = this.Group_Oppone.x = width;
    // Measured back from the seam, so that the player's name ends 80 before it, just as the other
    // name starts 80 after it.
    this.Lbl_MyName.x = width - NAME_MARGIN - this.Lbl_MyName.width;
    this.Lbl_OpponeName.x = NAME_MARGIN;
    // Each head waits beyond the edge opposite to its final side. For a width of 750 they stand at
    // 851 and -101, and later roll across to 161 and 589.
    this.m_pMyHead.x = width + HEAD_MARGIN;
    this.m_pOpponeHead.x = 2 * MIDDLE - width - HEAD_MARGIN;
  }

  override StartEffect(): void {
    super.StartEffect();
    this.doIconShowAni();
  }

  /** Shows a part as it starts out, and takes it through its steps. */
  private move(part: DisplayObject, from: Record<string, number>, steps: readonly Step[], then?: () => void): void {
    // The starting values apply at once, before the first step. An empty from lets the part go on
    // from where it is.
    const tween = this.tween(Object.assign(part, from, { visible: true }));
    for (const [values, frames] of steps) tween.to(values, lumo.Utils.Frame2TimeFlash(frames));
    // Called with this, so that the stages can be passed as plain method references.
    if (then) tween.call(() => then.call(this));
  }

  // ── The stages, each of which starts the next ──────────────────────────────────────────────────────────────────

  private doIconShowAni(): void {
    this.move(this.desk, { scaleX: 0 }, [[{ scaleX: 1 }, 5]]);
    this.move(this.Img_Icon, sized(0), [[sized(1.8), 5]], () => {
      this.doLevelAndNameMoveAni();
      // The pause of 38 frames leaves time for level and name, which slide in over 5 frames
      // alongside, before the next stage begins.
      this.move(this.Img_Icon, {}, [[sized(0.8), 3], [sized(1), 2], hold(38)], this.doVsShowAni);
    });
  }

  private doLevelAndNameMoveAni(): void {
    const { width, textWidth } = this.Lbl_StaffLevel;
    // A long name moves the pair to the left, so that both together stand under the portrait.
    const shift = (textWidth - this.Lbl_StaffName.textWidth) / 2;
    // Both labels overshoot by 70 and come back. With texts 60 and 140 wide, shift is -40: the
    // level's box ends at 320 and the name starts at 350. If the level's text is flush right, the
    // pair spans 260 to 490, with its middle at 375.
    this.move(this.Lbl_StaffLevel, { x: -width }, [
      [{ x: 430 + shift - width }, 3],
      [{ x: 360 + shift - width }, 2],
    ]);
    this.move(this.Lbl_StaffName, { x: 750 }, [
      [{ x: 320 + shift }, 3],
      [{ x: 390 + shift }, 2],
    ]);
  }

  private doVsShowAni(): void {
    const steps: Step[] = [[sized(0.6), 7], [sized(1.6), 1], [sized(1), 1], hold(10)];
    this.move(this.Img_Vs, sized(2.8), steps, this.doHeadMoveAni);
  }

  private doHeadMoveAni(): void {
    // Rolls 60 too far and then back. The rotation ends at 720, two full turns, so the head stands
    // upright.
    const roll = (overshoot: number, x: number): Step[] => [
      [{ rotation: 540, x: overshoot }, 7],
      [{ rotation: 720, x }, 2],
    ];
    this.move(this.m_pMyHead, {}, roll(101, 161));
    // Both heads take 9 frames, so one callback is enough to go on.
    this.move(this.m_pOpponeHead, {}, roll(649, 589), this.doBar2BarMove);
  }

  private doBar2BarMove(): void {
    const width = this.getScaleWidth();
    const clash = (x: number, recoil: number): Step[] => [[{ x }, 4], [{ x: x + recoil }, 1], [{ x }, 1], hold(12)];
    this.Group_Bar.visible = true;
    // The halves start half a stage apart from their places, which puts their inner ends right at
    // the stage's edges. They meet after 4 frames, spring back and close again.
    this.move(this.Group_My, { x: -width / 2 }, clash(0, -RECOIL));
    this.move(this.Group_Oppone, { x: 1.5 * width }, clash(width, RECOIL), this.doTugMove);
  }

  private doTugMove(): void {
    const [{ x }, width, isWon] = [this.Group_Bar, this.getScaleWidth(), this.m_bIsSuccess];
    const { offsets, frames } = isWon ? TUG.won : TUG.lost;
    // Offsets count from the bar's place at the start, not from the previous pull: 45 followed by
    // -28 is a move of 73 to the left. Offsets and frames are paired by index, so both lists need
    // the same length, here 14.
    const pulls = offsets.map((offset, n): Step => [{ x: x + offset }, frames[n]]);
    this.move(this.Group_Bar, {}, pulls, () => {
      const names = [this.Lbl_MyName, this.Lbl_OpponeName];
      const [winner, loser] = isWon ? names : names.reverse();
      // All of the bar is his now, and his name as large as that.
      const grown = { x: (width - GROWN * winner.width) / 2, y: ((1 - GROWN) * winner.height) / 2 };
      // Centres the enlarged name in the winner's half: 200 wide on a stage of 750, it goes to
      // (750 - 280) / 2 = 235. The y goes up by a fifth of the height, which makes up for growing
      // downwards.
      this.move(winner, {}, [[{ ...grown, ...sized(GROWN) }, 7]]);
      // Half a stage to the winner's advantage makes his half fill the stage exactly, since the
      // seam then lies on the edge.
      this.move(this.Group_Bar, {}, [[{ x: x + (isWon ? width : -width) / 2 }, 7]], () => {
        loser.visible = this.knot.visible = false;
        // Moves nothing; it holds the picture for 24 frames, one second.
        this.move(this.Group_Bar, {}, [hold(24)], this.doVsScaleAni);
      });
    });
  }

  private doVsScaleAni(): void {
    this.move(this.Img_Vs, {}, [[{ scaleY: 0.35 }, 2]], () => {
      // The title starts while the last of this collapse is still running, so the two overlap by 2
      // frames.
      this.move(this.Img_Vs, {}, [[{ scaleY: 0 }, 2]]);
      this.doTitleShowAni();
    });
  }

  private doTitleShowAni(): void {
    this.move(
      this.Group_Title,
      sized(0),
      [
        [sized(1.5), 3],
        [sized(1), 2],
      ],
      this.doShowWinHeadAni,
    );
  }

  private doShowWinHeadAni(): void {
    const width = this.getScaleWidth();
    // The last value is where the loser rolls off, beyond the edge on the loser's own side.
    const [winner, loser, x] = this.m_bIsSuccess
      ? [this.m_pMyHead, this.m_pOpponeHead, width + HEAD_MARGIN]
      : [this.m_pOpponeHead, this.m_pMyHead, 2 * MIDDLE - HEAD_MARGIN - width];
    const triumph: Step[] = [
      [sized(0.8), 1],
      [sized(1.28), 1],
      [{ rotation: 100, x: MIDDLE }, 4],
      [{ ...sized(1.6), rotation: 300 }, 2],
      [{ ...sized(0.8), rotation: 360 }, 1],
      [{ ...sized(1), rotation: 720 }, 2],
      hold(15),
    ];
    // Going from 720 back to 0 does not show, and it lets the head turn forwards again. The
    // winner's 26 frames outlast the loser's 6, so the loser is gone before the buttons come.
    this.move(winner, { rotation: 0 }, triumph, this.doButtonShowAni);
    this.move(loser, { rotation: 0 }, [hold(1), [{ rotation: 540, x }, 5]], () => (loser.visible = false));
  }

  private doButtonShowAni(): void {
    const pop: Step[] = [
      [sized(1.2), 4],
      [sized(1), 3],
    ];
    this.move(this.Btn_Sure, sized(0), pop);
    // Appears two frames after the other button, and only after a win, when there is somebody to
    // look at.
    if (this.m_bIsSuccess) this.move(this.Btn_Look, sized(0), [hold(2), ...pop]);
  }

  private onConti(): void {
    this.onClose();
  }

  private onLook(): void {
    // Looked up before closing. If the list does not have the person, the scene closes and no
    // details are asked for.
    const staff = lumo.StaffData.m_pStaffList[this.m_iStaffId];
    this.onClose();
    if (staff) notify(lumo.StaffCommand.STAFF_INFO, staff);
  }
}
