import type { Group } from '../../engine/display/Group.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import type { RoleHead, RoleLooks } from '../icons/RoleHead.ts';
import { colours } from '../skins/look.ts';
import { PODIUM } from './podiumSteps.ts';

/** One of the first three: a player, or whatever else a picture shows. */
export interface Medallist {
  role?: RoleLooks;
  picture?: ImageSource;
  name: string | null;
  /** What the place was won by. */
  score: string;
}

/** The size at which heads are drawn. */
const HEAD = 130;
const CUP = 96;
/** How deep a head stands on its step. */
const SUNK = 5;
/** From where a head stands to the front of the step, below its edge. */
const FRONT = 26;
/** Below the words. */
const FOOT = 10;
/** Around letters on gold, silver and bronze. */
const INKS = [0x8a4305, 0x3a5478, 0x7a3513];

/** A step of a podium with who stands on it. */
export class PodiumPlace extends Component {
  declare faces: Group;
  declare words: Group;
  declare head: RoleHead;
  declare picture: Image;
  declare medal: Image;
  declare crown: Image;
  /** Waits on the step for whoever will win it. */
  declare cup: Image;
  declare lblName: Label;
  declare lblScore: Label;

  constructor() {
    super();
    this.takeUsualSkin();
    this.medallist = undefined;
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  /** From 1. */
  set place(place: number) {
    const { middle, top, face: size } = PODIUM.steps[place - 1];
    const isFirst = place === 1;
    this.x = middle - PODIUM.stepWidth / 2;
    this.y = top + SUNK - size;
    this.height = PODIUM.height - this.y;
    this.faces.height = size;
    this.words.top = size + FRONT;
    this.medal.y = size - 56;
    for (const face of [this.head, this.picture]) face.scaleX = face.scaleY = size / HEAD;
    this.medal.source = this.cup.source = `FCommonEx1_RankCup${place}_png`;
    this.crown.alpha = isFirst ? 1 : 0;
    this.cup.y = size - CUP;
    this.lblName.size = isFirst ? 24 : 22;
    this.lblScore.size = isFirst ? 40 : 32;
    // Two lines of it leave room for the score.
    this.lblName.maxHeight = this.height - size - FRONT - FOOT - this.lblScore.preferredHeight;
    this.lblName.strokeColor = this.lblScore.strokeColor = INKS[place - 1];
  }

  set medallist(medallist: Medallist | undefined) {
    const isHeld = medallist !== undefined;
    this.touchEnabled = this.touchChildren = isHeld;
    this.cup.visible = !isHeld;
    for (const part of [this.head, this.picture, this.medal, this.crown, this.lblName, this.lblScore]) {
      part.visible = isHeld;
    }
    if (!medallist) return;
    const { role, picture, name, score } = medallist;
    this.head.visible = role !== undefined;
    this.head.role = role ?? null;
    this.picture.visible = picture !== undefined;
    this.picture.source = picture ?? '';
    this.lblName.text = name;
    this.lblScore.text = score;
  }
}

const look = skin<PodiumPlace>(({ Group, Column, Image, Icon, RoleHead, Label }) => (
  <Group width={PODIUM.stepWidth}>
    <Column part="faces" left={0} right={0} verticalAlign="bottom" horizontalAlign="center">
      <RoleHead part="head" />
      <Icon part="picture" size={HEAD} />
    </Column>
    <Image part="cup" width={CUP} height={CUP} horizontalCenter={0} />
    <Image part="crown" source="FPodium_Crown_png" horizontalCenter={0} y={-38} />
    <Image part="medal" width={62} height={62} x={6} />
    <Column part="words" left={16} right={16} bottom={FOOT} gap={0} verticalAlign="middle">
      <Label
        part="lblName"
        bold
        textColor={colours.white}
        stroke={4}
        lineSpacing={0}
        textAlign="center"
        fit="auto"
        maxLines={2}
      />
      <Label part="lblScore" bold textColor={0xfff3b8} stroke={5} textAlign="center" fit="shrink" />
    </Column>
  </Group>
));
