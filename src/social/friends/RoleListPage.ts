import { text } from '../../core/words.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { type Dot, refreshMarks } from './marks.ts';

/** A tab that lists other players. Its rows open the role menu. */
export class RoleListPage<Row> extends BasePanel {
  declare box: ListBox<Row>;
  declare content_list: List;
  /** The line of the empty list. */
  declare Message: Label;

  constructor(
    skin: string,
    private readonly rowClass: new () => ItemRenderer<Row>,
  ) {
    super();
    this.initApp(skin);
  }

  override onCreate(): void {
    super.onCreate();
    this.box.rowClass = this.rowClass;
    this.hear(lumo.ToolBarCommand.ShowRedPoint, () => this.later(refreshMarks));
  }

  /** Who comes while the player looks at the list is on it at once. */
  protected followDot(dot: Dot, load: () => void): void {
    this.hear(lumo.ToolBarCommand.ShowRedPoint, ({ red_point_type: type }) => {
      if (type === lumo.RedPointType[dot] && !this.isTabbedAway) this.later(load);
    });
  }

  protected showRows(rows: readonly Row[]): void {
    this.box.items = [...rows];
  }
}

/** "Friends 3/20 (…)", for the dark band of a tab. */
export const countLine = (caption: number, count: number, limit: number, remark: string): string =>
  `${text(caption)}<color=#0EF511>${count}</color>/${limit} <color=#ffd84f>${remark}</color>`;
