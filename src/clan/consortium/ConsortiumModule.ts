/*
 * Sends the requests about consortiums and keeps what comes back in static fields. An answer about
 * the player's own consortium goes through store(), which replaces the record, mirrors it into
 * ConsortiumData and tells the views by notify(). Requests that alter something bring callbacks:
 * `change` writes ahead of the answer and returns its own undoing, `answered` holds what follows
 * success, and `reads` names what to fetch again. Views hold no copy of the record; they ask here
 * when a message arrives.
 */
import { freshAtLogout } from '../../core/atLogout.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResConsortiumInfo, GResConsortiumName, GResCreateConsortium, GResJoin } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { ConsortiumData } from './ConsortiumData.ts';
import { type ConsortiumMember, type ConsortiumRecord, levelRow, memberOf, recordOf } from './records.ts';
import { ConsortiumAdmission, ConsortiumEvent } from './terms.ts';

const TEXT = {
  founded: 331052,
  applied: 331081,
  closed: 331082,
  invited: 331086,
  upgraded: 331092,
  expelled: 331205,
  donated: 331381,
};
/** The mailbox's word for yes. On the wire it is 0. */
const ACCEPT = 1;

const tell = (key: number): void => lumo.MessageTip.AddMessageInfo2Tag(key);

/** The consortium's requests, its record and its members. */
export class ConsortiumModule {
  /**
   * Null until an answer is stored. A record with level 0 counts as having no consortium when
   * openIfWanted() chooses the page.
   */
  static consortium_data: ConsortiumRecord | null = null;
  /**
   * Null while no list is held for the present consortium, which is different from an empty list:
   * freeSeats() in the applications view then falls back on MemberCount.
   */
  static consortium_member: ConsortiumMember[] | null = null;
  /** The last one that was looked up by its id. Looking makes nobody a member. */
  static looked_up: ConsortiumRecord | null = null;
  /** The next answer about the player's own consortium opens it. */
  static open_view = false;

  static {
    // Static parts run from top to bottom, so the fields above already have their starting values
    // when the class is handed over here.
    freshAtLogout(this);
  }

  static GetConsortiumData(): ConsortiumRecord | null {
    return this.consortium_data;
  }

  static GetConsortiumMember(): ConsortiumMember[] | null {
    return this.consortium_member;
  }

  static isJoinConsotium(): boolean {
    return ConsortiumData.ConsortiumId > 0;
  }

  /**
   * Opens nothing by itself. The flag waits for the answer, so the choice between MAIN and INIT
   * rests on a fresh record. Calling twice before the answer still opens one page, because the
   * first answer lowers the flag.
   */
  static OpenConsortium(): void {
    this.open_view = true;
    this.GReqConsortiumInfoData();
  }

  // ── The record ─────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqConsortiumInfoData() {
    return request(
      ConfigProto.GReqConsortiumInfo,
      {},
      {
        // Storing and opening are separate steps, and openIfWanted() reads the record that store()
        // writes.
        shows: (answer) => this.store(answer),
        answered: () => this.openIfWanted(),
        // Left standing after a failure, the flag would let a later answer, such as the one read
        // after a donation, open the page unasked.
        failed: () => (this.open_view = false),
      },
    );
  }

  static GResConsortiumInfoData(answer: GResConsortiumInfo): void {
    this.store(answer);
    this.openIfWanted();
  }

  private static openIfWanted(): void {
    const { ConsortiumCommand } = lumo;
    if (!this.open_view) return;
    // Lowered before the message goes out, so whatever the listeners set off finds the wish
    // already fulfilled.
    this.open_view = false;
    if (this.consortium_data?.level) notify(ConsortiumCommand.MAIN);
    else notify(ConsortiumCommand.INIT);
  }

  private static store(answer: GResConsortiumInfo): void {
    const { ConsortiumCommand } = lumo;
    const record = recordOf(answer);
    // Those were the members of another.
    if (record.consortium_id !== this.consortium_data?.consortium_id) this.consortium_member = null;
    // The comparison above needs the old id, so the new record takes its place after it.
    this.consortium_data = record;
    // ConsortiumData is a second copy of these figures. GResConsortiumUp() and
    // GReqConsortiumMember() write single ones of them too, so a change to a figure here has to be
    // followed there.
    ConsortiumData.ConsortiumId = record.consortium_id;
    ConsortiumData.ConsortiumRid = answer.rid;
    ConsortiumData.ConsortiumName = record.consortium_name;
    ConsortiumData.ConsortiumNick = record.nick;
    ConsortiumData.ConsortiumLevel = record.level;
    ConsortiumData.ConsortiumGoldStorage = record.storage;
    ConsortiumData.ConsortiumVerifyType = answer.verify_type;
    ConsortiumData.MemberCount = record.member_count;
    ConsortiumData.Head = record.head;
    ConsortiumData.head_url = answer.head_url;
    ConsortiumData.hanger_id = answer.hanger_id;
    // With level 0 both copies have been overwritten, but no view is asked to redraw itself.
    if (!record.level) return;
    notify(ConsortiumCommand.MAIN_REFRESH);
    notify(ConsortiumCommand.PRESENT_REFRESH);
    notify(ConsortiumCommand.JOIN_REFRESH);
  }

  static GReqConsortiumInfoByID(id: number) {
    // Emptied before asking, so that during the wait, or after a failure, nobody takes the
    // previous consortium for this one.
    this.looked_up = null;
    return query(ConfigProto.GReqConsortiumInfo, { consortium_id: id }, (answer) => {
      this.looked_up = recordOf(answer);
      // An answer with level 0 is kept in looked_up without being announced.
      if (this.looked_up.level > 0) notify(lumo.ConsortiumCommand.JOIN_REFRESH);
    });
  }

  // ── Founding and growing ───────────────────────────────────────────────────────────────────────────────────────

  static GReqConsortiumName() {
    const answered = ({ consortium_name }: GResConsortiumName): void =>
      notify(lumo.ConsortiumCommand.RANDOM_NAME, consortium_name ?? '');
    // Asked again over a new line, it would take the place of what has been typed since.
    return request(ConfigProto.GReqConsortiumName, {}, { answered });
  }

  static GReqCreateConsortiumData(name: string) {
    const answered = (answer: GResCreateConsortium): void => this.GResCreateConsortiumData(answer);
    // Who has one by now, whatever was heard of it, is taken there.
    const reads = (): void =>
      this.GReqConsortiumInfoData().for({}, ({ level }) => {
        // No level means that nothing was founded: the form is not told to close, and the player
        // can try again.
        if (!level) return;
        notify(lumo.ConsortiumCommand.CREATE_CLOSE);
        notify(lumo.ConsortiumCommand.MAIN);
      });
    return request(ConfigProto.GReqCreateConsortium, { consortium_name: name }, { answered, reads });
  }

  /**
   * The id decides whether the founding counts: without one nothing is paid and no success is
   * shown. The record is requested and the task checked in either case.
   */
  static GResCreateConsortiumData({ consortium_id }: GResCreateConsortium): void {
    if (consortium_id) {
      // Founding costs the NeedSilver of the row for level 1. The play test sees 2,000 silver go.
      lumo.MoneyManager.MoneySub(MoneyTypeConfig.MTC_SILVER, levelRow(1)!.NeedSilver, MoneyEvent.ConsortiumCreate);
      notify(lumo.ConsortiumCommand.CREATE_CLOSE);
    }
    this.OpenConsortium();
    lumo.MainTaskModule.CurrCheckKeyType(lumo.TaskKey.consortiumLevel);
    if (consortium_id) lumo.EffectManager.showCommonTextEffect(text(TEXT.founded));
  }

  /**
   * When the answer arrives, GResConsortiumUp() works out the new figures by itself; `reads` can
   * replace them with the server's.
   */
  static GReqConsortiumUpData() {
    return request(
      ConfigProto.GReqConsortiumUp,
      {},
      { answered: () => this.GResConsortiumUp(), reads: () => this.GReqConsortiumInfoData() },
    );
  }

  static GResConsortiumUp(): void {
    const record = this.consortium_data;
    if (!record) return;
    // The level has to rise before the price is looked up, since a level's row holds the price of
    // reaching it. With 4,500 in storage and a price of 4,000 for level 2, level 1 becomes 2 and
    // 500 remain.
    ConsortiumData.ConsortiumLevel = ++record.level;
    // Writes the record and ConsortiumData in one go. A level without a row costs nothing.
    ConsortiumData.ConsortiumGoldStorage = record.storage -= levelRow(record.level)?.NeedSilver ?? 0;
    notify(lumo.ConsortiumCommand.MAIN_REFRESH);
    lumo.EffectManager.showCommonTextEffect(text(TEXT.upgraded));
  }

  // ── Donations and gifts ────────────────────────────────────────────────────────────────────────────────────────

  static GReqGoldDonation(silver: number) {
    return request(
      ConfigProto.GReqDonation,
      { silver },
      {
        // The silver stands in the storage before the answer comes; the function that book()
        // returns takes it out again.
        change: () => this.book({ storage: silver }),
        answered() {
          tell(TEXT.donated);
          notify(lumo.ConsortiumCommand.LOG_REFRESH);
        },
        reads: () => this.GReqConsortiumInfoData(),
      },
    );
  }

  static GReqGivingPersonalCashData(rid: number, amount: number) {
    return request(
      ConfigProto.GReqGivingPersonalCash,
      { rid, personal_cash: amount },
      {
        // Lowers the remaining allowance ahead of the answer, so the gift page can work out its
        // new maximum without waiting.
        change: () => this.book({ given: amount }),
        answered: () => notify(lumo.ConsortiumCommand.PRESENT_REFRESH),
        reads: () => this.GReqConsortiumInfoData(),
      },
    );
  }

  /** Writes into the record ahead of the answer. Undoing leaves a newer record alone, which tells the truth already. */
  private static book({ storage = 0, given = 0 }): () => void {
    // Captured once for writing and undoing. After store() has put in another object, the undoing
    // still changes this old one, which nobody reads from the module any more.
    const record = this.consortium_data;
    const write = (sign: number): void => {
      // Before the first answer there is no record; booking and undoing then do nothing.
      if (!record) return;
      record.storage += sign * storage;
      // A gift of 300 takes trade_limit from 200 to 500 and remain_limit from 800 to 500. With
      // sign -1 both return to where they were.
      record.trade_limit += sign * given;
      record.remain_limit -= sign * given;
    };
    write(1);
    return () => write(-1);
  }

  static GReqGivingItemsData(rid: number, item_id: number, expire_time: number, number: number) {
    return request(ConfigProto.GReqGivingItems, { rid, item_id, expire_time, number }, () => {});
  }

  /**
   * The query is returned as well, so a page can take the list through it instead of listening for
   * LOG_REFRESH, as the gift page does.
   */
  static GReqConsortiumLogList_1() {
    return askForLog(ConsortiumEvent.Donation);
  }

  static GReqConsortiumLogList_2() {
    return askForLog(ConsortiumEvent.Gift);
  }

  // ── Members ────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqConsortiumMember() {
    return query(ConfigProto.GReqMemberList, {}, ({ list }) => {
      // List and count are both written before either message goes out, because the listeners work
      // out the free seats from them.
      this.consortium_member = list.map(memberOf);
      ConsortiumData.MemberCount = list.length;
      notify(lumo.ConsortiumCommand.MAIN_REFRESH);
      notify(lumo.ConsortiumCommand.MEMBER_REFRESH);
    });
  }

  static GReqConsortiumInvitationData(rid: number | string) {
    return request(ConfigProto.GReqConsortiumInvitation, { rid: Number(rid) }, () => tell(TEXT.invited));
  }

  static GReqInvitationReplyData(consortiumId: number | string, choice: number) {
    // A choice of 1 is sent as result 0, any other choice as 1.
    const reply = { consortium_id: Number(consortiumId), result: choice === ACCEPT ? 0 : 1 };
    const answered = (): void => {
      // A player who is known to have a consortium is not led to its page.
      if (!ConsortiumData.ConsortiumId) this.OpenConsortium();
    };
    return request(ConfigProto.GReqInvitationReply, reply, { answered, reads: () => this.GReqConsortiumInfoData() });
  }

  static GReqJoin(id: number) {
    // The request can succeed without making a member: Joined opens the consortium, Applied and
    // Closed merely say so, and any other type passes silently.
    const answered = ({ type }: GResJoin): void => {
      if (type === ConsortiumAdmission.Joined) this.OpenConsortium();
      else if (type === ConsortiumAdmission.Applied) tell(TEXT.applied);
      else if (type === ConsortiumAdmission.Closed) tell(TEXT.closed);
    };
    const reads = () => this.GReqConsortiumInfoData();
    return request(ConfigProto.GReqJoin, { consortium_id: id }, { answered, reads });
  }

  static GReqVerifyList() {
    // The applications are not kept here; they travel with the message, and the view that hears it
    // owns them.
    return query(ConfigProto.GReqVerifyList, {}, ({ list }) => notify(lumo.ConsortiumCommand.VERIFY_REFRESH, list));
  }

  static GReqVerifyCourse(rids: number[], accept: boolean) {
    // Accepting moves people from one list to the other, so both are read again. The two answers
    // arrive separately, each with its own message.
    const reads = () => [this.GReqVerifyList(), this.GReqConsortiumMember()];
    return request(ConfigProto.GReqVerifyCourse, { result: accept, rids }, { reads });
  }

  static GReqSetVerify(type: number) {
    return request(
      ConfigProto.GReqSetVerify,
      { type },
      {
        change() {
          // The old type is remembered before it is overwritten, and the returned function puts it
          // back. Until then the settings already show the new choice.
          const before = ConsortiumData.ConsortiumVerifyType;
          ConsortiumData.ConsortiumVerifyType = type;
          return () => (ConsortiumData.ConsortiumVerifyType = before);
        },
        toldBy: [ConfigProto.GReqConsortiumInfo],
        answered() {},
        reads: () => this.GReqConsortiumInfoData(),
      },
    );
  }

  static GReqConsortiumKickOutMember(rid: number | string, nick: string) {
    const reads = () => this.GReqConsortiumMember();
    const answered = (): void => {
      lumo.MessageTip.AddMessageInfo(rich(TEXT.expelled, nick));
      // The answer is not used for the new list, so the members are requested after success too.
      // That refreshes the count and the open page.
      reads();
    };
    return request(ConfigProto.GReqConsortiumKickOutMember, { rid: Number(rid) }, { answered, reads });
  }

  static GReqExit() {
    // Empties ConsortiumData; the record in consortium_data is replaced when store() runs on the
    // next answer.
    const answered = (): void => ConsortiumData.clear();
    return request(ConfigProto.GReqExit, {}, { answered, reads: () => this.GReqConsortiumInfoData() });
  }
}

/**
 * Asks for one kind of log and sends the list along with LOG_REFRESH. GReqGoldDonation() sends the
 * same message without a list, so a listener has to cope with both.
 */
function askForLog(event: ConsortiumEvent) {
  return query(ConfigProto.GReqConsortiumLogList, { event }, ({ list }) =>
    notify(lumo.ConsortiumCommand.LOG_REFRESH, list),
  );
}
