/*
 * Says how each page of this folder is opened and which exceptions it is granted, each with its
 * reason. An entry is either a function that opens the page or an object with `open` and `allow`.
 * The pages are created inside the functions, so loading this table builds none of them.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/**
 * Shared by several entries, so that the same exception has the same reason everywhere.
 */
const BOTH_SCRIPTS = 'It shows developers how both scripts look.';
const BEGINS = 'Its clocks and bars begin as it opens.';

export const samples: Samples = {
  WidgetsView: {
    open: () => lumo.UpManager.popView(new lumo.WidgetsView(), 'Widgets'),
    allow: { wording: { WidgetsView: BOTH_SCRIPTS } },
  },
  PiecesView: { open: () => lumo.PiecesView.open(0), allow: { aged: { PiecesView: BEGINS } } },
  // The number is the place of the page in the lists of `PiecesView.open`; a change of order there
  // must be followed here.
  PiecesExtremesView: () => lumo.PiecesView.open(1),
  PiecesRanksView: {
    // The exception is for one label by name, not for the whole page as in the entries above.
    open: () => lumo.PiecesView.open(2),
    allow: { cut: { lblName: 'The list has the whole name.' } },
  },
  PiecesEmptyView: () => lumo.PiecesView.open(3),
  PiecesPopupView: {
    open: () => lumo.UpManager.popView(new lumo.PiecesPopupView(), lumo.Language.getLanguage('showBuy')),
    allow: { aged: { Countdown: BEGINS } },
  },
  // Passes a style as a third argument, which the other popups here leave out.
  PiecesFullScreenView: () =>
    lumo.UpManager.popView(
      new lumo.PiecesFullScreenView(),
      lumo.Language.getLanguage('showPieces'),
      lumo.UpManager.STYLE_FULL,
    ),
  BarsView: {
    open: () => lumo.UpManager.popView(new lumo.BarsView(), 'Bars'),
    allow: { wording: { BarsView: BOTH_SCRIPTS }, aged: { BarsView: BEGINS } },
  },
  ControlsView: {
    open: () => lumo.UpManager.popView(new lumo.ControlsView(), 'Controls'),
    allow: { wording: { ControlsView: BOTH_SCRIPTS, TipsText: BOTH_SCRIPTS } },
  },
  IconsView: {
    // The small text allowed is that of the long count, '×12,345,678', which the view gives to one
    // icon.
    open: () => lumo.UpManager.popView(new lumo.IconsView(), 'Icons'),
    allow: {
      wording: { IconsView: BOTH_SCRIPTS },
      small: { lbl_num: 'Far more than anybody owns, to show the limit.' },
    },
  },
};
