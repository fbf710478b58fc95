// Online messages: short calls for whoever is in the game.
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { OnlineMessageType } from '../../src/social/messages/OnlineMessageType.ts';
import { currentSale } from '../cars/sale.ts';
import { findClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { corner, MsgRule, named, type Player } from '../kit/index.ts';
import { type Argument, writeArguments } from '../kit/mail.ts';
import { raiseRedPoint } from '../redPoints.ts';
import { who } from './chat.ts';

export { OnlineMessageType };

/** A call for help names no place: it is about the one that the caller looked at last. */
export const lastVisited = corner('last-visited', () => ({ stage: 1, landmark: 1 }));

/** A call to an auction also marks the way there. */
const DOTS: Record<number, RedPointType> = {
  [OnlineMessageType.Car]: RedPointType.Car,
  [OnlineMessageType.AuctionHouse]: RedPointType.Auction,
};

export function callOut(listeners: readonly Player[], push_id: number, values: readonly Argument[] = []): void {
  for (const listener of listeners) {
    listener.push('GResPushingListen', { push_id, parameters: [writeArguments(values)] });
    if (push_id in DOTS) raiseRedPoint(listener, DOTS[push_id]);
  }
}

/** The arguments of a call that this company makes, or that is about it. */
export function callOf(kind: number, caller: Player, arena = 1): Argument[] {
  const { clan_id, clan_name } = membership(caller);
  const { world } = caller;
  switch (kind) {
    case OnlineMessageType.ClanRecruitment:
      return [[MsgRule.ClanId, clan_id], clan_name, findClan(world, clan_id)?.level ?? 1, ...who(caller)];
    case OnlineMessageType.ClanSea:
      return [[MsgRule.ClanGve, lastVisited(caller).stage], ...who(caller)];
    case OnlineMessageType.ClanPurchase:
      return [named('call.purchase'), ...who(caller)];
    case OnlineMessageType.ClanLandmark:
      return [[MsgRule.LandMarkType, lastVisited(caller).landmark], ...who(caller), clan_name];
    case OnlineMessageType.ClanImpeach: {
      const leads = (other: Player) => membership(other).clan_id === clan_id && membership(other).position === 1;
      return [clan_name, ...who(caller), ...who(world.companies.find(leads) ?? caller)];
    }
    case OnlineMessageType.Car:
      return [[MsgRule.CarId, currentSale(world).car_id]];
    case OnlineMessageType.ClanTradeWar:
      return [clan_name, ...who(caller), arena];
    case OnlineMessageType.ClanTradeWarInvite:
      return [arena, clan_name];
    default:
      return [];
  }
}
