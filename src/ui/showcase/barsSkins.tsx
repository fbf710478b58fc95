/*
 * Lays out the page of bars and the single page shown inside its pager. The `part` names are the
 * link to the view classes, which fill in the values, so the skins themselves carry almost no
 * content.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { BarsPage, BarsView } from './BarsView.ts';
import { fill, onPlate, popupFrame } from '../skins/look.ts';

/**
 * The frame comes first, so that it lies behind the rest. The bars share a column, 620 wide from x
 * 40, which leaves 40 on either side of the 700. The parts below it have fixed positions and do
 * not move down if the column grows.
 */
export const BarsViewSkin = skin<BarsView>(
  ({
    Group,
    Image,
    FrameImage,
    Label,
    CCProgressBar,
    LProgressBar,
    MLProgressBar,
    YProgressBar,
    SelectProgress,
    CoinProgress,
    YSilder,
    UIPage,
    PopUpComponent,
  }) => (
    <Group width={700} height={1150}>
      <Image {...popupFrame} />
      <Group layout="column" gap={26} x={40} y={120}>
        <CCProgressBar part="uBar" width={620} />
        <CCProgressBar part="uThinBar" width={620} currentState="bar2" />
        <LProgressBar part="uLabelBar" width={620} />
        <MLProgressBar part="uDoubleBar" width={620} />
        <YProgressBar part="uLevel" width={620} />
      </Group>
      <SelectProgress part="uAmount" x={60} y={440} />
      <YSilder part="uSlider" x={60} y={530} width={480} />
      <Label part="uSliderText" size={28} bold x={570} y={544} />
      <CoinProgress part="uCoins" x={60} y={680} width={580} />
      <Group x={40} y={810} width={620} height={300}>
        <FrameImage source="FCommon_Inset_png" {...fill} />
        <UIPage part="uPages" left={10} right={10} top={10} bottom={10} />
      </Group>
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);

/**
 * Sized for the pager above: its group is 620 by 300, and 10 off each side leaves 600 by 280.
 */
export const BarsPageSkin = skin<BarsPage>(({ Group, Image, Label }) => (
  <Group width={600} height={280}>
    <Image source="FCommon_Card_png" left={10} right={10} top={0} bottom={0} />
    <Label part="uText" size={28} {...onPlate(40)} />
  </Group>
));
