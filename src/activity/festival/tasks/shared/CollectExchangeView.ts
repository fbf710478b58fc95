import { text } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';

const PERIOD = 734002;

/** The exchanges of an event under its dates. */
export abstract class CollectExchangeView<T> extends BasePanel {
  declare img_head: Image;
  declare lblTitle: Label;
  declare lbl_time: Label;
  declare m_pListView: ListBox<T>;

  /** Scene and title are the event's own. */
  constructor(
    private readonly scene: string,
    private readonly title: string,
  ) {
    super();
    this.initApp('activity/CollectWord/CollectWordExchangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.img_head.source = this.scene;
    this.lblTitle.text = this.title;
  }

  protected showPeriod({ startTime, endTime }: { startTime: number; endTime: number }): void {
    this.lbl_time.text = text(PERIOD, ...lumo.Utils.dateSpan('yyyy.MM.dd', startTime, endTime));
  }
}
