import type { Samples } from '../../tests/tour/sample.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

export const samples: Samples = {
  OfficialDialog: {
    like: 'tycoon',
    open: (game) => game.open(lumo.OfficialCommand.OFFICIAL_DIALOG, { title: 741048, msg: text(741058) }),
  },
};
