/*
 * Lists the kinds of event and opens the one that is tapped, or tells the player that it is not
 * open. Creation and refreshing only request the state of the activities; the rows are built when
 * the refresh notice is heard.
 */
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { SocialEventData, SocialEventType } from './SocialEventData.ts';
import { isOpen, SocialEventItem } from './SocialEventItem.ts';

/**
 * The order here is the order of the rows.
 */
const KINDS = [SocialEventType.Meeting, SocialEventType.Dinner, SocialEventType.City, SocialEventType.Car];

/** The plaza: the events at which the hotel gains experience. */
export class SocialEventMainView extends BasePanel {
  declare events: ListBox<{ type: SocialEventType }>;

  constructor() {
    super();
    this.initApp('sceneOper/island/SocialEventMainViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.events.rowClass = SocialEventItem;
    this.events.onItemTap(({ type }) => {
      if (isOpen(type)) notify(lumo.IslandsCommand.SocialEventSubView_Open, type);
      else lumo.MessageTip.AddMessageInfo(text('islands.notOpen'));
    });
    // Listening starts before the request goes out, so that its answer finds a listener.
    this.hear(lumo.IslandsCommand.SocialEvenMainView_Refresh, this.showEvents);
    this.onrefresh();
  }

  /** Also on the way back from a banquet, which has changed its row. */
  override onrefresh(): void {
    SocialEventData.GReqIslandActivityMain();
  }

  private showEvents(): void {
    // A row carries only its type; the renderer reads the changing figures from SocialEventData
    // itself.
    this.events.items = KINDS.map((type) => ({ type }));
  }
}
