import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Box } from '../../engine/kit/Box.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import { Medals } from './Medals.ts';
import { MedalType } from './MedalType.ts';

export interface MedalRow {
  medal_id: MedalType;
  end_time: number;
  isHeld: boolean;
}

const TEXT = { lasts: 119403, addition: 119406 };
const ADDITION_COLOUR = { held: 0xce6c6c, lacking: 0x8a7452 };
const HOUR = 3600;

/** Where each medal is earned. Time online needs no shortcut. */
const WAYS: { [Medal in MedalType]?: { button: number; go(): void } } = {
  [MedalType.MTLove]: { button: 110151, go: () => notify(lumo.CharityCommand.CHARITY_TOP, { index: 0 }) },
  [MedalType.MTCharity]: { button: 110151, go: () => notify(lumo.CharityCommand.CHARITY_TOP, { index: 1 }) },
  [MedalType.MTCredit]: { button: 110152, go: () => notify(lumo.CompanyCommand.DIVIDEND) },
  [MedalType.MTLeader]: {
    button: 110153,
    go: () => notify(lumo.StaffCommand.STAFF_TRAIN_BASE, { filter: { train: 2 } }),
  },
  [MedalType.MTTutor]: {
    button: 110154,
    go: () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { filter: { upgrade: 2 } }),
  },
};

export class RoleMedalItem extends ListItemRenderer<MedalRow> {
  declare imgMedal: Image;
  /** Seen through the medal's shape while the medal is not held. */
  declare silhouette: Box;
  declare imgShape: Image;
  declare lblName: Label;
  declare lblCondition: Label;
  declare lblAdditionCaption: Label;
  declare lblAddition: Label;
  declare lblLasts: Label;
  declare timeLeft: Countdown;
  declare markHeld: Group;
  declare markLacking: Group;
  declare btnGo: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleMedalItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.silhouette.mask = this.imgShape;
    this.tap(this.btnGo, () => this.data && WAYS[this.data.medal_id]?.go());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { medal_id, end_time, isHeld } = this.data;
    const { AdditionValue = 0, AdditionTime = 0 } = Config.RoleMedal[medal_id] ?? {};
    this.imgMedal.source = this.imgShape.source = lumo.IconHelper.getMedalIcon(medal_id);
    this.imgMedal.visible = this.timeLeft.visible = this.markHeld.visible = isHeld;
    this.silhouette.visible = this.lblLasts.visible = !isHeld;
    this.lblName.text = Medals.nameOf(medal_id);
    this.lblCondition.text = Medals.conditionOf(medal_id);
    this.lblAddition.text = text(TEXT.addition, AdditionValue / 10);
    this.lblAddition.textColor = this.lblAdditionCaption.textColor = ADDITION_COLOUR[isHeld ? 'held' : 'lacking'];
    this.lblLasts.text = text(TEXT.lasts, AdditionTime / HOUR);
    this.timeLeft.format = (seconds) => lumo.TimeUtil.FormatTime(seconds, 3);
    this.timeLeft.until = isHeld ? end_time : null;

    const way = WAYS[medal_id];
    this.markLacking.visible = !isHeld && !way;
    this.btnGo.visible = !isHeld && way !== undefined;
    if (way) this.btnGo.text = text(way.button);
  }
}
