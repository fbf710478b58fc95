import { Config } from '../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResBuildingGiftMessage } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { BlockPreview } from '../../block/BlockPreview.tsx';
import { showOnPlate } from '../showOnPlate.ts';

const TEXT = { openUntil: 620006, noneLeft: 620009, wait: 620010, closed: 620012, aboutPig: 620061 };
const VISIT_EFFECTS_TAB = 1;

/** The owner of a special building invites the city to visit it. */
export class BuildingEspecialView extends BasePanel {
  declare block: BlockPreview;
  declare lblTime: Label;
  declare lblTip1: Label;
  declare lblTip2: Label;
  declare btnEffect: ComButton;
  declare btnInvite: ComButton;

  private invitations: Pick<GResBuildingGiftMessage, 'invite_cd' | 'left_number'> | null = null;
  private endTime = Infinity;
  private stopWaiting: (() => void) | null = null;

  constructor() {
    super();
    this.initApp('public/BuildingEspecialViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.PublicCommand.BuildingEspecialViewRefresh, this.take);
    this.tap(this.btnEffect, () => notify(lumo.RoleCommand.ROLE_VIP_VISIT, VISIT_EFFECTS_TAB));
    this.tap(this.btnInvite, this.invite);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { PublicData } = lumo;
    const { building_id, building_type } = PublicData;
    const isPig = building_type === lumo.ImgEffectBuildingType.GoldenPig;
    showOnPlate(this.block, building_id, building_type, false);
    this.lblTip1.text = text(isPig ? TEXT.aboutPig : 'public.aboutInvitations');
    this.lblTip2.visible = this.btnEffect.visible = !isPig;
    this.showButton();
    PublicData.GReqBuildingGiftMessage();
  }

  private take(message: GResBuildingGiftMessage): void {
    if (message.create_time) {
      this.endTime = message.end_time;
      this.lblTime.text = text(TEXT.openUntil) + lumo.Utils.dateFormat('yyyy.MM.dd hh:mm', message.end_time);
    }
    this.invitations = message;
    this.showButton();
  }

  /** Until the next invitation; the last second of the wait is 0. */
  private secondsLeft(lastSent: number): number {
    const pause = Config.BuildingSpecial[lumo.PublicData.building_type]?.NewsCd ?? 0;
    return pause - (lumo.Utils.getServerTime() - lastSent);
  }

  private showButton(): void {
    const { invite_cd = 0, left_number = 0 } = this.invitations ?? {};
    const wait = this.secondsLeft(invite_cd);
    this.btnInvite.gray = wait >= 0 || left_number <= 0;
    this.stopWaiting?.();
    this.stopWaiting = wait >= 0 ? this.after((wait + 1) * 1000, this.showButton) : null;
  }

  private invite(): void {
    const { MessageTip, PublicData } = lumo;
    if (!this.invitations) return PublicData.GReqBuildingGiftMessage();
    const wait = this.secondsLeft(this.invitations.invite_cd);
    if (wait >= 0) MessageTip.AddMessageInfo(rich(TEXT.wait, wait));
    else if (this.invitations.left_number > 0) PublicData.GReqBuildingInviteVisit();
    else MessageTip.AddMessageInfo2Tag(lumo.Utils.getServerTime() > this.endTime ? TEXT.closed : TEXT.noneLeft);
  }
}
