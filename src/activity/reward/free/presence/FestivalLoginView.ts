import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../../../ui/panel/closeWindow.ts';
import { prizesOf } from '../../../awards/prizesOf.ts';
import { hasRoomForCars } from '../../../awards/room.ts';

const TEXT = { claim: 717002, taken: 717003, date: 717004, already: 717005, period: 717006, notNow: 717007 };
const TAKEN = 2;

/** The festival's present. */
export class FestivalLoginView extends BasePanel {
  declare lblLeft: Label;
  declare lblPeriod: Label;
  declare rewards: Group;
  declare btnClaim: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/FestivalLogin/FestivalLoginSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Utils } = lumo;
    const { start_time, end_time, rewards } = this.festival ?? {};
    const pattern = text(TEXT.date, 'M', 'd');
    this.lblLeft.text = text(TEXT.period);
    this.lblPeriod.text = Utils.dateSpan(pattern, start_time, end_time).join('-');
    for (const { type, typeId, value, etime } of prizesOf(rewards)) {
      const icon = this.rewards.addChild(new lumo.ActivityReItemUnCommon());
      icon.setReward(type, typeId, Utils.ConvertNumberCommon2(value), '', etime);
      icon.scaleX = icon.scaleY = 1.3;
    }
    lumo.ActivityReItem.explainIn(this, this.rewards);
    this.tap(this.btnClaim, this.claim);
    // The festival may begin before the player's eyes.
    this.every(1000, this.showButton);
    this.showButton();
  }

  private get festival() {
    return lumo.FestivalLoginData.festivalData;
  }

  private showButton(): void {
    const { FestivalLoginData } = lumo;
    const isEarly = FestivalLoginData.isDisplayTime();
    this.btnClaim.text = text(!isEarly && this.festival?.isSuccess === TAKEN ? TEXT.taken : TEXT.claim);
    this.btnClaim.gray = isEarly || !FestivalLoginData.checkCanReceieve();
  }

  private claim(): void {
    const { FestivalLoginData, MessageTip } = lumo;
    const isDue = FestivalLoginData.checkCanReceieve();
    if (FestivalLoginData.isDisplayTime() || (FestivalLoginData.isOpen() && !isDue)) {
      return MessageTip.AddMessageError2Tag(TEXT.notNow);
    }
    if (this.btnClaim.gray) return MessageTip.AddMessageError2Tag(TEXT.already);
    if (hasRoomForCars(this.festival?.rewards?.cars)) {
      FestivalLoginData.claim().for(this, () => void returnToMap(this));
    }
  }
}
