/** What pictures are drawn from beside this folder, from the project's: a change there has them drawn anew. */
export const drawnFrom = [
  'src/anim/EffectFiles.ts',
  'src/anim/FrameAnim.ts',
  'src/anim/effectCatalogue.ts',
  'src/core/platform/mapLayout.ts',
  'src/core/shared/mapTypes.ts',
  'src/map/ImgEffectBuildingType.ts',
  'src/map/landmarkPlaces.ts',
  'src/ui/skins/look.ts',
  'content/tables/BuildingSize.tsv',
  'package-lock.json',
];
