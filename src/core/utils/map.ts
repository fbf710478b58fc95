import type { Mediator } from '../../engine/notify.ts';
import { AppFacade } from '../AppFacade.ts';

/** What the framework asks of a map. */
export interface MapObject {
  destory(): void;
  showObjects(show: boolean): void;
}

/** The map on show, or null before the first one. */
export function getMapObject(): MapObject | null {
  const mediator = AppFacade.getInstance().retrieveMediator('MapMediator') as (Mediator & { map?: MapObject }) | null;
  return mediator?.map ?? null;
}
