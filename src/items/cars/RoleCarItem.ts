/*
 * Draws one place of the carport, either free or taken by a car, and handles the taps on it. A
 * free place leads to the car auction; a taken one offers to give the car up or to make it the
 * exclusive one, each after a question. The tap handlers are set once and read the item's data
 * when tapped, so they act on the car shown at that moment.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CarportCar } from '../../net/messages.ts';

const TEXT = { addition: 118301, left: 118302, free: 118303, forEver: 118305, choose: 118310, abandon: 118382 };
const NAME = { luxury: 0xf7e08e, plain: 0x8ce0ff };
const OUTLINE = { exclusive: 0x0d223c, other: 0x3f4f61 };

/**
 * Without a car the place is free.
 */
export interface CarSlot {
  car?: CarportCar;
}

/**
 * Compares the id of the single car, not its kind, so of two alike only one can be exclusive.
 */
const isExclusive = ({ id }: CarportCar): boolean => id === lumo.RoleData.RoleDetail?.exclusive_car_id;

function timeLeft({ expiry_time }: CarportCar): string {
  if (expiry_time === lumo.AppConfig.TIME_FOREVER) return text(TEXT.forEver);
  // A car past its time shows zero and not a negative time.
  return lumo.TimeUtil.FormatTime2(Math.max(0, expiry_time - lumo.Utils.getServerTime()));
}

/** A place in the carport. */
export class RoleCarItem extends ListItemRenderer<CarSlot> {
  declare Bg: Image;
  declare NameLabel: Label;
  declare CarImg: Image;
  declare AdditionLabel: Label;
  declare TimeLabel: Label;
  declare BroadcastLabel: Label;
  declare AddBtn: Image;
  declare CloseBtn: Group;
  declare SpecialCarButton: Group;
  declare imgSpecial: Image;
  declare lblSpecial: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleCarItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Both parts lead to the auction, but only while the place is free.
    for (const part of [this.Bg, this.AddBtn]) this.tap(part, () => this.data?.car || notify(lumo.CarCommand.CAR_OPEN));
    this.tap(this.CloseBtn, () => this.data?.car && abandon(this.data.car), { spring: true });
    this.tap(this.SpecialCarButton, () => this.data?.car && choose(this.data.car), { spring: true });
  }

  protected override dataChanged(): void {
    const car = this.data?.car;
    const kind = car && lumo.Config.Car[car.car_id];
    for (const part of [this.CarImg, this.AdditionLabel, this.CloseBtn, this.SpecialCarButton]) part.visible = !!car;
    // A taken place must not catch taps with its background.
    this.AddBtn.visible = this.Bg.touchEnabled = !car;
    this.BroadcastLabel.visible = kind?.AllServerBroadcast === 1;
    this.Bg.source = car ? 'FMainRole_CarBg1_png' : 'FMainRole_CarBg2_png';
    this.NameLabel.text = car ? lumo.IconHelper.getCarName(car.car_id) : text(TEXT.free);
    this.NameLabel.textColor = kind?.Luxury ? NAME.luxury : NAME.plain;
    // Stays for a free place, since the method returns before a time is written.
    this.TimeLabel.text = '-----';
    if (!car) return;
    const showTime = (): unknown => (this.TimeLabel.text = text(TEXT.left) + timeLeft(car));
    // Written at once, as the timer's first tick is a second away.
    showTime();
    this.every(1000, showTime);
    this.CarImg.source = lumo.IconHelper.getCarIcon(car.car_id);
    // Tenths of a percent become whole percents, rounded down: 85 shows as 8%.
    this.AdditionLabel.text = `${text(TEXT.addition)}${Math.floor((kind?.Addition ?? 0) / 10)}%`;
    this.imgSpecial.source = isExclusive(car) ? 'FMainRole_SpecialCar_png' : 'FMainRole_SpecialCar_Gray_png';
    this.lblSpecial.strokeColor = isExclusive(car) ? OUTLINE.exclusive : OUTLINE.other;
  }
}

function abandon(car: CarportCar): void {
  // The time left is that of the tap and stands still while the question is open.
  const question = rich(TEXT.abandon, lumo.IconHelper.getCarName(car.car_id), timeLeft(car));
  lumo.UpManager.dialog(question, (agreed) => agreed && lumo.RoleModule.CarAbandonReq(car.id));
}

function choose(car: CarportCar): void {
  // Nothing to ask, as the car is already the chosen one.
  if (isExclusive(car)) return;
  lumo.UpManager.dialog(
    rich(TEXT.choose, lumo.IconHelper.getCarName(car.car_id)),
    (agreed) => agreed && lumo.RoleModule.CarSetExclusive(car.id, () => notify(lumo.RoleCommand.ROLE_CARINFO_REFRESH)),
  );
}
