import { landmarks } from '../city/landmarks.ts';
import { isStill, sizeOf } from '../landmarkMotions.ts';
import { ImgEffectBuildingType } from '../../src/map/buildings/ImgEffectBuildingType.ts';
import { landmarkPlaces, type LandmarkName } from '../../src/map/buildings/landmarkPlaces.ts';
import { at } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

/** The pictures of landmarks. Where an animation draws the whole building, its picture only says how large it is. */
export const landmarkPictures = Object.entries(landmarks).map(([key, landmark]) => {
  const type = Number(key);
  const top = landmarkPlaces[ImgEffectBuildingType[type] as LandmarkName]?.[1] ?? 0;
  const [width, height] = sizeOf(landmark, top);
  const draw = () => at(width / 2 - landmark.side / 1.2, height / 2, landmark.draw(0), 1 / 1.2);
  return pictures(
    `Public_${type}`,
    { [`${type}_png`]: picture(width, height, isStill(type) ? draw : () => ' ') },
    { scale: 1.5, scenery: true, soft: true },
  );
});
