import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { lumo } from '../../src/lumo.ts';
import { type Sight, sightsIn } from '../tour/day.ts';

/** What may look otherwise after a login, by the parts' names. */
const MAY_DIFFER = new RegExp(
  [
    'chatText', // the chat begins anew
    'BtnBgLight', // some buttons glow until their first tap
    'BuyGift|PresellBtn|ActivityRecharge|FirstBtn|RedPacketBtn|RoyalRankBtn', // a red dot after each login
    '^cpt', // a login has its presents; the books tell of the money
    'NoticeBtn', // messages that only those get who are there
    'OLAwardBtn', // its present may have become ready meanwhile
    '^m_gpBtn|\\.group\\.', // the grid of activities may be folded up: `activities` tells of it
  ].join('|'),
);

/** What the main screen says, and which activities it offers, with their red dots. */
export function mainScreen(): Sight[] {
  const { menuLevel, topLevel } = lumo.AppMediator.app();
  const isToast = (part: DisplayObject): boolean => lumo.MessageTip.m_pQueue.some((toast) => toast.contains(part));
  return [...sightsIn(menuLevel), ...sightsIn(topLevel, isToast), ...activities()].filter(
    ({ name }) => !MAY_DIFFER.test(name),
  );
}

function activities(): Sight[] {
  const buttons = lumo.MenuPanel.MainUIView?.m_gpActBtn.children ?? [];
  return buttons.flatMap((one) =>
    one instanceof lumo.MainButton ? { name: one.name, says: one.redSpot.visible ? 'a red dot' : 'no dot' } : [],
  );
}
