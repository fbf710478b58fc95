/*
 * Fills one row of a result, with a left and a right half built from the same parts. `SetRoleInfo`
 * serves the bosses and `SetStaffInfo` the staff; they differ in the heads and both end in
 * `showScores`. Parts are reached by a name made of the side's letter and a common ending, so the
 * `L` and `R` names must stay in step with each other and with the skin.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { LProgressBar } from '../../ui/bars/LProgressBar.ts';
import type { StaffHeadIcon } from '../../ui/icons/StaffHeadIcon.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { EMPTY_SEAT, type LineUp, strengthOf } from './battle.ts';

interface DuelRow {
  left_data: LineUp[number];
  right_data: LineUp[number];
  /** A full bar. */
  max_score: number;
}

type Side = 'L' | 'R';

const TEXT = { won: 308416, lost: 308417 };

/** One duel of a result: two heads, their scores as bars, and who won. */
export class StaffVsData extends CComponent {
  declare Lface: StaffHeadIcon;
  declare Lboss: CCImage;
  declare Lfacebg: Image;
  declare LScore: Label;
  declare LProgress: LProgressBar;
  declare LResult: Image;
  declare LResultLab: Label;
  declare Rface: StaffHeadIcon;
  declare Rboss: CCImage;
  declare Rfacebg: Image;
  declare RScore: Label;
  declare RProgress: LProgressBar;
  declare RResult: Image;
  declare RResultLab: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan/Athletice', 'StaffVsDataSkin');
  }

  /**
   * The staff icon is hidden because the boss's picture takes its place; a missing boss leaves
   * that picture unloaded.
   */
  SetRoleInfo(row: DuelRow): void {
    for (const [side, boss] of fightersOf(row)) {
      this[`${side}facebg`].source = 'FCommon_HeadBg_png';
      this[`${side}face`].visible = false;
      if (boss)
        lumo.IconHelper.loadRoleHeadImage(this[`${side}boss`], boss.head ?? 0, boss.rid ?? 0, boss.head_url ?? 0);
    }
    this.showScores(row);
  }

  SetStaffInfo(row: DuelRow): void {
    for (const [side, staff] of fightersOf(row)) {
      this[`${side}facebg`].source = lumo.IconHelper.getStaffHeadBg(staff?.savvy);
      if (staff?.head) this[`${side}face`].setStaffHead(staff.head);
      else this[`${side}face`].setIcon(EMPTY_SEAT.picture);
    }
    this.showScores(row);
  }

  setWinColor(label: Label): void {
    Object.assign(label, { textColor: 0xcc6824, stroke: 2, strokeColor: 0xfdfead });
  }

  setLoseColor(label: Label): void {
    Object.assign(label, { textColor: 0xfdfdfd, stroke: 2, strokeColor: 0x818181 });
  }

  private showScores(row: DuelRow): void {
    // Decided once for both halves, so exactly one side is marked as won. The comparison is
    // strict, as in `attackerTakes`: 990 against 990 goes to the right.
    const winner: Side = strengthOf(row.left_data) > strengthOf(row.right_data) ? 'L' : 'R';
    for (const [side, fighter] of fightersOf(row)) {
      this[`${side}Score`].text = fighter ? lumo.Utils.ConvertNumberCommon(strengthOf(fighter)) : text(EMPTY_SEAT.name);
      const bar = this[`${side}Progress`];
      // Keeps the full bar above zero: with a `max_score` of 0 the bar stands at 0 of 1.
      bar.maximum = Math.max(1, row.max_score);
      bar.value = strengthOf(fighter);
      bar.hiddenText();
      bar.setStyle(side === 'L' ? LProgressBar.STY_BLUE : LProgressBar.STY_RED);

      const word = this[`${side}ResultLab`];
      this[`${side}Result`].source = side === winner ? 'FAthletice_win2_png' : 'FAthletice_lose2_png';
      word.text = text(side === winner ? TEXT.won : TEXT.lost);
      if (side === winner) this.setWinColor(word);
      else this.setLoseColor(word);
    }
  }
}

/**
 * Pairs each side's letter with its fighter; the literal type `Side` lets the compiler check the
 * part names built from it.
 */
const fightersOf = ({ left_data, right_data }: DuelRow): [Side, LineUp[number]][] => [
  ['L', left_data],
  ['R', right_data],
];
