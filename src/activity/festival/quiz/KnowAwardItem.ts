/*
 * Draws one row of the reward list, in one of two forms. A medal shows its title, its bonus and
 * its present holder; a range of places shows what it wins. dataChanged tells them apart by the
 * key rank and shows the group that belongs to the form, so a row can change from one to the other
 * when it gets new data.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { TypedRewardEntry } from '../../awards/rewardEntries.ts';
import { entriesOfCell, RankRewardRow } from '../../awards/RankRewardRow.ts';

/** From one medal's texts to the next. */
const STEP = 10;
/**
 * These are bases to which STEP times the rank is added: for rank 2 the place is 723201 + 20 =
 * 723221 and the title 723222.
 */
const MEDAL = { place: 723201, title: 723202, about: 723203 };
const TEXT = { places: 723251, place: 723252, holder: 723253, nobody: 723254 };
const HOUR = 3600;
/** Words beside a medal take all the room of a step. */
const WORDS = Infinity;

/** A medal, or what a range of places wins. */
export type QuizReward = { rank: number } | Row<'AnswerRankReward'>;

const green = (words: string) => markup`<color=#209D0F>${words}</color>`;

/** The quiz pays neither gold nor cars. */
const isPaid = ({ type, typeId }: TypedRewardEntry): boolean =>
  type === ActivityRewardType.Item || (type === ActivityRewardType.Coin && typeId !== MoneyTypeConfig.MTC_GOLD);

export class KnowAwardItem extends RankRewardRow<QuizReward> {
  /** What is said of a medal. */
  declare labelGroup: Group;
  declare lblTitle: Label;
  declare lblAbout: Rich;
  declare lblHolder: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'Knowledge/KnowAwardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const isMedal = 'rank' in this.data;
    this.labelGroup.visible = isMedal;
    this.rewardGroup.visible = !isMedal;
    // The check is repeated because isMedal on its own would not let data be read as a medal in
    // every compiler setting.
    if ('rank' in this.data) this.setMedalItem(this.data.rank);
    else this.setAwardItem(this.data);
  }

  setMedalItem(rank: number): void {
    const row = lumo.GameConfig.selectOne('RoleTitle', { Index: rank });
    const say = (key: number): string => text(key + STEP * rank);
    this.showMark(`FKnow_Medal_${rank - 1}_png`, rank, WORDS);
    this.lblPlace.text = say(MEDAL.place);
    this.lblTitle.text = say(MEDAL.title);
    // Addition is in tenths of a percent and Duration in seconds: 50 and 86400 read as 5% and 24
    // hours. A missing row gives zeros.
    const [bonus, hours] = [Number(row?.Addition ?? 0) / 10, Number(row?.Duration ?? 0) / HOUR];
    this.lblAbout.text = rich(MEDAL.about + STEP * rank, green(`${bonus}%`), green(`${hours}`));
    // The list of holders starts at 0 and ranks at 1. An absent list and an empty name both read
    // as nobody.
    this.lblHolder.text = text(TEXT.holder) + (lumo.KnowledgeData.medal_list?.[rank - 1] || text(TEXT.nobody));
  }

  setAwardItem({ RankStart, RankEnd, Reward }: Row<'AnswerRankReward'>): void {
    const place = RankStart === RankEnd ? text(TEXT.place, RankStart) : text(TEXT.places, RankStart, RankEnd);
    this.showReward(place, RankStart, entriesOfCell(Reward).filter(isPaid), lumo.Utils.ConvertNumberCommon2);
  }
}
