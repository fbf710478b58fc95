import type { TouchEvent } from '../../engine/events.ts';
import { TradeMapState } from '../tradeTypes.ts';
import { SeaMediator } from './SeaMediator.ts';
import type { TradeMapView } from './TradeMapView.ts';

/** So much wider and higher than the picker is what counts as a touch on it. */
const [SPARE_WIDTH, SPARE_HEIGHT] = [60, 70];

/** The trade map's touch control: a finger beside the boat picker puts it away, and then drags as any other. */
export class TradeMapViewMediator extends SeaMediator<TradeMapView> {
  static readonly NAME = 'TradeMapViewMediator';

  constructor(view: TradeMapView) {
    super(view, TradeMapViewMediator.NAME);
  }

  protected override takeHold(event: TouchEvent): void {
    const view = this.viewComponent;
    if (view.map_state === TradeMapState.SELECT_BOAT) {
      const { x, y, width, height } = view.BoatSelectView;
      const at = view.globalToLocal(event.stageX, event.stageY);
      const isBeside = Math.abs(at.x - x) * 2 > width + SPARE_WIDTH || Math.abs(at.y - y) * 2 > height + SPARE_HEIGHT;
      if (isBeside) view.hideBoatSelectView();
    }
    super.takeHold(event);
  }
}
