import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { type Addition, EffShopItem } from './EffShopItem.ts';

/** What a clan may have at its new level: the caption, the old value and the rise. */
export class EffectConditionItem extends EffShopItem<{ map_type: string; addtions: Addition[] }> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'clan/EffConditionItem');
  }

  override SetData({ map_type, addtions }: { map_type: string; addtions: Addition[] }): void {
    this.m_pShopName.text = map_type;
    const [first, , third] = this.m_pAddGroup0.children as readonly Label[];
    first.text = addtions[0].text1;
    third.text = addtions[0].text3;
    this.invalidateProperties();
  }

  /** Shown from the start; the look is only kept for a player in a hurry. */
  protected override commitProperties(): void {
    lumo.Utils.saveViewState(this.stateMap, this);
  }
}
