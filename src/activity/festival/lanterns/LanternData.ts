import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type { GResLanternInfo, GResLightLantern } from '../../../net/messages.ts';
import { request } from '../../../net/request.ts';

/** The lantern festival: matches are collected, and light one lantern after the other. */
export class LanternData {
  static LanternFestivalData: GResLanternInfo | null = null;

  static readonly clear = freshAtLogout(this);

  /** The details come as a push. */
  static getLanternInfo() {
    return lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.LanternFestival]);
  }

  static GReqLightLantern(id: number) {
    const answered = ({ status }: GResLightLantern): void => {
      // Some servers answer a success without it.
      if (status === 0) this.getLanternInfo();
      else notify(lumo.ActivityCommand.Ignite_Lantern, { lanter_id: id });
    };
    return request(ConfigProto.GReqLightLantern, { id }, { answered, reads: () => this.getLanternInfo() });
  }

  static GReqRewardLantern(id: number) {
    return request(ConfigProto.GReqRewardLantern, { id }, { reads: () => this.getLanternInfo() });
  }

  /** Whether the next lantern can be lit. */
  static LanternNotice(): boolean {
    const festival = this.LanternFestivalData;
    const next = festival?.list.at(festival.lantern_num);
    return Boolean(festival && next && festival.matches_num >= next.matches_num);
  }
}
