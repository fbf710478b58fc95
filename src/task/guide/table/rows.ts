import type { Point } from '../../../engine/geometry.ts';
import type { GuideStep } from '../../../ui/panel/BasePanel.ts';
import type { GuideType, GuideUI } from '../guideTypes.ts';

/** Who appears in a dialogue. */
export enum GuidePerson {
  Player = 1,
  Secretary = 2,
  Investor = 3,
  Stranger = 4,
}

export enum SpeakerSide {
  Left = 1,
  Right = 2,
}

/** Guides that the game starts by itself, and tasks whose guide has a word to say when the first step is done. */
export enum GuideId {
  Opening = 999,
  BlackMarketTour = 64001,
  BlackMarketLead = 65001,
  BourseLead = 66001,
  BourseTour = 67001,
  LevelTip = 99999,
  FirstStock = 10001,
  FirstVoyage = 11001,
  FirstOfficials = 58001,
}

/** A place on the map, by one of these members. The last five only mark their kind. */
export interface MapKey {
  block?: 'unbuyed' | 'empty';
  shop?: number;
  npc?: number;
  buildingType?: number;
  shopEnvi?: 1;
  shopKeeper?: 1;
  shopLevel?: 1;
  publicDir?: 1;
  heishi?: 1;
}

/** One step of a guide. The table hands out the row itself, and dialogues and panels write into it. */
export interface GuideRow extends Omit<GuideStep, 'Key' | 'Param'> {
  Id: number;
  Step: number;
  Type: GuideType;
  Key?: string | number | MapKey;
  Param?: string | number | boolean | Point;
  GuideUI?: GuideUI;
  /** Names of `GuideCondition`, with commas between; a "-" turns one round. */
  If?: string;
  /** The step counts, but no arrow shows. */
  Hidden?: boolean;
  /** Nothing but the target takes touches. */
  GuideForce?: boolean;
  /** The guide outlasts a hidden arrow. */
  IsKeep?: boolean;
  /** The step to go to when the task is complete. */
  After?: boolean;
  /** A line that has been said. */
  IsGuide?: boolean;
}

/** One line of a dialogue. */
export interface TalkRow extends GuideRow {
  Type: GuideType.Talk;
  /** Numbers the line's text. */
  RealStep: number;
  Image: { speaker: GuidePerson; listener?: GuidePerson };
  Key: SpeakerSide;
  /** Whose name the text takes; 0 for nobody's. */
  Param: GuidePerson | 0;
  RewardId?: number;
}
