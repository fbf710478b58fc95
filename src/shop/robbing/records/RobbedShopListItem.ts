/*
 * Draws one running robbing as a row of a list and opens the shop concerned when the row is
 * tapped. Wording, meter colour and scene depend on the shared flag RobbedModule.isRobbedView, so
 * the flag has to be right before a row gets its data. A tap leaves the shop's particulars in
 * lumo.ShopData.OPEN_SITUATION_DATA and then sends a command that carries nothing itself. The
 * second class is the same row with a scene picture and a skin of its own.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { Config } from '../../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { PlacedRobbing } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';

const TEXT = { level: 508583, place: 508584 };
const HELD = { company: 508585, customers: 508587, bar: 'green', scene: 'FLuring_Won_png' } as const;
const ROBBED = { company: 508586, customers: 508588, bar: 'red', scene: 'FLuring_Lost_png' } as const;

/**
 * Read at each use and not once at load, because both lists share this module and the flag changes
 * between them.
 */
const sideOf = () => (RobbedModule.isRobbedView ? HELD : ROBBED);

export class RobbedShopListItem extends ListItemRenderer<PlacedRobbing> {
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblPlace: Label;
  declare lblCompany: Label;
  declare lblCustomers: Rich;
  declare timeLeft: Meter;

  constructor(skin = 'RobbedShopListItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('Robbed', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.openShop);
    this.tap(this.lblPlace, (event) => {
      // The label lies inside the row, so without this the same tap would go on to openShop as
      // well.
      event.stopPropagation();
      if (this.data) lumo.Utils.jumpArea(this.data.map_type, this.data.y, this.data.x, this.data.server_id ?? 0);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { ConfigBuildingShop, IconHelper, Utils } = lumo;
    const { building_type, level, name, map_type, server_id, x, y, nick, population, end_time } = this.data;
    const side = sideOf();
    const place = rich(TEXT.place, IconHelper.getAreaName(map_type, server_id ?? 0), x, y);
    this.imgIcon.source = IconHelper.getBuildingIcon(building_type);
    this.lblName.text = `${text(TEXT.level, level)} ${name || text(ConfigBuildingShop.GetShopTypeLanguageID(building_type))}`;
    Utils.setRichLabel(this.lblPlace, String(markup`<u>${markup(place)}</u>`));
    Object.assign(this.lblCompany, { visible: Boolean(nick), text: text(side.company, nick) });
    // A population of 0 still shows, since the test is for a number; a missing one hides the line.
    Object.assign(this.lblCustomers, {
      visible: typeof population === 'number',
      text: rich(side.customers, population),
    });

    // With end_time 1000 and server time 940, 60 remain; at 1005 the difference is -5, and the
    // figure is formatted from 0 instead.
    const left = end_time - Utils.getServerTime();
    const progress = [left, Number(Config.CompanySystem.Pr_Attack_Effect_Cd.Value)];
    Object.assign(this.timeLeft, { visible: Boolean(end_time), colour: side.bar, progress });
    this.timeLeft.figure.text = lumo.TimeUtil.FormatTime5(Math.max(0, left), 2);
  }

  private openShop(): void {
    if (!this.data) return;
    const { building_id, rid, map_type, x, y, server_id } = this.data;
    lumo.UpManager.close(false);
    lumo.ShopData.OPEN_SITUATION_DATA = {
      building_id,
      show_street: false,
      rid,
      map_type,
      x,
      y,
      server_id: server_id ?? 0,
    };
    notify(lumo.ShopCommand.SITUATION_VIEW);
  }
}

/** The only robbing has the page to itself, and shows what goes on. */
export class LoneRobbedShopItem extends RobbedShopListItem {
  declare imgScene: Image;

  constructor() {
    super('LoneRobbedShopSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The scene hangs on the flag alone, so it is set even when the parent returned early for want
    // of data.
    this.imgScene.source = sideOf().scene;
  }
}
