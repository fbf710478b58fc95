import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { ItemId } from '../../core/shared/itemTypes.ts';
import { notify, rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

const CAR = { plain: 119577, announced: 119578 };

export interface AwardRecord {
  /** How long a car lasts, in words. */
  etime?: string;
  itemId: number;
  itemType: ActivityRewardType;
}

/** What an item or a car among rewards is. */
export class AwardItemInfo extends BasePanel<AwardRecord> {
  declare item_icon: ItemIcon;
  declare txt_showName: Label;
  declare text_content: Rich;
  declare lblIntro: Label;
  declare ConfirmBtn: ComButton;

  constructor(award: AwardRecord) {
    super(award);
    this.initApp('activity/AwardItemInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { itemId, itemType } = this.viewData;
    const isCar = itemType === ActivityRewardType.Car;
    this.item_icon.setItemId(itemId, itemType);
    this.item_icon.setBgVisible(!isCar);
    this.txt_showName.text = lumo.IconHelper.ActivityRewardName(itemType, itemId);
    this.text_content.text = isCar ? aboutCar(itemId) : lumo.IconHelper.getItemDesc(itemId);
    this.lblIntro.visible = !isCar && Number(itemId) === ItemId.Briefcase;
    this.tap(this.lblIntro, () => notify(lumo.BagCommand.OpenBriefcaseIntro));
    // The list below stays exactly as it was.
    this.tap(this.ConfirmBtn, () => lumo.UpManager.history(true, false));
  }
}

function aboutCar(id: number): string {
  const car = lumo.Config.Car[id];
  const percent = Math.floor(Number(car?.Addition ?? 0) / 10);
  if (car?.AllServerBroadcast !== 1) return rich(CAR.plain, percent);
  const hours = Number(lumo.Config.System.Car_All_Sever_Broadcast_Cd?.Value ?? 0) / 3600;
  return rich(CAR.announced, percent, hours.toFixed(2));
}
