import { lumo } from '../lumo.ts';

const NO_CLAN = 711207;

const clanWindows = new WeakSet<object>();

/** `IsOpenClanView` is cleared by any panel that closes, also one that lay over the hub. */
export function isClanViewOpen(): boolean {
  const { panels: covered, CurrentPanel } = lumo.UpManager;
  return lumo.ClanInfo.IsOpenClanView || [...covered, CurrentPanel].some((panel) => panel && clanWindows.has(panel));
}

/** Marks what it opens as the clan's: such windows close when the player is expelled. */
export const asClanView =
  <Body = void>(open: (body: Body) => void) =>
  (body: Body): void => {
    const before = lumo.UpManager.CurrentPanel;
    open(body);
    const opened = lumo.UpManager.CurrentPanel;
    if (!opened || opened === before) return;
    clanWindows.add(opened);
    lumo.ClanInfo.IsOpenClanView = true;
  };

/** Makes the opening of a view one that only a member of a clan gets. */
export const inClan =
  <Body = void>(open: (body: Body) => void) =>
  (body: Body): void =>
    lumo.ClanInfo.ClanId ? asClanView(open)(body) : lumo.MessageTip.AddMessageInfo2Tag(NO_CLAN);
