/*
 * Compares the hotel's row in MapDubaiHotel with the row of the next level, and offers the upgrade
 * between them. onrefresh redraws the whole panel from IslandsModel, on creation and whenever
 * MyIslandCenterView_Refresh is heard. upgrade checks the silver and sends the request, but
 * changes no level itself; the new one shows with a later refresh. That there is no next row is
 * what marks the top level throughout.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { figure, markup, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import { green, percent } from '../wording.ts';

const TEXT = { hotel: 726100, bonuses: 726107, team: 726109, guests: 726110, land: 726112 };

/**
 * Taking the type from the table lets the compiler check the column names that list is given.
 */
type Level = Row<'MapDubaiHotel'>;

/** An island that was opened with permits may not have its hotel yet. */
const NO_HOTEL: Level = {
  HotelLevel: 0,
  NeedExperience: 0,
  NeedSilver: 0,
  PopulationAddition: 0,
  ManagementTeamAddition: 0,
  BuyLandLimit: 0,
};

/**
 * Gives nothing for a level that the table does not have; both callers depend on that.
 */
const levelRow = (HotelLevel: number) => lumo.GameConfig.selectOne('MapDubaiHotel', { HotelLevel });

/** The hotel's level, what it brings, and the way to the next. */
export class DubaiHotelView extends BasePanel {
  declare front: Image;
  declare lblName: Label;
  declare lblTeam: Label;
  declare lblGuests: Label;
  declare lblLand: Label;
  declare bonuses: UpgradeCom;
  declare experience: Meter;
  declare lblHint: Label;
  declare lblTop: Label;
  declare btnUpgrade: ComButton;

  constructor() {
    super();
    this.initApp('sceneOper/island/DubaiHotelView');
  }

  override onCreate(): void {
    super.onCreate();
    this.bonuses.setTitle(text(TEXT.bonuses));
    this.tap(this.btnUpgrade, this.upgrade);
    this.hear(lumo.IslandsCommand.MyIslandCenterView_Refresh, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { hotelLevel, hotel_exp } = lumo.IslandsModel;
    // Without a row for the current level the zeros of NO_HOTEL are used, so the rises shown below
    // are the next level's full values.
    const [now, next] = [levelRow(hotelLevel) ?? NO_HOTEL, levelRow(hotelLevel + 1)];
    this.lblName.text = `${text(TEXT.hotel)} Lv ${hotelLevel}`;
    this.lblTeam.text = percent(now.ManagementTeamAddition);
    this.lblGuests.text = String(now.PopulationAddition);
    this.lblLand.text = `${lumo.SceneData.GetBlockCountWithMap(lumo.AppConfig.MAP_ISLAND)}/${now.BuyLandLimit}`;

    // Adds one line to the bonuses: with 10 now and 14 at the next level it reads 10 + 4, and at
    // the top just 10.
    const list = (sign: string, key: number, column: keyof Level, write: (value: number) => string = String): void => {
      const rise = next ? markup` + ${green(write(next[column] - now[column]))}` : '';
      this.bonuses.appendEff(rich(key, markup`${write(now[column])}${rise}`)).setPicture(sign, 36);
    };
    // appendEff adds to what is there, so without this a refresh would repeat the three lines.
    this.bonuses.clearItems();
    list('FHotel_Team_png', TEXT.team, 'ManagementTeamAddition', percent);
    list('FHotel_Guests_png', TEXT.guests, 'PopulationAddition');
    list('FHotel_Land_png', TEXT.land, 'BuyLandLimit');

    // At the top both numbers are the last level's need, which leaves the meter full.
    const [have, need] = next ? [hotel_exp, next.NeedExperience] : [now.NeedExperience, now.NeedExperience];
    this.experience.progress = [have, need];
    this.experience.figure.text = [have, need].map(figure).join(' / ');
    // The button with its hint and the label for the top level take turns: exactly one side is
    // visible.
    this.btnUpgrade.visible = this.lblHint.visible = Boolean(next);
    this.lblTop.visible = !next;
    this.front.source = next ? 'FHotelFront_Day_png' : 'FHotelFront_Gala_png';
    this.btnUpgrade.price = next ? { money: MoneyTypeConfig.MTC_SILVER, amount: next.NeedSilver } : null;
  }

  /** Whether the experience is enough is the server's to say. */
  private upgrade(): void {
    const { IslandsModel, MoneyManager } = lumo;
    // Looked up again at the tap, so the price belongs to the level held now and not to the one
    // last drawn.
    const next = levelRow(IslandsModel.hotelLevel + 1);
    if (!next) return;
    // The request is sent from the callback, so it waits for the check of the silver.
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, next.NeedSilver, MoneyEvent.PokerRestart, () =>
      IslandsModel.GReqUpgradeDubaiHotel(),
    );
  }
}
