/*
 * Lists the running banquets and offers a search by host and a way to give one. The list is
 * requested on opening and on each refresh; the answer arrives through the refresh command, upon
 * which `showAll` works out fill rate and time left, sorts and hands the rows on. A search filters
 * the banquets already held without asking the server again. Both ways end in `updateData`, which
 * also decides whether the create button shows.
 */
import { whereabouts } from '../../core/whereabouts.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data, type ListedBanquet } from '../FamousBanquetData.ts';

const TEXT = { search: 725112, prompt: 725113 };
const LONGEST_NAME = 12;

/** Tonight's banquets on all servers, with the way to give one. */
export class FamousBanquetInviteView extends BasePanel {
  declare searchLabel: TextInput;
  declare m_pSearchBtn: ComButton;
  declare m_itemList: ListBox<ListedBanquet>;
  declare lblEmpty: Label;
  declare img_create: Group;

  /** What the player has searched for last. */
  private isSought = (_: ListedBanquet): boolean => true;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetInviteViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.searchLabel.prompt = text(TEXT.prompt);
    this.searchLabel.maxChars = LONGEST_NAME;
    this.m_pSearchBtn.text = text(TEXT.search);
    // Hidden until the first list is shown, when `updateData` decides by `join_id`.
    this.img_create.visible = false;
    this.tap(this.m_pSearchBtn, this.onSearchClick);
    this.tap(this.img_create, this.onCreateClick, { spring: true });
    // Listening starts before the request goes out, so its answer cannot be missed.
    this.hear(Command.FamousBanquetInviteView_Refresh, this.showAll);
    Data.GReqBanquetList();
  }

  override onrefresh(): void {
    Data.GReqBanquetList();
  }

  /** The player's own first, then whoever has the most room. */
  private showAll(): void {
    const now = lumo.Utils.getServerTime();
    // Both figures are written into the shared records, where `byRoom` and the rows read them. A
    // type without a table row counts as lasting 0.
    for (const banquet of Data.banquets) {
      banquet.join_rate = banquet.member_num / banquet.member_max;
      banquet.remain_time = banquet.create_time + (lumo.Config.PartyType[banquet.type]?.TimeLimit ?? 0) - now;
    }
    const isOwn = ({ id }: ListedBanquet): boolean => id === Data.join_id;
    // `filter` makes a new array, so sorting it leaves the order of `Data.banquets` alone.
    const others = Data.banquets.filter((one) => !isOwn(one)).sort(byRoom);
    const all = [...Data.banquets.filter(isOwn), ...others];
    // The last search is kept only while `isRenewing` holds; otherwise the whole list appears.
    this.updateData(whereabouts.isRenewing ? all.filter(this.isSought) : all);
  }

  updateData(banquets: readonly ListedBanquet[]): void {
    this.img_create.visible = Data.join_id <= 0;
    this.m_itemList.items = banquets;
  }

  private onSearchClick(): void {
    const name = this.searchLabel.text.trim();
    // A blank search matches each host, which brings the full list back.
    this.isSought = ({ host_name }) => (host_name ?? '').includes(name);
    this.updateData(Data.banquets.filter(this.isSought));
  }

  private onCreateClick(): void {
    if (!Data.isOpen()) lumo.MessageTip.AddMessageInfo2Tag('banquet.closed');
    else if (Data.join_id > 0) lumo.MessageTip.AddMessageInfo2Tag('banquet.already');
    else notify(Command.FamousBanquetCreateView);
  }
}

/**
 * Emptiest first: 3 of 10 comes before 5 of 10. At equal rates, such as 4 of 8 and 5 of 10, the
 * higher type leads, then the one that ends sooner, then the lower host id, so the order does not
 * waver between refreshes.
 */
function byRoom(a: ListedBanquet, b: ListedBanquet): number {
  const rates = (a.join_rate ?? 0) - (b.join_rate ?? 0);
  return rates || b.type - a.type || (a.remain_time ?? 0) - (b.remain_time ?? 0) || a.host_rid - b.host_rid;
}
