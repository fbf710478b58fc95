// The selected building's posts as its tabs show them, and what a tap on one does.
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { DirectorRow } from './model/ConfigBuildingPublic.ts';
import type { Director, OtherPublic, OwnPublic } from './model/records.ts';

export interface Post {
  row: DirectorRow;
  holder: Director | undefined;
  /** It has yet to be bought. */
  isLocked: boolean;
}

/** What a page says when the post before the tapped one is still vacant, or still locked. */
interface OutOfTurn {
  vacant: number;
  locked: number;
}

const TEXT = { visitingClan: 321414, visitingCompany: 731499, notYours: 599481, titles: 599490 };
/** So many posts have a title of their own. The texts after theirs are about other things. */
const TITLED = 2;

export const postTitle = ({ Director }: DirectorRow): string =>
  Director <= TITLED ? text(TEXT.titles + Director) : text('public.director', Director);

export const postPrice = (row: DirectorRow): string => lumo.Utils.ConvertNumberCommon(row.AddDirectorNeedSilver);

/** In their order. */
export function postsOf({ building_type, max_director_num }: OwnPublic | OtherPublic): Post[] {
  const { inBcMap } = lumo.SceneData;
  const { staff_data } = lumo.PublicData;
  return lumo.ConfigBuildingPublic.GetDirectorListWithType(building_type).map((row) => {
    const holder = staff_data.find(({ position }) => position % 1000 === row.Director);
    return { row, holder, isLocked: !holder && !inBcMap && row.Director > max_director_num };
  });
}

/** The people that the selected building, and each of its posts, draws to one block. */
export function drawOf(type: number) {
  const { PublicData } = lumo;
  const { building_id, from_other, other_data } = PublicData;
  const museum = from_other ? (other_data?.museum_level ?? 0) : PublicData.getMuseumLevel(type);
  const { PopulationPerLand = 0, RadiationSize = 0 } = Config.BuildingPublic[type] ?? {};
  const byLand = PublicData.getLandAssociateBonus(building_id, type);
  const byStaff = PublicData.getStaffAssociateBonus(building_id, type);
  // 100 × 1.15 is a hair below 115.
  const times = (people: number, factor: number): number => Math.round(people * factor * 1000) / 1000;
  const exactly = (row: DirectorRow): number => times(row.DirectorAddPopulationPerLand, byStaff);
  return {
    blocks: RadiationSize ** 2,
    base: Math.floor(times(PopulationPerLand, byLand) * PublicData.getMuseumBaseBonus(type, museum)),
    exactly,
    by: (row: DirectorRow): number => Math.floor(exactly(row) * PublicData.getMuseumDirectorBonus(type, museum)),
  };
}

/** Shows the holder, or leads to filling or buying the post. Says whether it led to buying. */
export function openPost(
  { row, holder, isLocked }: Post,
  turn?: { before: Post | undefined; says: OutOfTurn },
): boolean {
  const { PublicCommand, PublicData, SceneData } = lumo;
  const refuse = (key: number): false => {
    lumo.MessageTip.AddMessageError2Tag(key);
    return false;
  };
  if (SceneData.isOnlyLook) return refuse(SceneData.clanId ? TEXT.visitingClan : TEXT.visitingCompany);
  if (PublicData.from_other) return !holder && refuse(TEXT.notYours);
  if (holder) {
    const record = lumo.StaffData.GetPublicStaffInfo(PublicData.building_id, holder.position);
    if (record) notify(lumo.StaffCommand.STAFF_INFO, record);
    return false;
  }
  if (turn?.before?.isLocked && isLocked) return refuse(turn.says.locked);
  if (turn?.before && !turn.before.holder && !isLocked) return refuse(turn.says.vacant);
  PublicData.tmp_data = row;
  notify(isLocked ? PublicCommand.PublicAddPositionPanel : PublicCommand.PublicStaffPosition);
  return isLocked;
}
