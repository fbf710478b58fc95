import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { BagItem } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { BagMode } from '../donation/ClanDonationBagView.ts';
import { figure } from '../economy/shown.ts';
import {
  carsInStock,
  ClanWarehouseAllotItem,
  ClanWarehouseCarItem,
  countExpiredCars,
  showFreeBays,
  type WarehouseCar,
} from './rows.ts';
import { ShelfView } from './ShelfView.ts';

const TEXT = { tooFewPoints: 300814, allotted: 300815, carTip: 305252, noCars: 305253 };
/** Lies in the warehouse, but is never handed out. */
const KEPT_ITEM = 9007;

/** The head of both pages: who gets it, and what he can afford. */
interface Recipient {
  viewData: number;
  recipient: Group;
  head: RoleHead;
  lblNick: Label;
  lblOnline: Label;
  lblPost: Label;
  lblPoints: Label;
}

function showRecipient(page: Recipient): void {
  const { ClanInfo } = lumo;
  const member = ClanInfo.GetClanUser(page.viewData);
  page.recipient.alpha = member ? 1 : 0;
  if (!member) return;
  page.head.role = member;
  page.lblNick.text = member.nick;
  page.lblOnline.text = ClanInfo.getOnline(member.online) ?? '';
  page.lblPost.text = ClanInfo.getPosition(member.position);
  page.lblPoints.text = figure(member.used_honor);
}

/** A member's card can lead here before the member list was ever fetched. */
function fetchRecipient(page: Recipient & BasePanel<number>): void {
  showRecipient(page);
  page.hear(lumo.ClanCommand.refresh_ClanMainView, () => showRecipient(page));
  if (!lumo.ClanInfo.GetClanUser(page.viewData)) lumo.ClanMudule.SendClanUserList();
}

const pointsOf = (rid: number): number => lumo.ClanInfo.GetClanUser(rid)?.used_honor ?? 0;
const askToChoose = (): void => lumo.MessageTip.AddMessageError2Tag('clanWarehouse.chooseFirst');

/** Hands items of the warehouse to one member, for his points. */
export class ClanWarehouseAllotView extends ShelfView<number> {
  declare recipient: Group;
  declare head: RoleHead;
  declare lblNick: Label;
  declare lblOnline: Label;
  declare lblPost: Label;
  declare lblPoints: Label;
  declare lblTip: Label;
  declare btnAllot: ComButton;

  constructor(rid: number) {
    super(Number(rid));
    this.initApp('ClanFunction/ClanWarehouseAllotSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand, ClanMudule } = lumo;
    this.goods.rowClass = ClanWarehouseAllotItem;
    this.goods.tiles = 3;
    this.tap(this.btnAllot, this.chooseCount);
    this.hear(ClanCommand.refresh_ClanWarehouseAllotView, this.rebuild);
    this.hear(ClanCommand.allowSucceed, () => {
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.allotted);
      this.onrefresh();
      ClanMudule.ReqClanWarehouse();
      ClanMudule.SendClanUserList();
    });
    fetchRecipient(this);
    this.rebuild();
    ClanMudule.ReqClanWarehouse();
  }

  override onrefresh(): void {
    super.onrefresh();
    showRecipient(this);
  }

  protected override lists({ item_id, number }: BagItem): boolean {
    return item_id !== KEPT_ITEM && number > 0;
  }

  private chooseCount(): void {
    const [chosen, rid] = [this.goods.chosen, this.viewData];
    if (!chosen) return askToChoose();
    const { item_id, expire_time } = chosen;
    const price = Config.Item[item_id]?.GiveNeedPoint;
    const number = Math.min(chosen.number, price ? Math.floor(pointsOf(rid) / price) : Infinity);
    if (number < 1) return lumo.MessageTip.AddMessageError2Tag(TEXT.tooFewPoints);
    notify(lumo.ClanCommand.ClanDonationBagView, {
      data: { item_id, number },
      type_id: BagMode.Allot,
      callback: (allot_num) => lumo.ClanMudule.ReqAllotItem({ rid, item_id, allot_num, expire_time }),
    });
  }
}

/** Hands a car of the warehouse to one member. */
export class ClanWarehouseAllotCarView extends BasePanel<number> {
  declare recipient: Group;
  declare head: RoleHead;
  declare lblNick: Label;
  declare lblOnline: Label;
  declare lblPost: Label;
  declare lblPoints: Label;
  declare lblTip: Label;
  declare goods: ListBox<WarehouseCar>;
  declare freeBays: Group;
  declare btnAllot: ComButton;

  private chosenId = 0;

  constructor(rid: number) {
    super(Number(rid));
    this.initApp('ClanFunction/ClanWarehouseAllotCarSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblTip.text = text(TEXT.carTip);
    this.goods.empty = text(TEXT.noCars);
    this.goods.rowClass = ClanWarehouseCarItem;
    this.goods.onItemTap(({ id }) => {
      this.chosenId = id;
      this.onrefresh();
    });
    this.tap(this.btnAllot, this.allot);
    this.hear(lumo.ClanCommand.refresh_ClanWarehouseAllotCarView, this.onrefresh);
    this.refreshOnChange(countExpiredCars);
    fetchRecipient(this);
    lumo.ClanMudule.CarClanOpenReq();
  }

  override onrefresh(): void {
    const cars = carsInStock()?.map((car) => ({ ...car, isCheck: car.id === this.chosenId }));
    this.goods.items = cars ?? null;
    showFreeBays(this.freeBays, cars?.length);
    showRecipient(this);
  }

  private allot(): void {
    const { ClanMudule, MessageTip } = lumo;
    const [car, rid] = [this.goods.items.find(({ isCheck }) => isCheck), this.viewData];
    if (!car) return askToChoose();
    const price = Config.Car[car.car_id].GiveNeedPoint;
    if (pointsOf(rid) < price) return MessageTip.AddMessageError2Tag(TEXT.tooFewPoints);
    const answered = (): void => {
      MessageTip.AddMessageInfo2Tag(TEXT.allotted);
      lumo.ClanInfo.spendPoints(rid, price);
      ClanMudule.CarClanOpenReq();
    };
    const reads = () => [ClanMudule.CarClanOpenReq(), ClanMudule.SendClanInfo()];
    request(ConfigProto.GReqCarClanAllot, { id: car.id, rid }, { answered, reads });
  }
}
