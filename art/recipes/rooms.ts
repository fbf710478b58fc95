import { bankHall, marbleHall, room, topFloor, tradingRoom, vaultRoom } from '../windows/rooms.ts';
import { pictures } from '../recipe.ts';

const options = { scale: 1.5 } as const;

/** What the windows of bank, bourse, town hall and company look into. */
export const vault = pictures('FVaultRoom', { FRoom_Vault_png: room(vaultRoom) }, options);
export const trading = pictures('FTradingRoom', { FRoom_Trading_png: room(tradingRoom) }, options);
export const marble = pictures('FMarbleRoom', { FRoom_Marble_png: room(marbleHall) }, options);
export const office = pictures('FOfficeRoom', { FRoom_Office_png: room(topFloor) }, options);

/** Walls too, with gold on either side of a button. */
export const hall = pictures('FVaultHall', { FRoom_VaultWallsGold_png: room(bankHall) }, options);

/** The same rooms where letters run down to the foot of the page. */
const calm = { scale: 1 } as const;
export const calmVault = pictures('FVaultWalls', { FRoom_VaultWalls_png: room(vaultRoom, true) }, calm);
export const calmTrading = pictures('FTradingWalls', { FRoom_TradingWalls_png: room(tradingRoom, true) }, calm);
export const calmMarble = pictures('FMarbleWalls', { FRoom_MarbleWalls_png: room(marbleHall, true) }, calm);
export const calmOffice = pictures('FOfficeWalls', { FRoom_OfficeWalls_png: room(topFloor, true) }, calm);
