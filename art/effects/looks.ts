/*
 * Turns the name of an effect into the size, colours, thing, seed and motion with which it is
 * drawn. The table of rules is built once while the module loads, partly from lists and from
 * TIERS, and lookOf walks it from the top. What the fitting rule leaves open is filled with
 * defaults, one of which hangs on a number worked out from the name. The result holds no drawing
 * yet: its motion still has to be called with a time and the look. A narrow pattern has to stand
 * above a wider one that fits the same names.
 */
import { palette } from '../paint/colour.ts';
import { TIERS } from '../scenery/tiers.ts';
import { caseOpens } from './briefcase.ts';
import * as move from './motions.ts';
import * as packet from './packetMotions.ts';
import * as party from './partyMotions.ts';
import * as sea from './seaMotions.ts';
import type { Look, Motion } from './motions.ts';

/**
 * The seed is kept out because lookOf spreads the rule last, over its defaults, and a rule must
 * not replace the number that comes from the name. A key that is left out keeps the default,
 * whereas one written as undefined would overwrite it.
 */
interface Rule extends Partial<Omit<Look, 'seed'>> {
  motion: Motion;
}

/**
 * The colours stand above the table because its entries, and the lists spread into it, are
 * evaluated at load; a const read before its own line throws.
 */
const { yellow, blue, green, red, violet, orange } = palette;
/**
 * Also the second colour of an effect whose rule names none, so a change here reaches beyond the
 * rules that mention it, down to the halos of the lamps in the landmark motion.
 */
const gold = '#ffd867';
const foam = '#d9f1ff';

/**
 * How each effect moves that is not drawn for itself, by what its name says; the first rule that fits holds. Whatever is
 * left is a landmark of the city.
 */
const rules: [name: RegExp, Rule][] = [
  [/^Eff_Cloud$/, { motion: move.cover, width: 175, height: 309, colour: '#ffffff', second: '#e3f2fb' }],
  [/^Eff_ChristmasCloud$/, { motion: move.cover, width: 300, height: 650, colour: '#f4faff', second: '#cfe4f5' }],
  [/^Eff_Poker$/, { motion: move.cards, width: 375, height: 812 }],
  [/CloudLoading/, { motion: move.moving, thing: 'cloud', width: 160, height: 120 }],

  [/BM_Wave/, { motion: sea.swell, colour: foam, width: 714, height: 120 }],
  [/BM_Stern/, { motion: sea.wake, colour: '#ffffff', width: 200, height: 36 }],
  [/BM_Strike_Spray/, { motion: sea.bowSpray, colour: '#ffffff', width: 300, height: 70 }],
  [/BM_GodRay/, { motion: sea.sunbeams, colour: foam, width: 240, height: 116 }],
  [/BM_Bubble/, { motion: move.bubbles, colour: foam, width: 90, height: 130 }],
  [/BM_Seagulls/, { motion: sea.gull, colour: '#ffffff', width: 130, height: 80 }],

  [/^Eff_Block$/, { motion: move.inMiddle(move.runningLight, 112, 112), width: 434, height: 288, colour: yellow }],
  [/BlockRectangle/, { motion: move.runningLight, width: 220, height: 90, colour: yellow }],
  [/ButtonBlock/, { motion: move.inMiddle(move.runningLight, 220, 100), width: 220, height: 194, colour: yellow }],
  [/HireKuang/, { motion: move.inMiddle(move.runningLight, 126, 161), width: 168, height: 181, colour: yellow }],
  [/HireBao/, { motion: move.burst, width: 257, height: 222, colour: yellow, second: orange }],
  [/HireStar/, { motion: move.sparkles, width: 231, height: 210, colour: gold }],
  [/GoldWheelLight/, { motion: move.bulbs, width: 658, height: 364, colour: '#fff3b0', second: '#ff9a3d' }],
  // These frame the round buttons of the main screen.
  [/^Eff_Icon$/, { motion: move.runningLight, width: 105, height: 97, colour: yellow }],
  [/BuyGiftBg/, { motion: move.rays, width: 126, height: 146, colour: gold }],
  [/BuyGiftFront/, { motion: move.sparkles, width: 126, height: 146, colour: gold }],
  [/TabRoundsItem/, { motion: move.runningLight, width: 103, height: 64, colour: yellow }],
  [/^Eff_Search1$/, { motion: move.ripples, colour: blue, width: 358, height: 358 }],
  [/^Eff_Search$/, { motion: move.ripples, colour: blue, width: 180, height: 180 }],
  [/LightSweep/, { motion: move.inMiddle(move.sweep, 240, 90), width: 240, height: 187 }],

  [/^Eff_Comp1$/, { motion: move.rays, width: 400, height: 440, colour: gold }],
  [/^Eff_Comp2$/, { motion: move.burst, width: 400, height: 340, colour: gold, second: orange }],
  [/FontPoint1/, { motion: move.sparkles, width: 650, height: 400, colour: gold }],
  [/FontPoint/, { motion: move.sparkles, width: 650, height: 160, colour: gold }],
  [/PointRot|Pao1/, { motion: move.sparkles, width: 160, height: 160, colour: gold }],
  [/UpStarPoint|DepPoint|ProgressPoint|SmallStar|Cup_Star|lizi/, { motion: move.sparkles, colour: gold }],
  [/Halo|BoxBgLight|CardGuang|MeetingSeatLight/, { motion: move.rays, colour: gold }],
  [/guide_light/, { motion: move.embrace, width: 122, height: 126, colour: '#ffffff' }],
  [/CompanyUpgrade|TreeUp/, { motion: move.ascending, colour: yellow, height: 260 }],
  [/TreeDown/, { motion: move.sparkles, colour: green }],

  ...[blue, red, green, violet, '#ff8f5c', gold, '#ff7fb0'].map((colour, kind): [RegExp, Rule] => [
    new RegExp(`FamousBanquetFirework${kind}`),
    { motion: party.highBurst, width: 299, height: 455, colour, second: kind > 3 ? '#ffffff' : gold },
  ]),
  ...[red, gold, violet].map((colour, kind): [RegExp, Rule] => [
    new RegExp(`^Eff_Firework${kind}$`),
    { motion: party.highBurst, width: 299, height: 455, colour, second: kind === 1 ? red : gold },
  ]),
  [/BankFireorkX5/, { motion: move.burst, width: 375, height: 235, colour: gold, second: red }],
  [/Yanhua/, { motion: move.burst, width: 188, height: 134, colour: yellow, second: red }],
  [/FireworksRed|RedPa$|Firework.*1$/, { motion: move.burst, colour: red, second: gold }],
  [/FireworksGreen|Firework.*2$/, { motion: move.burst, colour: green, second: gold }],
  [/BluePa|Firework.*3$/, { motion: move.burst, colour: blue, second: foam }],
  // The sparks of a stamp that says "Victory" or "Defeat", about its middle.
  [/CrossWarWin/, { motion: move.burst, width: 124, height: 76, colour: '#ffffff', second: foam }],
  [/Purole/, { motion: move.burst, colour: violet, second: '#f3c7ff' }],
  [
    /Fire(work|ork)|YellowBao|SmallBao|SmallBlast|TaskFinish|BuyGoods/,
    { motion: move.burst, colour: yellow, second: orange },
  ],

  [/Heiyunshi|FailYun|FailShi/, { motion: move.smoke, colour: '#6d7a86' }],
  // It hangs over what has failed.
  [/^Eff_Smoke$/, { motion: move.smoke, colour: '#93a2af' }],
  [/Smoke/, { motion: move.smoke, colour: '#dfe7ec' }],
  [/lightning/, { motion: move.lightning, colour: '#8fd6ff', height: 280 }],

  [/Ripple/, { motion: move.ripples, colour: foam, width: 220, height: 110 }],
  [/Eff_Water$|WaterTree/, { motion: move.drops, colour: '#6cc4f2' }],
  [/FertilizeTree/, { motion: move.drops, colour: '#a7794f' }],

  ...[/WhiteCard/, /GreenCard/, /GoldCard/, /BlackCard/, /ColoursCard/].map((name, rank): [RegExp, Rule] => {
    // Patterns and tiers are paired by place alone, from /WhiteCard/ with entry 0 to /ColoursCard/
    // with entry 4, so both lists must keep the same order. Were an entry missing, this line would
    // throw while the module loads. The thing goes along because the card motion looks it up in
    // TIERS again to learn the rank.
    const [colour, thing] = TIERS[rank];
    return [name, { motion: move.card, colour, thing, width: 300, height: 390 }];
  }),
  [/CardBlue/, { motion: move.burst, colour: blue, second: foam }],
  [/CardFire/, { motion: move.figure, thing: 'fire' }],
  [/ScratchCard/, { motion: move.figure, thing: 'ticket' }],
  [/RedMoney|Incom/, { motion: move.falling, thing: 'coin', height: 300 }],
  ...[
    { name: 'Eff_RedPack_', width: 277, height: 277 },
    { name: 'RichRedPacket_', width: 556, height: 486 },
  ].flatMap(({ name, ...size }): [RegExp, Rule][] => [
    [new RegExp(`${name}Show`), { motion: packet.packetComes, ...size }],
    [new RegExp(`${name}Loop`), { motion: packet.packetWaits, ...size }],
    [new RegExp(`${name}Open`), { motion: packet.packetOpens, ...size }],
  ]),
  [/Eff_RedBao/, { motion: packet.packetOpens, width: 150, height: 204 }],
  [/Treasury/, { motion: move.burst, width: 310, height: 267, colour: gold, second: orange }],
  [/UnlockBox|OpenBox/, { motion: move.opening, thing: 'package', colour: yellow }],
  [/Briefcase/, { motion: caseOpens }],
  [/BlessBag/, { motion: party.blessings, colour: yellow }],
  [/NewYearGiftLight/, { motion: move.burst, width: 175, height: 217, colour: gold, second: red }],
  [/NewYearGift_Open/, { motion: move.opening, thing: 'wrapped-gift', colour: red, width: 175, height: 217 }],
  [/NewYearGift/, { motion: move.figure, thing: 'wrapped-gift', width: 175, height: 217 }],
  [/HappyNewYear/, { motion: move.bulbs, width: 734, height: 152, colour: '#fff3b0', second: '#ff9a3d' }],
  [/Feather/, { motion: move.falling, thing: 'feather' }],
  [/Touzi/, { motion: party.rollingDie, width: 124, height: 124 }],
  [/Matchstick_Ignite|Matchstick_Loop/, { motion: move.figure, thing: 'fire' }],

  [/GoldCup/, { motion: move.figure, thing: 'trophy' }],
  [/SilverCup/, { motion: move.figure, thing: 'sports-medal' }],
  [/Worker/, { motion: move.figure, thing: 'construction-worker', width: 90, height: 90 }],
  [/WaterPark(Man|Slide)/, { motion: move.figure, thing: 'man-surfing' }],
  [/WaterParkWoman/, { motion: move.figure, thing: 'woman-swimming' }],
  [/^Eff_Bat$/, { motion: move.moving, thing: 'bat' }],
  [/Helicopter/, { motion: move.moving, thing: 'helicopter' }],
  [/AirShip/, { motion: move.moving, thing: 'airplane' }],
  [/BoatTrave/, { motion: move.moving, thing: 'sailboat' }],
  [/MeetingSeat/, { motion: move.figure, thing: 'wrapped-gift' }],
  [/LotusLantern/, { motion: move.figure, thing: 'lotus' }],
  [/MA_Lantern_Light/, { motion: move.burst, width: 433, height: 483, colour: '#ffe9a0', second: '#ffffff' }],
  [/MA_Lantern_Loop/, { motion: move.sparkles, width: 433, height: 483, colour: '#fff3b0' }],
];

/**
 * The order counts: lookOf uses the remainder of the seed by the length as the index. Adding,
 * removing or moving an entry recolours effects whose rule names no colour.
 */
const colours = [red, blue, green, violet, orange, yellow];

/** The look and motion of an effect. Its name also seeds whatever looks accidental. */
export function lookOf(name: string): Look & { motion: Motion } {
  // The order of the letters counts, and the remainder keeps the sum from 0 to 9972 however long
  // the name is. An empty name gives the starting 7, A gives 7 * 31 + 65 = 282, and AB gives 282 *
  // 31 + 66 = 8808. Other numbers here would change the default colours and what the motions roll
  // from the seed.
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  // No pattern carries the g flag, so test keeps no position between calls. Eff_Firework2 stops at
  // the anchored rule with party.highBurst, while Eff_Firework3, for which that list has no kind,
  // goes on to the blue burst. A name that fits nothing gets the landmark.
  const rule: Rule = rules.find(([pattern]) => pattern.test(name))?.[1] ?? {
    motion: move.landmark,
    width: 240,
    height: 300,
  };
  // The rule comes last so that it wins. For the name A, which no pattern fits, 240 by 300
  // replaces 200 by 200, the seed 282 leaves 0 when divided by 6 and so picks red, and gold stays
  // as second. The thing has no default here; the motions that need one bring their own.
  return { width: 200, height: 200, colour: colours[seed % colours.length], second: gold, seed, ...rule };
}
