/*
 * Fills and plays one card on which an attacker at the left meets a defender at the right.
 * `setData` has to run before `ItemAction`, since it works out who won, and that decides which
 * bubble opens, which sound plays and which head turns grey. The heads slide in first, the card's
 * ground fades in behind them, and the winner's words come last.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { WarDuellist } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { slideIn } from './moves.ts';

const TAUNTS = { first: 308421, last: 308435 };

export interface Pair {
  att: WarDuellist;
  def: WarDuellist;
}

/** Two opponents meet, and the winner has the last word. */
export class EffectBattleHeadItem extends CComponent {
  declare bg: Image;
  declare RoleHead1: Group;
  declare RoleHead2: Group;
  declare roleHead1: RoleHead;
  declare roleHead2: RoleHead;
  declare label_lv1: Label;
  declare label_lv2: Label;
  declare label_name1: Label;
  declare label_name2: Label;
  declare talk1: Group;
  declare talk2: Group;
  declare label_talk1: Label;
  declare label_talk2: Label;

  data: Pair | null = null;
  leftWin = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'Battle/BattleHeadSkin');
  }

  setData(pair: Pair, showsLevels = true): void {
    this.data = pair;
    this.leftWin = this.isWinner();
    // One taunt goes into both bubbles, since only the winner's is opened.
    const taunt = text(lumo.Utils.GetRandomNum(TAUNTS.first, TAUNTS.last));
    for (const [n, role] of [
      [1, pair.att],
      [2, pair.def],
    ] as const) {
      this[`roleHead${n}`].setHeadId(role.head, role.rid, role.head_url);
      this[`label_lv${n}`].text = `Lv ${role.company_level}`;
      this[`label_lv${n}`].visible = showsLevels && role.company_level != null;
      this[`label_name${n}`].text = role.nick ?? '';
      this[`label_talk${n}`].text = taunt;
    }
  }

  /**
   * Only the attacker's flag counts. Without data, or without the flag, the defender is taken as
   * the winner.
   */
  isWinner(): boolean {
    return Boolean(this.data?.att.isWinner);
  }

  ItemAction(start = 0): void {
    // Frames count from the panel's start, not the card's. With `start` 31 the heads overshoot at
    // 35 and settle at 39, the ground fades in from 83 to 88, and the bubble grows from 87 and
    // rests at 100.
    const frames = { starts: start, overshoots: start + 4, settles: start + 8 };
    const landed = (): void => lumo.Sound.loadSound('showStaffHead', true);
    slideIn(this.RoleHead1, -1, frames).play(landed);
    slideIn(this.RoleHead2, 1, frames).play(landed);
    NTweenAction.create(this.bg)
      .set()
      .alphaTo(0)
      .wait(start + 52)
      .next(start + 57)
      .alphaTo(1)
      .play();
    NTweenAction.create(this.leftWin ? this.talk1 : this.talk2)
      .set()
      .alphaTo(0)
      .scaleTo(50)
      .wait(start + 56)
      .next(start + 64)
      .alphaTo(1)
      .scaleTo(120)
      .next(start + 69)
      .scaleTo(100)
      .play(() => {
        lumo.Sound.loadSound(this.leftWin ? 'vsWin' : 'vsLose', true);
        // The loser's head turns grey only when the bubble has come to rest, so the result isn't
        // given away earlier.
        (this.leftWin ? this.roleHead2 : this.roleHead1).changeHeadBg('FCommon_IconBg168_gray_png');
      });
  }
}
