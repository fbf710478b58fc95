import { lumo } from '../lumo.ts';

const NO_CLAN = 711207;

/** Makes the opening of a view one that only a member of a clan gets. */
export const inClan =
  <Body = void>(open: (body: Body) => void) =>
  (body: Body): void => {
    if (!lumo.ClanInfo.ClanId) return lumo.MessageTip.AddMessageInfo2Tag(NO_CLAN);
    lumo.ClanInfo.IsOpenClanView = true;
    open(body);
  };
