import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import { request } from '../../../../net/request.ts';
import { returnToMap } from '../../../../ui/panel/closeWindow.ts';
import { tableRewards } from '../entries.ts';
import { GiftPanel } from '../GiftPanel.ts';

const TEXT = { title: 743920, verify: 743922, claim: 743923 };

/** A gift for a confirmed real name: first the publisher checks it, then it can be claimed. */
export class CertificationOfGiftPanel extends GiftPanel {
  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand } = lumo;
    this.scene = 'Parcel';
    this.imgGift.source = 'FActivity_CertificationOfGift_png';
    this.lblName.text = text(TEXT.title);
    this.tap(this.m_Get, this.act);
    this.hear(ActivityCommand.CertificationOfGiftPanel_Refresh, () => this.onrefresh());
    this.hear(ActivityCommand.CertificationOfGiftPanel_RefreshVerify, () => this.onrefresh());
    this.onrefresh();
  }

  override onrefresh(): void {
    const isVerified = lumo.CertificationOfGiftData.iscanReceive();
    this.m_Tip.text = text(isVerified ? 'free.verified' : 'free.verify');
    this.m_Get.text = text(isVerified ? TEXT.claim : TEXT.verify);
    this.showRewards(tableRewards(lumo.Config.SystemStr.Quillon_Certification_Reward?.Value));
  }

  private act(): void {
    const { CertificationOfGiftData, H5SDKConfig, MenuBtnData, RoleData } = lumo;
    if (!CertificationOfGiftData.iscanReceive()) {
      H5SDKConfig.qil_verify?.();
      return this.onrefresh();
    }
    const answered = (): void => {
      // The bar would bring the button back at its next refresh.
      if (RoleData.RoleDetail) RoleData.RoleDetail.quillon_certification = 1;
      MenuBtnData.RemoveBtn('CertificationOfGiftPanel');
    };
    request(ConfigProto.GReqQuillonCertificationReward, {}, { answered, reads: () => lumo.RoleData.reload() }).for(
      this,
      () => void returnToMap(this),
    );
  }
}
