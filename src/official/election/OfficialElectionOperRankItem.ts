import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { known, markup, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { isEntryPost } from '../model/posts.ts';
import { HIDDEN_AMOUNT, type RankRecord } from '../model/records.ts';
import { showCard } from '../people.ts';
import { raisesCapital, seatsToElect } from './standing.ts';

/** From the top of one row to the top of the next. */
export const CANDIDATE_ROW = 167;
/** The key of what stands for no clan and no place. */
export const NONE = 741145;
const TEXT = {
  level: 201,
  capital: 741084,
  votes: 741144,
  hidden: 741085,
  clan: 741086,
  reveal: 741094,
  backers: 741191,
  known: 741156,
  price: 741158,
};
const ROLL_SECONDS = 0.5;

/** A candidate, with what the ranking tab knows of his row. */
export interface CandidateRow extends RankRecord {
  isCheck?: boolean;
  isSelf?: boolean;
  /** Whether rows can be chosen. */
  isClick?: boolean;
  /** The player's own amount before this showing. */
  cache_money?: number | null;
}

export class OfficialElectionOperRankItem extends ListItemRenderer<CandidateRow> {
  declare Bg: Image;
  /** Round the chosen row. */
  declare ItemBg: Image;
  declare roleHead: RoleHead;
  declare NameText: Label;
  declare MoneyTitle: Label;
  declare MoneyText: Label;
  declare Clan: Label;
  declare ClanText: Label;
  declare Medal: Image;
  declare ResearchBtn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official', 'OfficialElectionOperRankItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Clan.text = text(TEXT.clan);
    this.tap(this.ResearchBtn, this.research);
    this.tap(this.roleHead, () => this.data && showCard(this.data.rid));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { official_id: post, company_level, nick, clan_name, rank, resource, isSelf, isCheck, isClick } = this.data;
    this.Bg.source = isSelf ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.ItemBg.visible = Boolean(isClick && isCheck);
    this.roleHead.role = this.data;
    this.NameText.text = known`${text(TEXT.level, company_level)} ${nick}`;
    this.MoneyTitle.text = text(raisesCapital(post) ? TEXT.capital : TEXT.votes);
    this.ClanText.text = clan_name || text(NONE);
    this.Medal.visible = rank < seatsToElect(post);
    this.ResearchBtn.text = text(isSelf ? TEXT.backers : TEXT.reveal);
    this.ResearchBtn.visible = isSelf ? !isEntryPost(post) : resource === HIDDEN_AMOUNT;
    this.showAmount(this.data);
  }

  private showAmount({ resource, cache_money: before }: CandidateRow): void {
    const write = (amount: number): string => lumo.Utils.ConvertNumberCommon(Math.round(amount), 0);
    this.MoneyText.text = resource === HIDDEN_AMOUNT ? text(TEXT.hidden) : write(resource);
    if (typeof before !== 'number' || before >= resource) return;
    lumo.UIAnimUtil.DoMoneyValue(this.MoneyText, before, resource, ROLL_SECONDS, write);
    this.atEnd(() => lumo.ActionManager.removeAction(this.MoneyText));
  }

  private research(): void {
    if (!this.data) return;
    const { official_id: post, rid, resource, isSelf } = this.data;
    const { OfficialModule, MoneyManager, Utils } = lumo;
    if (isSelf) return void OfficialModule.ReqRaiseRecordInfo(post);
    if (resource !== HIDDEN_AMOUNT) return lumo.MessageTip.AddMessageError2Tag(TEXT.known);
    const price = lumo.ConfigOfficial.setting('ViewCostGold');
    // The question below names the price, whatever it is.
    if (!MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, MoneyEvent.OfficialResearch, null, '', true)) return;
    const question = rich(TEXT.price, markup(Utils.getRichGold2Cost(MoneyEvent.OfficialResearch, price)), price);
    lumo.UpManager.dialog(question, (ok) => ok && OfficialModule.ReqResearch(post, rid));
  }
}
