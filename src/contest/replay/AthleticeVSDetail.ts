/*
 * Shows how a replayed fight ended: the banner, the two bosses, the tally and a row for each seat.
 * The owner calls fit for the room it has and initData once, which works out sides, points and
 * outcome and passes them to the private steps. Two results run side by side: the figures go by
 * whether the attackers won, the banner and buttons by whether the player did. What showButtons
 * makes visible is read again on a tap to decide whether advice follows.
 */
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { CCButton } from '../../ui/controls/CCButton.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import {
  advisesAfter,
  attackerWon,
  EMPTY_SEAT,
  type LineUp,
  outcomeFor,
  pointsOf,
  type Replay,
  SEATS,
  sidesOf,
  strengthOf,
} from './battle.ts';
import { skipRights } from './skipRights.ts';
import { StaffVsData } from './StaffVsData.ts';

const TEXT = { carryOn: 308413, getStronger: 307400, vipHint: 308399 };
const ADVICE_WIDTH = 205;
const ROW_STAGGER = 60;
const SHADE = 0xa0abc8;
/** The winner stands larger than the other. */
const WINNER = 1.22;
const FIREWORKS = [
  { x: 150, y: 90 },
  { x: 600, y: 70 },
];

/** The result of a replay, duel by duel. The attackers stand on the left. */
export class AthleticeVSDetail extends CComponent {
  declare m_pBoard: Group;
  declare m_pBanner: Group;
  declare m_pRstImg: Image;
  declare m_pRstLab: Label;
  declare LeftHero: Image;
  declare RightHero: Image;
  declare m_pLeftNum: Image;
  declare m_pRightNum: Image;
  declare m_pGroup: Group;
  declare m_vipJump: Rich;
  declare FosterBtn: ComButton;
  declare EnterBtn: ComButton;
  /** For who has lost and wants no advice. */
  declare CloseBtn: CCButton;

  /**
   * The attackers' points, with the defenders' in r_num. Both also pick the digit pictures, so 4
   * shows FAthletice_Num4_png.
   */
  l_num = 0;
  r_num = 0;
  /** Of the staff; the bosses are measured against each other. */
  max_score = 0;

  constructor(private readonly closeView: () => void) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan/Athletice', 'AthleticeVSDetailSkin');
  }

  /**
   * The board shrinks but is never enlarged: 1000 high in a room of 800 it is scaled to 0.8, in
   * 1200 it stays at 1.
   */
  fit(height: number): void {
    this.height = height;
    this.m_pBoard.scaleX = this.m_pBoard.scaleY = Math.min(1, height / this.m_pBoard.height);
  }

  initData(replay: Replay): void {
    const { attackers, defenders } = sidesOf(replay);
    const points = pointsOf(replay);
    const { hasWon, team } = outcomeFor(lumo.RoleData.RoleID, replay);
    this.l_num = points.atk_point;
    this.r_num = points.def_point;
    // Seat 0, the boss, is left out on both sides. The leading 0 keeps the maximum from being
    // -Infinity when there are no staff.
    this.max_score = Math.max(0, ...[...attackers.slice(1), ...defenders.slice(1)].map(strengthOf));

    const leftWon = attackerWon(points);
    this.LeftHero.source = figureOf(attackers, leftWon);
    this.RightHero.source = figureOf(defenders, !leftWon);
    const [winner, loser] = leftWon ? [this.LeftHero, this.RightHero] : [this.RightHero, this.LeftHero];
    winner.scaleX = winner.scaleY = WINNER;
    // Nobody beams in the light who has lost.
    loser.tint = SHADE;
    // The fields must be filled by now: showOutcome reads the points, showDuels the staff maximum.
    this.showOutcome(hasWon);
    this.showDuels(attackers, defenders);
    letGo('labels');
    // The view stopped these effects when it was built, so what was won appears over the result.
    lumo.GainEffectManager.getInstance().startEffect();
    this.showButtons(replay, hasWon);
    this.tap(this.FosterBtn, () => train(team));
    this.tap(this.EnterBtn, () => {
      // CloseBtn is visible just when advice is due. This is read before leaving, which can take
      // the panel down.
      const advises = this.CloseBtn.visible;
      this.leave(replay, hasWon);
      if (advises) notify(lumo.ClanCommand.TalkFailTip, replay.pk_type || DepartmentSign.NEGOTIATION_TEAM);
    });
    this.tap(this.CloseBtn, () => this.leave(replay, hasWon));

    const { byLevel, byVip, vipLevel } = skipRights();
    this.m_vipJump.text = rich(TEXT.vipHint, vipLevel);
    this.m_vipJump.visible = byLevel && !byVip;
  }

  private showOutcome(hasWon: boolean): void {
    this.currentState = hasWon ? 'won' : 'lost';
    this.m_pRstImg.source = hasWon ? 'FAthletice_win_png' : 'FAthletice_lose_png';
    this.m_pRstLab.text = text(hasWon ? 'battle.won' : 'battle.lost');
    this.m_pLeftNum.source = `FAthletice_Num${this.l_num}_png`;
    this.m_pRightNum.source = `FAthletice_Num${this.r_num}_png`;

    // Starts small, and backOut carries it a little past full size before it settles.
    this.m_pBanner.scaleX = this.m_pBanner.scaleY = 0.3;
    this.tween(this.m_pBanner).to({ scaleX: 1, scaleY: 1 }, 350, Ease.backOut);
    if (!hasWon) return;
    for (const place of FIREWORKS) {
      const sprite = this.addSprite(lumo.ImageEffectType.Eff_Yanhua, this.m_pBoard, {
        ...place,
        scale: 1.6,
        below: true,
      });
      lumo.ImageEffect.runAction(sprite);
    }
  }

  private showDuels(left: LineUp, right: LineUp): void {
    this.m_pGroup.removeChildren();
    for (const seat of SEATS) {
      const row = this.m_pGroup.addChild(new StaffVsData());
      const duel = { left_data: left[seat], right_data: right[seat] };
      // The stronger boss sets the full measure of this row: with 300 against 200 it is 300,
      // whatever the staff reach.
      if (seat === 0) row.SetRoleInfo({ ...duel, max_score: Math.max(strengthOf(left[0]), strengthOf(right[0])) });
      else row.SetStaffInfo({ ...duel, max_score: this.max_score });
      row.alpha = 0;
      // Rows appear one after another: seat 3 waits 180 ms and is fully visible at 340.
      this.tween(row)
        .wait(ROW_STAGGER * seat)
        .to({ alpha: 1 }, 160);
    }
  }

  private showButtons(replay: Replay, hasWon: boolean): void {
    // The training button can stay for a winner too, in its quieter state. The louder states, the
    // other caption and CloseBtn need a loss as well.
    const advises = !hasWon && advisesAfter(replay);
    this.FosterBtn.visible = advisesAfter(replay);
    this.FosterBtn.currentState = advises ? 'Yellow' : 'SYellow';
    this.EnterBtn.currentState = advises ? 'Blue' : 'SBlue';
    this.EnterBtn.text = text(advises ? TEXT.getStronger : TEXT.carryOn);
    if (advises) {
      this.EnterBtn.width = ADVICE_WIDTH;
      fitAlike([this.FosterBtn.ylb_text, this.EnterBtn.ylb_text]);
    }
    this.CloseBtn.visible = advises;
  }

  private leave(replay: Replay, hasWon: boolean): void {
    // closeView reports the result to the replay's callback. The path below, for a loss that calls
    // for advice, steps back through UpManager without that call.
    if (hasWon || replay.isPCW || !advisesAfter(replay)) return this.closeView();
    lumo.UpManager.history(false);
    if (replay.pk_type === DepartmentSign.DEVELOPMENT_DEPARTMENT) lumo.DevelopmentData.refreshCampaign();
  }
}

function figureOf([boss]: LineUp, hasWon: boolean): string {
  if (!boss?.head) return EMPTY_SEAT.picture;
  // The pattern matches only the position before the prefix, so PlayerHalf_Role3 becomes
  // Beaten_PlayerHalf_Role3 and other names stay unchanged.
  const picture = lumo.Utils.getRoleHalf(boss.head);
  // Only those with a face of their own can look beaten.
  return hasWon ? picture : picture.replace(/^(?=PlayerHalf_Role)/, 'Beaten_');
}

/** Those of a side who are the player's own. */
function train(side: LineUp): void {
  // The boss is skipped. An empty seat looks up id 0, and whatever finds no entry is filtered out,
  // so the list can be empty.
  const own = side.slice(1).map((fighter) => lumo.StaffData.m_pStaffList[fighter?.staff_id ?? 0]);
  notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: own.filter(Boolean) });
}
