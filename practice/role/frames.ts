/*
 * Keeps the frames that a player owns, each with its expiry, and the one that is worn. Reads go
 * through ownedFrames, which passes over what has expired, and unlockFrame is the way in for new
 * ones. The worn frame is told with the role and with what the player sends.
 */
import type { OwnedHanger } from '../../data/schema/messages.d.ts';
import { addsToRole, corner, refuse, share, table } from '../kit/index.ts';
import { framesSenders } from '../kit/mail.ts';
import { Player } from '../Player.ts';

/**
 * Stands for no end both in the table and in a stored expiry. It lies below any clock time, so it
 * has to be tested apart from the comparison.
 */
const PERMANENT = -1;
/** The items whose frames a grown company has unlocked. */
const UNLOCKED = { complete: [9502, 9505], tycoon: [9502, 9504, 9505] };

export const frames = corner('frames', () => ({ owned: [] as OwnedHanger[], worn: 0 }));

export const ownedFrames = (player: Player): OwnedHanger[] =>
  frames(player).owned.filter(({ expiry_time }) => expiry_time === PERMANENT || expiry_time > player.seconds);

export const ownsFrame = (player: Player, id: number): boolean =>
  ownedFrames(player).some(({ hanger_id }) => hanger_id === id);

/** 0 for none, and once its time is up. */
export function wornFrame(player: Player): number {
  // The stored choice is not cleared on expiry, so the frame shows again if it is unlocked anew.
  const { worn } = frames(player);
  return ownsFrame(player, worn) ? worn : 0;
}

/** Unlocks the frame of an item, or makes it last longer; answers which frame that is. */
export function unlockFrame(player: Player, item: number): number {
  const { Id, ExpiryTime } =
    table('RoleHeadWindows').find(({ ItemId }) => ItemId === item) ?? refuse('refused.itemNoUse');
  const owned = ownedFrames(player);
  // More time is added to what is left: with 100 seconds to go, 500 more end 600 seconds from now.
  const from = owned.find(({ hanger_id }) => hanger_id === Id)?.expiry_time ?? player.seconds;
  if (from === PERMANENT) refuse('refused.frameForGood');
  const frame = { hanger_id: Id, expiry_time: ExpiryTime === PERMANENT ? PERMANENT : from + ExpiryTime };
  // The list is rebuilt from the unexpired frames, which drops dead entries and keeps each frame
  // once.
  frames(player).owned = [...owned.filter(({ hanger_id }) => hanger_id !== Id), frame];
  return Id;
}

addsToRole((player) => ({ hanger_id: wornFrame(player) }));
framesSenders((sender) => (sender instanceof Player ? wornFrame(sender) : 0));

export const frameShare = share('frames', [], (player, { kind, dice }) => {
  // A rival who gets a frame wears it as well; the others own theirs but wear none yet.
  if (kind !== 'rival') for (const item of UNLOCKED[kind]) unlockFrame(player, item);
  else if (dice.chance(0.4)) frames(player).worn = unlockFrame(player, dice.pick(table('RoleHeadWindows')).ItemId);
});
