import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { prizesOf } from '../../awards/prizesOf.ts';
import { warnOfFullCarport } from '../../awards/room.ts';
import { ShowExtraRewardPanel } from '../wheels/ShowExtraRewardPanel.ts';

const TEXT = { claim: 745323, tip: 745322, names: 745330 };
const IS_LIT = 1;

/** What a lantern gives once it burns. */
export class LanternRewardsView extends ShowExtraRewardPanel {
  protected override readonly place = 'lanterns';

  constructor(private readonly lanternId: number) {
    super(null);
  }

  private get lantern() {
    return lumo.LanternData.LanternFestivalData?.list.find(({ id }) => id === this.lanternId);
  }

  override onCreate(): void {
    super.onCreate();
    this.btn_get.visible = true;
    this.btn_get.text = text(TEXT.claim);
    this.lbl_tip.text = text(TEXT.tip, text(TEXT.names + this.lanternId));
    this.tap(this.btn_get, this.claim);
    this.hear(lumo.ActivityCommand.LanternFestival_Refresh, this.show);
    this.show();
  }

  private show(): void {
    const { lantern } = this;
    this.showPrizes(
      prizesOf(lantern?.rewards).map(({ type, typeId, value, etime }) => {
        return { itemType: type, itemId: typeId, itemCount: value, etime };
      }),
    );
    this.btn_get.disabled = lantern?.status !== IS_LIT;
  }

  private claim(): void {
    warnOfFullCarport(this.lantern?.rewards?.cars);
    lumo.LanternData.GReqRewardLantern(this.lanternId);
  }
}
