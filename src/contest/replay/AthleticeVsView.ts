import { AppConfig } from '../../core/platform/AppConfig.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { AthleticeVSDetail } from './AthleticeVSDetail.ts';
import { attackerTakes, attackerWon, outcomeFor, pointsOf, type Replay, SEATS, type Sides, sidesOf } from './battle.ts';
import { type Animate, Corner, duelTimes, landingOf } from './Corner.ts';
import type { DuelCard } from './DuelCard.ts';
import { skipRights } from './skipRights.ts';

const SKIP_AFTER = 2000;
/** What a fighter may say, as text keys. */
const SAYINGS = { first: 308421, last: 308430 };
/** What the two rows of cards take of the screen's height. */
const CARDS_ROOM = 420;

/**
 * Plays a staff fight that the server has decided: seven duels, the bosses' first, and then the result. The attackers
 * stand below. Whatever the opener held back until now is let go with the result, or when the show is taken down.
 */
export class AthleticeVsView extends BasePanel<Replay> {
  static readonly PT_ROBBED = 2;
  static readonly PT_STRIKE = 3;

  declare m_pShow: Group;
  declare m_pArena: Group;
  declare m_pAboveCards: Group;
  declare m_pBelowCards: Group;
  declare VS: Image;
  declare m_pClash: Image;
  declare JumpBtn: ComButton;

  declare AboveHreo: Group;
  declare AHeroImg: Image;
  declare AStaffImg: Image;
  declare APeoName: Label;
  declare AFightingLbl: Label;
  declare AFighting: Label;
  declare AScorebg: Image;
  declare ATalk: Group;
  declare ATalkMessage: Label;
  declare AboveWinBg: Image;
  declare AScore: Label;

  declare BelowHreo: Group;
  declare BHeroImg: Image;
  declare BStaffImg: Image;
  declare BPeoName: Label;
  declare BFightingLbl: Label;
  declare BFighting: Label;
  declare BScorebg: Image;
  declare BTalk: Group;
  declare BTalkMessage: Label;
  declare BelowWinBg: Image;
  declare BScore: Label;

  result: AthleticeVSDetail | null = null;
  /** Null once the view has been left. */
  private replay: Replay | null;
  private readonly sides: Sides;
  private above!: Corner;
  private below!: Corner;
  /** Each ends one movement of the show: skipping stops these, and nobody else's. */
  private readonly stops: (() => void)[] = [];

  constructor(replay: Replay) {
    super(replay);
    this.replay = replay;
    this.sides = sidesOf(replay);
    this.initApp('clan/Athletice/AthleticeVsSkin');
    // What the fight has won comes with its result.
    lumo.GainEffectManager.getInstance().stopEffect();
    this.atEnd(() => lumo.GainEffectManager.getInstance().startEffect());
    // From the start: for a player who has gone elsewhere the view ends without having been shown.
    this.atEnd(() => {
      this.replay = null;
      if (!this.result) letGo('coins', 'items', 'labels', 'celebrations');
      // After a logout, when there is no map, nobody waits for it any more.
      lumo.Utils.callLater(() => lumo.SceneData.MapType !== -1 && replay.ended?.());
    });
  }

  override onCreate(): void {
    super.onCreate();
    lumo.TaskGuide.stopGuide(true);
    this.above = this.cornerOf('A');
    this.below = this.cornerOf('B');
    this.tap(this.JumpBtn, this.Settlement);
    const { byLevel, byVip } = skipRights();
    if (byLevel || byVip) this.after(SKIP_AFTER, () => (this.JumpBtn.visible = true));
    lumo.Sound.loadSound('ClanVs', true);
    this.playEntrance();
  }

  override resize(): void {
    this.height = lumo.ApplicationMediator.app().stageHeight - (AppConfig.isPHX ? AppConfig.BangHeight : 0);
    const arena = this.m_pArena;
    arena.scaleX = arena.scaleY = Math.min(1, (this.height - CARDS_ROOM) / arena.height);
    this.result?.fit(this.height);
  }

  getSavvyBg(savvy: number): string {
    return `FAthletice_Card${savvy}_png`;
  }

  private cornerOf(letter: 'A' | 'B'): Corner {
    const isAbove = letter === 'A';
    const place = isAbove ? 'Above' : 'Below';
    const fighters = isAbove ? this.sides.defenders : this.sides.attackers;
    const cards = this[`m_p${place}Cards`].children as DuelCard[];
    cards[0].showBoss(fighters[0], isAbove ? 'FAthletice_CombatRed_png' : 'FAthletice_CombatBlue_png');
    for (const seat of SEATS.slice(1))
      cards[seat].showStaff(fighters[seat], this.getSavvyBg(fighters[seat]?.savvy ?? 0));
    const parts = {
      cards,
      panel: this[`${place}Hreo`],
      hero: this[`${letter}HeroImg`],
      staff: this[`${letter}StaffImg`],
      name: this[`${letter}PeoName`],
      caption: this[`${letter}FightingLbl`],
      score: this[`${letter}Fighting`],
      scoreGround: this[`${letter}Scorebg`],
      bubble: this[`${letter}Talk`],
      saying: this[`${letter}TalkMessage`],
      winMark: this[`${place}WinBg`],
      tally: this[`${letter}Score`],
    };
    return new Corner(parts, fighters, isAbove ? -1 : 1, this.animate);
  }

  // ── The show ───────────────────────────────────────────────────────────────────────────────────────────────────

  private readonly animate: Animate = (target) => {
    const tween = this.tween(target);
    this.stops.push(() => tween.remove());
    return tween;
  };

  private playEntrance(): void {
    this.above.dealCards();
    this.below.dealCards();
    const script = this.animate({});
    for (const seat of SEATS) {
      script.wait(landingOf(seat) - (seat ? landingOf(seat - 1) : 0));
      script.call(() => lumo.Sound.loadSound(seat ? 'showStaffHead' : 'showRoleHead', true));
    }
    script.call(() => {
      Object.assign(this.VS, { visible: true, scaleX: 4, scaleY: 4, alpha: 0 });
      this.animate(this.VS).to({ scaleX: 1, scaleY: 1, alpha: 1 }, 260, Ease.cubicIn);
    });

    const both = (deed: (corner: Corner) => void) => () => [this.above, this.below].forEach(deed);
    for (const seat of SEATS) {
      script
        .call(() => this.callUp(seat))
        .wait(duelTimes.slide)
        .call(() => this.talk(seat))
        .wait(duelTimes.talk)
        .call(() => this.decide(seat))
        .wait(duelTimes.verdict)
        .call(both((corner) => corner.fallSilent()))
        .wait(duelTimes.slide)
        .call(both((corner) => corner.leave(seat)));
    }
    script.call(() => this.Settlement());
  }

  private callUp(seat: number): void {
    const distance = (this.width + 10) / this.m_pArena.scaleX;
    this.above.enter(seat, distance);
    this.below.enter(seat, distance, lumo.RoleData.Nick);
  }

  /** Never both the same line. */
  private talk(seat: number): void {
    const { GetRandomNum } = lumo.Utils;
    const said = GetRandomNum(SAYINGS.first, SAYINGS.last);
    const answer = GetRandomNum(SAYINGS.first, SAYINGS.last - 1);
    this.above.speak(seat, said);
    this.below.speak(seat, answer < said ? answer : answer + 1);
  }

  private decide(seat: number): void {
    const belowWins = attackerTakes(this.sides, seat);
    const [winner, loser] = belowWins ? [this.below, this.above] : [this.above, this.below];
    lumo.Sound.loadSound(belowWins ? 'vsWin' : 'vsLose', true);
    winner.win();
    loser.lose(seat);

    Object.assign(this.m_pClash, { scaleX: 0.4, scaleY: 0.4, alpha: 1, rotation: seat * 17 });
    this.animate(this.m_pClash).to({ scaleX: 2, scaleY: 2, alpha: 0 }, 420, Ease.quadOut);
    // The stage gives way towards the loser.
    const blow = belowWins ? -1 : 1;
    const jolt = this.animate(this.m_pArena);
    for (const reach of [16, -10, 5, 0]) jolt.to({ verticalCenter: blow * reach }, 55);
  }

  /** Ends the show, after the last duel or before it. */
  Settlement(): void {
    if (!this.replay || this.result) return;
    for (const stop of this.stops.splice(0)) stop();
    this.m_pShow.visible = false;
    lumo.Sound.loadSound(outcomeFor(lumo.RoleData.RoleID, this.replay).hasWon ? 'resultWin' : 'resultLose', true);
    letGo('items', 'coins');
    lumo.Sound.loadSound('Music1', true);
    this.result = this.addChild(new AthleticeVSDetail(() => this.closeView()));
    this.result.fit(this.height);
    this.result.initData(this.replay);
  }

  /** The one way out on which the opener hears of the end. */
  closeView(): void {
    const { replay } = this;
    if (!replay) return;
    this.replay = null;
    lumo.UpManager.history();
    replay.callback?.(attackerWon(pointsOf(replay)));
  }
}
