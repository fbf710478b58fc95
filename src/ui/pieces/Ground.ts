import { Group } from '../../engine/display/Group.ts';
import { FrameImage } from './FrameImage.ts';

/**
 * What fills the room that is left of a page, the highest first. In less room than its land needs it is shown smaller.
 * The empty sky of the first may reach under a list.
 */
const SKYLINES = [
  { least: 300, land: 300, height: 360, source: 'FCommon_HorizonHigh_png' },
  { least: 160, land: 190, height: 190, source: 'FCommon_Horizon_png' },
  { least: 100, land: 124, height: 124, source: 'FCommon_HorizonLow_png' },
];
const SKYLINE_WIDTH = 658;
/** Between the last row and the highest roof. */
const SPACE_ABOVE = 12;
/** In a box narrower than this it would be too small. */
const TOWN_WIDTH = 320;
/** How much more of the height it takes than the empty spaces of its page. */
const SHARE = 1000;

/** The far town for so much room: none where there is too little. */
export function skylineFor(width: number, room: number): { source: string | null; width: number; height: number } {
  const skyline = width < TOWN_WIDTH ? undefined : SKYLINES.find(({ least }) => room >= least);
  if (!skyline) return { source: null, width: 0, height: 0 };
  const scale = Math.min(1, width / SKYLINE_WIDTH, (room - SPACE_ABOVE) / skyline.land);
  return { source: skyline.source, width: scale * SKYLINE_WIDTH, height: scale * skyline.height };
}

/** The far town, in the height that the blocks of a page leave on a high screen. */
export class Ground extends Group {
  private readonly town = this.addChild(new FrameImage());

  constructor() {
    super();
    this.grow = SHARE;
    this.town.horizontalCenter = this.town.bottom = 0;
  }

  /** It takes what is left, and asks for nothing. */
  protected override measureHeight(): number {
    return 0;
  }

  protected override applyBox(width: number, height: number): void {
    Object.assign(this.town, skylineFor(width, height));
    super.applyBox(width, height);
  }
}
