import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import { request } from '../../../../net/request.ts';
import { closeWindow } from '../../../../ui/panel/closeWindow.ts';
import { tableRewards } from '../entries.ts';
import { GiftPanel } from '../GiftPanel.ts';

const TEXT = { title: 280001, about: 280002, create: 744223, claim: 744224 };
const STATE = { none: 0, due: 1, taken: 2 };

const stateOf = (): number => lumo.RoleData.RoleDetail?.micro_reward_state ?? 0;

/** A reward for a shortcut to the game on the desktop. */
export class ActivityWeiduan extends GiftPanel {
  override onCreate(): void {
    super.onCreate();
    this.scene = 'Dawn';
    this.imgGift.source = 'FActivity_WeiDuanIcon_png';
    this.lblName.text = text(TEXT.title);
    this.m_Tip.text = text(TEXT.about);
    this.showRewards(tableRewards(lumo.Config.SystemStr.wanba_Mini_Client_Reward?.Value));
    this.tap(this.m_Get, this.act);
    // The server tells when the shortcut is there.
    this.refreshOnChange(stateOf);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.m_Get.text = text(stateOf() === STATE.none ? TEXT.create : TEXT.claim);
    this.m_Get.visible = stateOf() === STATE.none || stateOf() === STATE.due;
  }

  private act(): void {
    const { AppConfig, MenuBtnData, RoleData } = lumo;
    if (stateOf() === STATE.none) {
      if (AppConfig.OPEN_DATA) AppConfig.addShortcut?.();
      else if (AppConfig.QQ_BROWSER_DATA) AppConfig.qqBrowserSendToDesktop?.();
      return;
    }
    const answered = (): void => {
      if (RoleData.RoleDetail) RoleData.RoleDetail.micro_reward_state = STATE.taken;
      MenuBtnData.RefreshBtn('WeiDuanBtn');
    };
    request(ConfigProto.GReqSaveMicroReward, {}, { answered, reads: () => lumo.RoleData.reload() }).for(this, () =>
      closeWindow(this),
    );
  }
}
