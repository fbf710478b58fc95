import { ItemId } from '../../core/shared/itemTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { CANDIDATE_ROW, type CandidateRow, NONE } from './OfficialElectionOperRankItem.ts';
import {
  adviseOnCash,
  cashAtHand,
  cashLine,
  closedState,
  closeElection,
  ELECTION_TEXT,
  offerCash,
  raisesCapital,
  seatsToElect,
  setSlider,
  showAmount,
} from './standing.ts';

const TEXT = { nobodyToVoteFor: 741183, level: 741089, choose: 741154, amount: 741215, share: 741216, ok: 711003 };
const QUICK_BUY = 2;
const LOAN_TAB = 3;
/** So many rows stay in view above the player's own, and a little of the one before. */
const [ROWS_ABOVE, PEEK] = [2, 30];

/** The candidates of an election, and the means to back one: one's own capital, or ballots for anybody. */
export class OfficialElectionOperRank extends BasePanel<number> {
  declare lbl_time: Countdown;
  declare MyRankText: Label;
  declare scroller: Scroller;
  declare Content: List;
  declare NoRankText: Label;
  declare progress: SelectProgress;
  declare CashGroup: Group;
  declare MyCash: Label;
  declare AddCashBtn: Image;
  declare GainTip: Group;
  declare MyVote: Label;
  declare BuyBtn: ComButton;
  declare VoteBtn: ComButton;

  readonly official_id = this.viewData;
  rank_data_list: CandidateRow[] = [];
  selectRid = 0;
  m_iSelectIndex = -1;
  /** The player's own amount as it was last shown. */
  cache_money: number | null = null;
  /**
   * What comes now is the server's news, and the list stays where the player has it. The first rows of each visit lead to
   * his own, and so do those after he has raised it.
   */
  isSocket = false;

  constructor(post: number) {
    super(post);
    this.initApp('Official/OfficialElectionOperRankSkin');
  }

  private get isFund(): boolean {
    return raisesCapital(this.official_id);
  }

  private get ownRow(): CandidateRow | undefined {
    return this.rank_data_list.find(({ isSelf }) => isSelf);
  }

  override onCreate(): void {
    super.onCreate();
    const { OfficialCommand, BankCommand } = lumo;
    this.progress.canAutoChangeTipText(false);
    this.progress.addChangeCallBack(() => showAmount(this.progress, Math.max(1, this.progress.getValue())));
    this.lbl_time.format = (left) => {
      const closed = left ? null : closedState(this.official_id);
      return closed ?? lumo.TimeUtil.FormatTime6(left || Config.Official[this.official_id].ElectTime, 3);
    };
    // The count begins in the second after the last.
    this.listen(this.lbl_time, Countdown.END, () => this.after(1000, this.initView));
    this.Content.virtual = false;
    this.Content.rowClass = lumo.OfficialElectionOperRankItem;
    this.listen(this.Content, List.ITEM_TAP, ({ itemIndex }) => this.select(itemIndex));
    this.tap(this.VoteBtn, this.OnVote);
    this.tap(this.BuyBtn, buyBallots);
    this.tap(this.AddCashBtn, () => notify(BankCommand.LOAN_PANEL, { index: LOAN_TAB }), { spring: true });
    this.hear(OfficialCommand.ELECTION_RANK, this.askForCandidates);
    this.hear(OfficialCommand.ELECTION_RANK_LIST, this.initView);
    for (const news of [lumo.BagCommand.REFRESH_LIST, lumo.MenuCommand.UPDATEINFO]) this.hear(news, this.showMeans);
    this.askForCandidates();
    this.onrefresh();
  }

  override onrefresh(): void {
    this.initView();
  }

  override onGotoOther(): void {
    this.isSocket = false;
  }

  private askForCandidates(): void {
    lumo.OfficialModule.ReqOfficialRankInfo(this.official_id);
  }

  initView(): void {
    const { isFund } = this;
    this.VoteBtn.text = text(isFund ? ELECTION_TEXT.raise : ELECTION_TEXT.vote);
    this.CashGroup.visible = isFund;
    this.GainTip.visible = this.BuyBtn.visible = !isFund;
    this.showMeans();
    this.lbl_time.until = Store.GetElectionInfo(this.official_id)?.elect_end_time || null;
    this.RefreshRankList();
  }

  /** What the player can give. */
  private showMeans(): void {
    const { progress } = this;
    this.MyCash.text = cashLine();
    this.MyVote.text = String(ballots());
    if (this.isFund) offerCash(progress);
    else offerBallots(progress);
    showAmount(progress, Math.max(1, progress.getValue()));
  }

  /** Updates and info answers bring no candidates: the rows stay until the list itself has come. */
  RefreshRankList(): void {
    const hasCome = Store.rankedPost === this.official_id;
    if (!seatsToElect(this.official_id) || (hasCome && !Store.OfficialRankList.length)) {
      // Not in the middle of the popup's opening.
      return void this.later(() => closeElection(this));
    }
    if (hasCome) this.takeRows();
    const own = this.ownRow;
    if (own && !this.isSocket) {
      this.isSocket = true;
      this.later(() => this.scrollTo(own.rank));
    }
    this.VoteBtn.gray = !this.rank_data_list.length || (this.isFund && !own) || closedState(this.official_id) !== null;
    this.MyRankText.text = own ? String(own.rank + 1) : text(NONE);
  }

  private takeRows(): void {
    this.rank_data_list = Store.OfficialRankList.map((record) => ({
      ...record,
      isCheck: record.rid === this.selectRid,
      isSelf: isMe(record.rid),
      isClick: !this.isFund,
      cache_money: isMe(record.rid) ? (this.cache_money ?? record.resource) : null,
    }));
    this.cache_money = this.ownRow?.resource ?? null;
    this.m_iSelectIndex = this.rank_data_list.findIndex(({ isCheck }) => isCheck);
    this.Content.dataSource = new Collection(this.rank_data_list);
  }

  private scrollTo(row: number): void {
    const y = row > ROWS_ABOVE ? CANDIDATE_ROW * (row - ROWS_ABOVE) - PEEK : 0;
    this.scroller.scrollY = Math.min(y, this.scroller.maxScrollY);
  }

  private select(index: number): void {
    const changed = [this.m_iSelectIndex, index];
    this.selectRid = this.rank_data_list[index].rid;
    this.m_iSelectIndex = index;
    for (const at of changed.filter((one) => one >= 0)) {
      const row = this.rank_data_list[at];
      // Its amount has rolled already.
      const redrawn = { ...row, isCheck: at === index, cache_money: row.isSelf ? this.cache_money : null };
      this.rank_data_list[at] = redrawn;
      this.Content.dataSource?.replaceItemAt(redrawn, at);
    }
  }

  OnVote(): void {
    const { MessageTip, ConfigOfficial, RoleData } = lumo;
    const level = ConfigOfficial.setting('Vote_Limit_Level');
    const amount = Math.floor(this.progress.getValue());
    const closed = closedState(this.official_id);
    if (closed !== null) MessageTip.AddMessageError(closed);
    else if (this.VoteBtn.gray)
      MessageTip.AddMessageError2Tag(this.isFund ? ELECTION_TEXT.onlyCandidates : TEXT.nobodyToVoteFor);
    else if (RoleData.CompanyLevel < level) MessageTip.AddMessageError(text(TEXT.level, level));
    else if (this.isFund) this.raise(amount);
    else if (this.m_iSelectIndex < 0) MessageTip.AddMessageInfo2Tag(TEXT.choose);
    else if (!amount || ballots() < amount) buyBallots();
    else {
      this.progress.isSet = false;
      lumo.OfficialModule.ReqRaiseVote(this.official_id, this.selectRid, amount);
    }
  }

  private raise(amount: number): void {
    if (amount <= 0 || !cashAtHand()) return void adviseOnCash();
    const post = this.official_id;
    const dialog = new lumo.UIDialog();
    const share = Math.round((amount / cashAtHand()) * 100) || text('election.underOne');
    dialog.setText(text(TEXT.amount, lumo.Utils.ConvertNumberCommon(amount)), text(TEXT.share, share));
    dialog.btnOkStr = text(TEXT.ok);
    dialog.showClose = true;
    dialog.hideCancel();
    dialog.funcCallBack = (ok) => {
      if (!ok) return;
      this.progress.isSet = false;
      this.isSocket = false;
      lumo.OfficialModule.ReqRaiseCapital(post, amount);
    };
    lumo.UpManager.dialogShow(dialog);
  }
}

const ballots = (): number => lumo.BagData.GetNum(ItemId.Ballot);
const buyBallots = (): void => notify(lumo.MallCommand.MALL_BUYTOOL, { id: ItemId.Ballot, type: QUICK_BUY });

/** With no more than the least to give, it stands at one ballot. */
function offerBallots(slider: SelectProgress): void {
  const least = Number(Config.SystemScroll.Official_Vote_Add_Min.Value);
  if (least >= ballots()) setSlider(slider, false, 0, 1, 1);
  else setSlider(slider, true, least, ballots(), least);
  slider.setStepValue(least);
}
