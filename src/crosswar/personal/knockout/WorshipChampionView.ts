import { ActivityDot } from '../../../core/ActivityDot.ts';
import { known, notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CombatChampion } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { PCWStageView } from '../PCWStageView.ts';
import { beacon } from '../terms.ts';

const TEXT = { gift: 717263, worship: 717264, worshipped: 717265, onlyOnce: 717266, beforeMoneyNames: 717270 };

function giftInWords(): string {
  const gift: unknown = lumo.Config.SystemStr.Single_Competiton_Worship_Reward.Value;
  return Object.entries(gift as Record<string, number>)
    .flatMap(([key, amount]) => {
      const money = PCWData.getRewardMoneyType(key);
      return money ? lumo.Utils.ConvertNumberCommon(amount) + text(TEXT.beforeMoneyNames + money) : [];
    })
    .join(text('soloWar.and'));
}

/** The champion on his stage. Everybody may pay his respects once. */
export class WorshipChampionView extends PCWStageView<CombatChampion> {
  declare label_title: Label;
  declare m_imgRole: Image;
  declare roleHead: RoleHead;
  declare label_info: Label;
  declare label_server: Label;
  declare lbl_describe: Label;
  declare m_comBtn: ComButton;
  declare lbl_goto: Label;

  constructor(champion: CombatChampion) {
    super(champion);
    this.initApp('PersonalCrossWar/WorshipChampionView');
  }

  override onCreate(): void {
    super.onCreate();
    beacon.shown(ActivityDot.PCWChampion);
    if (!PCWData.had_worship) beacon.shown(ActivityDot.PCWChampionBtn);
    const { head, nick, server_name, company_level } = this.viewData;
    this.roleHead.role = this.viewData;
    this.m_imgRole.source = lumo.Utils.getRoleHalf(head);
    this.label_info.text = known`${nick} Lv ${company_level}`;
    this.label_server.text = server_name;
    this.lbl_describe.text = text(TEXT.gift, giftInWords());
    this.tap(this.m_comBtn, this.worship);
    this.tap(this.lbl_goto, () => notify(PCWCommand.PCWKnockoutView));
    this.hear(PCWCommand.WorshipSucceed, this.showButton);
    this.showButton();
  }

  override onrefresh(): void {
    this.showButton();
  }

  private showButton(): void {
    this.m_comBtn.text = text(PCWData.had_worship ? TEXT.worshipped : TEXT.worship);
    this.m_comBtn.gray = PCWData.had_worship;
  }

  private worship(): void {
    if (PCWData.had_worship) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.onlyOnce);
    beacon.pressed(ActivityDot.PCWChampionBtn);
    PCWModel.GReqIndividualCombatWorship();
  }
}
