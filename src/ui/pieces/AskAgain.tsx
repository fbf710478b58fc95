import { Component } from '../../engine/kit/Component.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { cast, fill, onButton } from '../skins/look.ts';

const WIDTH = 420;

/** Where a list is empty because its answer has not come: the cat has pulled the plug. A tap is to ask again. */
export class AskAgain extends Component {
  static readonly HEIGHT = 396;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }
}

const look = skin<AskAgain>(({ Group, Image, Heading }, { text }) => (
  <Group width={WIDTH} height={AskAgain.HEIGHT}>
    <Image source="FCat_Plug_png" width={WIDTH} height={320} />
    <Group left={0} right={0} bottom={0} height={80}>
      <Image source="FCommon_ButtonYellow_png" {...fill} />
      <Heading text={text('listFailed')} {...onButton} {...cast(0xa04c00)} left={16} right={16} />
    </Group>
  </Group>
));
