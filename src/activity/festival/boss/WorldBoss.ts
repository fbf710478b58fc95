/*
 * Runs the page of the boss fight: his health, the time left, the player's score and fights, and
 * the purchase of more fights. The state lives in `WorldBossData`; the page asks for it on opening
 * and redraws on its events. A full refresh goes through `showAll`, which picks between the fight
 * and a notice why there is none, while a hit changes only the health and floats the damage up. A
 * countdown runs locally in between and turns the page over when the time is up.
 */
import { NTweenAction } from '../../../anim/actions/NTweenAction.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { Label } from '../../../engine/kit/Label.ts';
import { Ease, Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { caption } from '../quiz/questions.ts';
import { BOSS_HOURS } from './WorldBossData.ts';

const TEXT = {
  score: 716002,
  timeLeft: 716003,
  rules: 716006,
  fights: 716011,
  buy: 716012,
  isOver: 716051,
  isBeaten: 716052,
  comesOn: 716053,
  weekdays: 720044,
};
/**
 * A value of `left_time`: the boss's hours have not begun. Zero, by contrast, means that they are
 * over.
 */
const NOT_YET = -1;
/**
 * Copied onto each new label; the size also serves to keep the figures within their area.
 */
const DAMAGE = { size: 60, stroke: 3, strokeColor: 0x9f4363, textColor: 0xffffff, bold: true };
/** Frames of a floating figure, 60 to the second; it rises so far. */
const FLOAT = { shown: 5, gone: 60, rise: 400 };
const BREATH = { time: 1900, scale: 1.018 };

/** The boss himself, as large as the page allows, and the way to fight him. */
export class WorldBoss extends BasePanel {
  declare imgBoss: Image;
  /** His hands, on the roofs before him. */
  declare imgClaws: Image;
  declare imgBeaten: Image;
  /** Where the damage floats up. */
  declare effectGroup: Group;
  declare lblName: Label;
  declare hp: Meter;
  declare lblTime: Label;
  declare tip: Group;
  declare lblTip: Rich;
  declare lblScore: Label;
  declare lblFights: Label;
  declare btnAdd: Image;
  declare btnFight: ComButton;
  declare lblRule1: Rich;
  declare lblRule2: Rich;
  declare lblRule3: Rich;
  declare lblRule4: Rich;

  /** Figures that have floated away, to be used again. */
  private readonly spare: Label[] = [];
  /**
   * The health last drawn, from which `showHit` works out the loss.
   */
  private shownHp = 0;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/WorldBoss/WorldBossSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, WorldBossData } = lumo;
    // The sum is of numbers and `n` starts at 0, so the four labels take the texts 716007 to
    // 716010.
    for (const [n, label] of [this.lblRule1, this.lblRule2, this.lblRule3, this.lblRule4].entries())
      label.text = rich(TEXT.rules + n + 1);
    // With no fights left the same button offers to buy some.
    this.tap(this.btnFight, () => (WorldBossData.pk_times > 0 ? WorldBossData.PKBoss() : this.offerFights()));
    this.tap(this.btnAdd, this.offerFights, { spring: true });
    this.hear(ActivityCommand.WorldBossRefresh, this.showAll);
    this.hear(ActivityCommand.WorldBossInfoRefresh, this.showHit);
    this.hear(ActivityCommand.WorldBossDefPoint, this.showFigures);
    this.hear(ActivityCommand.WorldBossPKTimes, this.showFigures);
    this.countSeconds(this.countDown);
    this.atEnd(() => WorldBossData.getWorldBossInfo(0));
    this.breathe();
    // Draws what is already stored, so the page is not blank until the answer to the request below
    // comes.
    this.showAll();
    WorldBossData.getWorldBossInfo(1);
    // The server need not tell that his hours have begun.
    this.refreshOnChange(() => lumo.ActivityData.IsDailyOpen(BOSS_HOURS.days, BOSS_HOURS.times));
  }

  override onrefresh(): void {
    // After a defeat some advice lay over the page when the points came.
    lumo.WorldBossData.markRewards();
    this.showAll();
    lumo.WorldBossData.getWorldBossInfo(1);
  }

  // ── What is seen ───────────────────────────────────────────────────────────────────────────────────────────────

  private showAll(): void {
    const { BossInfo: boss, left_time } = lumo.WorldBossData;
    const isFighting = boss !== null && !boss.killed && left_time > 0;
    // Must follow the record here, or the next hit would show a loss counted from an outdated
    // figure.
    this.shownHp = boss?.current_hp ?? 0;
    this.hp.progress = [this.shownHp, boss?.total_hp ?? 0];
    this.lblName.text = boss?.boss_level ? `${text('boss.name')}\n${text('boss.level', boss.boss_level)}` : '';
    this.imgBeaten.visible = Boolean(boss?.killed);
    this.imgBoss.visible = this.imgClaws.visible = !this.imgBeaten.visible;
    this.lblTime.visible = this.btnFight.visible = this.lblFights.visible = this.btnAdd.visible = isFighting;
    // Until the record has come nobody knows whether he is here.
    this.tip.visible = boss !== null && !isFighting;
    // Follows the notice and not `isFighting`: before the record has come the state is 'fight',
    // though button and time are still hidden.
    this.currentState = this.tip.visible ? 'quiet' : 'fight';
    if (this.tip.visible) this.lblTip.text = this.whyNoFight(left_time);
    this.showFigures();
    this.showTime();
  }

  private whyNoFight(left: number): string {
    // Called only for a known boss who cannot be fought, so time left over can only mean that he
    // is beaten.
    if (left > 0) return rich(TEXT.isBeaten);
    if (left !== NOT_YET) return rich(TEXT.isOver);
    const day = lumo.ActivityData.getNextOpenDay(BOSS_HOURS.days);
    // The table holds both hours in one text, parted by an asterisk. The defaults keep a missing
    // row from showing "undefined".
    const [start = '', end = ''] = String(lumo.Config.SystemStr[BOSS_HOURS.times]?.Value ?? '').split('*');
    // The names of the weekdays lie in a row, so day 3 takes text 720047.
    return rich(TEXT.comesOn, text(TEXT.weekdays + day), start, end);
  }

  private showFigures(): void {
    const { def_point, pk_times } = lumo.WorldBossData;
    this.lblScore.text = caption(TEXT.score, lumo.Utils.ConvertNumberCommon(def_point));
    this.lblFights.text = caption(TEXT.fights, pk_times);
  }

  private showTime(): void {
    const left = lumo.TimeUtil.FormatTime5(Math.max(0, lumo.WorldBossData.left_time), 2);
    this.lblTime.text = `${text(TEXT.timeLeft)}\n${left}`;
  }

  private countDown(passed: number): void {
    // Leaves `NOT_YET` alone as well, which must not be counted down.
    if (lumo.WorldBossData.left_time <= 0) return;
    // The floor of 0 matters: 1 second left and 2 passed would otherwise give -1, which reads as
    // `NOT_YET` and would announce a boss who has just gone.
    lumo.WorldBossData.left_time = Math.max(0, lumo.WorldBossData.left_time - passed);
    if (lumo.WorldBossData.left_time > 0) this.showTime();
    else this.showAll();
  }

  // ── The figure ─────────────────────────────────────────────────────────────────────────────────────────────────

  private breathe(): void {
    const { time, scale } = BREATH;
    // Stretches the image itself, while the shake in `showHit` moves its parent. So stopping one
    // does not stop the other.
    this.tween(this.imgBoss, { loop: true })
      .to({ scaleY: scale }, time, Ease.sineInOut)
      .to({ scaleY: 1 }, time, Ease.sineInOut);
  }

  /** Somebody has hit him: the loss floats up, and he feels it. */
  private showHit(): void {
    const boss = lumo.WorldBossData.BossInfo;
    // Negative for a loss: from 1000 down to 940 gives -60, and that is also the text which floats
    // up. Without a loss nothing is drawn.
    const change = (boss?.current_hp ?? 0) - this.shownHp;
    if (!boss || change >= 0) return;
    this.shownHp = boss.current_hp;
    this.hp.progress = [boss.current_hp, boss.total_hp];
    this.floatUp(change);
    const figure = this.imgBoss.parent!;
    // Hits may come faster than a shake lasts. The old one is dropped, and since the new one ends
    // at 0 the figure does not drift.
    Tween.removeTweens(figure);
    this.tween(figure).to({ x: 7 }, 40).to({ x: -6 }, 50).to({ x: 0 }, 60);
  }

  private floatUp(change: number): void {
    // A label comes back to `spare` only when its flight is over, so one still in the air is never
    // taken again.
    const label = this.spare.pop() ?? Object.assign(new Label(), DAMAGE);
    const { width, height } = this.effectGroup;
    label.text = change;
    // Both positions are set at each use, as a used label still has its old ones. Two sizes are
    // kept free at the right: in a width of 500, `x` stays below 380.
    label.x = Math.random() * (width - 2 * DAMAGE.size);
    label.y = Math.random() * height - DAMAGE.size;
    this.effectGroup.addChild(label);
    NTweenAction.create(label)
      .set()
      .alphaTo(0)
      .next(FLOAT.shown)
      .alphaTo(1)
      .next(FLOAT.gone)
      .alphaTo(0)
      .offsetToY(FLOAT.rise)
      .play(() => {
        label.removeFromParent();
        this.spare.push(label);
      });
  }

  // ── More fights ────────────────────────────────────────────────────────────────────────────────────────────────

  /** Past the table's last row each purchase costs what that one does. */
  private offerFights(): void {
    const { GameConfig, MoneyManager, UpManager, Utils, WorldBossData } = lumo;
    const rows = GameConfig.select('WorldBossBuyTimes') ?? [];
    // With three rows and five purchases made this takes index 2, the last. An empty table gives
    // index -1 and so no row, and nothing is offered.
    const row = rows[Math.min(WorldBossData.bought_times, rows.length - 1)];
    if (!row) return;
    const gold = MoneyTypeConfig.MTC_GOLD;
    const offer = rich(TEXT.buy, row.CostGold, markup(Utils.getRichGold()), row.GetBattleTimes);
    // The dialog has named the price, so the check asks no second time.
    const buy = (): unknown =>
      MoneyManager.MoneyCheck(gold, row.CostGold, undefined, () => WorldBossData.BuyPKTimes(), '', true);
    // Nothing is bought on refusal; on agreement the money check comes first and is handed the
    // purchase as a callback.
    UpManager.dialog(offer, (agreed) => agreed && buy());
  }
}
