/*
 * Draws the page of widgets and the skins of the widgets on it. Two factories, `button` and
 * `toggle`, make skins that differ only in pictures and colour; slider and list row have skins of
 * their own, and the bars and the input take theirs from the shared ones. The page skin then hands
 * these to the widgets and names the parts that `WidgetsView` fills or listens to.
 */
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Button, ToggleButton } from '../../engine/kit/Button.ts';
import type { HSlider } from '../../engine/kit/Slider.ts';
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill, onButton, popupFrame } from '../skins/look.ts';
import { BlueBarSkin, GreenBarSkin, InputSkin, YellowBarSkin } from '../skins/widgets.tsx';
import type { WidgetsView } from './WidgetsView.ts';

/**
 * The same picture serves both states: pressing only tints it darker, so no second picture is
 * needed. The 160 is the skin's own width; the buttons on the page ask for 150, and the picture
 * and the label's margins of 12 are set against the edges to follow that.
 */
const button = (source: string, textColor: number = colours.white) =>
  skin<Button>(({ Group, Image, Label }) => (
    <Group width={160} height={74}>
      <Image source={source} {...fill} states={{ down: { tint: 0xdddddd } }} />
      <Label part="labelDisplay" size={27} {...onButton} textColor={textColor} left={12} right={12} />
    </Group>
  ));

/**
 * Yellow is given its own text colour, while the three below take the default of white.
 */
const YellowButtonSkin = button('FCommon_ButtonYellow_png', colours.onYellow);
const BlueButtonSkin = button('FCommon_ButtonBlue_png');
const RedButtonSkin = button('FCommon_ButtonRed_png');
const GreenButtonSkin = button('FCommon_ButtonGreen_png');

/**
 * The picture for off is the base, and `selected` replaces only its source. The row has no fixed
 * width, as the captions differ in length.
 */
const toggle = (off: string, on: string) =>
  skin<ToggleButton>(({ Group, Image, Label }) => (
    <Group layout="row" gap={10} verticalAlign="middle" height={60}>
      <Image source={off} states={{ selected: { source: on } }} />
      <Label part="labelDisplay" size={24} />
    </Group>
  ));

/**
 * Boxes and radios share the factory; what makes radios exclude each other is the widget and its
 * `groupName`, not the skin.
 */
const TickSkin = toggle('FCommon_CheckOff_png', 'FCommon_CheckOn_png');
const RadioSkin = toggle('FCommon_RadioOff_png', 'FCommon_RadioOn_png');

/**
 * The track is pinned to both sides and follows the slider's width. The fill starts at 0 with no
 * right edge and the thumb has no x, which leaves both free to follow the value.
 */
const SliderSkin = skin<HSlider>(({ Group, Image }) => (
  <Group width={440} height={60}>
    <Image part="track" source="FCommon_SliderTrack_png" left={0} right={0} verticalCenter={0} />
    <Image part="trackHighlight" source="FCommon_SliderFill_png" x={0} verticalCenter={0} />
    <Image part="thumb" source="FCommon_SliderThumb_png" verticalCenter={0} />
  </Group>
));

/**
 * The shape of a row's data. `WidgetsView` builds its objects without this type, so a renamed
 * field has to be changed in both places by hand.
 */
interface Company {
  name: string;
  income: number;
}

/**
 * The height of 92 is also written in the test, which scrolls by whole rows. The picture is inset
 * by 3 above and below, so neighbouring cards stand 6 apart although the list's gap is 0. A name
 * has 340 pixels, from 86 to 426, and shrinks to fit if longer, which keeps it clear of the income
 * on the right.
 */
const CompanyRowSkin = skin<ListItemRenderer<Company>>(({ Group, Image, Label }, { data }) => (
  <Group height={92}>
    <Group part="ContentGroup" {...fill}>
      <Image
        source="FCommon_ListItemBg_png"
        left={0}
        right={0}
        top={3}
        bottom={3}
        states={{ selected: { source: 'FCommon_ListItemSelBg_png' } }}
      />
      <Image source="FCommon_PreIncome_png" x={18} width={52} height={52} verticalCenter={0} />
      <Label text={data((c) => c.name)} size={26} bold left={86} width={340} verticalCenter={0} fit="shrink" />
      <Label
        text={data((c) => lumo.Utils.currencyForamt(c.income))}
        size={24}
        textColor={colours.met}
        right={22}
        verticalCenter={0}
      />
    </Group>
  </Group>
));

/**
 * The slider starts at 60, and `WidgetsView` copies that to the label and bars, so they get no
 * value here. The radio buttons share the group 'language', so that only one stays chosen. The
 * scroller is 452 less 20, or 432 high, and shows fewer than five rows of 92 at once. It moves
 * only up and down, since its horizontal policy is off.
 */
export const WidgetsViewSkin = skin<WidgetsView>((tags) => {
  const { Group, Image, Label, Button, ToggleButton, RadioButton, HSlider, ProgressBar, Scroller, List } = tags;
  const { BitmapLabel, TextInput, PopUpComponent } = tags;
  return (
    <Group width={700} height={1100}>
      <Image {...popupFrame} />
      <Group part="uButtons" layout="row" gap={12} x={30} y={110}>
        <Button skin={YellowButtonSkin} label="升级" width={150} />
        <Button skin={BlueButtonSkin} label="宣传" width={150} />
        <Button skin={RedButtonSkin} label="拆除" width={150} />
        <Button skin={GreenButtonSkin} label="扩建一下这里" width={150} />
      </Group>
      <Group layout="row" gap={26} x={36} y={200}>
        <ToggleButton skin={TickSkin} label="音乐" selected />
        <ToggleButton skin={TickSkin} label="音效" />
        <RadioButton skin={RadioSkin} label="中文" selected groupName="language" />
        <RadioButton skin={RadioSkin} label="English" groupName="language" />
      </Group>
      <HSlider part="uSlider" skin={SliderSkin} x={36} y={270} value={60} />
      <Label part="uSliderText" size={30} bold x={500} y={282} />
      <Group part="uBars" layout="column" gap={10} x={36} y={345}>
        <ProgressBar skin={YellowBarSkin} width={620} />
        <ProgressBar skin={BlueBarSkin} width={620} />
        <ProgressBar skin={GreenBarSkin} width={620} />
      </Group>
      <Label
        x={36}
        y={452}
        width={620}
        size={21}
        text="经营一家公司：买地、开店、雇人、出海做生意。文字会在这里自动换行，Latin words stay whole, and numbers like 1,234,567,890 too."
      />
      <TextInput skin={InputSkin} x={36} y={545} prompt="公司名称" maxChars={12} />
      <BitmapLabel font="art-font-small0407_fnt" text="1234567890" x={360} y={555} />
      <Group x={30} y={618} width={640} height={452}>
        <Image source="FCommon_Inset_png" {...fill} />
        <Scroller part="uScroller" left={12} right={12} top={10} bottom={10} horizontalPolicy="off">
          <List part="uList" rowSkin={CompanyRowSkin} gap={0} />
        </Scroller>
      </Group>
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  );
});
