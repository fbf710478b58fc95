import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { goTo, type Place, showPlaceLink } from './places.ts';

/**
 * A row about something on a map. A tap on its place leads there, and is no tap on the row: skins put it at the row's top
 * or end, for most taps come down in the middle.
 */
export abstract class PlaceRow<T extends Place> extends ListItemRenderer<T> {
  declare lblPlace: Label;

  protected abstract show(item: T): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const type of [TouchEvent.BEGIN, TouchEvent.END]) {
      this.listen(this.lblPlace, type, (event) => event.stopPropagation());
    }
    this.tap(this.lblPlace, (event) => {
      event.stopPropagation();
      this.onLocationClick();
    });
  }

  protected onLocationClick(): void {
    if (this.data) goTo(this.data);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.show(this.data);
  }

  protected showPlace(place: Place, wording?: number): void {
    showPlaceLink(this.lblPlace, place, wording);
  }
}
