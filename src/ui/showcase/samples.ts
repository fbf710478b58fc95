import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  WidgetsView: () => lumo.UpManager.popView(new lumo.WidgetsView(), 'Widgets'),
  BarsView: () => lumo.UpManager.popView(new lumo.BarsView(), 'Bars'),
  ControlsView: () => lumo.UpManager.popView(new lumo.ControlsView(), 'Controls'),
  IconsView: () => lumo.UpManager.popView(new lumo.IconsView(), 'Icons'),
};
