import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  UIDialog: (game) => new lumo.UIMenu().HandleDismiss(7, game.rival),
  TransparentMask: { noScreen: 'It only catches touches.' },
};
