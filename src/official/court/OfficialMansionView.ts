/*
 * Shows a mansion with its holder, his remaining term, his declaration and the earlier holders.
 * onCreate looks up building and official first and closes the window if either is missing; the
 * other methods rely on both. History arrives page by page, and its first record also supplies the
 * current declaration. remember() is the one place where that declaration changes, and it keeps
 * the field, the text on screen and the first row of the history in step. A timer closes the
 * window once the holder is out of office.
 */
import { Config } from '../../core/tables/Config.ts';
import { clock } from '../../core/utils/clock.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { DutyRecord, Official } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import type { MansionRecord } from '../model/records.ts';
import { showCard } from '../people.ts';
import { PALACE, showAdditions } from './mansions.ts';
import { OfficialMansionItem, PRESENT, USUAL_DECLARATION } from './OfficialMansionItem.ts';

const TEXT = {
  level: 741157,
  termLeft: 741622,
  visit: 'official.visit',
  inspect: 741642,
  leave: 741643,
  gift: 741644,
  nobodyHome: 741645,
  additions: 741672,
};
/** A privilege card's item id is this and its rank. */
const CARDS = 9040;

/** A call on a mansion's holder: his declaration, those before him, and what the house brings. */
export class OfficialMansionView extends BasePanel<{ type: number }> {
  declare Img_Portrait: Image;
  declare Head: RoleHead;
  declare Lbl_Post: Label;
  declare Lbl_Name: Label;
  declare Lbl_Level: Label;
  declare Lbl_Clan: Label;
  declare Lbl_Term: Label;
  declare Img_Card: Image;
  declare Input_Enounce: TextInput;
  declare Lbl_Enounce: Label;
  declare Lbl_EditHint: Label;
  declare Btn_History: ComButton;
  declare Group_History: Group;
  declare Scroller_History: Scroller;
  declare List_History: List;
  declare Lbl_NoHistory: Label;
  declare Btn_Additions: ComButton;
  declare Group_Bubble: Group;
  declare Group_Additions: Group;
  declare Lbl_Gift: Label;
  declare Btn_Visit: ComButton;

  /**
   * This and `official` stay unset when onCreate gives up early, whatever their types say;
   * onrefresh checks for that.
   */
  private building!: MansionRecord;
  private official!: Official;
  private readonly history = new Collection<DutyRecord>();
  /** The declaration as the server has it, or is about to. */
  private declared = '';
  /**
   * Lets the history ask once on reaching the end, and not on each scroll event there.
   */
  private wasAtEnd = false;

  constructor(data: { type: number }) {
    super(data);
    this.initApp('Official/mansion/OfficialMansionViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { type } = this.viewData;
    const building = lumo.OfficialModule.buildings[type];
    // A type without a table row gives NaN here and does not throw.
    const official = Store.GetOfficialData(Number(Config.OfficialPrivilegeBuilding[type]?.NeedOfficial));
    // The window is still being created, so closing it is put off through later().
    if (!building || !official) return void this.later(this.closeAtEnd);
    [this.building, this.official] = [building, official];
    // The page counter lives on the module and outlasts this window. It has to be reset before
    // askForHistory reads it, or the history could begin at a later page.
    lumo.OfficialModule2.history_page = 0;
    this.hear(lumo.OfficialCommand.MANSION_REFRESH, this.onrefresh);
    this.askForHistory();
    this.setOfficialBaseData();
    this.initView();
    this.every(1000, this.updateCd);
    // The timer first fires after a second, so the term is written once by hand.
    this.showTerm();
    this.onrefresh();
    this.atEnd(() => {
      for (const group of ['PlayerHalf_Role', 'FChat', 'FNpc_json']) lumo.ImageManager.putUI(group);
    });
  }

  private setOfficialBaseData(): void {
    const { official_id, nick, company_level, clan_name, head } = this.official;
    const [{ precious_card, type }, { CompanyLevel, VipLevel }] = [this.building, lumo.RoleData];
    this.Lbl_Post.text = lumo.NetArgDecoder.OfficialHandler(official_id);
    this.Lbl_Name.text = nick;
    this.Lbl_Level.text = text(TEXT.level, company_level);
    this.Lbl_Clan.text = clan_name || text('official.noClan');
    this.Head.role = this.official;
    this.Img_Portrait.source = lumo.IconHelper.getPlayerHalf(`Role${head}`);
    // A VIP level of 0 counts as 1: company level 30 gives 30 without VIP and 120 at VIP level 4.
    this.Lbl_Gift.text = text(TEXT.gift, CompanyLevel * (VipLevel || 1));
    this.Img_Card.visible = Boolean(precious_card);
    // The remainder is the rank: card 9043 gives 3.
    if (precious_card) this.Img_Card.source = `FChat_Privilege_Title_${precious_card % CARDS}_png`;
    showAdditions(this.Group_Additions, type, TEXT.additions);
  }

  private initView(): void {
    this.List_History.rowClass = OfficialMansionItem;
    this.List_History.dataSource = this.history;
    this.listen(this.Scroller_History, Scroller.CHANGE, this.onScroll);
    // Listens on the whole page, so that a tap anywhere in it can close what lies open.
    this.listen(this, TouchEvent.TAP, this.putAway);
    this.tap(this.Btn_History, this.toggleHistory);
    this.tap(this.Btn_Additions, this.toggleBubble);
    this.tap(this.Head, () => showCard(this.official.rid));
    this.tap(this.Img_Card, () => {
      const card = { item_id: this.building.precious_card, show: true };
      lumo.EffectManager.startupEffect(lumo.IEffectType.MainRolePrivilegeCard, card);
    });
    // One button serves both purposes, and the state is read at the moment of the tap. Its label
    // follows in onrefresh.
    this.tap(this.Btn_Visit, () =>
      this.awaitsVisit ? lumo.OfficialModule2.GReqOfficialVisit(this.building) : closeWindow(this),
    );
    this.initDeclaration();
  }

  // ── Term and visit ─────────────────────────────────────────────────────────────────────────────────────────────

  private get awaitsVisit(): boolean {
    // If the list of visits is missing, the palace counts as not yet visited.
    return this.building.type === PALACE && !lumo.RoleData.visited_official?.includes(PALACE);
  }

  override onrefresh(): void {
    if (!this.building) return;
    const invitation = isMe(this.official.rid) ? TEXT.inspect : TEXT.visit;
    this.Btn_Visit.text = text(this.awaitsVisit ? invitation : TEXT.leave);
    this.Lbl_Gift.visible = this.awaitsVisit;
  }

  private updateCd(): void {
    if (Store.IsWork(this.official.unique_id)) this.showTerm();
    else this.closeAtEnd();
  }

  private showTerm(): void {
    // The store's record is preferred, since the one taken in onCreate may have grown old; that
    // one remains as a fallback.
    const { end_time } = Store.GetOfficial(this.official.unique_id) ?? this.official;
    // Cut off at zero: an end of 1000 at server time 1010 shows 0 and not -10.
    this.Lbl_Term.text = text(TEXT.termLeft, lumo.Utils.formatTime3(Math.max(0, end_time - clock.getServerTime())));
  }

  private closeAtEnd(): void {
    this.endChores();
    closeWindow(this);
    lumo.MessageTip.AddMessageError2Tag(TEXT.nobodyHome);
  }

  // ── What opens over the page ───────────────────────────────────────────────────────────────────────────────────

  private putAway({ target }: TouchEvent): void {
    const isIn = (part: Group | ComButton): boolean => part.contains(target);
    // A tap within the history leaves the bubble open as well.
    if (isIn(this.Group_History)) return;
    // The buttons are left out because they toggle their own part. If it were hidden here too, the
    // two handlers would work against each other on the same tap.
    if (!isIn(this.Btn_History)) this.Group_History.visible = false;
    if (!isIn(this.Btn_Additions)) this.Group_Bubble.visible = false;
  }

  private toggleBubble(): void {
    const bubble = this.Group_Bubble;
    bubble.visible = !bubble.visible;
    if (!bubble.visible) return;
    // Starts out transparent, then overshoots and settles at its normal size after 330 ms in all.
    bubble.alpha = 0;
    this.tween(bubble)
      .wait(50)
      .to({ alpha: 1, scaleX: 1.1, scaleY: 1.1 }, 100)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 80);
  }

  private toggleHistory(): void {
    this.Group_History.visible = !this.Group_History.visible;
    // Gives the history another chance if nothing has come so far.
    if (!this.history.length) this.askForHistory();
  }

  private onScroll(): void {
    // One pixel of tolerance: with a maximum of 500, a position of 499 already counts as the end.
    const isAtEnd = this.Scroller_History.scrollY >= this.Scroller_History.maxScrollY - 1;
    if (isAtEnd && !this.wasAtEnd) this.askForHistory();
    this.wasAtEnd = isAtEnd;
  }

  private askForHistory(): void {
    const { OfficialModule2 } = lumo;
    const asked = OfficialModule2.GReqOfficialDutyHistory(this.building.id, OfficialModule2.history_page);
    // Tied to this window, which the answer is meant for.
    asked.for(this, ({ duty_records }) => this.setOfficialHistory(duty_records));
  }

  private setOfficialHistory(page: DutyRecord[]): void {
    // After an empty page wasAtEnd stays as it is, so the player has to scroll away and back
    // before the server is asked again.
    if (!page.length) return;
    const records = [...this.history.source, ...page];
    // The first record of the first page is the holder in office. Later pages go behind it, so
    // marking it again changes nothing.
    records[0].round = PRESENT;
    this.history.source = records;
    // The list has grown, so the next arrival at its end may ask for another page.
    this.wasAtEnd = this.Lbl_NoHistory.visible = false;
    this.remember(records[0].enounce || text(USUAL_DECLARATION));
  }

  // ── The declaration ────────────────────────────────────────────────────────────────────────────────────────────

  private initDeclaration(): void {
    const input = this.Input_Enounce;
    // Must come before the call of remember() below, because showDeclaration goes by the input's
    // visibility to choose where the words go.
    input.visible = this.Lbl_EditHint.visible = isMe(this.official.rid);
    this.listen(input, TextInput.FOCUS_OUT, this.writeEndClick);
    this.remember(text(USUAL_DECLARATION));
  }

  private showDeclaration(words: string): void {
    const { visible: isWritable } = this.Input_Enounce;
    // Only one of the two carries the words; the other is emptied so that they do not lie on top
    // of each other.
    this.Lbl_Enounce.text = isWritable ? '' : words;
    this.Input_Enounce.text = isWritable ? words : '';
  }

  private remember(words: string): void {
    // Having the focus is not enough to count as writing: the text must also differ from the last
    // known declaration. Both are read before `declared` changes, or the comparison would be with
    // the new words.
    const { focused, text: written } = this.Input_Enounce;
    // The holder may have begun to write before the answer came.
    const isWriting = focused && written !== this.declared;
    this.declared = words;
    if (!isWriting) this.showDeclaration(words);
    const present = this.history.source.at(0);
    // Replaces the row with a changed copy, which tells the list to redraw it. While the history
    // is empty there is no row to change.
    if (present) this.history.replaceItemAt({ ...present, enounce: words }, 0);
  }

  private writeEndClick(): void {
    const [before, { unique_id, official_id }] = [this.declared, this.official];
    // An input left blank falls back to the previous declaration, so it cannot be erased this way.
    const words = this.Input_Enounce.text.trim() || before;
    this.showDeclaration(words);
    // Nothing is sent when the words are the same or the term has ended in the meantime.
    if (words === before || !Store.IsWork(unique_id)) return;
    // The new words are shown at once, without waiting for the server.
    this.remember(words);
    lumo.OfficialModule2.GReqOfficialUpdateEnounce(official_id, words).for(this, {
      // Set once more, because a page of history that came in between may have brought back the
      // old words.
      answered: () => this.remember(words),
      // Returns to the words from before the edit, in the history row as well.
      failed: () => this.remember(before),
    });
  }
}
