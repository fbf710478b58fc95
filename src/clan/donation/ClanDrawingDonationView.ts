/*
 * Lists the bag's items that may be given to the clan and donates a single piece per tap. rebuild
 * filters what BagData already holds, so the list is filled on opening; it runs again after a
 * donation, when the bag changes and on onrefresh. Its result also goes to rebuildInTime of
 * ExpiringList. A row's button leads to donateOne, which needs no panel to finish its work.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { BagItem } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ExpiringList } from '../economy/ExpiringList.ts';
import { showAward, timeLeft } from '../economy/shown.ts';
import { INTRO_SAMPLE } from './ClanGoldDonationView.ts';

/**
 * items is a base for item names: item 205 is text 900205.
 */
const TEXT = { intro: 321202, nothing: 300812, honour: 321204, donated: 321281, items: 900000 };

/** Gives drawings and other items of the bag to the clan, one at a time. */
export class ClanDrawingDonationView extends ExpiringList {
  declare imgGifts: Image;
  declare lblIntro: Label;
  declare linkTitle: Group;
  declare goods: ListBox<BagItem>;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanDrawingDonationSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The skin is shared with ClanCarDonationView, which is why these parts are filled in code.
    this.imgGifts.source = 'FClanEconomy_Warehouse_png';
    this.lblIntro.text = text(TEXT.intro, INTRO_SAMPLE);
    this.goods.empty = text(TEXT.nothing);
    this.goods.rowClass = ClanGoodsItem;
    this.goods.tiles = 3;
    this.tap(this.linkTitle, () => notify(lumo.ClanCommand.HeadUpgradeView), { spring: true });
    this.hear(lumo.ClanCommand.refresh_ClanDrawingDonationView, this.rebuild);
    // What was given may leave the bag only after the answer.
    this.hear(lumo.BagCommand.REFRESH_LIST, this.rebuild);
    this.rebuild();
  }

  override onrefresh(): void {
    this.rebuild();
  }

  /**
   * ExpiringList declares this method too, so its name must stay the same in both classes.
   */
  protected override rebuild(): void {
    const now = lumo.Utils.getServerTime();
    // Items without a table row drop out through the optional access, and so does one whose time
    // equals now.
    this.goods.items = lumo.BagData.prop_list.filter(
      ({ item_id, is_clan, expire_time }) =>
        Config.Item[item_id]?.IsDonateClan === 1 && is_clan !== 1 && expire_time > now,
    );
    this.rebuildInTime(this.goods.items);
  }
}

export class ClanGoodsItem extends ListItemRenderer<BagItem> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblCount: Label;
  declare lblHonour: Label;
  declare lblTime: Label;
  declare btnDonate: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanGoodsItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // data is read at the tap rather than when the handler is set, so a reused row acts for the
    // item it shows now.
    this.tap(this.icon, () => this.data && showAward(this.data.item_id, ActivityRewardType.Item));
    this.tap(this.btnDonate, () => this.data && donateOne(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, number, expire_time } = this.data;
    this.icon.setItemId(item_id);
    this.lblCount.text = `×${number}`;
    this.lblName.text = text(TEXT.items + item_id);
    // No check for a missing table row is needed, as rebuild lists only items that have one.
    this.lblHonour.text = `${text(TEXT.honour)}+${Config.Item[item_id].ClanHonor}`;
    timeLeft(this.lblTime, expire_time, 'up');
  }
}

function donateOne({ item_id, expire_time }: BagItem): void {
  const { ClanGivePoint, ClanHonor } = Config.Item[item_id];
  // The table values hold for one piece and are added as they are, since the number sent is 1.
  const answered = (): void => {
    lumo.ClanInfo.earnPoints(ClanGivePoint);
    lumo.ClanInfo.Honor += ClanHonor;
    lumo.MessageTip.AddMessageInfo(rich(TEXT.donated, ClanGivePoint));
    lumo.ClanMudule.ReqClanWarehouse();
    notify(lumo.ClanCommand.refresh_ClanDrawingDonationView);
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.clanHonor);
  };
  const reads = () => [lumo.ClanMudule.ReqClanWarehouse(), lumo.ClanMudule.SendClanInfo()];
  // The stack is named by item_id and expire_time together; no id of its own goes along.
  request(ConfigProto.GReqClanDrawingsDonate, { item_id, number: 1, expire_time }, { pays: true, answered, reads });
}
