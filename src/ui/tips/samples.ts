/*
 * One sample, which shows a guide hint as an information message.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  UIMsg: () => lumo.MessageTip.AddMessageInfo(lumo.ConfigTaskNew.getGuideHint(3001)),
};
