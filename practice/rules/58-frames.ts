/*
 * Lists, wears and unlocks head frames; using a HeadWindow item unlocks the frame numbered like
 * the item's Key.
 */
import { ItemType } from '../../src/core/shared/itemTypes.ts';
import { usable } from '../items/uses.ts';
import { on } from '../kit/index.ts';
import { frames, ownedFrames, ownsFrame, unlockFrame } from '../role/frames.ts';

const [NOT_OWNED, WORN] = [0, 1];

on('GReqHangerList', (_, player) => ({ hangerList: ownedFrames(player) }));

on('GReqUseHanger', ({ hanger_id }, player) => {
  // A frame the player lacks gets an ordinary answer, not a refusal.
  if (!ownsFrame(player, hanger_id)) return { type: NOT_OWNED };
  frames(player).worn = hanger_id;
  return { type: WORN };
});

usable(ItemType.HeadWindow, (player, { Key }) => unlockFrame(player, Key));
