/*
 * Opens the windows of the post tree, of a single election and of the question dialog when their
 * notifications arrive, and names the refresh notes of the election pages. The notifications of
 * its parent class pass through the same gate in execute, which checks one limit for them all.
 * Tree and election work as a pair: the tree opens with its number as view data, and showElection
 * looks for that number in the window below.
 */
import { note, text } from '../core/words.ts';
import type { Notification } from '../engine/notify.ts';
import { lumo } from '../lumo.ts';
import type { ElectionRank, OfficialNews } from '../net/messages.ts';
import { OfficialType } from './model/enums.ts';
import { entryPostsOf, groupOf, isEntryPost, treeOf } from './model/posts.ts';
import type { OfficialQuestion } from './OfficialDialog.ts';
import { OfficialHolderCommand } from './OfficialHolderCommand.ts';

const TITLE = { tree: 741174, election: 741048 };
const TAB = { detail: 119801, capital: 741091, votes: 741092 };

export class OfficialCommand extends OfficialHolderCommand {
  static readonly OFFICIAL_MAIN = this.answers('official_main', showTree);
  static readonly OFFICIAL_ELECTION = this.answers('official_election', showElection);
  static readonly OFFICIAL_DIALOG = this.answers('official_dialog', (question: OfficialQuestion) =>
    lumo.UpManager.popSmallView(new lumo.OfficialDialog(question), text(question.title)),
  );

  static readonly HALL_REFRESH = note('official_hall_refresh');
  static readonly HALL_SCROLL = note<OfficialNews[]>('official_scroll_refresh');
  static readonly ELECTION_MAIN_REFRESH = note('official_election_main_refresh');
  static readonly ELECTION_DETAIL = note('official_election_detail_refresh');
  /** The candidates may have changed, and are to be asked for. */
  static readonly ELECTION_RANK = note('official_election_rank_refresh');
  /** With a body when the candidates have come. */
  static readonly ELECTION_RANK_LIST = note<ElectionRank[] | undefined>('official_election_rank_list_refresh');
  static readonly OPEN_RANK = note('Official_open_rank');

  /** Below the hall's level no window opens, whatever link leads to it. */
  override execute(notification: Notification): void {
    if (lumo.ConfigFunctionLimit.FunctionIsOpen(OfficialCommand.OFFICIAL_HALL)) super.execute(notification);
  }
}

function showTree({ type }: { type: OfficialType }): void {
  // A type other than Trade, a missing one included, opens the regional tree.
  const tree = type === OfficialType.Trade ? type : OfficialType.Regional;
  const tabs = entryPostsOf(tree).map((post) => lumo.ConfigOfficial.dutyName(post));
  // showElection recognises the tree by this prefix, so the two must change together.
  const views = ([1, 2, 3, 4] as const).map((page) => `OfficialMainTreeView${page}` as const);
  lumo.UpManager.tabFullView(text(TITLE.tree), tabs, views, 0, tree)?.playMusic('Official');
}

function showElection({ id, tabs = 0 }: { id: number; tabs?: number }): void {
  const { UpManager } = lumo;
  // Whoever comes back from the post to its tree looks at its own group. A president stands above them all.
  const below = UpManager.currentTagPanal;
  const isTree = below?.name.startsWith('OfficialMainTreeView');
  // Groups count from 1 and tabs from 0, so group 3 selects tab 2 and a group of 0 selects none.
  // The view data must match too, or an election in one tree would turn the pages of the other.
  if (groupOf(id) && isTree && below?.viewData === treeOf(id)) below.selectTab(groupOf(id) - 1);
  // The second view is the same for both sorts of post; only its heading differs.
  const titles = UpManager.tabTitles([TAB.detail, isEntryPost(id) ? TAB.capital : TAB.votes]);
  const views = ['OfficialElectionOperDetail', 'OfficialElectionOperRank'] as const;
  UpManager.tabView(text(TITLE.election), titles, views, tabs, Number(id), false, true);
}
