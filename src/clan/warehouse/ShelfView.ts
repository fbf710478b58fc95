import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { BagItem } from '../../net/messages.ts';
import type { SelectTag } from '../../ui/filter/SelectTag.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { ExpiringList } from '../economy/ExpiringList.ts';

const TEXT = { all: 598921, types: 500300 };
const ALL = -1;

/** Drawings and their pieces belong to the type of their hundred; other items to none. */
const typeOf = ({ item_id }: BagItem): number => (item_id > 100 && item_id < 4000 ? item_id - (item_id % 100) : ALL);

/** The items of the clan's warehouse, under a tag that chooses their type. */
export abstract class ShelfView<Data = unknown> extends ExpiringList<Data> {
  declare tags: SelectTag;
  declare goods: ListBox<BagItem>;
  declare wall: Image;

  private type = ALL;

  override onCreate(): void {
    super.onCreate();
    this.goods.choice = { by: ({ item_id, expire_time }) => `${item_id}/${expire_time}` };
    this.tags.addSelectListener(this, ({ selectData }) => {
      const type = Number(selectData?.value ?? ALL);
      if (type === this.type) return;
      this.type = type;
      this.goods.chosen = null;
      this.rebuild();
    });
  }

  override onrefresh(): void {
    this.rebuild();
  }

  protected lists(_stack: BagItem): boolean {
    return true;
  }

  /** The chosen type and the chosen stack stay, for as long as there is any of them. */
  protected override rebuild(): void {
    const now = lumo.Utils.getServerTime();
    const unexpired = lumo.ClanInfo.ClanBag.filter(({ expire_time }) => expire_time >= now);
    const held = unexpired.filter((stack) => this.lists(stack));
    const types = [...new Set([ALL, ...held.map(typeOf)])];
    if (!types.includes(this.type)) this.type = ALL;
    this.tags.refreshDataSource(
      types.map((value) => ({ value, title: text(value === ALL ? TEXT.all : TEXT.types + value / 100) })),
    );
    this.tags.selectIndex = types.indexOf(this.type);

    this.goods.items = held.filter((stack) => this.type === ALL || typeOf(stack) === this.type);
    this.rebuildInTime(unexpired);
  }
}
