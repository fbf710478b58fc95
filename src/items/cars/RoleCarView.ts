/*
 * Shows the carport with a row for each place, the shop bonus of its cars against the caps, the
 * next level with its two prices, and the lucky car. Everything is worked out from RoleData and
 * Config in onrefresh, which runs at creation, on ROLE_CARINFO_REFRESH and when the number of
 * valid cars changes. The upgrade buttons share one path: question, money check, then the request.
 * The view keeps no state of its own, so a refresh may come at any time.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { toggleTip } from '../toggleTip.ts';
import type { CarSlot } from './RoleCarItem.ts';

const TEXT = {
  cars: 502406,
  luxuryCars: 502413,
  upgradeOffer: 118304,
  ownsLucky: 118307,
  bidForLucky: 118308,
  upgradeQuestion: 118313,
  topLevel: 118381,
  goldPrompt: 119580,
  building: 119599,
};
/** The rows of `BuildingShopAddition` that cap ordinary and luxury cars. */
const CAPS = [406, 413];

const level = (): number => lumo.RoleData.RoleDetail?.carport_level ?? 0;
/**
 * A level that the table does not know has no places.
 */
const places = (): number => lumo.Config.CarportLevel[level()]?.MaxPackingNum ?? 0;
/**
 * Measured against the server's clock at each call, so a car drops out by the mere passing of
 * time.
 */
const carsInForce = () => lumo.RoleData.CarData.filter((car) => car.expiry_time > lumo.Utils.getServerTime());
/**
 * Undefined at the top level, which is how the callers recognise it.
 */
const nextLevel = () => lumo.Config.CarportLevel[level() + 1];

/** The carport: its cars and free places, what they add to the shops, and its next level. */
export class RoleCarView extends BasePanel {
  declare CarGroup: ListBox<CarSlot>;
  declare CapacityLabel: Rich;
  declare SilverBtn: ComButton;
  declare GoldBtn: ComButton;
  declare AdditionLabel0: Label;
  declare AdditionLabel: Label;
  declare lbl_bestText: Label;
  declare lbl_bestAddition: Label;
  declare imgLuckyCar: Image;
  declare LuckyCarInfo: Label;
  declare LuckyCarName: Label;
  declare HasLuckyCar: Label;
  declare TipsButton: Image;
  declare LuckyCarTips: Group;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleCarViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.AdditionLabel0.text = `${text(TEXT.cars)}:`;
    this.lbl_bestText.text = `${text(TEXT.luxuryCars)}:`;
    toggleTip(this, this.TipsButton, this.LuckyCarTips);
    this.tap(this.SilverBtn, () => offerUpgrade(false));
    this.tap(this.GoldBtn, () => offerUpgrade(true));
    this.tap(this.HasLuckyCar, () => notify(lumo.CarCommand.CAR_OPEN));
    this.hear(lumo.RoleCommand.ROLE_CARINFO_REFRESH, () => this.onrefresh());
    // A car can run out without any command being sent, so the count of valid cars is watched too.
    this.refreshOnChange(() => carsInForce().length);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { RoleData, Config } = lumo;
    const cars = carsInForce();
    // There is a row for each place, not for each car: two cars in three places give two taken
    // rows and a free one, because at() yields undefined past the end.
    this.CarGroup.items = Array.from({ length: places() }, (_, n) => ({ car: cars.at(n) }));
    // The index serves twice, as the type asked of RoleData and as the position in CAPS: 0 for
    // ordinary cars, 1 for luxury ones. The caps are in tenths of a percent, so a Max of 500 reads
    // 50%, while the bonus is shown as it comes.
    [this.AdditionLabel, this.lbl_bestAddition].forEach((label, luxury) => {
      label.text = `${RoleData.GetCarAdditionByType(luxury)}%/${(Config.BuildingShopAddition[CAPS[luxury]]?.Max ?? 0) / 10}%`;
    });
    this.showUpgrade();
    this.showLuckyCar();
  }

  private showUpgrade(): void {
    const next = nextLevel();
    // At the top level both buttons are dead and lose their prices.
    this.SilverBtn.disabled = this.GoldBtn.disabled = !next;
    this.SilverBtn.price = next ? { money: MoneyTypeConfig.MTC_SILVER, amount: next.UpgradeNeedSilver } : null;
    this.GoldBtn.price = next ? { money: MoneyTypeConfig.MTC_GOLD, amount: next.UpgradeNeedGold } : null;
    const { Utils } = lumo;
    const price = (icon: string, amount: number) => [markup(icon), Utils.ConvertNumberCommon(amount, 0, false)];
    // The offer ends with the places gained, not the new total: from 3 to 5 it says 2.
    this.CapacityLabel.text = next
      ? rich(
          TEXT.upgradeOffer,
          ...price(Utils.getRichSilver(), next.UpgradeNeedSilver),
          ...price(Utils.getRichGold(), next.UpgradeNeedGold),
          next.MaxPackingNum - places(),
        )
      : rich(TEXT.topLevel);
  }

  private showLuckyCar(): void {
    const lucky = lumo.RoleData.LuckyCarId;
    const isOwned = lumo.RoleModule.checkHasLuckyCar();
    // Without a lucky car both the picture and the name are emptied, so nothing of an earlier one
    // remains.
    this.imgLuckyCar.source = lucky ? lumo.IconHelper.getCarIcon(lucky) : '';
    this.LuckyCarName.text = lucky ? lumo.IconHelper.getCarName(lucky) : '';
    this.HasLuckyCar.text = text(isOwned ? TEXT.ownsLucky : TEXT.bidForLucky);
    this.HasLuckyCar.textColor = isOwned ? colours.met : colours.gold;
    // The label acts as a link to the auction only while the car is still to be won.
    this.HasLuckyCar.underline = this.HasLuckyCar.touchEnabled = !isOwned;
  }
}

/**
 * Asks before upgrading, and checks the money only after the player agrees.
 */
function offerUpgrade(inGold: boolean): void {
  const { Utils, MessageTip } = lumo;
  // Looked up at the tap, so the question and the check use the same level and price.
  const next = nextLevel();
  if (!next) return MessageTip.AddMessageInfo2Tag(TEXT.topLevel);
  // Currency, cost, reason and icon are chosen together so that they cannot get mixed.
  const [money, cost, reason, icon] = inGold
    ? [MoneyTypeConfig.MTC_GOLD, next.UpgradeNeedGold, MoneyEvent.CarportUpGold, Utils.getRichGold()]
    : [MoneyTypeConfig.MTC_SILVER, next.UpgradeNeedSilver, MoneyEvent.CarportUpSilver, Utils.getRichSilver()];
  // Handed to the money check as its follow-up, so the notice and the request wait for it.
  const build = (): void => {
    MessageTip.AddMessageInfo2Tag(TEXT.building);
    lumo.RoleModule.CarportUpReq(inGold ? 1 : 2);
  };
  lumo.UpManager.dialog(
    rich(TEXT.upgradeQuestion, markup(icon), Utils.ConvertNumberCommon(cost), next.MaxPackingNum - places()),
    (agreed) =>
      agreed && lumo.MoneyManager.MoneyCheck(money, cost, reason, build, rich(TEXT.goldPrompt, markup(icon), cost)),
  );
}
