/*
 * Checks a new name for the player's company, clan or consortium and sends the request that
 * changes it. `renameCards` gives the entry for an item id: its `objection` yields a text id, or 0
 * if the name may be sent, and `send` makes the request without checking again. The length, the
 * characters and sameness are judged by `faultOf` for all three, while clan and consortium also
 * demand that the player heads them. A successful answer writes the name into the shared client
 * data.
 */
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { ItemId } from '../../core/shared/itemTypes.ts';
import { ITileAction } from '../../core/shared/mapTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { type Closable, request } from '../../net/request.ts';

/** In the weight of `getStringBytesLengthSpecial`, where an ideograph counts three. */
export const NAME_LENGTH = { least: 2, most: 12 };
const ODD_CHARACTER = 111937;

interface Wish {
  item_id: number;
  expire_time?: number;
  nick: string;
}

export interface RenameCard {
  prompt: number;
  /** The text that says why it cannot be so called, or 0. */
  objection(name: string): number;
  /** `renamed` runs once the name is taken, if the view is still open. */
  send(wish: Wish, view: Closable, renamed: () => void): void;
}

/**
 * Gives the first fault found, so the order of the tests decides which text the player sees. Four
 * ideographs weigh 12 and pass; five weigh 15 and give `long`, whatever else is wrong with them.
 */
function faultOf(name: string, present: string, texts: { short: number; long: number; same: number }): number {
  const length = lumo.Utils.getStringBytesLengthSpecial(name);
  if (length > NAME_LENGTH.most) return texts.long;
  if (length < NAME_LENGTH.least) return texts.short;
  if (!lumo.Utils.hasNameEnable(name)) return ODD_CHARACTER;
  return name === present ? texts.same : 0;
}

/** Clan and consortium are renamed alike, and may be told that the name is not to be had. */
function sending(
  id: typeof ConfigProto.GReqClanChangeNameCard | typeof ConfigProto.GReqConsortiumChangeNameCard,
  texts: { done: number; taken: number },
  keep: (name: string) => unknown,
  reads: () => unknown,
): RenameCard['send'] {
  return (wish, view, renamed) => {
    const answered = ({ success }: { success: number }): void => {
      // Here 0 is the good outcome, so a plain truth test would turn the result round. The toast
      // is shown either way, but the name is kept only on 0.
      if (success === 0) keep(wish.nick);
      lumo.MessageTip.AddMessageInfo2Tag(success === 0 ? texts.done : texts.taken);
    };
    request(id, wish, { answered, reads }).for(view, ({ success }) => success === 0 && renamed());
  };
}

const COMPANY = { prompt: 719012, short: 111913, long: 111936, same: 719013, done: 719011 };
const CLAN = {
  prompt: 719022,
  short: 310001,
  long: 310002,
  same: 719023,
  done: 719021,
  taken: 719024,
  notHead: 719025,
};
const CONSORTIUM = {
  prompt: 719032,
  short: 719032,
  long: 330009,
  same: 719033,
  done: 719031,
  taken: 719034,
  notHead: 719035,
};

/** By item. */
export const renameCards: Readonly<Record<number, RenameCard | undefined>> = {
  [ItemId.CompanyRename]: {
    prompt: COMPANY.prompt,
    objection: (name) => faultOf(name, lumo.RoleData.Nick, COMPANY),
    send(wish, view, renamed) {
      const answered = (): void => {
        // Stored before the two notices go out, so that whoever reads `Nick` on hearing them finds
        // the new name.
        lumo.RoleData.Nick = wish.nick;
        notify(lumo.MenuCommand.UPDATEINFO);
        // The company's tower in the town bears its name.
        notify(lumo.MapCommand.MAP_TILE_ACTION, { act: ITileAction.REFRESH });
        lumo.MessageTip.AddMessageInfo2Tag(COMPANY.done);
      };
      const reads = (): void => lumo.RoleData.reload();
      request(ConfigProto.GReqChangeNick, { ...wish, use_num: 1 }, { answered, reads }).for(view, renamed);
    },
  },

  [ItemId.ClanRename]: {
    prompt: CLAN.prompt,
    objection(name) {
      const { ClanId, ClanName, Position } = lumo.ClanInfo;
      // Faults of the name come first: someone who is not president and types too long a name
      // reads `long`, not `notHead`. A `ClanId` of 0 counts as not heading a clan.
      return faultOf(name, ClanName, CLAN) || (ClanId && Position === ClanPosition.President ? 0 : CLAN.notHead);
    },
    send: sending(
      ConfigProto.GReqClanChangeNameCard,
      CLAN,
      (name) => (lumo.ClanInfo.ClanName = name),
      () => lumo.ClanMudule.SendClanInfo(),
    ),
  },

  [ItemId.ConsortiumRename]: {
    prompt: CONSORTIUM.prompt,
    objection(name) {
      const { ConsortiumRid, ConsortiumName } = lumo.ConsortiumData;
      const isOwner = lumo.RoleData.ConsortiumId && ConsortiumRid === lumo.RoleData.RoleID;
      // The other way round than for the clan: whoever does not own the consortium gets `notHead`,
      // and the name is not looked at.
      return isOwner ? faultOf(name, ConsortiumName ?? '', CONSORTIUM) : CONSORTIUM.notHead;
    },
    send: sending(
      ConfigProto.GReqConsortiumChangeNameCard,
      CONSORTIUM,
      (name) => (lumo.ConsortiumData.ConsortiumName = name),
      () => lumo.ConsortiumModule.GReqConsortiumInfoData(),
    ),
  },
};
