import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { skyline } from '../paint/scenes.ts';
import { circle, clipped, group, rect } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/** The city at dusk, dark enough for white letters. */
const dusk = (width: number, height: number, before: string) =>
  clipped(
    rect(0, 0, width, height, '#fff', 18),
    rect(0, 0, width, height, '#533b9c') + group(skyline(width, height), undefined, { opacity: 0.14 }) + before,
  );

const onDisc = (thing: string, colour: string) =>
  picture(96, 96, () => circle(48, 48, 47, shade(colour, 0.78)) + circle(48, 47, 41, colour) + icon(thing, 18, 16, 60));

const FUNCTIONS = {
  UpgradeClan: 'classical-building',
  UpgradeHead: 'military-medal',
  Prefecture: 'cityscape',
  Warehouse: 'package',
  Invest: 'chart-increasing',
  SendEmail: 'open-mailbox-with-raised-flag',
  Join: 'clipboard',
  OrderClan: 'compass',
};

export const clanHub = pictures('FClan', {
  ...Object.fromEntries(Object.entries(FUNCTIONS).map(([name, thing]) => [`${name}_png`, iconPicture(thing, 128)])),
  FClan_Hall_png: picture(658, 300, () => dusk(658, 300, rect(0, 186, 658, 114, palette.edge, 0, { opacity: 0.8 }))),
  FClan_Plate_png: picture(86, 86, () => circle(43, 43, 43, palette.inset)),
  FClan_Position1_png: onDisc('crown', palette.red),
  FClan_Position2_png: onDisc('glowing-star', palette.violet),
  FClan_Position3_png: onDisc('key', palette.blue),
  FClan_Position4_png: onDisc('handshake', palette.green),
  FClan_Edit_png: onDisc('pencil', '#ffffff'),
  FClan_Online_png: picture(24, 24, () => circle(12, 12, 12, '#ffffff') + circle(12, 12, 9, palette.green)),
  FClan_Members_png: iconPicture('office-worker', 64),
  FClan_Notice_png: iconPicture('megaphone', 64),
  FClan_Rules_png: iconPicture('scroll', 128),
  FClan_Vault_png: iconPicture('bank', 128),
  FClan_Skills_png: iconPicture('light-bulb', 64),
  FClan_Expel_png: iconPicture('door', 64),
  FClan_Ballot_png: iconPicture('ballot-box-with-ballot', 128),
  FClan_For_png: iconPicture('thumbs-down', 64),
  FClan_Against_png: iconPicture('thumbs-up', 64),
});

const MANAGED = ['Invest', 'UpgradeClan', 'OrderClan', 'SendEmail', 'UpgradeHead', 'Join'] as const;

export const clanManager = pictures('FClanManager', {
  ...Object.fromEntries(MANAGED.map((name) => [`FClan_${name}_png`, iconPicture(FUNCTIONS[name], 64)])),
  FClan_GoldDonate_png: iconPicture('money-bag', 64),
  FClan_Buying_png: iconPicture('ballot-box-with-ballot', 64),
  FClan_PlanDonate_png: iconPicture('triangular-ruler', 64),
});

export const clanList = pictures('FClanList', {
  FClanList_Banner_png: picture(658, 170, () =>
    dusk(658, 170, icon('classical-building', 490, 14, 150) + icon('handshake', 436, 76, 90)),
  ),
  FClanList_Hall_png: iconPicture('classical-building', 140),
  FClanList_Dice_png: iconPicture('game-die', 64),
});
