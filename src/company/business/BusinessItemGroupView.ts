import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BusinessItemIcon } from './BusinessItemIcon.ts';
import type { BusinessGroup } from './entries.ts';

export class BusinessItemGroupView extends ListItemRenderer<BusinessGroup> {
  declare Ground: Image;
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
    this.Ground.source = `FLauncher_${this.data.ground}_png`;
    this.IconGroup.removeChildren();
    this.icons = this.data.content.map((entry) => this.IconGroup.addChild(new BusinessItemIcon(entry)));
    const inRow = Math.min(4, this.icons.length);
    for (const icon of this.icons) icon.share(inRow, this.data.isLarge ?? false);
    fitAlike(this.icons.map((icon) => icon.Label));
  }

  getButtonWithName(funcName: string): BusinessItemIcon | null {
    return this.icons.find(({ name }) => name === funcName) ?? null;
  }
}
