/*
 * Holds the classes behind the pages of skin pieces. Most content stands in the skins, so a class
 * does work only where data must be made or parts must act on each other: the ranking makes its
 * rows page by page, and the popup recomputes a total when its amount changes. `PiecesView.open`
 * joins four of the pages as tabs, and the full-screen page reuses the ranking's data with another
 * skin.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { Cost } from '../pieces/Cost.tsx';
import type { ListBox } from '../pieces/ListBox.tsx';
import { NumberField } from '../pieces/NumberField.tsx';
import type { Podium } from '../pieces/Podium.tsx';

/** The pieces of skins, for whoever builds with them or changes them. This page: as a real screen uses them. */
export class PiecesView extends BasePanel {
  /**
   * Titles and pages are matched by index, so both lists must keep the same order: tab 2 is
   * 'showRanks' and `PiecesRanksView`.
   */
  static open(tab = 0): void {
    const tabs = ['showShop', 'showLong', 'showRanks', 'showEmpty'].map((key) => text(key));
    const pages = ['PiecesView', 'PiecesExtremesView', 'PiecesRanksView', 'PiecesEmptyView'] as const;
    lumo.UpManager.tabView(text('showPieces'), tabs, pages, tab);
  }

  constructor() {
    super();
    this.initApp('common/PiecesSkin');
  }
}

/** Very long names and very large numbers. */
export class PiecesExtremesView extends BasePanel {
  constructor() {
    super();
    this.initApp('common/PiecesExtremesSkin');
  }
}

/**
 * One company of the ranking. The row skins pass the whole object on as the role, so `head` must
 * keep its name.
 */
export interface ShownRank {
  rank: number;
  head: number;
  name: string;
  wealth: number;
}

/**
 * 20 times 5 gives ranks 1 to 100. The row skins show 101 less the rank, so a longer list would
 * bring that number down to 0 and below.
 */
const PAGE_SIZE = 20;
const PAGES = 5;

/** A ranking that comes page by page. */
export class PiecesRanksView extends BasePanel {
  declare ranks: ListBox<ShownRank>;
  /** Not in every skin. */
  declare podium?: Podium;

  constructor() {
    super();
    this.initApp('common/PiecesRanksSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Everything follows from the rank, so a page comes out the same each time. Heads run from 1
    // to 8: rank 7 gives 8 and rank 8 gives 1. Ranks 2, 6, 10 and so on have the long name. The
    // wealth falls steeply, from 987,654,321,098,765 at rank 1 to 7,716,049,383,584 at rank 2 and
    // 9 at rank 100, so short and long numbers both appear.
    const company = (rank: number): ShownRank => ({
      rank,
      head: (rank % 8) + 1,
      name: text(rank % 4 === 2 ? 'showLongName' : 'showRival'),
      wealth: Math.floor(987_654_321_098_765 / rank ** 7),
    });
    // Pages count from 0: page 0 gives ranks 1 to 20, and page 4 gives 81 to 100 and reports
    // itself as the last.
    this.ranks.pages((page, done) => {
      done(
        Array.from({ length: PAGE_SIZE }, (_, i) => company(page * PAGE_SIZE + i + 1)),
        page === PAGES - 1,
      );
      // Comes after `done`, so the rows have been handed over before the podium is given the list.
      // The `?.` is needed because `PiecesFullScreenSkin` has no podium.
      this.podium?.honour(this.ranks, ({ head, name, wealth }) => ({
        role: { head },
        name,
        score: lumo.Utils.ConvertNumberCommon(wealth),
      }));
    });
  }
}

/**
 * The skin holds the empty list and its wording, so there is nothing to fill in here.
 */
export class PiecesEmptyView extends BasePanel {
  constructor() {
    super();
    this.initApp('common/PiecesEmptySkin');
  }
}

const UNIT_PRICE = 250_000;

/** A popup that sells something. */
export class PiecesPopupView extends BasePanel {
  declare amount: NumberField;
  declare total: Cost;

  constructor() {
    super();
    this.initApp('common/PiecesPopupSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The listener answers only changes, so the direct call is needed to show a price for the
    // amount that the skin starts with. Passing `this` keeps the method bound to the view.
    this.amount.on(NumberField.CHANGE, this.showTotal, this);
    this.showTotal();
  }

  private showTotal(): void {
    // The skin's starting amount of 12 gives 3,000,000, and its maximum of 999 gives 249,750,000.
    this.total.price = { money: MoneyTypeConfig.MTC_CASH, amount: this.amount.value * UNIT_PRICE };
  }
}

/**
 * Inherits the paged data. The parent's constructor has already named the ranking's skin, so this
 * one must name its own after `super()`. That skin has to offer a `ranks` part, which the
 * inherited `onCreate` uses without a check.
 */
export class PiecesFullScreenView extends PiecesRanksView {
  constructor() {
    super();
    this.initApp('common/PiecesFullScreenSkin');
  }
}
