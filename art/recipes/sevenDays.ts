/*
 * Draws the head band, a door in two states and the garage for the seven days. The door is one
 * drawing with two colours as parameters, so both states have the same outline and can replace
 * each other in place. The garage is a scene layered from back to front.
 */
import { shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { wordBand } from '../scenery/eventScenes.ts';
import { icon } from '../paint/icon.ts';
import { raised } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import { framed, softShadow } from '../paint/sceneParts.ts';
import { settingOf } from '../scenery/backdrops.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, clipped, gradient, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/**
 * Shared by the head band and, darkened, by the garage floor.
 */
const VIOLET = '#6a46c8';

/** A door with a gift behind it; shown in the colour of its state. */
const door = (light: string, foot: string): Recipe =>
  picture(212, 252, () => {
    // Radial, so the light colour lies in the middle and the foot colour towards the edges.
    const ground = gradient(
      [
        [0, light],
        [1, foot],
      ],
      'radial',
    );
    // The dark shape sits 5 lower than the white card and shows as a lip beneath it. The clip is
    // inset by 6, which leaves the card as a white rim.
    return (
      ground.define +
      rect(0, 5, 212, 247, shade(foot, 0.5), 26) +
      rect(0, 0, 212, 247, '#ffffff', 26) +
      clipped(
        rect(6, 6, 200, 235, '#000000', 20),
        rect(0, 0, 212, 252, ground.fill) + sunburst(106, 108, 220, '#ffffff', 0.6, 16),
      )
    );
  });

/** Beside the last door: its gift is a car, and somebody cannot wait to drive off. */
function garage(): Svg {
  // The floor begins at 226 and fills the last 26.
  const [width, height, ground] = [437, 252, 226];
  // The car comes last, over the person, the floor and its own shadow, so it stands in front.
  return framed(
    width,
    height,
    at(150, ground, settingOf('Garage')) +
      halo(190, 130, 200, '#fff3b0', 0.8) +
      raised(
        at(214, -8, person({ ...eventHosts.dreamer, gesture: 'triumphs', holds: undefined }), 0.6),
        7,
        '#0b2f3a',
        0.45,
      ) +
      rect(0, ground, width, 30, shade(VIOLET, 0.7)) +
      rect(0, ground - 2, width, 5, '#ffcf4a') +
      softShadow(130, ground + 4, 120, 0.6) +
      raised(icon('automobile', 8, 16, 236), 6, '#0b2f3a', 0.45),
  );
}

/**
 * A plain grey door and a golden one.
 */
export const sevenDays = pictures('FSevenDays', {
  FSevenDays_Head_png: wordBand(VIOLET),
  FSevenDays_Door_png: door('#ffffff', '#d2d2d2'),
  FSevenDays_DoorLit_png: door('#fff3a8', '#ffb52e'),
  FSevenDays_Garage_png: picture(437, 252, garage, { alone: true }),
});
