import { figure } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../skins/look.ts';

const fills = {
  yellow: 'FCommon_Progress1Yellow_png',
  blue: 'FCommon_Progress1Blue_png',
  green: 'FCommon_Progress1Green_png',
  red: 'FCommon_Progress1Red_png',
  violet: 'FCommon_Progress1Violet_png',
};

const THICKNESS = 20;

/** A bar under its caption and figure. The figure reads "value / maximum" until code writes one of its own. */
export class Meter extends ProgressBar {
  declare picture: Image;
  declare captionLabel: Label;
  declare figure: Label;
  declare heading: Group;
  declare track: Group;
  declare thumb: Image;
  declare excess: Image;
  private ownFigure = '';

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  set icon(source: ImageSource) {
    this.picture.source = source;
    this.picture.visible = Boolean(source);
  }

  set caption(caption: string) {
    this.captionLabel.text = caption;
  }

  set colour(colour: keyof typeof fills) {
    this.thumb.source = fills[colour];
  }

  /** Of caption and figure. */
  set recolour(recolour: Label['recolour']) {
    this.captionLabel.recolour = this.figure.recolour = recolour;
  }

  /** Without a plate, for a card or a banner. */
  set bare(bare: boolean) {
    this.currentState = bare ? 'bare' : '';
  }

  /** What lies beyond the value is too much, not lacking: it shows red. */
  set overflows(overflows: boolean) {
    this.excess.visible = overflows;
  }

  /** The bar alone, without caption and figure. */
  set slim(slim: boolean) {
    this.heading.visible = !slim;
  }

  /** Both at once, so that the old maximum never cuts the new value. */
  set progress(progress: readonly [value: number, maximum: number] | null) {
    const [value, maximum] = progress ?? [0, 0];
    this.maximum = maximum;
    this.value = value;
  }

  protected override updateSkin(): void {
    super.updateSkin();
    if (this.figure?.text === this.ownFigure) this.figure.text = this.ownFigure = this.valueToLabel();
  }

  protected override valueToLabel(): string {
    if (this.labelFunction) return super.valueToLabel();
    // At 0 nobody has told yet what it measures.
    return this.maximum ? [this.value, this.maximum].map(figure).join(' / ') : '';
  }

  /** The least that is shown is a dot: anything shorter would lose its round ends. */
  protected override updateThumb(): void {
    if (!this.thumb) return;
    this.thumb.visible = this.share > 0;
    this.thumb.width = Math.max(THICKNESS, this.track.width * this.share);
  }
}

const look = skin<Meter>(({ Group, Image, FrameImage, Row, Column, Icon, Heading }) => (
  <Group>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} states={{ bare: { visible: false } }} />
    <Row gap={16} left={18} right={18} top={12} bottom={16} states={{ bare: fill }}>
      <Icon part="picture" visible={false} />
      <Column grow gap={6}>
        <Row part="heading">
          <Heading part="captionLabel" size={24} textColor={colours.heading} grow />
          <Heading part="figure" size={24} textAlign="right" />
        </Row>
        <Group part="track" height={THICKNESS}>
          <Image source="FCommon_ProgressTrack_png" {...fill} />
          <Image part="excess" source={fills.red} {...fill} visible={false} />
          <Image part="thumb" source={fills.green} left={0} right={0} height={THICKNESS} />
        </Group>
      </Column>
    </Row>
  </Group>
));
