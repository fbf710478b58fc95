import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { BusinessEntry } from './entries.ts';

export class BusinessItemIcon extends CComponent {
  declare IconGroup: Group;
  declare Icon: Image;
  declare Notice: Image;
  declare Label: Label;

  constructor(private readonly entry: BusinessEntry) {
    super();
    this.name = entry.funcName ?? '';
    this.skinName = lumo.Utils.getAppSkin('department', 'DepartmentInfoIconSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.initView();
  }

  private initView(): void {
    const { icon, name, isShowNotice = false } = this.entry;
    this.Icon.source = icon;
    this.Label.text = text(name);
    this.Notice.visible = isShowNotice;
    this.tap(this.IconGroup, this.onIconGroupClicked, { spring: true });
  }

  private onIconGroupClicked(): void {
    const { cmd, param } = this.entry.command;
    lumo.ApplicationFacade.sendNotification(cmd, param);
  }
}
