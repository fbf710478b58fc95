/*
 * Opens the windows about officials in office: the hall, votes on a holder, vote records, mansions
 * and the search. Each handler turns the body of its notification into titles, views and view data
 * for a tab window. The votes on a holder need the most care, since their pages depend on a kind
 * that may first have to be worked out from the server's answer.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { DutyRecord } from '../net/messages.ts';
import { OfficialDelateType as Kind } from './model/enums.ts';
import { facesReferendum } from './model/holdingWindow.ts';
import type { MansionTarget } from './model/records.ts';

const TITLE = { hall: 741017, holder: 741055, records: 741221, search: 741541, mansion: 741621 };
const TAB = { hall: 741024, union: 741500, court: 741600, clans: 741222, search: 741542, land: 500001 };

/**
 * Here and below, a pair of a tab's text key and its view. Keeping them together means that titles
 * and views cannot get out of step in HOLDER_TABS.
 */
const IMPEACH = [741049, 'OfficialDelateView'] as const;
const IMPEACH_VOTE = [741050, 'OfficialDelateVoteView'] as const;
const REFERENDUM = [741270, 'OfficialPublicView'] as const;
const REFERENDUM_VOTE = [741050, 'OfficialPublicVoteView'] as const;
const RECALL = [741300, 'OfficialRecallView'] as const;

/**
 * The order of the pairs is the order of the tabs, and `tabs` in showHolder counts along it from
 * 0. For Delate2, 2 opens the recall; for Delate there is no such page.
 */
const HOLDER_TABS = {
  [Kind.Delate]: [IMPEACH, IMPEACH_VOTE],
  [Kind.Public]: [IMPEACH, IMPEACH_VOTE],
  [Kind.Delate1]: [IMPEACH, REFERENDUM],
  [Kind.Delate2]: [IMPEACH, REFERENDUM, RECALL],
  [Kind.DelateVote1]: [IMPEACH, IMPEACH_VOTE],
  [Kind.DelateVote2]: [REFERENDUM, REFERENDUM_VOTE],
  [Kind.DelateVote3]: [IMPEACH, IMPEACH_VOTE, RECALL],
  [Kind.DelateVote4]: [REFERENDUM, REFERENDUM_VOTE, RECALL],
};

/** The share of `OfficialCommand` that is about those in office: votes against them, their seals and mansions. */
export class OfficialHolderCommand extends FeatureCommand {
  static readonly OFFICIAL_HALL = this.answers('official_hall', showHall);
  static readonly OFFICIAL_DELATE_AND_VOTE = this.answers('official_delate_and_delate_vote', showHolder);
  static readonly OFFICIAL_VOTE_INFO = this.answers('official_vote_info', showRecords);
  static readonly OFFICIAL_MANSION = this.answers('official_mansion', showMansion);
  static readonly OFFICIAL_SEARCH = this.answers('official_search', (post: { unique_id: number; cd_time: number }) =>
    lumo.UpManager.tabOneView(text(TITLE.search), text(TAB.search), 'OfficialSearchView', post),
  );

  static readonly DELATE_REFRESH = note('official_delate_refresh');
  static readonly DELATE_VOTE_REFRESH = note('official_delate_vote_refresh');
  static readonly COURT_BUILDINGS = note('official_count_buildings');
  static readonly MANSION_HISTORY = note<DutyRecord[]>('official_mansion_histroy');
  static readonly MANSION_REFRESH = note('official_mansion_refresh');
  static readonly OFFICIAL_UNION_REFRESH = note('official_union_refresh');
  static readonly OFFICIAL_SEARCH_REFRESH = note('official_search_refresh');
  /** The challenge to a referendum has been watched. */
  static readonly OFFICIAL_OFFICIALVOTE = note('official_vote');
}

function showHall(): void {
  const { UpManager } = lumo;
  // Titles and views are matched by position, so a new page needs an entry in both lists.
  const views = ['OfficialGuildHallView', 'OfficialUnionView', 'OfficialCourtView'] as const;
  UpManager.tabView(text(TITLE.hall), UpManager.tabTitles([TAB.hall, TAB.union, TAB.court]), views);
  UpManager.setTitleIcon('Official');
}

/** `id` is the holding's unique id. Without a `type` his record is read first: a call to vote outruns the news of it. */
function showHolder({ type, id, tabs = 0 }: { type?: Kind; id: number; tabs?: number }): void {
  // The test is for undefined and not for any falsy value, so a kind numbered 0 would still go
  // straight to its pages.
  if (type === undefined) {
    // No panel stands behind this request, so an empty object takes the place where panels pass
    // themselves.
    lumo.OfficialModule.ReqOfficialInformation(id).for({}, ({ official }) => {
      // The second call carries a type and so cannot ask again. Only two kinds come out of this
      // path: a holder who faces a referendum gets the referendum and its vote, another gets the
      // impeachment and its vote. An answer without an official opens nothing.
      if (official) showHolder({ type: facesReferendum(official) ? Kind.DelateVote2 : Kind.Delate, id, tabs });
    });
    return;
  }
  const pages = HOLDER_TABS[type];
  const [titles, views] = [pages.map(([title]) => text(title)), pages.map(([, view]) => view)];
  lumo.UpManager.tabView(text(TITLE.holder), titles, views, tabs, id, false, true);
}

/** 1 for the votes on a holder, 2 for the player's backers. */
function showRecords(type: 1 | 2): void {
  const { UpManager } = lumo;
  const views = ['VoteInfoView', 'VoteClanInfoView'] as const;
  const titles = UpManager.tabTitles([TITLE.records, TAB.clans]);
  // The type does not choose the tab: the window opens on the first page, and the type travels in
  // the view data.
  UpManager.tabView(text(TITLE.records), titles, views, 0, { type }, false, true);
}

function showMansion(target: MansionTarget): void {
  const { UpManager } = lumo;
  const views = ['OfficialMansionView', 'BlockInfo'] as const;
  // The title of the window serves as the heading of its first tab too. The target is the view
  // data of the window, whichever of the two pages is open.
  UpManager.tabView(text(TITLE.mansion), UpManager.tabTitles([TITLE.mansion, TAB.land]), views, 0, target);
}
