import { lumo } from '../lumo.ts';

const NO_CLAN = 711207;

export const clanWindows = new WeakSet<object>();

/** Marks what it opens as the clan's: such windows close when the player is expelled. */
export const asClanView =
  <Body = void>(open: (body: Body) => void) =>
  (body: Body): void => {
    const before = lumo.UpManager.CurrentPanel;
    open(body);
    const opened = lumo.UpManager.CurrentPanel;
    if (opened && opened !== before) clanWindows.add(opened);
  };

/** Makes the opening of a view one that only a member of a clan gets. */
export const inClan =
  <Body = void>(open: (body: Body) => void) =>
  (body: Body): void =>
    lumo.ClanInfo.ClanId ? asClanView(open)(body) : lumo.MessageTip.AddMessageInfo2Tag(NO_CLAN);
