import type { Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  MenuPanel: () => {},
  ToolBarPanel: () => {},
  ExpandPanel1: () => lumo.UpManager.tabOneView(text(217), text(217), 'ExpandPanel1'),
};
