// A popup knows its pages by their classes' names, so each map has a class of its own.
import { BuildingListPanel } from './BuildingListPanel.ts';

/**
 * Keeps the picture of the base class.
 */
export class BuildingListPanel1 extends BuildingListPanel {
  protected readonly mapType = 1;
}

/**
 * The number is compared strictly with `map_type` of each shop, so it must be the map's own
 * number.
 */
export class BuildingListPanel2 extends BuildingListPanel {
  protected readonly mapType = 2;
  protected override readonly emptyPicture = 'FCat_Sprout_png';
}

export class BuildingListPanel3 extends BuildingListPanel {
  protected readonly mapType = 3;
  protected override readonly emptyPicture = 'FCat_Shovel_png';
}

export class BuildingListPanel4 extends BuildingListPanel {
  protected readonly mapType = 4;
  protected override readonly emptyPicture = 'FCat_Chair_png';
}

export class BuildingListPanel5 extends BuildingListPanel {
  protected readonly mapType = 5;
  protected override readonly emptyPicture = 'FCat_Glass_png';
}

/**
 * Map numbers have gaps, so they can't stand for the places of tabs.
 */
export class BuildingListPanel11 extends BuildingListPanel {
  protected readonly mapType = 11;
  protected override readonly emptyPicture = 'FCat_Pier_png';
}

/**
 * Renaming a class like this one also changes the name by which the popup finds its page.
 */
export class BuildingListPanel50 extends BuildingListPanel {
  protected readonly mapType = 50;
  protected override readonly emptyPicture = 'FCat_Flag_png';
}
