import { notify, rich, text } from '../../core/words.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { PurchaseData } from './PurchaseData.ts';
import { type LimitRow, PurchaseLimitListItem } from './PurchaseLimitListItem.ts';
import { PurchaseModule } from './PurchaseModule.ts';
import { shieldsClan } from './terms.ts';
import { centreName } from './wording.ts';

const TEXT = { oddName: 310001, again: 350177, own: 350178, noneChosen: 350180, done: 350214, shielded: 350215 };
const LONGEST_SEARCH = 25;

const tell = (key: number): void => lumo.MessageTip.AddMessageInfo2Tag(key);

/** Shuts a clan out of a centre for a while. */
export class PurchaseLimitView extends BasePanel<number> {
  declare inputName: TextInput;
  declare btnSearch: ComButton;
  declare box: ListBox<LimitRow>;
  declare btnRestrict: ComButton;

  /** The first page of all clans, to which an empty search returns. */
  private cache: LimitRow[] = [];
  /** What the list answers to; nothing for all clans. */
  private searched = '';

  constructor(private readonly centerId: number) {
    super(centerId);
    this.initApp('Purchase/PurchaseLimitSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = PurchaseLimitListItem;
    this.box.choice = { by: ({ clan_id }) => clan_id };
    this.tap(this.btnSearch, this.search);
    this.tap(this.btnRestrict, this.check);
    query(ConfigProto.PRO_REQ_CLAN_LIST, { current_num: 1 }, ({ can_create }) => {
      notify(lumo.ClanCommand.refresh_ClanListPanel);
      lumo.ClanInfo.CanCreateClan = can_create;
    }).for(this, {
      shows: ({ list }) => {
        this.cache = list.map(({ list: skill_list, ...clan }, index) => ({ ...clan, skill_list, rank_num: index + 1 }));
        if (!this.searched) this.box.items = this.cache;
      },
    });
  }

  private search(): void {
    const clan_name = this.inputName.text;
    this.searched = clan_name;
    this.box.chosen = null;
    if (!clan_name) {
      this.forgetSearch();
      this.box.items = this.cache;
      return;
    }
    if (clan_name.length > LONGEST_SEARCH) return tell(TEXT.oddName);
    request(ConfigProto.PRO_REQ_CLAN_SEARCH, { clan_name }, () => {}).for(this, {
      shows: ({ list }) => {
        if (this.searched !== clan_name) return;
        this.box.items = list.map((clan, index) => ({ ...clan, rank_num: index + 1 }));
      },
      // The window is about to say that it lacks this.
      failed: () => this.searched || queueMicrotask(() => this.forgetSearch()),
    });
  }

  private forgetSearch(): void {
    windowQuestions.forget(this, ConfigProto.PRO_REQ_CLAN_SEARCH);
  }

  private check(): void {
    const clan = this.box.chosen;
    if (!clan) return tell(TEXT.noneChosen);
    if (clan.clan_id === lumo.ClanInfo.ClanId) return tell(TEXT.own);
    const { powers = [], clans = [], yesterday_cash = 0 } = PurchaseData.GetShop(this.centerId) ?? {};
    const isIts = ({ clan_id }: { clan_id: number }): boolean => clan_id === clan.clan_id;
    if (powers.filter(isIts).some(({ cash }) => shieldsClan(cash, yesterday_cash))) return tell(TEXT.shielded);
    if (clans.some(isIts)) lumo.UpManager.dialog(text(TEXT.again), (yes) => yes && this.restrict(clan));
    else this.restrict(clan);
  }

  private restrict({ clan_id, clan_name }: LimitRow): void {
    PurchaseModule.restrict(this.centerId, clan_id).for(this, () => {
      lumo.MessageTip.AddMessageInfo(
        rich(TEXT.done, clan_name ?? '', text('purchase.aDay'), centreName(this.centerId)),
      );
      closeWindow(this);
    });
  }
}
