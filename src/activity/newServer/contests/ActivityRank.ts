/*
 * Shows one contest, whose number is the view data: its picture, its text, when it begins or ends,
 * and the prizes of its places. updateView derives all this from the contest's state, on creation
 * and at each refresh. The button asks for the ranking and announces the standings made from the
 * answer.
 */
import { Config } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { Prize } from '../PlacePrizes.ts';
import { CLAN_CONTEST, ContestState, runningContest, stateOf } from './contests.ts';
import { standingsIn } from './NewServerRank.ts';

/**
 * The texts of the contests lie ten apart: the description of contest 3 is 724202 + 30 = 724232.
 */
const STEP = 10;
const DAY = 86400;
const TEXT = { about: 724202, begins: 724208, ends: 724209, over: 724202 };

/**
 * Server time is counted in seconds here, as DAY is; only the date is taken from it, and the hour
 * is fixed.
 */
const midnightIn = (days: number): string =>
  `${lumo.Utils.formatCreateTime(lumo.Utils.getServerTime() + DAY * days)} 00:00`;

/** One contest: how it stands, and what its places win. */
export class ActivityRank extends BasePanel<number> {
  declare img_bg: Image;
  declare label_content: Rich;
  declare label_rank: Label;
  declare label_close: Label;
  declare img_close: Image;
  declare itemList: ListBox<Prize>;
  declare img_rank: ComButton;

  constructor(type = 1) {
    super(type);
    this.initApp('activity/ActivityRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.img_rank, this.askRanking);
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.updateView();
  }

  override onrefresh(): void {
    this.updateView();
    // The same page serves the contests in turn, so the list must not stay where the last one was
    // scrolled to.
    this.itemList.scrollToItem(0);
  }

  updateView(): void {
    const type = this.viewData;
    const state = stateOf(type);
    const isSoon = state === ContestState.soon;
    this.img_bg.source = `FActivity_Rank_Img${type}_jpg`;
    this.label_content.text = text(TEXT.about + STEP * type);
    this.label_close.visible = this.img_close.visible = isSoon;
    // Each state has a function, so only the chosen text is made. If contest 2 runs today, contest
    // 4 begins at the midnight two days ahead, while the running one ends at the next midnight.
    this.label_rank.text = {
      [ContestState.soon]: () => text(TEXT.begins, midnightIn(type - runningContest())),
      [ContestState.running]: () => text(TEXT.ends, midnightIn(1)),
      [ContestState.ended]: () => text(TEXT.over),
    }[state]();
    this.itemList.items = isSoon ? [] : prizesOf(type);
    // Tomorrow's contest can be looked at already.
    this.img_rank.visible = type <= runningContest() + 1;
  }

  private askRanking(): void {
    // The module's own notice refreshes a ranking that is open; this one carries standings in
    // which each row knows its contest.
    lumo.NewServerModule.GReqNewServerRank(this.viewData).for(this, (ranking) =>
      notify(lumo.ActivityCommand.NewServerRank, standingsIn(ranking)),
    );
  }
}

function prizesOf(type: number): Prize[] {
  const places = ({ StartRank: first, EndRank: last }: { StartRank: number; EndRank: number }): string =>
    first === last ? String(first) : `${first}-${last}`;
  // Clans have a table of their own with three reward columns, the others a single one.
  if (type !== CLAN_CONTEST) {
    const rows = Object.values(Config.NewServerRank).filter((row) => row.Type === type);
    return rows.map((row) => ({ value: places(row), reward: [{ cell: row.Reward }] }));
  }
  const clanRows = Object.values(Config.NewServerRankClan).filter((row) => row.Type === type);
  // The order of the columns makes the role: index 0 is the president as 1, and the members come
  // last as 3.
  return clanRows.map((row) => ({
    value: places(row),
    reward: [row.PresidentReward, row.VicePresidentReward, row.MemberReward].map((cell, n) => ({ cell, role: n + 1 })),
  }));
}
