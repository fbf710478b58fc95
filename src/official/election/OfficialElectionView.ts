import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { ConfigOfficial } from '../model/ConfigOfficial.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { OfficialConditionUnReach as Reason } from '../model/enums.ts';
import { groupOf, listsPost, needsNoPost, treeOf } from '../model/posts.ts';
import type { RankRecord, Refusal } from '../model/records.ts';
import { clanPositionName } from '../people.ts';
import type { OfficialElectionCardN } from '../tree/OfficialElectionCardN.ts';
import { SeatPanel } from '../tree/SeatPanel.ts';
import { seatsOf } from '../tree/seats.ts';
import {
  adviseOnCash,
  cashLine,
  conditionText,
  confirmFee,
  ELECTION_TEXT,
  listConditions,
  offerCash,
  showAmount,
} from './standing.ts';

const ENTRY_TIER = 3;
const ROW_GAP = -10;

/** The whole election of a post on one screen: the branch's entry seats, the candidates, and standing or raising. */
export class OfficialElectionView extends SeatPanel<number> {
  declare PositionLabel: Label;
  declare card_3_1: OfficialElectionCardN;
  declare card_3_2: OfficialElectionCardN;
  declare card_3_3: OfficialElectionCardN;
  declare card_3_4: OfficialElectionCardN;
  declare card_3_5: OfficialElectionCardN;
  declare Content: List;
  declare NoRankText: Label;
  declare ElectionGroup: Group;
  declare m_pUpgradeCondition: UpgradeCom;
  declare conditionSlots: Group;
  declare AddGroup: Group;
  declare progress: SelectProgress;
  declare MyCash: Label;
  declare VoteBtn: ComButton;

  readonly official_id: number;
  rank_data_list: RankRecord[] = [];
  unreach_condition: Refusal = [];
  protected readonly timeUpText = 741061;

  constructor(post: number) {
    super(post);
    this.official_id = post;
    this.initApp('Official/new/OfficialElectionViewSkin');
  }

  private get stands(): boolean {
    return Store.GetMyElectingPosition() === this.official_id;
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pUpgradeCondition.hideTitle();
    this.m_pUpgradeCondition.setGroupGap(ROW_GAP);
    this.progress.canAutoChangeTipText(false);
    this.progress.addChangeCallBack(() => showAmount(this.progress, this.progress.getValue()));
    this.Content.virtual = false;
    this.Content.rowClass = lumo.OfficialElectionOperRankItem;
    this.tap(this.VoteBtn, this.BtnClick);
    this.hear(lumo.OfficialCommand.ELECTION_RANK, () => lumo.OfficialModule.ReqOfficialRankInfo(this.official_id));
    this.hear(lumo.OfficialCommand.ELECTION_RANK_LIST, this.initView);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showCapital);
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.OfficialModule.ReqOfficialRankInfo(this.official_id);
    this.initView();
  }

  protected override onTimeUp(): void {
    this.onrefresh();
  }

  initView(): void {
    const { stands } = this;
    this.PositionLabel.text = ConfigOfficial.postName(this.official_id);
    this.AddGroup.visible = stands;
    this.ElectionGroup.visible = !stands;
    this.VoteBtn.text = text(stands ? ELECTION_TEXT.raise : ELECTION_TEXT.stand);
    if (stands) this.showCapital();
    else this.showConditions();
    this.VoteBtn.gray = !stands && this.unreach_condition.length > 0;
    if (Store.rankedPost === this.official_id) {
      this.rank_data_list = Store.OfficialRankList;
      this.Content.dataSource = new Collection(this.rank_data_list);
    }
    this.showSeats();
  }

  private showCapital(): void {
    offerCash(this.progress);
    showAmount(this.progress, this.progress.getValue());
    this.MyCash.text = cashLine();
  }

  /** The refusal is that of the last unmet row. */
  private showConditions(): void {
    const post = this.official_id;
    const { ElectNeedCompanyLevel: level, ElectNeedPresident: position } = Config.Official[post];
    const unless = (isMet: boolean, ...reason: Refusal): Refusal => (isMet ? [] : reason);
    const rows = [
      {
        line: conditionText(post, 1, level),
        refusal: unless(lumo.RoleData.CompanyLevel >= level, Reason.CompanyLevel, level),
      },
      {
        line: conditionText(post, 2, clanPositionName(position)),
        refusal: unless(lumo.ClanInfo.isNeedPresidentUp(position), Reason.ClanPosition, position),
      },
      { line: conditionText(post, 3), refusal: obstacleOfPosts(post) },
    ].filter(({ line }) => line !== null);
    this.unreach_condition = rows.findLast(({ refusal }) => refusal.length)?.refusal ?? [];
    const conditions = rows.map(({ line, refusal }) => ({
      line: `<color=F7E08E>${line}</color>`,
      isMet: !refusal.length,
    }));
    listConditions(this.m_pUpgradeCondition, this.conditionSlots.children, conditions, false);
  }

  private showSeats(): void {
    const post = this.official_id;
    const cards = [this.card_3_1, this.card_3_2, this.card_3_3, this.card_3_4, this.card_3_5];
    const group = ConfigOfficial.GetElectionTypeList(treeOf(post))[groupOf(post) - 1].election_type;
    const tier = ConfigOfficial.subTypesOf(treeOf(post))[ENTRY_TIER];
    const entryPost = ConfigOfficial.GetOfficialIdByElectionType(group, tier);
    const seats = seatsOf(entryPost, cards.length, Store.GetOfficerList(group, tier), Store.GetElectionInfo(post));
    this.forgetCountdowns();
    cards.forEach((card, place) => card.setData(seats[place], this));
  }

  BtnClick(): void {
    const { OfficialModule, MessageTip } = lumo;
    const post = this.official_id;
    const amount = Math.floor(this.progress.getValue());
    if (this.VoteBtn.gray) MessageTip.AddMessageError(OfficialModule.getLanByCondition(this.unreach_condition) ?? '');
    else if (!this.stands) confirmFee(post, () => OfficialModule.ReqJoinElection(post));
    else if (!this.rank_data_list.some(({ rid }) => isMe(rid)))
      MessageTip.AddMessageError2Tag(ELECTION_TEXT.onlyCandidates);
    else if (amount <= 0) adviseOnCash();
    else {
      this.progress.isSet = false;
      OfficialModule.ReqRaiseCapital(post, amount);
    }
  }
}

/** Here any candidacy stands in the way, a holder's too. */
function obstacleOfPosts(post: number): Refusal {
  const [held, standsFor] = [Store.GetMyPosition(treeOf(post)), Store.GetMyElectingPosition()];
  const needed = Config.Official[post].ElectNeedOfficial;
  if (standsFor) return [Reason.OfficialInElection, standsFor];
  if (held) return listsPost(needed, held) ? [] : [Reason.OfficialInOffice, held];
  return needsNoPost(needed) ? [] : [Reason.OfficialPosition, needed, post];
}
