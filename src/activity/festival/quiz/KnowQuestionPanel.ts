import type { Group } from '../../../engine/display/Group.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { KnowKeyItem } from './KnowKeyItem.ts';

const NONE = -1;

/** A question with four options, of which the player picks one. */
export abstract class KnowQuestionPanel<Data> extends BasePanel<Data> {
  declare group_key: Group;
  declare keyItem0: KnowKeyItem;
  declare keyItem1: KnowKeyItem;
  declare keyItem2: KnowKeyItem;
  declare keyItem3: KnowKeyItem;

  /** The place of the option that is picked, or -1. */
  cur_key_select = NONE;

  override onCreate(): void {
    super.onCreate();
    for (const [place, item] of this.items.entries()) {
      item.name = `${place}`;
      this.tap(item, () => this.isLocked() || this.select(place), { spring: true });
    }
  }

  protected get items(): KnowKeyItem[] {
    return [this.keyItem0, this.keyItem1, this.keyItem2, this.keyItem3];
  }

  protected get hasChoice(): boolean {
    return this.cur_key_select !== NONE;
  }

  /** While the answer is judged nothing can be picked. */
  protected isLocked(): boolean {
    return false;
  }

  protected select(place: number): void {
    this.cur_key_select = place;
    for (const [at, item] of this.items.entries()) item.selectKey(at === place);
  }

  /** Each place shows that text, and none is picked. */
  protected fill(keys: readonly number[]): void {
    this.cur_key_select = NONE;
    for (const [place, item] of this.items.entries()) item.initData(keys[place], place);
  }
}
