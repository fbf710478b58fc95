import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { IDLE_LAND_ICON, type Place, placeName } from '../block/places.ts';

export interface IdleLand extends Place {
  total_population: number;
  /** Seconds until it is taken back. */
  recycle_time: number;
}

const TEXT = { people: 599113, takenBack: 599118, days: 599119 };

/** What lies about differs from one to the next. */
const LOOKS = [IDLE_LAND_ICON, 'FLand_Idle1_png', 'FLand_Idle2_png'];
export const idleLandIcon = (index: number): string => LOOKS[index % LOOKS.length];

/** Land in the own town and on the own island is never taken back. */
export const isKeptForGood = ({ map_type }: Place): boolean =>
  map_type === lumo.AppConfig.MAP_TOWN || map_type === lumo.AppConfig.MAP_ISLAND;

export class BlockItemView extends ListItemRenderer<IdleLand> {
  declare imgIdle: Image;
  declare lblPlace: Label;
  declare lblPeople: Label;
  declare lblTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('building', 'BlockItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { Utils } = lumo;
    const land = this.data;
    if (!land) return;
    this.imgIdle.source = idleLandIcon(this.itemIndex);
    this.lblPlace.text = placeName(land);
    this.lblPeople.text = `${text(TEXT.people)} ${Utils.ConvertNumberCommon(land.total_population)}`;
    this.lblTime.visible = !isKeptForGood(land);
    if (!this.lblTime.visible) return;
    this.lblTime.text = `${text(TEXT.takenBack)} ${text(TEXT.days, Utils.diffTimeFormat('d', land.recycle_time))}`;
  }
}
