/*
 * Loads the clan's office holders, adds up the welfare they bring and ranks them, then notifies
 * `refresh_ClanOfficialWelfare`. Drawing the welfare relies on the list loaded before, and hands
 * the same loading method to its request so that the figures can be read anew.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanOfficialEntry } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { drawsWelfare } from '../economy/formulas.ts';

const NOBODY_DRAWS = 322782;
/** Sorts behind every office. */
const NO_POWER = 999;

type ClanOfficial = ClanOfficialEntry & { officialPower: number };

/** The members who hold an office, and the welfare that the clan draws for them. */
export class ClanOfficialData {
  static ClanOfficialList: ClanOfficial[] = [];
  static canGetAward = 0;
  static WelfareCd = 0;

  static {
    freshAtLogout(this);
  }

  /** The silver that one member's office adds to the welfare. */
  static contributionOf({ official_id, company_level }: ClanOfficialEntry): number {
    // An office without a row in `Config.Official` adds nothing.
    return (Config.Official[official_id]?.ClanBenifitRatio ?? 0) * company_level;
  }

  static getClanOfficialList() {
    return query(ConfigProto.GReqClanOfficialList, {}, ({ list, official_welfare_cd }) => {
      this.canGetAward = list.reduce((sum, member) => sum + this.contributionOf(member), 0);
      // The lowest `officialPower` comes first, then the lowest `clan_position`, then the highest
      // `company_level`. The records are copied, so the reply's own list keeps its order.
      this.ClanOfficialList = list
        .map((member) => ({ ...member, officialPower: Config.Official[member.official_id]?.OfficialPower ?? NO_POWER }))
        .sort(
          (a, b) =>
            a.officialPower - b.officialPower || a.clan_position - b.clan_position || b.company_level - a.company_level,
        );
      this.WelfareCd = official_welfare_cd;
      notify(lumo.ClanCommand.refresh_ClanOfficialWelfare);
    });
  }

  static getClanOfficialAware(): void {
    // An empty list, as before the first load, also ends here with the message, and no request
    // goes out.
    if (!this.ClanOfficialList.some(drawsWelfare)) return lumo.MessageTip.AddMessageInfo2Tag(NOBODY_DRAWS);
    request(ConfigProto.GReqClanOfficialAware, {}, { reads: () => this.getClanOfficialList() });
  }
}
