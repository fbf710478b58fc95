/*
 * Shows the group race and the senior race in one view and lets the player fight and buy matches.
 * Each record goes through initUI, which picks the wording of the current race and then shows
 * either a verdict or the matches. Commands from the model bring later changes of rank, score and
 * matches into the same record or a newer one. A timer redraws the matches when the fighting hours
 * begin and end, and canMatch keeps a second match from being asked for while one is running.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResIndividualCombatGroupPoint, GResIndividualCombatSeniorPoint } from '../../../net/messages.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { PCWStageView } from '../PCWStageView.ts';
import { PCWST } from '../stages.ts';
import { advancing, beacon, captioned, clockTime, exchangeRate } from '../terms.ts';

/** Only the group race tells of groups. */
export type Race = GResIndividualCombatSeniorPoint & Partial<GResIndividualCombatGroupPoint>;

/**
 * beforeGroupNames is a base and not a text of its own kind: the group names follow it, so group 1
 * is 717203 and group 3 is 717205.
 */
const TEXT = {
  notSignedUp: 717112,
  out: 717115,
  beforeGroupNames: 717202,
  myGroup: 717207,
  groupRank: 717208,
  score: 717209,
  exchange: 717210,
  buyPrompt: 717213,
  players: 717214,
  matchesLeft: 717215,
  noneLeft: 717216,
  notYet: 717217,
  seniorBoard: 717233,
  seniorRank: 717234,
};
/** What the two races say in their own words, and report under their own numbers. */
const GROUP_RACE = {
  stage: PCWST.POINT_RACE_CG,
  goal: 717202,
  hours: 717211,
  over: 717113,
  promoted: 717114,
  dropped: 717115,
  viewDot: ActivityDot.PCWArenaGroup,
  buttonDot: ActivityDot.PCWArenaGroupBtn,
};
const SENIOR_RACE = {
  stage: PCWST.SENIOR_RACE_CG,
  goal: 717232,
  hours: 717237,
  over: 717119,
  promoted: 717116,
  dropped: 717117,
  viewDot: ActivityDot.PCWArena,
  buttonDot: ActivityDot.PCWArenaBtn,
};
const PROMOTED = 1;
const NONE = '--';

const groupName = (group: number): string => text(TEXT.beforeGroupNames + group);
/**
 * The config has one entry for each purchase, so their number is the limit.
 */
const purchaseLimit = (): number => Object.values(lumo.Config.SingleCompetitionBuyTimes).length;
const now = (): number => Math.floor(lumo.Utils.getServerTime());

/** Both point races: the standings, the player's place in them, and his matches. */
export class PCWArenaView extends PCWStageView<Race> {
  declare lbl_title: Label;
  declare label_desc: Label;
  /** Four cards. Of each, the third child counts its players and the last marks it as the player's. */
  declare grp_group: Group;
  declare grp_area: Group;
  declare label_group: Rich;
  declare label_rank: Rich;
  declare label_score: Rich;
  declare label_exchange: Label;
  /** In place of the matches: why there are none. */
  declare grp_verdict: Group;
  declare label_tip: Label;
  declare group_pk: Group;
  declare label_count: Rich;
  declare btn_addPkTimes: Image;
  declare btn_left: ComButton;
  declare label_record: Label;

  /**
   * False from the tap until the match is counted, its request fails, or the player comes back
   * with no such request waiting.
   */
  canMatch = true;
  data!: Race;
  private terms = GROUP_RACE;
  /** What the popup last handed over. It does so again at each return to this tab, however old the record is. */
  private handed: Race | null = null;
  /** The record that does not know of the running match yet; a newer one has counted it. */
  private uncounted: Race | null = null;
  private stopTimer: (() => void) | null = null;

  constructor(race: Race) {
    super(race);
    this.initApp('PersonalCrossWar/ArenaViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.label_record, () => PCWModel.GReqIndividualCombatRecord());
    this.tap(this.btn_left, this.match);
    this.tap(this.btn_addPkTimes, this.offerMatches, { spring: true });
    const showBoard = (title: string, group_id: number): void => notify(PCWCommand.PCWRankView, { title, group_id });
    this.tap(this.grp_area, () => showBoard(text(TEXT.seniorBoard), 0), { spring: true });
    for (const [n, card] of this.grp_group.children.entries()) {
      this.tap(card, () => showBoard(groupName(n + 1), n + 1), { spring: true });
    }

    this.hear(PCWCommand.refresh_ArenaView, this.initUI);
    this.hear(PCWCommand.PCWArenaRankRefresh, this.updataRank);
    this.hear(PCWCommand.PCWArenaPKRefresh, this.countMatch);
    this.hear(PCWCommand.PCWArenaScoreRefresh, this.showScore);
    this.hear(PCWCommand.BuyPKTimes, ({ times, bought_times }) => {
      Object.assign(this.data, { times, bought_times });
      this.showMatches();
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    // Only a record that was not handed over before is drawn. A refresh may have put a newer one
    // into data since, and drawing the old one again would set the matches back.
    if (this.viewData !== this.handed) this.initUI((this.handed = this.viewData));
  }

  /** A replay that is taken down early tells nobody. */
  override onBack(): void {
    if (!isWaiting(ConfigProto.GReqIndividualCombatMatch)) this.canMatch = true;
  }

  initUI(record: Race): void {
    this.data = record;
    const isGroupRace = PCWData.activityStepType === PCWST.POINT_RACE_CG;
    // terms has to be set before the verdict, the rank and the matches are drawn, as all of them
    // take their words from it.
    const { stage, goal, viewDot, buttonDot } = (this.terms = isGroupRace ? GROUP_RACE : SENIOR_RACE);
    beacon.shown(viewDot);
    this.lbl_title.text = PCWData.getNameByStepType(stage);
    this.label_desc.text = text(goal, advancing(stage));
    this.label_exchange.text = text(TEXT.exchange, ...exchangeRate(stage));
    this.grp_group.visible = this.label_rank.visible = isGroupRace;
    this.grp_area.visible = !isGroupRace;
    if (isGroupRace) this.showGroups(record);

    const verdict = this.verdict();
    if (verdict) {
      // A timer left from an earlier record would otherwise call updataPkStart later and put the
      // matches back over the verdict.
      this.removeTimer();
      this.group_pk.visible = false;
      this.grp_verdict.visible = true;
      this.label_tip.text = verdict;
    } else {
      this.updataPkStart();
      beacon.shown(buttonDot);
    }
    // Comes after showGroups, because the two races share label_group: it holds the group's name
    // in one and the rank in the other.
    this.updataRank(record.rank);
    this.showScore();
  }

  private showGroups({ arena_info = [], group_id }: Race): void {
    for (const [n, { children }] of (this.grp_group.children as Group[]).entries()) {
      // A group that the record leaves out counts 0 players. Cards are counted from 0 and groups
      // from 1, hence the n + 1 below.
      (children[2] as Rich).text = captioned(TEXT.players, arena_info[n] ?? 0);
      children.at(-1)!.visible = n + 1 === group_id;
    }
    this.label_group.text = captioned(TEXT.myGroup, group_id ? groupName(group_id) : NONE);
  }

  /** Why the player has no matches to fight; null while he has. */
  private verdict(): string | null {
    // The order matters: whoever has not signed up is told so before anything is said of stages.
    // Next comes a player whose own stage lies behind that of the war, and last the result of this
    // race, which stays empty until it is decided.
    if (!PCWData.apply) return text(TEXT.notSignedUp, PCWData.whenBegins(PCWST.RACE_END));
    if (PCWData.activityStepType > PCWData.roleStepType) return text(TEXT.out);
    if (!this.data.is_rised) return null;
    return text(this.data.is_rised === PROMOTED ? this.terms.promoted : this.terms.dropped);
  }

  updataRank(rank: number | null): void {
    // A rank of 0 or null is shown as two dashes.
    if (this.terms === GROUP_RACE) this.label_rank.text = captioned(TEXT.groupRank, rank || NONE);
    else this.label_group.text = captioned(TEXT.seniorRank, rank || NONE);
  }

  private showScore(): void {
    this.label_score.text = captioned(TEXT.score, PCWData.score);
  }

  // ── Matches ────────────────────────────────────────────────────────────────────────────────────────────────────

  updataPkStart(): void {
    this.group_pk.visible = true;
    this.grp_verdict.visible = false;
    this.removeTimer();
    this.showMatches();
    // Finds the next moment at which the display changes. With a start at 100 and an end at 400,
    // at 90 it waits 10 seconds; at 100 the start no longer counts as ahead and it waits 300 more;
    // from 400 on no timer is set. The old timer is removed first, so there is one at most.
    const next = [this.data.battle_start, this.data.battle_end].find((moment) => moment > now());
    if (next) this.stopTimer = this.after((next - now()) * 1000, this.updataPkStart);
  }

  removeTimer(): void {
    this.stopTimer?.();
    this.stopTimer = null;
  }

  private showMatches(): void {
    const { battle_start, battle_end, times, bought_times } = this.data;
    // The start belongs to the fighting hours and the end does not, which agrees with the checks
    // in match.
    const isOn = now() >= battle_start && now() < battle_end;
    this.btn_left.gray = !isOn;
    this.btn_addPkTimes.visible = isOn && bought_times < purchaseLimit();
    if (isOn) this.label_count.text = captioned(TEXT.matchesLeft, times);
    else if (now() >= battle_end) this.label_count.text = rich(this.terms.over);
    else this.label_count.text = rich(this.terms.hours, clockTime(battle_start), clockTime(battle_end));
  }

  private match(): void {
    const { battle_start, battle_end, times } = this.data;
    if (now() < battle_start) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.notYet);
    if (now() >= battle_end) return lumo.MessageTip.AddMessageInfo2Tag(this.terms.over);
    // Written this way round so that a missing count is turned down as well as 0.
    if (!(times > 0)) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.noneLeft);
    if (!this.canMatch) return;
    this.canMatch = false;
    // Remembers which record the match was started under, for countMatch to compare.
    this.uncounted = this.data;
    beacon.pressed(this.terms.buttonDot);
    // Only failure is dealt with here. Success arrives as PCWArenaPKRefresh and goes through
    // countMatch.
    PCWModel.GReqIndividualCombatMatch().for(this, { failed: () => (this.canMatch = true) });
  }

  private countMatch(): void {
    this.canMatch = true;
    // Takes off one match only if the same record is still in place. If a newer one has replaced
    // it, be it from the next race, that one already has the right number, and taking one off
    // would count the match twice.
    if (this.uncounted === this.data) this.data.times--;
    this.uncounted = null;
    this.showMatches();
    this.showScore();
  }

  private offerMatches(): void {
    const bought = this.data.bought_times;
    // Beyond the limit the config has no entry, and reading its price would fail.
    if (bought >= purchaseLimit()) return;
    // Entries are counted from 1: with nothing bought yet the offer is entry 1 and the dot
    // BuyPkTimes_1, after one purchase entry 2 and the dot after it.
    const { CostGold, GetBattleTimes } = lumo.Config.SingleCompetitionBuyTimes[bought + 1];
    const dot = ActivityDot.BuyPkTimes_1 + bought;
    beacon.shown(dot);
    const prompt = rich(TEXT.buyPrompt, markup(lumo.Utils.getRichGold()), CostGold, GetBattleTimes);
    lumo.UpManager.dialog(prompt, (isAgreed) => {
      if (!isAgreed) return;
      // The purchase is asked for only in the callback of the money check, so agreeing to the
      // prompt is not enough. The new numbers come back through BuyPKTimes.
      lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, CostGold, MoneyEvent.IndividualBuyTimes, () => {
        beacon.pressed(dot);
        PCWModel.GReqIndividualCombatBuy();
      });
    });
  }
}
