import { Component } from '../../engine/kit/Component.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { onPlate, outlined } from '../skins/look.ts';

const MEDALS = 3;

/** A place in a ranking: a medal for the first three, else its number, and a dash for none. */
export class RankBadge extends Component {
  declare medal: Image;
  declare figure: Label;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  set rank(rank: number | null) {
    const place = Math.max(0, rank ?? 0);
    const hasMedal = place >= 1 && place <= MEDALS;
    this.medal.visible = hasMedal;
    if (hasMedal) this.medal.source = `FCommon_Medal${place}_png`;
    this.figure.text = place || '–';
    this.figure.verticalCenter = hasMedal ? -7 : 0;
  }
}

const look = skin<RankBadge>(({ Group, Image, Label }) => (
  <Group width={64} height={72}>
    <Image part="medal" width={64} height={72} />
    <Label part="figure" size={28} {...outlined} {...onPlate(0)} fit="shrink" />
  </Group>
));
