/*
 * Runs one arena level as a panel: its clock, its figures, the player's post, and the way from a
 * search to a fight. A search that finds a post goes on to approach, whose timers first reveal the
 * post and then ask for the fight; replay opens the battle view, and conclude tells the outcome. A
 * refused search or fight ends in giveUp. The phase keeps refreshes and the clock from disturbing
 * this path, and viewData is the shared level whose position, score and occupy_num are changed on
 * the way.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanArenaLevel, GResBattle, GResClanArenaRob, GResClanArenaSearch } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { dressComputer } from '../athletics/missions.ts';
import { offerCall } from '../offerCall.ts';
import { ArenaPlot } from './ArenaPlot.ts';
import { levelName } from './levelName.ts';

const TEXT = {
  posts: 322502,
  timeLeft: 322503,
  score: 322504,
  holding: 322505,
  searches: 322507,
  price: 322508,
  search: 322551,
  held: 322552,
  holdsElsewhere: 322582,
  holdsHere: 322583,
  noSearches: 322584,
  noGold: 720201,
  recharge: 720255,
  callTitle: 321682,
  callPrompt: 322186,
  called: 321684,
};
/**
 * The tweens of reveal take 166 + 133 = 299 ms, so the post stands still for about 200 ms before
 * the fight is asked for. The order matters too: reveal stores the head that dressGuards reads
 * later.
 */
const [SHOWN_AFTER, FOUGHT_AFTER] = [2000, 2500];
const MINUTE = 60;
const [TEAM_TAB, ACTIVITIES_TAB] = [1, 3];
/** The row of `MessagePush` that prices the call. */
const CALL = 3;
const TAKEN = 1;

/** One level of the arena: the search for a post, the fight for it, and the post that is held. */
export class ClanArenaMaching extends BasePanel<ClanArenaLevel> {
  declare imgScene: Image;
  declare lblLevel: Label;
  declare lblScore: Label;
  declare lblPosts: Label;
  declare lblTime: Label;
  declare lblSearches: Label;
  declare lblPrice: Label;
  declare grpBuilding: Group;
  declare grpHead: Group;
  declare head: RoleHead;
  declare grpHolding: Group;
  declare lblHolding: Label;
  declare grpVacant: Group;
  declare btnSearch: ComButton;
  declare btnBuy: ComButton;
  declare btnCall: ComButton;

  /**
   * Goes from idle to searching in search, to replaying in replay, and back to idle in conclude or
   * giveUp. While searching, viewData.position may name a post that is not won yet, so tick adds
   * no score then.
   */
  private phase: 'idle' | 'searching' | 'replaying' = 'idle';
  private plot!: ArenaPlot;
  private shownSearches = 0;
  private price = 0;
  /** The end of the window, and the seconds to it at the last tick. */
  private end = 0;
  private remaining = 0;

  constructor(level: ClanArenaLevel) {
    super(level);
    this.initApp('clan/ClanArena/ClanArenaMaching');
  }

  override onCreate(): void {
    super.onCreate();
    this.plot = new ArenaPlot(this.grpBuilding);
    this.atEnd(() => this.plot.clear());
    this.tap(this.btnBuy, this.buySearches);
    this.tap(this.btnSearch, this.search);
    this.tap(this.btnCall, this.callClan);
    // A refresh during a search or a fight is dropped, since showAll would draw over the found
    // post. Both giveUp and conclude call showAll themselves once the phase is idle again.
    this.hear(lumo.ClanCommand.refresh_ClanAreanLevelList, () => this.phase === 'idle' && this.showAll());
    // The end must be known before the ticking starts: with end still 0, the first tick would take
    // the window for closed and leave.
    this.setCountdown();
    // It leaves once for each window: the player may come back to it when the next has opened. A fight is seen to its end.
    let leftAt: number | null = null;
    this.every(1000, () => {
      this.tick();
      if (this.remaining > 0 || leftAt === this.end || this.phase !== 'idle') return;
      leftAt = this.end;
      lumo.ClanMudule.INFO_TAG = ACTIVITIES_TAB;
      notify(lumo.ClanCommand.ClanInfoSubView);
    });
    this.showAll();
  }

  override onrefresh(): void {
    this.setCountdown();
    this.showLevel();
    if (this.phase !== 'idle') return;
    // The window may have been opened anew, for another level.
    this.showPost();
    // Nothing tells the holder of a post that a rival has taken it meanwhile.
    lumo.ClanMudule.GReqClanArenaView();
  }

  // ── The clock ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** Once the window has closed the old end stands, and the next tick leaves. */
  private setCountdown(): void {
    const [, , end] = lumo.ClanMudule.IsClanBattleOpen();
    if (end) this.end = end.getTime() / 1000;
    this.tick();
  }

  private tick(): void {
    const before = this.remaining;
    this.remaining = Math.max(0, Math.ceil(this.end - lumo.Utils.getServerTime()));
    this.lblTime.text = text(TEXT.timeLeft) + lumo.Utils.formatTime(this.remaining);
    // Counts the minute marks passed since the last tick: from 121 to 120 seconds gives 3 - 2 = 1,
    // from 120 to 119 gives 0. On the first tick before is 0, and the difference cannot be
    // positive, so opening the panel earns nothing.
    const minutes = Math.ceil(before / MINUTE) - Math.ceil(this.remaining / MINUTE);
    if (minutes <= 0 || this.viewData.position <= 0 || this.phase === 'searching') return;
    this.viewData.score += minutes;
    this.showLevel();
  }

  // ── What it shows ──────────────────────────────────────────────────────────────────────────────────────────────

  private showAll(): void {
    this.showLevel();
    this.showSearches();
    this.showPost();
  }

  private showLevel(): void {
    const { type, score, occupy_num } = this.viewData;
    const posts = Config.ClanBattleType[type]?.PostNum ?? 0;
    this.imgScene.source = `FClanArena_Plaza${type}_png`;
    this.lblLevel.text = levelName(type);
    this.lblScore.text = text(TEXT.score) + score;
    this.lblPosts.text = `${text(TEXT.posts)}${Math.min(occupy_num, posts)}/${posts}`;
  }

  private showSearches(): void {
    const { BuyTimes, SearchTime } = lumo.ClanArenaData;
    const dearest = Math.max(...Object.values(Config.ClanBattleTimes).map(({ Level }) => Level));
    // The table is read by the number of the coming purchase: after three purchases it is row 4.
    // Past the highest Level the last row goes on being used, so the price stops rising there.
    const { NeedGold, GetTimes } = Config.ClanBattleTimes[Math.min(BuyTimes + 1, dearest)];
    this.shownSearches = SearchTime;
    this.price = NeedGold;
    this.lblSearches.text = text(TEXT.searches) + SearchTime;
    this.lblPrice.text = text(TEXT.price, NeedGold, GetTimes);
  }

  /** The player's own post, or the empty plot. */
  private showPost(): void {
    const { type, position } = this.viewData;
    const holds = position > 0;
    // Gray is only a look here: a tap still reaches search, and whyNoSearch then says that the
    // post is held.
    this.btnSearch.gray = holds;
    this.btnSearch.text = text(holds ? TEXT.held : TEXT.search);
    this.grpBuilding.visible = this.grpHead.visible = this.grpHolding.visible = holds;
    this.grpVacant.visible = !holds;
    if (!holds) return;
    const { Head, RoleID } = lumo.RoleData;
    this.lblHolding.text = text(TEXT.holding, position);
    this.head.setHeadId(Head, Number(RoleID));
    this.plot.build(type, position);
  }

  private reveal({ position, rid, head, head_url }: GResClanArenaSearch): void {
    const { type } = this.viewData;
    const { ClanArenaData } = lumo;
    // No rid means that the computer holds the post. Its head is looked up by level and position,
    // with a key such as 2_5, and stored so that the replay can show the same face; 0 stands for
    // no head.
    if (!rid) ClanArenaData.BattleNpcHead = Config.ClanBattleNPC[`${type}_${position}`]?.NPC00Id ?? 0;
    this.head.setHeadId(rid ? head : ClanArenaData.BattleNpcHead, rid, head_url);
    this.plot.build(type, position);
    this.showSearches();
    this.grpVacant.visible = this.grpHolding.visible = false;
    Object.assign(this.grpHead, { visible: true, alpha: 0 });
    Object.assign(this.grpBuilding, { visible: true, alpha: 0, scaleX: 0.1, scaleY: 0.1 });
    this.tween(this.grpHead).to({ alpha: 1 }, 166);
    this.tween(this.grpBuilding).to({ alpha: 1, scaleX: 1.4, scaleY: 1.4 }, 166).to({ scaleX: 1, scaleY: 1 }, 133);
  }

  // ── Searching and fighting ─────────────────────────────────────────────────────────────────────────────────────

  private search(): void {
    const { ClanMudule, ClanUtil, MessageTip, StaffData } = lumo;
    if (!ClanUtil.checkTeamEnable(StaffData.GetAthleticsStaff())) return ClanUtil.showTeamCheck(TEAM_TAB);
    if (this.phase !== 'idle') return;
    const obstacle = this.whyNoSearch();
    if (obstacle !== null) return MessageTip.AddMessageInfo(obstacle);
    this.phase = 'searching';
    // Handed to the request rather than run here, so the request decides when a search is spent.
    const spend = (): number => lumo.ClanArenaData.SearchTime--;
    ClanMudule.GReqClanArenaSearch(this.viewData.type, spend).for(this, {
      answered: (found) => this.approach(found),
      failed: () => this.giveUp(),
    });
  }

  /**
   * Gives the first reason against a search, or null when it may go ahead. A post on this level is
   * named before one elsewhere, and a lack of searches comes last.
   */
  private whyNoSearch(): string | null {
    const { ClanArenaData } = lumo;
    if (this.viewData.position > 0) return text(TEXT.holdsHere);
    const elsewhere = ClanArenaData.getHoldingType();
    if (elsewhere) return text(TEXT.holdsElsewhere, levelName(elsewhere));
    return ClanArenaData.SearchTime > 0 ? null : text(TEXT.noSearches);
  }

  private approach(found: GResClanArenaSearch): void {
    const level = this.viewData;
    this.phase = 'searching';
    // Written before the fight is won, so it has to be settled on each way out: by replay, by
    // giveUp, or by the hook below if the panel ends during the search. Once replay has changed
    // the phase the hook does nothing, so a post that was won stays held even if the panel is left
    // during the battle.
    level.position = found.position;
    // A post that was only found is not held.
    this.atEnd(() => this.phase === 'searching' && (level.position = 0));
    lumo.EffectManager.startupEffect(lumo.IEffectType.ClanAreanSearch);
    this.after(SHOWN_AFTER, () => this.reveal(found));
    this.after(FOUGHT_AFTER, () =>
      lumo.ClanMudule.GReqClanArenaRob(this.viewData.type, found.position).for(this, {
        answered: (fight) => this.replay(fight, found.position),
        failed: () => this.giveUp(),
      }),
    );
  }

  private giveUp(): void {
    this.phase = 'idle';
    this.viewData.position = 0;
    this.showAll();
  }

  private replay({ state, rid, battle }: GResClanArenaRob, position: number): void {
    this.phase = 'replaying';
    // The holding is settled before the battle view opens, not when it ends. After a defeat the
    // plot is emptied at once, while the verdict waits for conclude.
    this.viewData.position = state === TAKEN ? position : 0;
    if (state !== TAKEN) this.showPost();
    if (!rid && battle) dressGuards(battle);
    notify(lumo.ClanCommand.AthleticeVsView, { battle, ended: () => this.after(0, () => this.conclude(state)) });
  }

  private conclude(state: number): void {
    this.phase = 'idle';
    if (state === TAKEN) this.viewData.occupy_num++;
    this.showAll();
    lumo.EffectManager.startupEffect(lumo.IEffectType.ClanAreanResult, { position: this.viewData.position, state });
  }

  // ── Paying ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private buySearches(): void {
    const { ClanArenaData, ClanMudule, MallCommand, RoleData, UIAnimUtil, UpManager } = lumo;
    if (RoleData.Gold + RoleData.BindingGold < this.price) {
      return UpManager.offer(text(TEXT.noGold), text(TEXT.recharge), () => notify(MallCommand.MALL_RECHARGE));
    }
    ClanMudule.GReqClanArenaBuy().for(this, () => {
      // Read before showSearches overwrites it, so that the label can run from the old count to
      // the new, such as 5 to 8. Rounding keeps the fractions in between off the label.
      const before = this.shownSearches;
      this.showSearches();
      const wording = (count: number): string => text(TEXT.searches) + Math.round(count);
      UIAnimUtil.DoMoneyValue(this.lblSearches, before, ClanArenaData.SearchTime, 0.5, wording);
    });
  }

  private callClan(): void {
    const [about, kind] = [this.viewData.type, lumo.OnlineMessageType.ClanTradeWar];
    const wording = { title: TEXT.callTitle, prompt: TEXT.callPrompt };
    offerCall(this, { kind, about, row: CALL, reason: MoneyEvent.Pushing, ...wording }, () => {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.called);
      lumo.OnlineMessageModule.pushChatOnClanChannel(kind, lumo.MsgRule.ClanBattleClk);
    });
  }
}

/** The computer's boss wears the head that the search has shown. */
function dressGuards(battle: GResBattle): void {
  const { ClanArenaData } = lumo;
  const boss = battle.rounds[0]?.defender;
  // Only the defender of the first round gets the stored head, and keeps its own if none is
  // stored. The store goes back to 0 afterwards, so the next battle does not inherit this face.
  if (boss) boss.head = ClanArenaData.BattleNpcHead || boss.head;
  ClanArenaData.BattleNpcHead = 0;
  dressComputer(battle);
}
