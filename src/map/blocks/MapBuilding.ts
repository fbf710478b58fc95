/** A building on a land block. The city's own buildings have negative ids. */
export class MapBuilding {
  building_id = 0;
  declare building_type: number;
  level = 0;
  /** Its cell on the block. */
  pos_x = 0;
  declare pos_y: number;
  /** Kind of size; a group building covers several blocks. */
  scale_size = 0;
  is_associated = false;
}
