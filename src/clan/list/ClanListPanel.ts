import { notify } from '../../core/words.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { ClanListEntry } from '../model/records.ts';

const NAME_TOO_LONG = 310002;
const LONGEST_SEARCH = 25;
/** The next page is asked for when the end is so near. */
const NEAR_END = 200;

export interface ClanListRow {
  rank: number;
  item: ClanListEntry;
}

/** All clans, page by page, or those that a search has found. */
export class ClanListPanel extends BasePanel {
  static readonly NAME = 'ClanListPanel';

  declare input: TextInput;
  declare btnSearch: ComButton;
  declare btnCreate: ComButton;
  declare clans: ListBox<ClanListRow>;

  /** The last page that has come. */
  m_iPageNum = 0;
  /** The list shows what a search has found. */
  isSearch = false;
  /** Whether an emptied field asks for all clans again. */
  private searched = false;
  m_bIsEnd = false;
  m_iPreCount = 0;
  m_pClanList: ClanListRow[] = [];
  private isAsking = false;
  /** What the player wished for while an answer was still to come: that one would spoil the new list. */
  private wish: (() => void) | null = null;

  constructor() {
    super();
    this.initApp('clan/ClanListPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand } = lumo;
    this.hear(ClanCommand.refresh_ClanListPanel, this.showClans);
    this.tap(this.btnSearch, this.search);
    this.tap(this.btnCreate, () => notify(ClanCommand.CreateClanPanel));
    this.listen(this.input, TextInput.ENTER, this.search);
    this.listen(this.input, TextInput.CHANGE, () => !this.input.text && this.searched && this.inTurn(this.startOver));
    this.listen(this.clans.scroller, Scroller.CHANGE_END, this.fetchNearEnd);
    this.clans.onItemTap(({ item }) =>
      notify(ClanCommand.RoleClanInfoPanel, { clanId: item.clan_id, skill_list: item.list }),
    );
    this.onrefresh();
    this.startOver();
  }

  override onrefresh(): void {
    this.btnCreate.visible = !lumo.ClanInfo.ClanId;
  }

  private inTurn(deed: () => void): void {
    if (this.isAsking) this.wish = deed;
    else deed.call(this);
  }

  private awaitAnswer(asked: ReturnType<typeof lumo.ClanMudule.SendGReqClanSearch>, answered: () => void): void {
    this.isAsking = true;
    asked.for(this, {
      free: () => {
        this.isAsking = false;
        this.later(this.goOn);
      },
      answered: () => {
        answered();
        // A page that does not fill the box leaves nothing to scroll.
        this.later(this.fetchNearEnd);
      },
    });
  }

  private goOn(): void {
    const { wish } = this;
    this.wish = null;
    wish?.call(this);
  }

  private startOver(): void {
    windowQuestions.forget(this, ConfigProto.PRO_REQ_CLAN_SEARCH);
    lumo.ClanInfo.ClanList = [];
    lumo.ClanMudule.ReceivedClanListNum = this.m_iPageNum = this.m_iPreCount = 0;
    lumo.ClanMudule.IsClanListBottom = this.m_bIsEnd = this.isSearch = this.searched = false;
    this.clans.scroller.scrollY = 0;
    this.fetchPage();
  }

  private fetchNearEnd(): void {
    const { scrollY, maxScrollY } = this.clans.scroller;
    const isOver = this.isSearch || this.m_bIsEnd || lumo.ClanMudule.IsClanListBottom;
    const isAsking = this.isAsking || isWaiting(ConfigProto.PRO_REQ_CLAN_LIST);
    if (!isOver && !isAsking && maxScrollY - scrollY <= NEAR_END) this.fetchPage();
  }

  private fetchPage(): void {
    const page = this.m_iPageNum + 1;
    this.awaitAnswer(lumo.ClanMudule.GetClanList(page), () => (this.m_iPageNum = page));
  }

  private search(): void {
    const name = this.input.text.trim();
    if (name.length > LONGEST_SEARCH) return lumo.MessageTip.AddMessageInfo2Tag(NAME_TOO_LONG);
    if (!name) return;
    this.inTurn(() => {
      this.searched = true;
      this.awaitAnswer(lumo.ClanMudule.SendGReqClanSearch(name), () => {
        this.isSearch = true;
        this.clans.scroller.scrollY = 0;
      });
    });
  }

  private showClans(): void {
    const { ClanList } = lumo.ClanInfo;
    this.m_bIsEnd = ClanList.length === this.m_iPreCount;
    this.m_iPreCount = ClanList.length;
    ClanList.sort((a, b) => b.level - a.level || b.num_people - a.num_people);
    this.clans.items = this.m_pClanList = ClanList.map((item, index) => ({ rank: index + 1, item }));
    this.onrefresh();
  }
}
