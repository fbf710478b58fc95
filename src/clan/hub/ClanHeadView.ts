/*
 * Lets a new emblem be picked from a list, previews it large, and requests the change, free or for
 * gold. A tap in the list alters just the preview; the clan keeps its emblem until the request is
 * answered. The number of changes already made decides between free and paid, both for the line of
 * text and on confirming.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { markup, rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { clanSetting } from '../model/clanSetting.ts';

const TEXT = { free: 300522, costs: 300523, same: 300524, changed: 300525 };
/**
 * Emblems are numbered from 1 to 9 while list positions run from 0 to 8, hence the plus and minus
 * one below.
 */
const EMBLEMS = 9;

/** The president chooses the clan's emblem. */
export class ClanHeadView extends BasePanel {
  /** The chosen one, as large as it is shown in the clan's hall. */
  declare imgEmblem: Image;
  declare lblName: Label;
  declare emblems: ListBox<number>;
  declare lblCost: Rich;
  declare btnSure: ComButton;

  constructor() {
    super();
    this.initApp('clan/ClanHeadViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.emblems.items = Array.from({ length: EMBLEMS }, (_, n) => n + 1);
    this.emblems.list.selectedIndex = lumo.ClanInfo.ClanHead - 1;
    this.emblems.onItemTap((emblem) => this.show(emblem));
    this.lblName.text = lumo.ClanInfo.ClanName;
    this.show(lumo.ClanInfo.ClanHead);
    this.tap(this.btnSure, this.confirm);
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.onrefresh);
    this.onrefresh();
  }

  /**
   * Redraws the cost alone, so clan news that arrives while the player is choosing does not reset
   * the choice.
   */
  override onrefresh(): void {
    const gold = lumo.Utils.getRichGold2Cost(MoneyEvent.ChangeHead, this.price);
    this.lblCost.text =
      this.freeChanges > 0
        ? rich(TEXT.free, markup`<color=#209D0f>${this.freeChanges}</color>`)
        : rich(TEXT.costs, markup(gold), this.price);
  }

  private show(emblem: number): void {
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(emblem);
  }

  /**
   * Can fall below zero: 3 free changes and 5 made give -2. That is why it is compared with `> 0`
   * and not tested for being non-zero.
   */
  private get freeChanges(): number {
    return clanSetting('Icon_Change_Free_Times') - lumo.ClanInfo.ChangeHeadNum;
  }

  private get price(): number {
    return clanSetting('Icon_Change_Need_Gold');
  }

  private confirm(): void {
    const { ClanInfo, MessageTip, MoneyManager } = lumo;
    const head_id = this.emblems.list.selectedIndex + 1;
    // With nothing selected the index is -1, which gives 0 and is turned away with the same
    // message as the present emblem.
    if (head_id < 1 || head_id === ClanInfo.ClanHead) return MessageTip.AddMessageError2Tag(TEXT.same);
    const answered = (): void => {
      ClanInfo.ClanHead = head_id;
      // Counted locally too, so that `freeChanges` is right before the clan information has been
      // read again.
      ClanInfo.ChangeHeadNum++;
      MessageTip.AddMessageInfo2Tag(TEXT.changed);
    };
    const reads = () => lumo.ClanMudule.SendClanInfo();
    const change = (): void =>
      request(ConfigProto.GReqChangeClanHead, { head_id }, { answered, reads }).for(this, () => closeWindow(this));
    // A free change is sent at once; a paid one is handed to the gold check as its continuation.
    if (this.freeChanges > 0) change();
    else MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, this.price, MoneyEvent.ChangeHead, change);
  }
}
