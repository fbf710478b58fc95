/*
 * Lists the applications and accepts or refuses all ticked ones together. The ticks live in
 * verify_list, which is replaced by new copies at each change instead of being altered. After a
 * decision ConsortiumModule reads the applications and the members again, and their messages lead
 * to showList() and showSeats(). The first list arrives with as many ticks as there are free
 * seats.
 */
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumApplicant } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ConsortiumData } from './ConsortiumData.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { ConsortiumSettingView } from './ConsortiumSettingView.ts';
import { ConsortiumVerifyItem, type ListedApplicant } from './ConsortiumVerifyItem.ts';
import { levelRow } from './records.ts';

const [NOBODY, FULL] = [303007, 31011];
const ACCEPTING = { noneTicked: 331584, done: 331582 };
const REFUSING = { noneTicked: 331585, done: 331583 };
/** The settings grow out of their button. */
const SETTINGS_AT = { x: 120, y: 820, anchorX: 115, anchorY: 230 };

const tell = (key: number): void => lumo.MessageTip.AddMessageInfo2Tag(key);

/**
 * Seats of the present level less the members. Without a record or a row there are 0 seats. While
 * no member list is held, the count in ConsortiumData stands in for its length.
 */
function freeSeats(): number {
  const seats = levelRow(ConsortiumModule.GetConsortiumData()?.level ?? 0)?.MemberNum ?? 0;
  return seats - (ConsortiumModule.GetConsortiumMember()?.length ?? ConsortiumData.MemberCount);
}

/** The applications, accepted or refused by the handful. */
export class ConsortiumVerifyView extends BasePanel {
  declare lblSeats: Label;
  declare box: ListBox<ListedApplicant>;
  declare btnSetting: ComButton;
  declare btnAll: ComButton;
  declare btnRefuse: ComButton;
  declare btnAccept: ComButton;

  readonly settingView = Object.assign(new ConsortiumSettingView(), SETTINGS_AT);
  verify_list: ListedApplicant[] = [];
  /** Only the first list comes with ticks. Who is still on a later one keeps his. */
  first_open = true;
  /** The player has ticked for himself, and nobody has been accepted or refused since. */
  private hasTicked = false;

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumVerifySkin');
  }

  /**
   * Tells the base class that making the page anew would throw away ticks set by hand. Ticks given
   * by showList() do not count, as they can be given again.
   */
  override get losesWhenRemade(): boolean {
    return this.hasTicked;
  }

  get IsFull(): boolean {
    return freeSeats() === 0;
  }

  override onCreate(): void {
    super.onCreate();
    const { ConsortiumCommand } = lumo;
    this.addChild(this.settingView);
    this.box.rowClass = ConsortiumVerifyItem;
    // Comparing the tick with "is this the tapped one" turns it over for that row and leaves the
    // rest: true against true gives false, false against true gives true, and against false each
    // keeps its value.
    this.box.onItemTap(({ rid }) => this.tick((one) => one.is_check !== (one.rid === rid)));
    this.tap(this.btnSetting, () => this.settingView.toggle());
    this.tap(this.btnAll, this.tickAll);
    // A grey accept button says that there is nobody. Refusing has no such test, so on an empty
    // list decide() answers that none is ticked.
    this.tap(this.btnAccept, () => (this.btnAccept.gray ? tell(NOBODY) : this.decide(true)));
    this.tap(this.btnRefuse, () => this.decide(false));
    this.hear(ConsortiumCommand.VERIFY_REFRESH, this.showList);
    // After a decision the members come later than the applications.
    for (const news of [ConsortiumCommand.MEMBER_REFRESH, ConsortiumCommand.MAIN_REFRESH])
      this.hear(news, this.showSeats);
    this.showSeats();
    // Asked last, when the listeners above are in place.
    ConsortiumModule.GReqVerifyList();
  }

  private showSeats(): void {
    this.lblSeats.text = Math.max(0, freeSeats());
  }

  private showList(list: readonly ConsortiumApplicant[]): void {
    // With 2 free seats and 4 applicants the first list is ticked true, true, false, false. On
    // later lists this is 0, so no place is ticked for its position.
    const ticks = this.first_open ? freeSeats() : 0;
    this.first_open = false;
    // Remembered by id, since an applicant's place shifts when those before him are gone.
    const ticked = new Set(this.verify_list.filter(({ is_check }) => is_check).map(({ rid }) => rid));
    const isTicked = ({ rid }: ConsortiumApplicant, place: number): boolean => place < ticks || ticked.has(rid);
    this.box.items = this.verify_list = list.map((one, place) => ({ ...one, is_check: isTicked(one, place) }));
    this.btnAll.gray = this.btnAccept.gray = this.btnRefuse.gray = !list.length;
  }

  /**
   * Takes a rule for the whole list, so a tap on one row and the button for all share one way.
   * Both count as ticking by hand.
   */
  private tick(isTicked: (applicant: ListedApplicant) => boolean): void {
    this.hasTicked = true;
    this.box.items = this.verify_list = this.verify_list.map((one) => ({ ...one, is_check: isTicked(one) }));
  }

  private tickAll(): void {
    if (this.btnAll.gray) return tell(NOBODY);
    // One missing tick is enough to tick everybody; when all have one, all are cleared.
    const lacksOne = this.verify_list.some(({ is_check }) => !is_check);
    this.tick(() => lacksOne);
  }

  private decide(accept: boolean): void {
    const words = accept ? ACCEPTING : REFUSING;
    const rids = this.verify_list.filter(({ is_check }) => is_check).map(({ rid }) => rid);
    if (!rids.length) return tell(words.noneTicked);
    // Free seats matter for accepting alone. This comes after the test for ticks, so with none
    // ticked the player hears of that first, even when the consortium is full.
    if (accept && this.IsFull) return tell(FULL);
    ConsortiumModule.GReqVerifyCourse(rids, accept).for(this, () => {
      // Lowered on success alone: after a refusal the ticks still stand and are still worth
      // keeping.
      this.hasTicked = false;
      // Counts the ids that were sent, because verify_list may have been replaced by the time the
      // answer comes.
      lumo.MessageTip.AddMessageInfo(text(words.done, rids.length));
    });
  }
}
