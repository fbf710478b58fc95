/** What pictures are drawn from beside this folder, from the project's: a change there has them drawn anew. */
export const drawnFrom = [
  'src/anim/sprites/EffectFiles.ts',
  'src/anim/sprites/FrameAnim.ts',
  'src/anim/sprites/effectCatalogue.ts',
  'src/core/platform/mapLayout.ts',
  'src/core/shared/mapTypes.ts',
  'src/map/buildings/ImgEffectBuildingType.ts',
  'src/map/buildings/landmarkPlaces.ts',
  'src/ui/skins/look.ts',
  'content/tables/BuildingSize.tsv',
  'package-lock.json',
];
