import { clanHall } from '../paint/clanRooms.ts';
import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { faced } from '../paint/places.ts';
import { circle, gradient, polygon, rect, starPoints } from '../paint/svg.ts';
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

/** A long scroll between its rods, on which a clan's rules are written. */
const charter = picture(
  658,
  420,
  () => {
    const paper = gradient(
      [
        [0, '#f3d9a4'],
        [0.07, '#fff4d6'],
        [0.93, '#fff1cd'],
        [1, '#e6c388'],
      ],
      'right',
    );
    const curl = (y: number, from: number, to: number) => {
      const shadow = gradient([
        [0, '#7a4a1c', from],
        [1, '#7a4a1c', to],
      ]);
      return shadow.define + rect(26, y, 606, 34, shadow.fill);
    };
    const rod = (y: number) =>
      faced('#a8642c', 'down', (fill) => rect(14, y, 630, 36, fill, 12), 0.5) +
      rect(22, y + 6, 614, 4, '#ffffff', 2, { 'fill-opacity': 0.35 }) +
      [0, 626].map((x) => faced('#ffc53d', 'down', (fill) => rect(x, y - 5, 32, 46, fill, 12), 0.6)).join('');
    return (
      paper.define +
      rect(22, 20, 614, 386, '#5b3a1c', 6, { 'fill-opacity': 0.28 }) +
      rect(26, 18, 606, 380, paper.fill) +
      curl(40, 0.4, 0) +
      curl(346, 0, 0.34) +
      rod(5) +
      rod(379)
    );
  },
  { grid: [60, 90, 538, 240] },
);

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
  FClan_Charter_png: charter,
  /** Red wax, for the number of a rule. */
  FClan_Seal_png: picture(
    64,
    64,
    () =>
      polygon(starPoints(32, 34, 31, 27, 11), '#7d1428') +
      faced('#e23a50', 'across', (fill) => polygon(starPoints(32, 31, 31, 27, 11), fill)) +
      circle(32, 31, 20, '#b8223a') +
      circle(32, 32, 19, '#d8324a'),
  ),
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
