/*
 * Lists the cars that may be given to the clan and sends a gift at a tap. The panel does not build
 * its list on opening: it asks for the carport and waits for refresh_ClanCarDonationView, which
 * runs rebuild. rebuild filters the cars and picks the row class, and a row hands its car to
 * donate. After the answer donate updates the clan's figures and asks for the carport again.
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
import type { CarportCar } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { showAward, timeLeft } from '../economy/shown.ts';
import { INTRO_SAMPLE } from './ClanGoldDonationView.ts';

/**
 * cars is a base to which the car id is added: car 12 is named by text 119512.
 */
const TEXT = { intro: 321302, honour: 321304, addition: 305201, donated: 321381, donatedPlain: 321383, cars: 119500 };

/** Gives cars of the carport to the clan. */
export class ClanCarDonationView extends BasePanel {
  declare imgGifts: Image;
  declare lblIntro: Label;
  declare linkTitle: Group;
  declare goods: ListBox<CarportCar>;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanDrawingDonationSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // ClanDrawingDonationView uses the same skin, so picture, intro and empty text are set in
    // code.
    this.imgGifts.source = 'FClanEconomy_Keys_png';
    this.lblIntro.text = text(TEXT.intro, INTRO_SAMPLE);
    this.goods.empty = text('clanDonation.noCars');
    this.tap(this.linkTitle, () => notify(lumo.ClanCommand.HeadUpgradeView), { spring: true });
    this.hear(lumo.ClanCommand.refresh_ClanCarDonationView, this.rebuild);
    lumo.RoleModule.CarportOpenReq();
  }

  private rebuild(): void {
    const now = lumo.Utils.getServerTime();
    // Cars without a table row are left out, and so is one whose expiry equals the server's time.
    const cars = lumo.RoleData.CarData.filter(
      ({ car_id, receive_type, expiry_time }) =>
        Config.Car[car_id]?.IsDonateClan === 1 && receive_type !== 1 && expiry_time > now,
    );
    // Chosen at each rebuild, as the number of cars can change between one and several.
    this.goods.rowClass = cars.length === 1 ? LoneCarDonationItem : ClanCarDonationItem;
    this.goods.items = cars;
  }
}

export class ClanCarDonationItem extends ListItemRenderer<CarportCar> {
  declare imgCar: Image;
  declare lblName: Label;
  declare lblHonour: Label;
  declare lblAddition: Label;
  declare lblTime: Label;
  declare btnDonate: ComButton;

  constructor(skin = 'ClanCarDonationItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Handlers are set once and read data at the tap, so a row given another car acts for that
    // one.
    this.tap(this.imgCar, () => this.data && showAward(this.data.car_id, ActivityRewardType.Car));
    this.tap(this.btnDonate, () => this.data && donate(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { car_id, expiry_time } = this.data;
    // The table row is certain to exist here, because rebuild let through only cars that have one.
    const { ClanHonor, Addition } = Config.Car[car_id];
    this.imgCar.source = lumo.IconHelper.getCarIcon(car_id);
    this.lblName.text = text(TEXT.cars + car_id);
    this.lblHonour.text = `${text(TEXT.honour)}+${ClanHonor}`;
    // Rounded down: an Addition of 125 shows 12.
    this.lblAddition.text = text(TEXT.addition, Math.floor(Addition / 10));
    timeLeft(this.lblTime, expiry_time, 'down');
  }
}

/** The only car has the page to itself. */
export class LoneCarDonationItem extends ClanCarDonationItem {
  constructor() {
    super('LoneCarDonationSkin');
  }
}

function donate({ id, car_id }: CarportCar): void {
  const { ClanGivePoint, ClanHonor } = Config.Car[car_id];
  const answered = (): void => {
    lumo.ClanInfo.earnPoints(ClanGivePoint);
    lumo.ClanInfo.Honor += ClanHonor;
    // A car with ClanHonor 0 gets the plain message without a number.
    lumo.MessageTip.AddMessageInfo(ClanHonor ? rich(TEXT.donated, ClanGivePoint) : text(TEXT.donatedPlain));
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.clanHonor);
    lumo.RoleModule.CarportOpenReq();
  };
  const reads = () => [lumo.RoleModule.CarportOpenReq(), lumo.ClanMudule.SendClanInfo()];
  // id names the single car, while car_id only finds its table row. The request is not bound to a
  // panel.
  request(ConfigProto.GReqCarClanDonate, { id }, { answered, reads });
}
