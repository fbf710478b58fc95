/*
 * Shows a stage of the season on a row of stops by dimming those ahead, stretching the travelled
 * bar and placing the halo.
 */
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { ProgressState } from '../stages.ts';

const { Apply, PointRace, MatchRace, WeedOut_8, RaceEnd } = ProgressState;
const STOPS = [Apply, PointRace, MatchRace, WeedOut_8, RaceEnd];
const AHEAD = 0.45;

/** The season's five stops, and how far it has come. */
export class SeasonTrack extends CComponent {
  declare stops: Group;
  declare travelled: Image;
  declare halo: Image;

  protected override usualSkin(): AnySkin {
    return lumo.SeasonTrackSkin;
  }

  show(stage: ProgressState): void {
    // Index of the last stop not later than the stage; before the first stop the count is 0 and
    // the result is held at 0. Three stops reached give 2, and with stops 130 wide the bar becomes
    // 260 long.
    const reached = Math.max(0, STOPS.filter((stop) => stop <= stage).length - 1);
    const stops = this.stops.children;
    stops.forEach((stop, n) => (stop.alpha = n <= reached ? 1 : AHEAD));
    this.travelled.width = stops[reached].x - stops[0].x;
    this.travelled.visible = reached > 0;
    this.halo.x = stops[reached].x + (stops[reached].width - this.halo.width) / 2;
  }
}
