import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  WidgetsView: () => lumo.UpManager.popView(new lumo.WidgetsView(), 'Widgets'),
  PiecesView: () => lumo.PiecesView.open(0),
  PiecesExtremesView: () => lumo.PiecesView.open(1),
  PiecesRanksView: () => lumo.PiecesView.open(2),
  PiecesEmptyView: () => lumo.PiecesView.open(3),
  PiecesPopupView: () => lumo.UpManager.popView(new lumo.PiecesPopupView(), lumo.Language.getLanguage('showBuy')),
  PiecesFullScreenView: () =>
    lumo.UpManager.popView(
      new lumo.PiecesFullScreenView(),
      lumo.Language.getLanguage('showPieces'),
      lumo.UpManager.STYLE_FULL,
    ),
  BarsView: () => lumo.UpManager.popView(new lumo.BarsView(), 'Bars'),
  ControlsView: () => lumo.UpManager.popView(new lumo.ControlsView(), 'Controls'),
  IconsView: () => lumo.UpManager.popView(new lumo.IconsView(), 'Icons'),
};
