import { daysAndHours } from '../../core/lasting.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import { colours } from '../../ui/skins/look.ts';
import type { HeadWindow } from '../RoleModule.ts';
import { useFromBag } from '../useFromBag.ts';

const TEXT = {
  wear: 107002,
  locked: 107009,
  permanent: 107010,
  unlock: 107012,
  names: 107100,
  descriptions: 107500,
  noItem: 118511,
};

export class RoleHeadWindowItem extends ListItemRenderer<HeadWindow> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblDescription: Label;
  declare lblTime: Countdown;
  declare markWorn: Group;
  declare btnUse: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleHeadWindowItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnUse, this.use);
    this.listen(this.lblTime, Countdown.END, this.dataChanged);
  }

  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    const { RoleData: role } = lumo;
    const owned = lumo.RoleModule.ownsHeadWindow(entry.hanger_id);
    this.head.setHeadId(role.Head, Number(role.RoleID), role.Head_img.length, entry.hanger_id);
    this.lblName.text = text(TEXT.names + entry.hanger_id);
    this.lblDescription.text = text(TEXT.descriptions + entry.hanger_id);
    this.lblTime.format = daysAndHours;
    this.lblTime.ended = text(owned ? TEXT.permanent : TEXT.locked);
    this.lblTime.textColor = owned ? colours.met : colours.quiet;
    this.lblTime.until = owned ? Math.max(0, entry.expiryTime) : 0;
    this.markWorn.visible = owned && entry.hanger_id === role.hangerID;
    this.btnUse.visible = !this.markWorn.visible;
    this.btnUse.currentState = owned ? 'SYellow' : 'SBlue';
    this.btnUse.text = text(owned ? TEXT.wear : TEXT.unlock);
  }

  private use(): void {
    if (!this.data) return;
    const { hanger_id } = this.data;
    if (lumo.RoleModule.ownsHeadWindow(hanger_id)) return void lumo.RoleModule.GReqUseHanger(hanger_id);
    const items = Object.values(Config.RoleHeadWindows).flatMap(({ Id, ItemId }) => (Id === hanger_id ? ItemId : []));
    if (!useFromBag(items, true)) lumo.MessageTip.AddMessageInfo(rich(TEXT.noItem, text(TEXT.names + hanger_id)));
  }
}
