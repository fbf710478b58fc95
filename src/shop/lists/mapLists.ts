// A popup knows its pages by their classes' names, so each map has a class of its own.
import type { BuildingPreset } from '../BuildingCommand.ts';
import { BuildingListPanel } from './BuildingListPanel.ts';

export class BuildingListPanel1 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(1, preset);
  }
}

export class BuildingListPanel2 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(2, preset);
  }
}

export class BuildingListPanel3 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(3, preset);
  }
}

export class BuildingListPanel4 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(4, preset);
  }
}

export class BuildingListPanel5 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(5, preset);
  }
}

export class BuildingListPanel11 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(11, preset);
  }
}

export class BuildingListPanel50 extends BuildingListPanel {
  constructor(preset?: BuildingPreset) {
    super(50, preset);
  }
}
