import { clanHall } from '../paint/clanRooms.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, gradient } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const onDisc = (thing: string, colour: string) =>
  picture(96, 96, () => {
    const [rim, field] = [
      gradient(
        [
          [0, shade(colour, 1.7)],
          [1, shade(colour, 0.6)],
        ],
        'across',
      ),
      gradient([
        [0, shade(colour, 1.2)],
        [1, shade(colour, 0.84)],
      ]),
    ];
    return (
      rim.define +
      field.define +
      circle(48, 48, 47, rim.fill) +
      circle(48, 48, 40, field.fill) +
      icon(thing, 17, 15, 62)
    );
  });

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
  FClan_Hall_png: picture(658, 300, () => clanHall(658, 300, 114), { alone: true }),
  // Tinted by code.
  FClan_Plate_png: picture(90, 90, () => {
    const ground = gradient([
      [0, '#ffffff'],
      [1, '#d4d4d4'],
    ]);
    return ground.define + circle(45, 45, 45, '#c4c4c4') + circle(45, 43.5, 42, ground.fill);
  }),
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
  FClanList_Hall_png: picture(150, 150, () => icon('classical-building', 0, 0, 140) + icon('handshake', 72, 78, 76)),
  FClanList_Dice_png: iconPicture('game-die', 64),
});
