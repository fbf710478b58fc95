import { SeaMediator } from '../../sea/SeaMediator.ts';
import type { TradeBmMapView } from './TradeBmMapView.ts';

/** The smugglers' chart is dragged and zoomed like the trade's, and has no boat picker to put away. */
export class TradeBmMapViewMediator extends SeaMediator<TradeBmMapView> {
  static readonly NAME = 'TradeBmMapViewMediator';

  constructor(view: TradeBmMapView) {
    super(view, TradeBmMapViewMediator.NAME);
  }
}
