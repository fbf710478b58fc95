import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { BusinessEntry } from './entries.ts';

/** Four of them fill a row. */
export const ICON = { width: 135, height: 132, gap: 10 };
/** What a young company has to choose from is shown larger. */
const LARGE = { icon: 176, caption: 50, letters: 28 };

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

  /** So many share the row. */
  share(count: number, isLarge: boolean): void {
    this.width = (4 * ICON.width + 3 * ICON.gap - (count - 1) * ICON.gap) / count;
    if (!isLarge) return;
    // Four in a row leave it less room.
    const icon = Math.min(LARGE.icon, this.width - 8);
    this.Icon.width = this.Icon.height = icon;
    this.height = icon + LARGE.caption;
    this.Label.size = LARGE.letters;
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
