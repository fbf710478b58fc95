import { ActivityDot } from '../../core/ActivityDot.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { notify, rich } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type * as Message from '../../net/messages.ts';
import { isWaiting, query, request } from '../../net/request.ts';
import type { ViewName } from '../../ui/panel/viewNames.ts';
import { PCWCommand } from './PCWCommand.ts';
import { keyOf, PCWData } from './PCWData.ts';
import { isKnockout, PCWST, Watching } from './stages.ts';
import { beacon, COIN_PICTURE, setting } from './terms.ts';

const TEXT = { war: 717100, signUpClosed: 717131, pointsGained: 717218, voted: 717319 };
const STAGE_VIEWS = ['PCWApplyView', 'PCWArenaView', 'PCWKnockoutView', 'WorshipChampionView'] as const;
const isStage = (name: string | undefined): boolean => STAGE_VIEWS.some((view) => view === name);
/** Milliseconds after which it is looked whether the player is back at the stage. */
const LOOK_AGAIN = 1000;

/** The server's side of the personal war. No screen opens by itself: each stage's record is pushed, and opens its own. */
export class PCWModel {
  /** The player has followed a link to sign up, and is to hear it if that is too late. */
  static isReqApply = false;
  /** Whose ranking was last asked for; 0 is the senior race. */
  static group_id = 0;
  /** Takes once more the record of a stage that was not on yet: it may overtake the news of its stage. */
  private static early: (() => void) | null = null;
  private static stopWaiting: (() => void) | null = null;

  static {
    freshAtLogout(this);
  }

  // ── The way in ─────────────────────────────────────────────────────────────────────────────────────────────────

  static getOpenInfo({ step_type }: Message.GResIndividualCombatInfo): void {
    if (!step_type || step_type === PCWST.RACE_END) return;
    const visible = (): boolean => lumo.RoleData.CompanyLevel >= setting('Open_Level');
    if (visible()) beacon.shown(ActivityDot.PCWEnter);
    const never = (): boolean => false;
    const look = { name: 'PersonalCrossWar', icon: 'FPersonalCW_Icon_png', lan: TEXT.war };
    lumo.MenuBtnData.AddBtn({ ...look, visible, point: never, effct: never, command: () => this.enter() }, true);
  }

  static enter(): void {
    beacon.pressed(ActivityDot.PCWEnter);
    this.GReqIndividualCombatMain(Watching.Begins);
    this.GReqIndividualOpenShop();
  }

  static GReqIndividualCombatMain(open_ui: Watching) {
    const answered = (main: Message.GResIndividualCombatMain): void => {
      if (open_ui === Watching.Ends) this.early = null;
      this.GResIndividualCombatMain(main);
    };
    // Over a new line an open window watches on by itself.
    const options = { asks: open_ui !== Watching.Ends, aside: true, answered };
    return request(ConfigProto.GReqIndividualCombatMain, { open_ui }, options);
  }

  static GResIndividualCombatMain(main: Message.GResIndividualCombatMain): void {
    PCWData.activityStepType = main.step_type;
    PCWData.roleStepType = main.max_step_type;
    PCWData.apply = main.is_apply;
    PCWData.is_settle = main.is_settle;
    PCWData.score = main.score;
    PCWData.create_time = main.create_time;
    this.early?.();
    this.early = null;
    // The race's record, which lacks the score, may be quicker.
    notify(PCWCommand.PCWArenaScoreRefresh);
    if (isAt(PCWST.RACE_END)) lumo.MenuBtnData.RemoveBtn('PersonalCrossWar');
    if (!this.isReqApply || isAt(PCWST.SIGNUP)) return;
    this.isReqApply = false;
    lumo.MessageTip.AddMessageInfo2Tag(TEXT.signUpClosed);
  }

  // ── Signing up ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GResIndividualCombatSignUp(record: Message.GResIndividualCombatSignUp): void {
    if (!isAt(PCWST.SIGNUP)) this.early = () => this.GResIndividualCombatSignUp(record);
    else if (!hasJustLeft()) notify(PCWCommand.PCWApplyView, record);
  }

  static GReqIndividualCombatApply() {
    const answered = ({ is_success }: Message.GResIndividualCombatApply): void => {
      if (!is_success) return notify(PCWCommand.ApplySucceed, false);
      if (!isAt(PCWST.SIGNUP)) return;
      PCWData.apply = true;
      // Whoever is in need not hear that signing up has closed.
      this.isReqApply = false;
      notify(PCWCommand.ApplySucceed, true);
    };
    const reads = (): void =>
      this.GReqIndividualCombatMain(Watching.Unchanged).for({}, () => notify(PCWCommand.ApplySucceed, PCWData.apply));
    return request(ConfigProto.GReqIndividualCombatApply, {}, { answered, reads });
  }

  // ── The point races ────────────────────────────────────────────────────────────────────────────────────────────

  static GResIndividualCombatGroupPoint(race: Message.GResIndividualCombatGroupPoint): void {
    if (!isAt(PCWST.POINT_RACE_CG)) return void (this.early = () => this.GResIndividualCombatGroupPoint(race));
    if (hasJustLeft()) return;
    if (isOpen('PCWArenaView')) return notify(PCWCommand.refresh_ArenaView, race);
    makeWay('PCWApplyView');
    notify(PCWCommand.PCWArenaView, race);
  }

  static GResIndividualCombatSeniorPoint(race: Message.GResIndividualCombatSeniorPoint): void {
    if (!isAt(PCWST.SENIOR_RACE_CG)) return void (this.early = () => this.GResIndividualCombatSeniorPoint(race));
    if (hasJustLeft()) return;
    if (isOpen('PCWArenaView')) notify(PCWCommand.refresh_ArenaView, race);
    else notify(PCWCommand.PCWArenaView, race);
  }

  static GReqIndividualCombatMatch() {
    const race = PCWData.activityStepType;
    const settle = (score: number): void => {
      // The result may be left open until the next race has begun, which counts from nothing.
      if (isAt(race)) {
        if (score > PCWData.score) lumo.MessageTip.AddMessageInfo(rich(TEXT.pointsGained, score - PCWData.score));
        PCWData.score = score;
      }
      notify(PCWCommand.PCWArenaPKRefresh);
      PCWData.startPlayCoin();
    };
    return request(
      ConfigProto.GReqIndividualCombatMatch,
      {},
      {
        change() {
          PCWData.stopPlayCoin();
          return () => PCWData.startPlayCoin();
        },
        answered({ battles, score }) {
          notify(lumo.ClanCommand.AthleticeVsView, { battle: battles, isPCW: true, ended: () => settle(score) });
        },
        reads: () => this.readStage('PCWArenaView'),
      },
    );
  }

  static GReqIndividualCombatBuy() {
    const answered = (answer: Message.GResIndividualCombatBuy): void => notify(PCWCommand.BuyPKTimes, answer);
    return request(ConfigProto.GReqIndividualCombatBuy, {}, { answered, reads: () => this.readStage('PCWArenaView') });
  }

  /**
   * Over a new line the server may not know any more that the player watches, and pushes him no further stage. What it
   * pushes at once would cover another tab, or a bet that he is about to place: it is told when he is back at the stage.
   */
  static watchOn(): void {
    this.stopWaiting?.();
    const { allPanels, CurrentPanel } = lumo.UpManager;
    const war = allPanels.find((panel) => panel instanceof lumo.PopTabView && panel.viewStrs.some(isStage));
    if (!(war instanceof lumo.PopTabView)) return;
    if (war === CurrentPanel && isStage(war.SelectView?.name)) this.GReqIndividualCombatMain(Watching.Begins);
    else this.stopWaiting = clock.after(LOOK_AGAIN, () => this.watchOn());
  }

  /** A stage's record is pushed to whoever begins to watch. */
  private static readStage(view: ViewName): void {
    if (isOpen(view)) this.GReqIndividualCombatMain(Watching.Begins);
  }

  static GReqIndividualCombatRank(group_id: number) {
    this.group_id = group_id;
    return query(ConfigProto.GReqIndividualCombatRank, { group_id }, ({ ranks }) => {
      if (group_id === this.group_id) notify(PCWCommand.PCWRankViewRefresh, ranks ?? { rank_object: [] });
    });
  }

  static GResIndividualRank(rank: number): void {
    if (isOpen('PCWRankView')) this.GReqIndividualCombatRank(this.group_id);
    notify(PCWCommand.PCWArenaRankRefresh, rank);
  }

  // ── Records ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqIndividualCombatRecord() {
    const show = (answer: Message.GResIndividualCombatRecord) => notify(PCWCommand.PCWAthleticRecordView, answer);
    return request(ConfigProto.GReqIndividualCombatRecord, {}, show);
  }

  static GReqIndividualCombatRecall(time: number) {
    return request(ConfigProto.GReqIndividualCombatRecall, { time }, replay);
  }

  static GReqIndividualCombatKnockoutRecall(ring_id: number, round: number, done?: () => void) {
    return request(ConfigProto.GReqIndividualCombatKnockoutRecall, { ring_id, round }, (answer) => {
      done?.();
      replay(answer);
    });
  }

  // ── The knockout ───────────────────────────────────────────────────────────────────────────────────────────────

  static GResIndividualCombatKnockout(record: Message.GResIndividualCombatKnockout): void {
    PCWData.getCompetitorsInfo(record.competitors);
    PCWData.initRingInfo(record.info);
    PCWData.first_battle = record.first_battle;
    PCWData.second_battle = record.second_battle;
    PCWData.third_battle = record.third_battle;
    const isOn = isKnockout(PCWData.activityStepType);
    if (!isOn) return void (this.early = () => this.GResIndividualCombatKnockout(record));
    if (hasJustLeft()) return;
    makeWay('PCWArenaView');
    notify(PCWCommand.PCWKnockoutView);
  }

  static GResKonckoutInfo(record: Message.GResKonckoutInfo): void {
    PCWData.addRingInfo(record);
    if (isKnockout(PCWData.activityStepType)) notify(PCWCommand.refresh_Knockout);
  }

  static GReqIndividualCombatHotRank() {
    return request(ConfigProto.GReqIndividualCombatHotRank, {}, (answer) => {
      PCWData.updataHotInfo(answer);
      notify(PCWCommand.PCWBetView, answer);
    });
  }

  static GReqIndividualCombatVote(rid: number, server_id: number) {
    const answered = ({ is_success }: Message.GResIndividualCombatVote): void => {
      const key = keyOf({ server_id, rid });
      const competitor = PCWData.competitorsInfo.get(key);
      if (!is_success || !competitor) return;
      competitor.votes++;
      PCWData.myBetCompetitor = key;
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.voted);
      notify(PCWCommand.VoteSucceed, competitor);
    };
    const reads = (): unknown =>
      request(ConfigProto.GReqIndividualCombatHotRank, {}, (votes) => {
        PCWData.updataHotInfo(votes);
        const chosen = PCWData.competitorsInfo.get(PCWData.myBetCompetitor ?? '');
        if (chosen) notify(PCWCommand.VoteSucceed, chosen);
      });
    return request(ConfigProto.GReqIndividualCombatVote, { target_rid: rid, server_id }, { answered, reads });
  }

  // ── The champion ───────────────────────────────────────────────────────────────────────────────────────────────

  static GResIndividualCombatShow(record: Message.GResIndividualCombatShow): void {
    const { competitors, info, had_worship, champion } = record;
    PCWData.getCompetitorsInfo(competitors);
    PCWData.initRingInfo(info);
    PCWData.had_worship = had_worship;
    if (!isAt(PCWST.SHOW_TIME_CG)) return void (this.early = () => this.GResIndividualCombatShow(record));
    if (!champion || hasJustLeft()) return;
    makeWay('PCWKnockoutView');
    notify(PCWCommand.WorshipChampionView, champion);
  }

  static GReqIndividualCombatWorship() {
    const answered = (): void => {
      PCWData.had_worship = true;
      notify(PCWCommand.WorshipSucceed);
    };
    const reads = (): void => this.readStage('WorshipChampionView');
    return request(ConfigProto.GReqIndividualCombatWorship, {}, { answered, reads });
  }

  // ── Coins ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqIndividualOpenShop() {
    return query(ConfigProto.GReqIndividualOpenShop, {}, ({ coin, bean }) => {
      PCWData.coin = coin;
      PCWData.shopItemBoughtTimes = new Map(bean.map((purchase) => [purchase.type, purchase]));
    });
  }

  /** The coins that are left come by their own push. */
  static GReqIndividualCombatShop(type: number, number: number) {
    const redraw = (): void => notify(PCWCommand.PCWShopBoughtTimesRefresh, type);
    const answered = (): void => {
      const buy_time = PCWData.getBoughtTimes(type) + number;
      PCWData.shopItemBoughtTimes.set(type, { type, buy_time });
      redraw();
    };
    const reads = (): void => this.GReqIndividualOpenShop().for({}, redraw);
    return request(ConfigProto.GReqIndividualCombatShop, { index: type, number }, { pays: true, answered, reads });
  }

  static GResIndividualCoin(record: Message.GResIndividualCoin | null): void {
    if (!record) return;
    if (PCWData.IsStopPlayCoin) {
      PCWData.coinData = record;
      return;
    }
    if (record.addCoin > 0) lumo.GainEffectManager.getInstance().AddMessage(null, record.addCoin, null, COIN_PICTURE);
    PCWData.coin = record.coin;
    notify(PCWCommand.PCWShopCoinRefresh);
  }
}

const isAt = (stage: PCWST): boolean => PCWData.activityStepType === stage;
const isOpen = (view: ViewName): boolean => lumo.UpManager.havePanelInTabView(view);

/** The server has not heard yet that the player has closed the war: what it sends until then opens nothing. */
const hasJustLeft = (): boolean =>
  isWaiting(ConfigProto.GReqIndividualCombatMain, { open_ui: Watching.Ends }) && !STAGE_VIEWS.some(isOpen);

/** The popup of the stage before goes, with all that lies over it. */
function makeWay(view: ViewName): void {
  if (isOpen(view)) lumo.UpManager.close(false);
}

function replay({ battle }: { battle: Message.GResBattle | null }): void {
  notify(lumo.ClanCommand.AthleticeVsView, { battle, isCross: true });
}
