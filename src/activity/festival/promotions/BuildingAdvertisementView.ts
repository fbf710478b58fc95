/*
 * Advertises two public buildings with their dates and three rules, and leads on to the recharge
 * event. Opening writes the texts first and then puts both buildings on their stands, if there is
 * promotion data; the button shows only while there is an event to go to.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { exhibit } from './exhibit.ts';
import { rechargeEvent } from './rechargeEvent.ts';

const TEXT = { period: 620201, firstRule: 620302 };
/**
 * Each pair is spread into the two arguments of sendActivityDot; "as const" keeps them tuples,
 * which the spread needs for its types.
 */
const DOT = { seen: [3001, 1], leftWithout: [3002, 2] } as const;
const SCALE = 0.6;

/** Two new public buildings, and the way to win their drawings. */
export class BuildingAdvertisementView extends BasePanel {
  declare grpFirst: Group;
  declare lblFirst: Label;
  declare grpSecond: Group;
  declare lblSecond: Label;
  declare lblTime: Label;
  declare lblRule1: Label;
  declare lblRule2: Label;
  declare lblRule3: Label;
  declare btnGo: ComButton;

  constructor() {
    super();
    this.initApp('activity/BuildingAdvertisement/BuildingAdvertisementSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { DotUtils, LanternAndLoverData, PromotionData, Utils } = lumo;
    DotUtils.sendActivityDot(...DOT.seen);
    const record = LanternAndLoverData.othersData[ActivityTyps.BuildingAdvertisement];
    this.lblTime.text = text(TEXT.period, ...Utils.dateSpan('yyyy.MM.dd', record?.start_time, record?.end_time));
    [this.lblRule1, this.lblRule2, this.lblRule3].forEach((label, line) => {
      // The rules have consecutive keys: 620302, 620303 and 620304.
      label.text = text(TEXT.firstRule + line);
    });
    this.btnGo.visible = rechargeEvent() !== undefined;
    this.tap(this.btnGo, this.go);

    const promotion = PromotionData.BuildingAdvertisementData;
    // Without promotion data the stands are not filled, but the dates, rules and button are
    // already done by then.
    if (!promotion) return;
    this.show(this.grpFirst, this.lblFirst, promotion.building_type);
    // The data names only the first building; the second is the next type number, so 7 brings 7
    // and 8.
    this.show(this.grpSecond, this.lblSecond, promotion.building_type + 1);
  }

  private show(stand: Group, name: Label, type: number): void {
    exhibit(this, stand, type, SCALE);
    name.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(type));
  }

  private go(): void {
    // Asked again at the tap, since the event may have gone while the panel was open; in that case
    // the panel reports it and closes itself.
    const event = rechargeEvent();
    if (event) return notify(lumo.ActivityCommand.LanternAndLover, event);
    lumo.DotUtils.sendActivityDot(...DOT.leftWithout);
    lumo.UpManager.dismiss(this);
  }
}
