/*
 * Keeps what the client knows of meetings and banquets, and sends the requests that change it.
 * Everything is static, so the views share one state. The queries write the answer into the fields
 * first and notify afterwards, and a listener reads the fields, since the event carries no data.
 * Requests that change something also name, under reads, what is to be fetched again.
 */
import { freshAtLogout } from '../../../core/atLogout.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { query, request } from '../../../net/request.ts';
import type { IslandBanquet, IslandSeatReward } from '../../../net/messages.ts';

export enum SocialEventType {
  Meeting = 1,
  Dinner,
  City,
  Car,
}

/**
 * The Record type demands a name for each member, so a new type without one does not compile. The
 * texts do not follow the order of the enum: City has 726602 and Dinner 726603.
 */
const NAMES: Record<SocialEventType, number> = {
  [SocialEventType.Meeting]: 726601,
  [SocialEventType.Dinner]: 726603,
  [SocialEventType.City]: 726602,
  [SocialEventType.Car]: 726604,
};
const NONE = -1;

/** The plaza's meetings and banquets. The server does not tell what experience they bring, so it is added here. */
export class SocialEventData {
  /** Attended today. */
  static meeting_times = 0;
  /** Seconds when it was told; -1 without a banquet, and less when it is over. */
  static banquet_left_time = NONE;
  /** The same on the server's clock. */
  static banquetEndTime = 0;
  /**
   * Replaced by the answer to each joined meeting, just before the seats are told to refresh.
   */
  static meetingRewards: IslandSeatReward[] = [];
  static banquets: IslandBanquet[] = [];
  /** The position of the banquet that the player is at. */
  static join_banquet = NONE;
  /**
   * Seconds on the server's clock; the length of the banquet is added to it to find the end.
   */
  static join_time = 0;
  /**
   * How often the offer was changed; below 1 the next change is free.
   */
  static refresh_times = 0;

  /** The ticket for which seats are being picked. */
  static curTicketLevel = 0;
  static curTicketCost: { money: number; amount: number } | null = null;
  static curTicketTotalNumber = 0;
  static curTicketExp = 0;

  /**
   * Runs after the initialisers above, so the fields hold their starting values when the class is
   * handed over.
   */
  static {
    freshAtLogout(this);
    atMidnight(() => (this.meeting_times = 0));
  }

  /**
   * A missing setting counts as 0. It uses no this, so it can be passed on as a bare function, as
   * the dinner view does for the price of a change.
   */
  static setting(this: void, key: string): number {
    return Number(lumo.Config.MapDubaiSocialSystem[key]?.Value ?? 0);
  }

  static getTabLanByType(type: SocialEventType): string {
    return text(NAMES[type]);
  }

  static getViewByType(type: SocialEventType): 'SocialEventMeetingView' | 'SocialEventDinnerView' {
    // City shares the view of the meetings; Car falls to that of the banquets.
    const isMeeting = type === SocialEventType.Meeting || type === SocialEventType.City;
    return isMeeting ? 'SocialEventMeetingView' : 'SocialEventDinnerView';
  }

  static GReqIslandActivityMain() {
    return query(lumo.ConfigProto.GReqIslandActivityMain, {}, ({ meeting_times, banquet_left_time }) => {
      this.meeting_times = meeting_times;
      this.banquet_left_time = banquet_left_time ?? NONE;
      // Counted from the moment of the answer: at server time 1000 with 300 left it is 1300.
      // Without a banquet the -1 gives 999, which is already past.
      this.banquetEndTime = lumo.Utils.getServerTime() + this.banquet_left_time;
      notify(lumo.IslandsCommand.SocialEvenMainView_Refresh);
    });
  }

  /** The prizes stay out of the bag until the seats have shown them. */
  static GReqIslandJoinMeeting(level: number, seats: readonly number[], exp: number) {
    return request(
      lumo.ConfigProto.GReqIslandJoinMeeting,
      { level, seats },
      {
        hold: ['items'],
        answered: ({ rewards }) => {
          // Added only once the server has answered, with the amount that the caller worked out
          // beforehand.
          lumo.IslandsModel.hotel_exp += exp;
          this.meetingRewards = rewards;
          notify(lumo.IslandsCommand.SocialEventMeetingSeatsInfo_Refresh);
        },
        reads: () => [lumo.IslandsModel.catchUp(), this.GReqIslandActivityMain()],
      },
    );
  }

  // ── Banquets ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqIslandBanquetInfo() {
    const { GReqIslandBanquetInfo } = lumo.ConfigProto;
    return query(GReqIslandBanquetInfo, {}, ({ banquets, join_banquet, join_time, refresh_times }) => {
      this.banquets = banquets;
      // The nullish test keeps position 0, which is a real place in the offer; a plain or would
      // turn it into -1.
      this.join_banquet = join_banquet ?? NONE;
      this.join_time = join_time;
      this.refresh_times = refresh_times;
      notify(lumo.IslandsCommand.SocialEvenDinnerInfo_Refresh);
    });
  }

  static GReqIslandBanquetRefresh(): void {
    request(
      lumo.ConfigProto.GReqIslandBanquetRefresh,
      {},
      {
        answered: ({ banquets }) => {
          // Only the new banquets are taken from the answer, so the count is raised here. The
          // price of the next change depends on it.
          this.refresh_times++;
          this.banquets = banquets;
          notify(lumo.IslandsCommand.SocialEvenDinnerInfo_Refresh);
        },
        // It may have gone through, and the next change would not be free.
        reads: () => this.GReqIslandBanquetInfo(),
      },
    );
  }

  static GReqIslandBanquetJoin(position: number): void {
    const reads = (): unknown => this.GReqIslandBanquetInfo();
    request(lumo.ConfigProto.GReqIslandBanquetJoin, { join_banquet: position }, { reads });
  }

  static GReqIslandBanquetCancel(): void {
    const reads = (): unknown => this.GReqIslandBanquetInfo();
    request(lumo.ConfigProto.GReqIslandBanquetCancel, {}, { reads });
  }

  static GReqIslandBanquetReward(exp: number): void {
    const answered = (): void => {
      lumo.IslandsModel.hotel_exp += exp;
      // Fetching the banquets again brings join_banquet up to date once the reward is taken.
      this.GReqIslandBanquetInfo();
    };
    const reads = (): unknown => [lumo.IslandsModel.catchUp(), this.GReqIslandBanquetInfo()];
    request(lumo.ConfigProto.GReqIslandBanquetReward, {}, { answered, reads });
  }
}
