import { PropUseType } from '../../core/shared/companyTypes.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { BagModule } from '../BagModule.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { CompanyLevelGiftItem } from './CompanyLevelGiftItem.ts';

const TEXT = { opensAt: 731903, tooEarly: 731999, gone: 730123 };
const IN_VIEW = 3;

/** A gift that opens at a company level, and what it holds. */
export class CompanyLevelGift extends BasePanel<number> {
  declare imgScene: Image;
  declare imgGift: Image;
  declare lblName: Label;
  declare m_Tip: Label;
  declare itemList: Group;
  declare imgLeft: Image;
  declare imgRight: Image;
  declare m_Get: ComButton;

  constructor(itemId: number) {
    super(itemId);
    this.initApp('bag/CompanyLevelGift');
  }

  private get level(): number {
    return Number(lumo.Config.Item[this.viewData]?.Value);
  }

  override onCreate(): void {
    super.onCreate();
    const id = this.viewData;
    const rewards = lumo.ActivityData.ParseConfigReward(lumo.GameConfig.selectOne('ReturnGift', { Type: id })?.Content);
    for (const reward of rewards) this.itemList.addChild(new CompanyLevelGiftItem()).setData(reward);
    this.imgLeft.visible = this.imgRight.visible = rewards.length > IN_VIEW;
    this.imgScene.source = 'FPackParcel_Open_png';
    this.imgGift.source = lumo.IconHelper.getItemIcon(id);
    this.lblName.text = lumo.IconHelper.getItemName(id);
    this.m_Tip.text = text(TEXT.opensAt, this.level);
    this.m_Get.gray = lumo.RoleData.CompanyLevel < this.level;
    this.tap(this.m_Get, this.claim);
  }

  private claim(): void {
    if (lumo.RoleData.CompanyLevel < this.level) return lumo.MessageTip.AddMessageInfo(text(TEXT.tooEarly, this.level));
    const stack = lumo.BagData.usable(this.viewData);
    if (!stack) return lumo.MessageTip.AddMessageError(text(TEXT.gone));
    BagModule.use({ ...stack, use_type: PropUseType.PUT_BAG }, 1).for(this, () => closeWindow(this));
  }
}
