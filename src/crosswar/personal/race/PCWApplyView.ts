/*
 * Shows the deadline and fee for signing up, and sends the request when the player can pay.
 * PCWData.apply decides between two faces: the fee with its button, or the note that he is signed
 * up. initView draws both from it, at the start and again when ApplySucceed reports success.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResIndividualCombatSignUp } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { PCWStageView } from '../PCWStageView.ts';
import { beacon, setting } from '../terms.ts';

const SIGNED_UP = 717103;

export class PCWApplyView extends PCWStageView<GResIndividualCombatSignUp> {
  declare lbl_time: Label;
  /** Where the fee stood, once it is paid. */
  declare lbl_price: Label;
  declare grp_fee: Group;
  declare rich_fee: Rich;
  declare btn_apply: ComButton;

  canApply = true;

  constructor(record: GResIndividualCombatSignUp) {
    super(record);
    this.initApp('PersonalCrossWar/ApplyViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    beacon.shown(ActivityDot.PCWApply);
    this.tap(this.btn_apply, this.signUp);
    // True redraws the page, which hides the button; false only frees it for another try.
    this.hear(PCWCommand.ApplySucceed, (isIn) => (isIn ? this.initView() : (this.canApply = true)));
    this.initView();
  }

  initView(): void {
    this.lbl_time.text = lumo.Utils.shortDate(text('soloWar.deadlineFormat'), this.viewData.end_time);
    this.lbl_price.visible = PCWData.apply;
    this.lbl_price.text = text(SIGNED_UP);
    this.btn_apply.visible = this.grp_fee.visible = !PCWData.apply;
    this.rich_fee.text = lumo.Utils.getRichSilver() + setting('Entry_Fee_Need_Silver');
    if (!PCWData.apply) beacon.shown(ActivityDot.PCWApplyBtn);
  }

  private signUp(): void {
    if (!this.canApply) return;
    if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, setting('Entry_Fee_Need_Silver'))) return;
    beacon.pressed(ActivityDot.PCWApplyBtn);
    this.canApply = false;
    // canApply is shut before the request goes out, so a second tap cannot send another. A failed
    // request opens it again; a request that succeeds leaves it shut.
    PCWModel.GReqIndividualCombatApply().for(this, { failed: () => (this.canApply = true) });
  }
}
