import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BusinessItemIcon } from './BusinessItemIcon.ts';
import type { BusinessGroup } from './entries.ts';

export class BusinessItemGroupView extends ListItemRenderer<BusinessGroup> {
  declare GroupTitle: Label;
  declare IconGroup: Group;
  private icons: BusinessItemIcon[] = [];

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'DepartmentBusinessGroupSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.GroupTitle.text = text(this.data.title);
    this.IconGroup.removeChildren();
    this.icons = this.data.content.map((entry) => this.IconGroup.addChild(new BusinessItemIcon(entry)));
    fitAlike(this.icons.map((icon) => icon.Label));
  }

  getButtonWithName(funcName: string): BusinessItemIcon | null {
    return this.icons.find(({ name }) => name === funcName) ?? null;
  }
}
