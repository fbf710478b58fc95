/*
 * Builds the table that leads from an effect's key to what is needed to show it. An entry has one
 * of two shapes: a halo, a single picture with a function that turns it, or a set of sheet frames
 * with the data to load and time them. Halos are written out singly, while sheet effects stand in
 * blocks that share hold, numbering and repeat, and sheets() widens each short row into a full
 * entry. The whole table is made once, while the module loads, so EffectFiles and the constants
 * above the table must be ready by then.
 */
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { EffectFiles } from './EffectFiles.ts';
import type { EImageSprite } from '../images/EImageSprite.ts';
import { FrameAnimNumType } from './FrameAnim.ts';

/** One picture that turns about its anchor. */
export interface HaloEntry {
  /**
   * Two keys may name the same picture: Eff_HaloBlue and Eff_HaloPaleBlue share source and
   * numbers, yet each has an entry object of its own.
   */
  source: string;
  /**
   * Takes only the sprite, so the length of the turn has to be reachable through the sprite's
   * eff_config and not through this entry.
   */
  anim(sprite: EImageSprite): void;
  /**
   * X comes before Y wherever these are passed. Blue has 178 and 243, yellow 243 and 178, so a
   * swap still compiles and only shows as a picture that turns about the wrong point.
   */
  anchorOffsetX: number;
  anchorOffsetY: number;
  /** Length of a full turn, in frames at 60 a second. */
  TimeFrames: number;
}

/** Frames out of sprite sheets. */
export interface SheetEntry {
  /** Folder and file name of the sheets, and the beginning of every frame's name. */
  actionName: string;
  /** Steps of a sixtieth of a second for which each frame stays. */
  fHold: number;
  /**
   * Belongs to the frame names inside the sheets, not to taste: it has to fit how the frames of
   * this actionName are numbered.
   */
  fType: FrameAnimNumType;
  /**
   * Decides how a play ends as well: SpriteAnimation calls its ended callback only when the play
   * does not repeat, so nobody should wait for the end of a looping effect.
   */
  isRepeat: boolean;
  /** Holds until the sheets have arrived; then their frames count. */
  numFrames?: number;
  /**
   * Number of sheets over which the frames are spread, meant as the second argument of fileload.
   * It is left out for Eff_OpenBox1, Eff_OpenBox2 and Eff_UnlockBox, which bring a loader of their
   * own.
   */
  filesNum?: number;
  /**
   * Turns the name and the number of sheets into the list of files to load. It is kept as a bare
   * function, so in a call such as entry.fileload(...) its "this" is the entry and not
   * EffectFiles.
   */
  fileload(actionName: string, filesNum?: number): string[];
}

/**
 * There is no tag field to tell the two apart; test for a member that only one side has, such as
 * source for a halo or actionName for sheets.
 */
export type EffectEntry = HaloEntry | SheetEntry;

/** Effects whose sheets are called otherwise than they are. */
const actionNames: Record<string, string> = {
  Eff_Card1: 'Eff_WhiteCard',
  Eff_Card2: 'Eff_GreenCard',
  Eff_Card3: 'Eff_GoldCard',
  Eff_Card4: 'Eff_BlackCard',
  Eff_Card5: 'Eff_ColoursCard',
  Mammon: 'Eff_Mammon',
  HorseLamp: 'Eff_HorseLamp',
  Eff_Shwedagon_Pagoda: 'Eff_ShwedagonPagoda',
};

/** Turns for ever, from 0 to 360 degrees in every lap. */
export function doComHaolAnim(sprite: EImageSprite): void {
  // The cast is not checked. The sprite must already carry its entry, and that entry must come
  // from halo(); a sheet entry has no TimeFrames, and the length of the turn would be undefined.
  const { TimeFrames } = sprite.eff_config as HaloEntry;
  // With 270 frames at 60 a second a lap lasts 4.5 seconds, with 90 it lasts 1.5. The angles 360
  // and 0 look the same, so the jump back is not seen, and the next lap has a whole turn before it
  // again.
  Tween.get(sprite, { loop: true }).to({ rotation: 360 }, lumo.Utils.Frame2Time(TimeFrames)).set({ rotation: 0 });
}

/**
 * Three plain numbers follow each other here, so their order is the only guard: anchor X, anchor
 * Y, then the length of the turn.
 */
function halo(source: string, anchorOffsetX: number, anchorOffsetY: number, TimeFrames: number): HaloEntry {
  return { source, anim: doComHaolAnim, anchorOffsetX, anchorOffsetY, TimeFrames };
}

/**
 * Taken from SheetEntry, so that a change to the loader's signature there reaches the rows as
 * well.
 */
type FileList = SheetEntry['fileload'];
/**
 * Read by position. Trailing values may be left out, but a gap in front needs an explicit
 * undefined: [undefined, 1] has one sheet and no known number of frames, and [38, undefined,
 * loader] has 38 frames and leaves the number of sheets open.
 */
type Row = [numFrames?: number, filesNum?: number, fileload?: FileList];

/** Effects that hold, number and repeat their frames alike; each with its number of frames and of sheets. */
function sheets<T extends Record<string, Row>>(
  fHold: number,
  fType: FrameAnimNumType,
  isRepeat: boolean,
  rows: T,
): { [Key in keyof T]: SheetEntry } {
  // Filled under plain string keys, because Object.entries does not keep the exact key names of
  // the rows. A fresh object for every row means that changing one entry later leaves its
  // neighbours in the block alone.
  const entries: Record<string, SheetEntry> = {};
  // The common loader steps in only where a row has no third value. Eff_BlockRectangle with [30,
  // 1] gets it, while Eff_Worker1 keeps the loader that it names.
  for (const [key, [numFrames, filesNum, fileload = EffectFiles.load_Common_files]] of Object.entries(rows)) {
    // Only the name used for files and frames is replaced, never the key: Eff_Card1 is still
    // looked up as Eff_Card1 but has the actionName Eff_WhiteCard. A key without a replacement,
    // such as Eff_Smoke, serves as its own name.
    const actionName = actionNames[key] ?? key;
    // Eff_IceCreamBuilding with [40, 3] in the block of 4, num and LOOPS becomes 40 frames from 3
    // sheets, each held for 4 steps, so one round takes 160 steps, about 2.7 seconds. Values
    // missing from a row are still present as members, set to undefined.
    entries[key] = { actionName, fHold, fType, isRepeat, numFrames, filesNum, fileload };
  }
  // Gives the exact keys back to the type, so that a misspelt effects.Eff_... is a compile error.
  // The cast holds because the loop above makes one entry for every row.
  return entries as { [Key in keyof T]: SheetEntry };
}

/**
 * These constants have to stand above the table, which reads them while it is being built. Here
 * string is a value of the enum; in type positions the word keeps its usual meaning.
 */
const { num, string } = FrameAnimNumType;
/**
 * Named so that the third argument of sheets() can be read at the head of each block, where a bare
 * true would say little.
 */
const LOOPS = true;
const ONCE = false;

/** Every sprite effect of the client by its key. */
export const effects = {
  Eff_HaloBlue: halo('Eff_ComHalo_Blue_png', 178, 243, 270),
  Eff_HaloPaleBlue: halo('Eff_ComHalo_Blue_png', 178, 243, 270),
  Eff_HaloYellow: halo('Eff_ComHalo_Yellow_png', 243, 178, 270),
  Eff_SmallHalo: halo('Eff_SmallHalo_png', 104.5, 104.5, 90),
  ...sheets(4, num, LOOPS, {
    Eff_BlockRectangle: [30, 1],
    Eff_Worker1: [10, 1, EffectFiles.load_Eff_Eff_worker1_files],
    Eff_Worker2: [10, 1, EffectFiles.load_Eff_Eff_worker2_files],
    Eff_Worker3: [10, 1, EffectFiles.load_Eff_Eff_worker3_files],
    Eff_Worker4: [10, 1, EffectFiles.load_Eff_Eff_worker4_files],
    Eff_ButtonBlock: [30, 1],
    Eff_LightSweep: [21, 1],
    Eff_AirShip: [3, 1],
    Eff_TabRoundsItem: [8, 1],
    Eff_IceCreamBuilding: [40, 3],
  }),
  ...sheets(5, num, LOOPS, {
    Eff_GhostWait: [12, 3],
    Eff_WitchWait: [16, 3],
    Eff_FamousBanquetFirework1: [23, 5],
    Eff_FamousBanquetFirework2: [23, 5],
    Eff_FamousBanquetFirework3: [23, 5],
    Eff_FamousBanquetFirework4: [24, 4],
  }),
  ...sheets(6, num, LOOPS, {
    Eff_BirdFly: [9, 1],
    Eff_GodOfWealthWait: [14, 3],
    Eff_BuyGiftBg: [13, 1],
    Eff_BuyGiftFront: [13, 1],
    Eff_TwinTowers: [12, 4],
    Eff_Sagittarius: [12, 2],
    Eff_ChristmasGift: [12, 2],
    Eff_Superman: [22, 3],
    Eff_GZTower_Color: [13, 3],
    Eff_NewYear: [20, 2],
    Eff_HappyNewYear: [3, 1],
    Eff_RedPack_Loop: [12, 2],
    Eff_Capricornus: [12, 2],
    Eff_UnderWaterHotel: [12, 2],
    Eff_Helicopter: [10, 1],
    Eff_FHCasino: [12, 2],
    Eff_WingFlyWing: [24, 3],
    Eff_LionDance: [22, 4],
    Mammon: [17, 4],
    HorseLamp: [15, 4],
    Eff_Matchstick_Loop: [6, 1],
    Eff_Dumpling: [11, 2],
    Eff_PebbleBuilding: [12, 2],
    Eff_JiRoadCity: [12, 2],
    Eff_ChinaTower: [12, 2],
    Eff_InfiniteTower: [12, 6],
    Eff_GhostShip: [12, 3],
    Eff_BallonHouse: [19, 4],
    Eff_Nest: [12, 2],
    Eff_DemonTower: [12, 6],
    Eff_Gemini: [12, 2],
    Eff_CloudTemple: [12, 3],
    Eff_Cancer: [24, 3],
    Eff_CandleTower: [24, 4],
    Eff_Leo: [24, 2],
    Eff_CCTV: [10, 2],
    Eff_MA_Lantern_Loop: [20, 4],
    Eff_Virgo: [10, 1],
    Eff_HallowWitch: [10, 2],
    Eff_WingTowerRed: [8, 3],
    Eff_WingTowerBlue: [8, 3],
  }),
  ...sheets(7, num, LOOPS, {
    Eff_FamousBanquetFirework0: [18, 3],
  }),
  ...sheets(8, num, LOOPS, {
    Eff_HInH: [11, 1],
    Eff_LoveHoney: [11, 1],
    Eff_ZhongZhi: [8, 1],
    Eff_WaterParkMan: [12, 1],
    Eff_WaterParkWoman: [12, 1],
    Eff_WaterParkFlag: [12, 1],
    Eff_MinionsTower: [11, 4],
    Eff_MinionsBigBen: [23, 3],
    Eff_FootBallCup: [9, 2],
    Eff_BM_Wave: [19, 1],
    Eff_BM_Strike_Spray: [19, 1],
    Eff_BM_Stern: [19, 1],
    Eff_BM_Seagulls: [19, 1],
    Eff_BM_GodRay1: [19, 2],
    Eff_BM_GodRay2: [19, 2],
    Eff_BM_GodRay3: [19, 1],
    Eff_PeachBlossom: [9, 1],
    Eff_Lotus: [24, 2],
    Eff_PlayGround: [22, 4],
    Eff_FlowerTower: [16, 2],
    Eff_SailOnTheSea: [16, 2],
    Eff_LightCycle: [24, 3],
    Eff_StarTower: [24, 8],
    Eff_CoastHotel: [10, 2],
    Eff_Libra: [10, 2],
    Eff_ThanksGivingStatue: [10, 2],
    Eff_BlackWhiteTower: [20, 4],
  }),
  ...sheets(9, num, LOOPS, {
    Eff_PrismTower: [10, 2],
  }),
  ...sheets(10, num, LOOPS, {
    Eff_MoonRabbitBuilding: [13, 2],
    Eff_VRfutureSpace: [10, 2],
    Eff_SantaClausVillage: [12, 2],
    Eff_TaiPei101: [16, 4],
    Eff_MoonCrescentGulf: [20, 4],
    Eff_RoseCity: [20, 4],
    Eff_FamousBanquetFirework5: [37, 6],
    Eff_FamousBanquetFirework6: [9, 1],
    Eff_PrayGoodHarvestsHall: [10, 2],
    Eff_Aquarius: [10, 2],
    Eff_GoldenPig: [15, 3],
    Eff_BrightSwanlake: [15, 3],
    Eff_Pisces: [15, 3],
    Eff_FinancialCentre: [7, 2],
    Eff_BlueStarTower: [8, 2],
  }),
  ...sheets(12, num, LOOPS, {
    Eff_BM_Bubble1: [19, 1],
    Eff_BM_Bubble2: [19, 1],
    Eff_BM_Bubble3: [19, 1],
    Eff_BM_Bubble4: [19, 1],
    Eff_BM_Bubble5: [19, 1],
    Eff_MagpieBridge: [10, 2],
    Eff_LotusLantern: [9, 1],
    Eff_ChampionCup: [9, 2],
    Eff_MagicSchool: [11, 2],
    Eff_RedFlag: [10, 1],
    Eff_MoonPalace: [9, 1],
    Eff_Bali: [9, 2],
    Eff_TriumphalArch: [12, 2],
    Eff_Halloween: [12, 4],
    Eff_NotreDameDeParis: [12, 2],
    Eff_Scorpio: [12, 2],
    Eff_Lock_1: [9, 1],
    Eff_Lock_1_2: [9, 1],
    Eff_Lock_2_1: [9, 1],
    Eff_Lock_2_2: [9, 1],
    Eff_NewMoonTower: [12, 2],
    Eff_GoldWheelLight: [2, 1],
    Eff_WingTowerRed_Deactive: [8, 3],
    Eff_WingTowerBlue_Deactive: [8, 3],
  }),
  ...sheets(15, num, LOOPS, {
    Eff_Aries: [8, 3],
    Eff_Taurus: [15, 2],
    Eff_PianoHouse: [10, 1],
    Eff_MoonFairy: [10, 2],
    Eff_Shwedagon_Pagoda: [10, 2],
    Eff_SnowMan: [8, 2],
    Eff_GoldenMouse: [8, 2],
  }),
  ...sheets(2, string, LOOPS, {
    Eff_Comp1: [32, 2],
    Eff_Icon: [31, 1],
  }),
  ...sheets(3, string, LOOPS, {
    Eff_PointRot: [28, 1],
    Eff_Pao1: [39, 1],
    Eff_FontPoint1: [60, 1],
    Eff_FontPoint2: [70, 1],
    Eff_CloudLoading: [12, 1],
  }),
  ...sheets(4, string, LOOPS, {
    Eff_Block: [30, 1],
    Eff_ProgressPoint: [15, 1],
    Eff_HireKuang: [30, 1],
    Eff_DragonDL: [12, 1],
    Eff_DragonDR: [12, 1],
    Eff_DragonUL: [12, 1],
    Eff_DragonUR: [12, 1],
    Eff_GoldCup_Star: [14, 1],
    Eff_SilverCup_Star: [14, 1],
  }),
  ...sheets(5, string, LOOPS, {
    Eff_Search1: [18, 1],
  }),
  ...sheets(8, string, LOOPS, {
    Eff_WealthGod_Await: [6, 1],
    Eff_WealthGod_Move: [10, 1],
    Eff_Lion2: [6, 1],
    Eff_LionW1: [15, 1],
    Eff_LionW2: [15, 1],
    Eff_LionW3: [15, 1],
    Eff_LionW4: [15, 1],
    Eff_LionC2: [8, 1],
    Eff_HaloPao: [undefined, 1],
    Eff_PirateBoat: [13, 1],
  }),
  ...sheets(10, string, LOOPS, {
    Eff_ScratchCard: [16, 1],
  }),
  ...sheets(20, string, LOOPS, {
    Eff_WoodHorse: [12, 1],
  }),
  ...sheets(2, num, ONCE, {
    Eff_OpenBox2: [38, undefined, EffectFiles.load_Eff_Eff_OpenBox2_files],
    Eff_BankFireorkX2: [36, 1],
    Eff_BankFireorkX5: [41, 1],
    Eff_Hammer: [5, 1],
    Eff_Touzi: [50, 1],
  }),
  ...sheets(3, num, ONCE, {
    Eff_Smoke: [20, 1],
  }),
  ...sheets(4, num, ONCE, {
    Eff_UnlockBox: [4, undefined, EffectFiles.load_Eff_Eff_UnlockBox_files],
    Eff_OpenBox1: [25, undefined, EffectFiles.load_Eff_Eff_OpenBox1_files],
    Eff_CompanyUpgrade: [12, 1],
    Eff_Feather: [18, 1],
    Eff_CompanyUpgrade_Comp: [20, 1],
    Eff_lightning1: [20, 1],
    guide_light: [16, 1],
    Eff_OpenBriefcase: [29, 5],
    Eff_Fireworks1: [13, 1],
    Eff_Fireworks2: [13, 1],
    Eff_Fireworks3: [13, 1],
    Eff_Poker: [12, 3],
    Eff_MeetingSeat: [19, 1],
    Eff_MeetingSeatLight: [17, 1],
  }),
  ...sheets(5, num, ONCE, {
    Eff_GhostHurt: [5, 2],
    Eff_WitchWave: [16, 3],
    Eff_RichRedPacket_Show: [10, 2],
    Eff_RichRedPacket_Loop: [12, 2],
  }),
  ...sheets(6, num, ONCE, {
    Eff_CompanyUpgrade_lizi: [40, 3],
    Eff_FireworksRed: [7, 1],
    Eff_FireworksGreen: [7, 1],
    Eff_FireworksYellow: [7, 1],
    Eff_GodOfWealthWave: [10, 2],
    Eff_GodOfWealthEnd: [14, 3],
    Eff_BoxBgLight: [17, 1],
    Eff_ChristmasCloud: [18, 2],
    Eff_Firework0: [17, 2],
    Eff_Firework1: [16, 2],
    Eff_Firework2: [17, 3],
    Eff_NewYearGift_Show: [3, 1],
    Eff_NewYearGift_Open: [7, 1],
    Eff_NewYearGiftLight: [9, 3],
    Eff_RedPack_Show: [10, 1],
    Eff_RedPack_Open: [12, 2],
    Eff_Matchstick_Ignite: [12, 1],
    Eff_Matchstick_Smoke: [9, 1],
  }),
  ...sheets(7, num, ONCE, {
    Eff_FertilizeTree_1: [18, 1],
    Eff_FertilizeTree_2: [11, 1],
    Eff_WaterTree: [16, 1],
    Eff_RichRedPacket_Open: [12, 2],
  }),
  ...sheets(8, num, ONCE, {
    Eff_WaterParkSlide1: [16, 1],
    Eff_WaterParkSlide2: [22, 1],
    Eff_WaterParkSlide3: [19, 1],
    Eff_Card1: [24, 4],
    Eff_Card2: [24, 4],
    Eff_Card3: [24, 4],
    Eff_Card4: [24, 4],
    Eff_Card5: [25, 4],
    Eff_InfiniteTowerLight: [12, 6],
    Eff_MA_Lantern_Light: [10, 2],
    Eff_BlessBag: [26, 4],
  }),
  ...sheets(12, num, ONCE, {
    Eff_Bat: [13, 1],
  }),
  ...sheets(2, string, ONCE, {
    Eff_SmallBlast: [8, 1],
    Eff_HireBao: [11, 1],
  }),
  ...sheets(3, string, ONCE, {
    Eff_Fireworks: [33, 1],
    Eff_Yanhua: [38, 1],
    Eff_BuyGoods: [20, 1],
    Eff_Ripple: [55, 1],
    Eff_SmailYanhua: [19, 1],
    Eff_Search: [24, 1],
    Eff_SmallStar: [15, 1],
    Eff_SmallBao: [16, 1],
    Eff_TaskFinish: [undefined, 1],
    Eff_Incom: [undefined, 1],
    Eff_CrossWarWin: [24, 1],
  }),
  ...sheets(4, string, ONCE, {
    Eff_lightning: [19, 1],
    Eff_DepPoint: [31, 1],
    Eff_ActHalo: [32, 1],
    Eff_UpStarPoint: [5, 1],
    Eff_Heiyunshi: [21, 1],
    Eff_FailYun: [22, 1],
    Eff_BluePa: [13, 1],
    Eff_PurolePa: [18, 1],
    Eff_YellowBao: [8, 1],
    Eff_FailShi: [20, 1],
    Eff_RedPa: [12, 1],
    Eff_PuroleBao: [18, 1],
    Eff_Comp2: [20, 2],
    Eff_HireStar: [25, 1],
    Eff_Water: [23, 1],
    Eff_CardGuang: [undefined, 1],
    Eff_RedMoney: [undefined, 1],
    Eff_GoldCup: [13, 1],
    Eff_SilverCup: [11, 1],
  }),
  ...sheets(5, string, ONCE, {
    Eff_Cloud: [17, 1],
    Eff_CardBlue: [undefined, 1],
    Eff_CardFire: [undefined, 1],
  }),
  ...sheets(6, string, ONCE, {
    Eff_BoatTrave: [22, 1],
    Eff_TreeUp: [16, 1],
    Eff_TreeDown: [16, 1],
    Eff_RedBao: [undefined, 1],
  }),
  ...sheets(8, string, ONCE, {
    Eff_Treasury: [8, 1],
  }),
};
