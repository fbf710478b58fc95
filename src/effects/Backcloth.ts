import { Group } from '../engine/display/Group.ts';

/** What a celebration plays before. While nothing in it moves, it is painted once and for all frames. */
export class Backcloth extends Group {
  constructor() {
    super();
    this.node.isolate();
  }
}
