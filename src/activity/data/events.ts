import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type {
  GResBuildingAdvertisement,
  GResLanternInfo,
  GResLightLantern,
  GResPresellActivity,
  GResSendWorldRichTopRewardInfo,
} from '../../net/messages.ts';
import { request, send } from '../../net/request.ts';
import type { ServerRewardEntry } from '../awards/rewardEntries.ts';
import { noted } from './noted.ts';

/** Per mille of the price. */
const FULL_PRICE = 1000;

export const freshEvents = () => ({
  presellData: null as GResPresellActivity | null,
  BuildingAdvertisementData: null as GResBuildingAdvertisement | null,
  LanternFestivalData: null as GResLanternInfo | null,
  NewYearCountDownRewards: [] as ServerRewardEntry[],
  LoginRedPackNotice: false,
  StaffDiscount: {} as Record<number, { type: number; rate: number } | undefined>,
  /** Both are red dots until their panel is opened. */
  StaffDiscountNotice: true,
  HallowmasNotice: true,
  /** By the kind of ranking: of today, of yesterday, of all days. */
  RichRankingAwardInfo: {} as Record<number, GResSendWorldRichTopRewardInfo | undefined>,
});

function askRichRewards(type: number, told: 'RichRankingsView_Refresh' | 'RichRankingsTotleView_Refresh') {
  return request(
    ConfigProto.GReqSendWorldRichTopRewardInfo,
    { type },
    {
      again: true,
      answered: (info) => {
        lumo.ActivityData.RichRankingAwardInfo[type] = info;
        notify(lumo.ActivityCommand[told]);
      },
    },
  );
}

/** The share of `ActivityData` for single events. */
export const events = {
  ...freshEvents(),

  // ── Discounts on staff ──

  /** Calls back as soon as the discounts are known; those that run are asked for once. */
  GReqStaffDiscount(callback: () => void, target?: unknown): void {
    const running = lumo.LanternAndLoverData.DiscountList;
    const now = lumo.Utils.getServerTime();
    const isKnown = Object.keys(this.StaffDiscount).length > 0;
    for (const [type, record] of Object.entries(running)) {
      if (!record || record.end_date > now || !this.StaffDiscount[Number(type)]) continue;
      delete running[Number(type)];
      delete this.StaffDiscount[Number(type)];
    }
    if (isKnown) return callback.call(target);
    const told = (): void => callback.call(target);
    this.loadStaffDiscount().for({}, { answered: told, failed: told });
  },

  loadStaffDiscount() {
    return request(ConfigProto.GReqStaffDiscount, {}, ({ body }) => {
      const reduced = body.filter(({ rate }) => rate !== FULL_PRICE);
      this.StaffDiscount = Object.fromEntries(reduced.map((one) => [one.type, one]));
    });
  },

  isClickedDiscount(): boolean {
    return this.StaffDiscountNotice;
  },

  isClickedHallowmas(): boolean {
    return this.HallowmasNotice;
  },

  // ── Meetings in the city ──

  GReqExpelGhost: (hit_times: number) => request(ConfigProto.GReqExpelGhost, { hit_times }),

  GResExpelGhost(answer: unknown): void {
    notify(lumo.ActivityCommand.HallowmasGhostReward, answer);
  },

  GReqMeetTheWitchReward(meet_time: number) {
    return request(ConfigProto.GReqMeetTheWitchReward, { meet_time }, (answer) => this.GResExpelGhost(answer));
  },

  GReqMeetGodOfWealthReward(meet_time: number) {
    return request(ConfigProto.GReqMeetGodOfWealthReward, { meet_time }, (answer) =>
      notify(lumo.ActivityCommand.MeetGodOfWealthReward, answer),
    );
  },

  // ── Promotions ──

  GReqSuperFootballFestivalReward: (form: {
    qq_number: number;
    call_number: number;
    sex_number: number;
    city: string;
  }) =>
    request(
      ConfigProto.GReqSuperFootballFestivalReward,
      form,
      noted(Type.FootBallInfo, () => {}),
    ),

  GReqJonGiftReward: () =>
    request(
      ConfigProto.GReqJonGiftReward,
      {},
      noted(Type.JonSendGift, () => {}),
    ),
  GReqJonGiftLeave: () => send(ConfigProto.GReqJonGiftLeave, {}),

  // ── The lantern festival ──

  /** The details come as a push. */
  getLanternInfo() {
    return lumo.ActivityData.getActivityDetailedInfo([Type.LanternFestival]);
  },

  GReqLightLantern(id: number) {
    const answered = ({ status }: GResLightLantern): void => {
      // Some servers answer a success without it.
      if (status === 0) this.getLanternInfo();
      else notify(lumo.ActivityCommand.Ignite_Lantern, { lanter_id: id });
    };
    return request(ConfigProto.GReqLightLantern, { id }, { answered, reads: () => this.getLanternInfo() });
  },

  GReqRewardLantern(id: number) {
    return request(ConfigProto.GReqRewardLantern, { id }, { reads: () => this.getLanternInfo() });
  },

  /** Whether the next lantern can be lit. */
  LanternNotice(): boolean {
    const festival = this.LanternFestivalData;
    const next = festival?.list.at(festival.lantern_num);
    return Boolean(festival && next && festival.matches_num >= next.matches_num);
  },

  // ── The ranking of the world's wealth ──

  GReqSendWorldRichTopRewardInfo: (type: number) => askRichRewards(type, 'RichRankingsView_Refresh'),
  GReqSendWorldRichTopRewardInfo1: (type: number) => askRichRewards(type, 'RichRankingsTotleView_Refresh'),

  GReqSendWorldRichTop(type: number) {
    return request(ConfigProto.GReqSendWorldRichTop, { type }, ({ list }) => {
      lumo.RichRankingsData.RichTodayList[type] = list;
      notify(lumo.ActivityCommand.RichToday_refresh);
    });
  },

  // ── Gifts that come by themselves, and a young server's rankings ──

  getCountDownReward: () => request(ConfigProto.GReqCountDownReward),
  getLoginRedpackReward: () => request(ConfigProto.GReqLoginGiftReward),

  GReqNewServerRank(type: number) {
    return request(ConfigProto.GReqNewServerRank, { type }, (ranking) =>
      notify(lumo.ActivityCommand.NewServerRankRefresh, ranking),
    );
  },

  /** Whether a red packet waits on the map that is visited. */
  GetRedPacketOpen(): boolean {
    const packet = lumo.ActivityData.RedPacketData;
    return packet !== null && packet.end_date > lumo.Utils.getServerTime() && lumo.SceneData.visitState;
  },
};
