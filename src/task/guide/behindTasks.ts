import { heightToSpare } from '../../core/platform/stageRoom.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import type { TaskKey } from '../TaskKey.ts';

/** Each ends with that, and then somebody speaks about the next one. */
const END = ['FTaskEffect', 'FBadgeEffect', 'FNpc'];
const STREET = ['FHighStreet_Paper_png', 'FHighStreetCrown', 'FShop'];

/**
 * What a new company's tasks lead to, by what they count: groups, or single pictures with the file they lie in. In memory
 * a task's take less than `resources.spareBytes`, or the first would have gone when they are shown.
 */
export const behindTasks: Partial<Record<keyof typeof TaskKey, string[]>> = {
  staffIdentity: [
    ...['FGreen', 'FLunchGarden_Paper_png', 'FLunchGardenCrown', 'FStaffHouse', 'FStaff'],
    ...['FHead_Town_png', 'FHost_Manager_png', 'FStaffPack'],
    ...['FNight_Welcome_jpg', 'FBadgeEffect', 'FStaffEffect', 'StaffHalf'],
  ],
  land: ['FSite_Paper_png', 'FSiteCrown', 'FLand'],
  shopNum: [
    ...['FSite_Paper_png', 'FSiteCrown', 'FLand', 'FSceneOper', 'ShopIcons', 'Shop_1001_1'],
    'FLunchGarden_HorizonHigh_png',
  ],
  shopManagerLevel: [
    ...STREET,
    ...['ShopIcons', 'FShopAddition', 'FMember', 'FHead_Park_png', 'FHead_Shine_png', 'FHighStreet_HorizonHigh_png'],
    ...['FNight_Office_jpg', 'FPraise_Candidates_png', 'FNight_Staff_png', 'FNight_StaffSad_png'],
  ],
  // The first of the later events' buttons comes with the next task, and a list of shops holds one of their pictures.
  shopEnvirsAddition: [...STREET, 'FLand', 'FSceneOper', 'BuildingIcons', 'Greenery', 'FIncomeEffect', 'FActivity'],
  publicize: [
    ...STREET,
    ...['FShopWork', 'Building_1001_png', 'FHighStreet_HorizonHigh_png', 'FHead_Studio_png', 'FHost_Herald_png'],
  ],
  shopLevelNum: [
    ...STREET,
    ...['FShopAddition', 'FDepartment_Vacancy_png', 'FCat_Chair_png', 'FStaffPack', 'FStaff', 'FMember'],
    'FNight_Street_jpg',
  ],
  companyLevel: [
    ...['FCampus_Paper_png', 'FCampusCrown', 'FRoom_OfficeWalls_png', 'FCompany', 'FNight_City_jpg', 'FCompanyEffect'],
    'FUpgradeCard_Ribbon_png',
  ],
  bankCredit: ['FExchange_Paper_png', 'FExchangeCrown', 'FRoom_VaultWallsGold_png', 'FBank_Cheque_png'],
};

const skylines = (land: string): string[] =>
  ['HorizonHigh', 'Horizon', 'HorizonLow'].map((size) => `F${land}_${size}_png`);

/** On a high screen a longer page leaves room for a town: how much depends on the phone. */
const inLongerPages: typeof behindTasks = {
  staffIdentity: skylines('LunchGarden'),
  shopManagerLevel: skylines('HighStreet'),
  shopEnvirsAddition: skylines('HighStreet'),
  publicize: skylines('HighStreet'),
  shopLevelNum: skylines('HighStreet'),
  companyLevel: skylines('Campus'),
};

/** Where a new shop gets its staff: the ground on which they are seen, and what else is there. */
const STAFFING_GROUND = ['FLunchGarden_Paper_png', 'FLunchGardenCrown', 'FLunchGarden_HorizonHigh_png'];
const STAFFING = ['FStaff', 'FStaffSkill', 'ShopIcons', 'FStaffEffect', 'FMember'];
/** Those who speak about it come first. */
const LATER = -1;

/** While the player hears that a new shop needs staff: with what its task leads to, that would not have had room. */
export function fetchStaffing(): void {
  bring(STAFFING_GROUND);
  lumo.StaffPortrait.prepare(lumo.StaffData.GetIdleStaffList(), LATER);
  bring(STAFFING);
}

/** Before the arrow leads there, the player hears what the task is about: by then it is here, also on a dear line. */
export function fetchBehindTask(task: number): void {
  const key = lumo.Config.TaskNew[task]?.Key as keyof typeof TaskKey;
  const longer = heightToSpare() ? inLongerPages[key] : [];
  bring([...(behindTasks[key] ?? []), ...(longer ?? []), ...END]);
}

/** It is asked whether a task is finished. */
export function fetchTaskEnd(): void {
  bring(END);
}

function bring(names: readonly string[]): void {
  for (const name of names) {
    const files = resources.groupItems(name).map(({ key }) => key);
    for (const file of files.length ? files : [name]) resources.loadItem(file, undefined, { priority: LATER });
  }
}
