// A popup knows its pages by their classes' names, so each map has a class of its own.
import { BuildingListPanel } from './BuildingListPanel.ts';

export class BuildingListPanel1 extends BuildingListPanel {
  protected readonly mapType = 1;
}

export class BuildingListPanel2 extends BuildingListPanel {
  protected readonly mapType = 2;
}

export class BuildingListPanel3 extends BuildingListPanel {
  protected readonly mapType = 3;
}

export class BuildingListPanel4 extends BuildingListPanel {
  protected readonly mapType = 4;
}

export class BuildingListPanel5 extends BuildingListPanel {
  protected readonly mapType = 5;
}

export class BuildingListPanel11 extends BuildingListPanel {
  protected readonly mapType = 11;
}

export class BuildingListPanel50 extends BuildingListPanel {
  protected readonly mapType = 50;
}
