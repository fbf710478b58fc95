/*
 * Opens the dividend page through tabOneView and hands it no data of its own.
 */
import type { Samples } from '../../tests/tour/sample.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

export const samples: Samples = {
  'SocialInvestDividentView.empty': () =>
    lumo.UpManager.tabOneView(text(721800), text(721851), 'SocialInvestDividentView'),
};
