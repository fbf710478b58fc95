/*
 * Shows a shop with its changes and plays them in turn. The row's data is taken over once; SetData
 * writes name and icon, and the following commit fills the groups, stores the finished look and
 * hides the parts. play then runs through the groups and hands over by callNext to the next row or
 * by nextAnim to whatever follows the last one. play, canVisibel and SpeedEffect force the commit
 * themselves.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { lumo } from '../../lumo.ts';
import { enter, sized } from '../actions/enter.ts';

export interface Addition {
  text1: string;
  text2?: string;
  text3: string;
}

export interface ShopRow {
  name?: string;
  building_type: number;
  map_type: number;
  server_id?: number;
  x: number;
  y: number;
  addtions: Addition[];
}

/** A shop, and one to three things that changed for it. */
export class EffShopItem<T extends { addtions: Addition[] } = ShopRow> extends ListItemRenderer<T> {
  declare m_pShopName: Label;
  declare m_pIcon: Image;
  declare m_pAddGroup0: Group;
  declare m_pAddGroup1?: Group;
  declare m_pAddGroup2?: Group;

  /** The next row's turn. */
  callNext: (() => unknown) | null = null;
  /** After the last row. */
  nextAnim: (() => unknown) | null = null;
  stateMap: ViewStates = {};
  private isFilled = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffShopItemSkin');
  }

  protected override dataChanged(): void {
    // Later data is ignored: filling the row again would hide its parts in the middle of a play. A
    // row therefore keeps its first shop.
    if (this.isFilled || !this.data) return;
    this.isFilled = true;
    this.SetData(this.data);
  }

  SetData(row: T): void {
    const { name, building_type, map_type, server_id, x, y, addtions } = row as unknown as ShopRow;
    const { Language, IconHelper, Utils } = lumo;
    // An empty name counts as missing too; building type 12 then takes text 500012.
    const shop = name || Language.getLanguage(500000 + building_type);
    const area = IconHelper.getAreaName(map_type, server_id ?? 0);
    this.m_pShopName.text = Utils.stringFormat(Language.getLanguage(729206), shop, area, x, y);
    this.m_pIcon.source = IconHelper.getBuildingIcon(building_type);
    if (addtions.length > 1) this.currentState = 's_2';
    this.invalidateProperties();
  }

  /** The groups that have something to tell. */
  protected get groups(): Group[] {
    const groups = [this.m_pAddGroup0, this.m_pAddGroup1, this.m_pAddGroup2];
    // The skin may have fewer groups than there are additions: three additions with two groups
    // give two, and no additions give none.
    return groups.slice(0, this.data?.addtions.length ?? 0).filter((group) => group !== undefined);
  }

  private get parts(): DisplayObject[] {
    return [this.m_pIcon, this.m_pShopName, ...this.groups];
  }

  protected override commitProperties(): void {
    super.commitProperties();
    this.groups.forEach((group, i) => showAddition(group, this.data!.addtions[i]));
    // Between filling and hiding, so that the stored look has the texts in place and is visible.
    lumo.Utils.saveViewState(this.stateMap, this);
    for (const part of this.parts) part.alpha = 0;
  }

  play(): void {
    this.validateProperties();
    enter(this.m_pIcon, { y: 106, alpha: 0 }, 0, [125, { y: -29, ...sized(1.2) }], [42, {}]);
    enter(this.m_pShopName, { x: 140, alpha: 0 }, 42, [167, {}]);
    this.playGroup(0);
  }

  private playGroup(index: number): void {
    const { groups } = this;
    const group = groups[index];
    if (!group) {
      // Reached once the last group has slid in, while its texts are still growing, so the next
      // row overlaps a little with this one.
      this.callNext?.();
      return;
    }
    enter(group, { x: 149, alpha: 0 }, 42, [167, { x: -26 }], [81, {}]).call(() => {
      // The first text slides in with its group; the other two grow afterwards, so a group needs
      // three children.
      const [, second, third] = group.children;
      enter(second, { alpha: 0, ...sized(0.434) }, 0, [81, sized(1.377)], [81, {}]);
      const last = enter(third, { alpha: 0, ...sized(0.271) }, 125, [81, sized(1.517)], [81, {}]);
      // Unlike callNext, this waits until the last text has come to rest.
      if (index === groups.length - 1) last.call(() => this.nextAnim?.());
      this.playGroup(index + 1);
    });
  }

  /** Shows the row without any animation. */
  canVisibel(): void {
    this.validateProperties();
    for (const part of this.parts) part.alpha = 1;
  }

  SpeedEffect(): void {
    this.validateProperties();
    lumo.Utils.resetViewState(this.stateMap, this);
  }
}

/** Three texts in a row, each with its own colours. */
function showAddition(group: Group, { text1, text2, text3 }: Addition): void {
  let left = 0;
  const texts = [text1, text2, text3];
  (group.children as readonly Label[]).forEach((label, i) => {
    lumo.Utils.setRichLabel(label, texts[i] ?? '');
    label.anchorX = label.width / 2;
    label.x = left + label.anchorX;
    // An empty text takes no gap. Widths of 40, 0 and 30 give left edges 0, 52 and 52, and with
    // the anchor in the middle the third label gets x 67.
    left += label.width + (label.width ? 12 : 0);
  });
}
