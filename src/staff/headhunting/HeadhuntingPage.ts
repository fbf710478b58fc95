import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type Bill, whenPaid } from '../training/paying.ts';
import { HeadhuntingModule, type PoachTarget } from './HeadhuntingModule.ts';
import type { PoachType } from './poachTypes.ts';

/** Base of the centre's pages: other companies' staff, one of whom is chosen and poached. */
export abstract class HeadhuntingPage extends BasePanel {
  declare m_pList: ListBox<PoachTarget & { isCheck: boolean }>;
  declare Lbl_Times: Label;
  declare Lbl_Cooldown: Countdown;
  declare Btn_Poach: ComButton;

  private chosenId = 0;

  protected abstract get type(): PoachType;
  protected abstract get whyEmpty(): string;
  /** Asks for the list; `show` follows the answer. */
  protected abstract load(): void;

  constructor(skin: string) {
    super();
    this.initApp(`HeadhuntingCenter/${skin}`);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pList.onItemTap(({ staff_id }) => {
      this.chosenId = staff_id;
      this.show();
    });
    this.tap(this.Btn_Poach, this.poach);
    this.listen(this.Lbl_Cooldown, Countdown.END, this.show);
    this.hear(lumo.HeadhuntingCenterCommand.REFRESH_POACH_TIMES, this.show);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.show();
    this.load();
  }

  private get chosen(): PoachTarget | undefined {
    return HeadhuntingModule.listOf(this.type)?.find(({ staff_id }) => staff_id === this.chosenId);
  }

  protected show(): void {
    const { chosen } = this;
    const list = HeadhuntingModule.listOf(this.type);
    const detail = lumo.RoleData.RoleDetail;
    this.m_pList.empty = this.whyEmpty;
    this.m_pList.items =
      list?.map((one) => Object.assign(one.copyData(), { rid: one.rid, isCheck: one === chosen })) ?? null;
    this.Lbl_Times.text = text('poach.today', detail?.poach_count ?? 0);
    this.Lbl_Cooldown.until = detail?.poach_time ?? 0;
    this.Btn_Poach.price = chosen ? billOf(chosen) : null;
    if (this.Lbl_Cooldown.secondsLeft) this.Btn_Poach.whyNot = text('poach.resting');
    else this.Btn_Poach.whyNot = chosen ? null : text('poach.chooseOne');
  }

  private poach(): void {
    const { chosen, type } = this;
    if (!chosen) return;
    if (lumo.StaffData.GetLoseStaffMaxCount() <= 0) lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.HireLimit);
    else if (!lumo.ClanUtil.GetTeamSize()) lumo.ClanUtil.offerTeamEditor();
    else whenPaid(billOf(chosen), () => HeadhuntingModule.poach(type, chosen));
  }
}

const billOf = ({ level }: PoachTarget): Bill => ({
  money: MoneyTypeConfig.MTC_SILVER,
  amount: Config.StaffPoach[level]?.NeedSilver ?? 0,
  reason: MoneyEvent.StaffPoach,
});
