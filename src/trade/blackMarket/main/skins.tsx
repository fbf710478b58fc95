/*
 * Lays out the main view, its log lines, the cargo tab, the reward tiles and the popup for pirate
 * orders. The part names tie elements to the fields that the view classes declare, so a part and
 * its field must be renamed together. Some classes also reach children by position, which makes
 * the order of elements matter beyond what is drawn on top. The main layout is stacked from a few
 * shared heights, measured from the top for sea and tabs and from the bottom for the foot.
 */
import type { RadioButton } from '../../../engine/kit/RadioButton.ts';
import { type Bound, type Children, skin } from '../../../engine/skin/skin.ts';
import { aboveFoot, behindNotch } from '../../../ui/skins/aboveFoot.ts';
import { colours, fill, outlined, popupFrame, TITLE_BAR } from '../../../ui/skins/look.ts';
import { tones } from '../../../ui/skins/tones.ts';
import { FOOT_BAR } from '../../../ui/windows/bars.ts';
import { BmLogItem } from './BmLogItem.ts';
import type { BmMainCargo } from './BmMainCargo.ts';
import type { BmMainView } from './BmMainView.ts';
import type { BmPirateSet } from './BmPirateSet.ts';
import { BmRewardItem } from './BmRewardItem.ts';

/**
 * Height of the sea picture, and the y at which the strip with the voyage's progress begins.
 */
const SEA = 450;
/**
 * The progress strip is 110 high, so it ends at 450 + 110 = 560 and the tabs start 8 below it, at
 * 568.
 */
const TABS = SEA + 118;
/**
 * Room kept for the large buttons: they are 146 high and stand 16 above the foot, which makes 162
 * and leaves 16 between them and the field.
 */
const FOOT = 178;
/** As the picture of the sea begins. */
const SKY = 0x3079cb;

/**
 * The tab's width is chosen so that two of 354 with a gap of 10 make 718, the same as the field
 * below them with its margins of 16 in a width of 750. The heading has no text of its own; the
 * button's label reaches it through labelDisplay.
 */
const TabSkin = skin<RadioButton>(({ Group, Image, Heading }) => (
  <Group width={354} height={64}>
    <Image source="FBlackMarket_TabOff_png" {...fill} states={{ selected: { source: 'FBlackMarket_TabOn_png' } }} />
    <Heading
      part="labelDisplay"
      textColor={0x9fdcf5}
      textAlign="center"
      left={16}
      right={16}
      verticalCenter={0}
      states={{ selected: { textColor: colours.text } }}
    />
  </Group>
));

/**
 * Later elements lie over earlier ones, so the sea comes before the title bar and the side
 * buttons, and the layer for the popup comes last. That layer fills the screen but is
 * touchThrough, so while it shows nothing the buttons beneath it can still be tapped.
 */
export const BmMainViewSkin = skin<BmMainView>((tags, { text }) => {
  const { Group, Box, Image, FrameImage, Label, Row, Icon, Title, Heading, Meter, ListBox, RadioButton, BmMainEffect } =
    tags;
  // The const assertion keeps 'center' and 'shrink' as literal types; as plain strings they would
  // not fit props that accept fixed words. Elements may override single values after the spread,
  // as label_go does with its stroke.
  const caption = { ...outlined, textAlign: 'center', fit: 'shrink' } as const;
  // Two of these in a column reach from 102 to 102 + 112 + 6 + 112 = 332, which keeps them above
  // the progress strip at 450. The icon of 88 is centred in the width of 96 by its x of 4.
  const small = (part: 'btn_map' | 'btn_setPirate' | 'btn_assist' | 'btn_loot', sign: string, name: Bound<string>) => (
    <Group part={part} width={96} height={112}>
      <Icon source={`FBlackMarket_${sign}_png`} size={88} x={4} />
      <Label text={name} {...caption} size={22} stroke={4} left={0} right={0} bottom={2} />
    </Group>
  );
  // The background must remain the first child, because the main view takes children[0] as the
  // plate it swaps during a press. The fourth large button is written out below, as its caption
  // and icon are parts that change, but it follows the same rule. Three of 156, one of 214 and
  // three gaps of 12 make 718 in the row.
  const large = (part: 'btn_boat' | 'btn_sailor' | 'btn_store', name: Bound<string>, picture: Children) => (
    <Group part={part} width={156} height={146}>
      <Image source="FBlackMarket_NormalBtn_jpg" {...fill} />
      {picture}
      <Label text={name} {...caption} size={26} left={8} right={8} bottom={18} />
    </Group>
  );
  // Shared by the crew, store and go icons so that they line up; the boat's picture has its own
  // size and is placed separately.
  const sign = { horizontalCenter: 0, top: 12, size: 80 };
  // The progress bar is anchored at its middle, 270 of 540, and placed at 375, so it covers 105 to
  // 645 and stays there when the view mirrors it. The boat gets just its vertical scale here, as
  // the view sets its x and horizontal scale. The viewstack holds the log alone in the skin; the
  // view adds the cargo panel to it. The strip in the sea's colour starts one unit above the
  // field, at 631 against 632, behind the field's upper edge.
  return (
    <Group width={750} height={1334}>
      <Box color={colours.edge} {...fill} touchEnabled />
      <Box color={SKY} left={0} right={0} top={behindNotch} height={SEA} />
      <BmMainEffect part="mainEffect" />
      <Group name={TITLE_BAR} left={0} right={0} height={90} touchThrough>
        <Icon part="btn_back" source="FCommon_Back_png" size={72} x={20} y={14} touchEnabled />
        <Icon part="btn_close" source="FCommon_Close_png" size={72} right={20} y={14} touchEnabled />
        <Title text={text('blackMarket.title')} {...outlined} size={38} stroke={5} horizontalCenter={0} y={26} />
      </Group>
      <Group layout="column" gap={6} x={8} y={102}>
        {small('btn_map', 'Chart', text('blackMarket.map'))}
        {small('btn_setPirate', 'Flag', text('blackMarket.pirates'))}
      </Group>
      <Group layout="column" gap={6} right={8} y={102}>
        {small('btn_assist', 'Assist', text(690210))}
        {small('btn_loot', 'Raid', text(690250))}
      </Group>

      <Group y={SEA} width={750} height={110}>
        <Icon source="FBlackMarket_Anchor_png" size={52} x={30} y={14} />
        <Icon source="FBlackMarket_Goal_png" size={52} right={30} y={14} />
        <Meter part="progress" bare slim colour="yellow" width={540} x={375} anchorX={270} y={44} />
        <Image part="img_boat" scaleY={0.5} y={-6} />
        <Heading part="label_start" size={23} textColor={colours.title} left={24} y={80} />
        <Heading part="label_end" size={23} textColor={0xffd867} right={24} y={80} />
      </Group>

      <Box color={tones.Sea.field} left={16} right={16} top={TABS + 63} height={30} />
      <FrameImage source="FCommon_Field_png" left={16} right={16} top={TABS + 64} bottom={aboveFoot(FOOT)} />
      <Row gap={10} x={16} y={TABS}>
        <RadioButton
          part="radio_tab0"
          skin={TabSkin}
          groupName="blackMarket"
          value={0}
          label={text('blackMarket.log')}
        />
        <RadioButton
          part="radio_tab1"
          skin={TabSkin}
          groupName="blackMarket"
          value={1}
          label={text('blackMarket.cargo')}
        />
      </Row>
      <Icon part="img_redPoint" source="FCommon_RedDot_png" size={28} right={14} y={TABS - 6} visible={false} />
      <Group part="viewstack" left={30} right={30} top={TABS + 78} bottom={aboveFoot(FOOT + 14)}>
        <Group part="logBook" {...fill}>
          <Image source="FBlackMarket_Log_png" {...fill} />
          <ListBox
            part="log"
            parts={{ scroller: 'scroller', list: 'list_notice' }}
            rowClass={BmLogItem}
            rowSpacing={0}
            left={12}
            right={12}
            top={9}
            bottom={18}
          />
        </Group>
      </Group>

      <Row name={FOOT_BAR} gap={12} horizontalCenter={0} bottom={aboveFoot(16)}>
        {large(
          'btn_boat',
          text(690300),
          <Image part="img_btnBoat" width={108} height={84} horizontalCenter={0} top={8} />,
        )}
        {large('btn_sailor', text(690701), <Icon source="FBlackMarket_Crew_png" {...sign} />)}
        {large('btn_store', text('blackMarket.store'), <Icon source="FBlackMarket_Store_png" {...sign} />)}
        <Group part="btn_cargo" width={214} height={146}>
          <Image source="FBlackMarket_MainBtn_png" {...fill} />
          <Icon part="img_go" {...sign} />
          <Label
            part="label_go"
            {...caption}
            size={28}
            stroke={0}
            textColor={colours.onYellow}
            left={8}
            right={8}
            bottom={18}
          />
        </Group>
      </Row>
      <Group part="grp_set" {...fill} touchThrough />
    </Group>
  );
});

/** A line of the log, with its sign in the margin. */
export const BmLogItemSkin = skin<BmLogItem>(({ Group, Box, Row, Icon, Rich }) => (
  <Group minHeight={84}>
    <Row left={10} right={14} top={14} bottom={16} gap={26}>
      <Icon part="img_icon" size={60} />
      <Rich part="rich_des" parts={{ label: 'label_des' }} grow />
    </Row>
    <Box color={0xd9c49a} left={100} right={14} bottom={0} height={2} />
  </Group>
));

/**
 * The part btn_cargo here belongs to BmMainCargo and is a different button from the main view's
 * part of the same name. It starts hidden, as does label_topTip, so both stay out of sight until
 * code shows them.
 */
export const BmMainCargoSkin = skin<BmMainCargo>((tags, { text }) => {
  const { Group, Scroller, Image, Row, Column, Section, Title, Heading, Body, ListBox, ComButton } = tags;
  // The three pictures of the hold share one box of 124 and are drawn in order: empty hold,
  // background, goods. The finds are set two to a row: two tiles of 338 take 676 of the 690 that
  // the viewstack leaves between its margins.
  return (
    <Group {...fill}>
      <Scroller {...fill} horizontalPolicy="off">
        <Column part="whole">
          <Group height={168}>
            <Image source="FBlackMarket_Hold_png" {...fill} />
            <Row left={20} right={20} top={0} bottom={0} gap={20}>
              <Group width={124} height={124}>
                <Image part="imgEmptyHold" source="FBlackMarket_EmptyHold_png" {...fill} />
                <Image part="img_bg" source="FCommon_ListItemBg2_png" {...fill} />
                <Image part="img_item" horizontalCenter={0} verticalCenter={0} />
              </Group>
              <Column grow gap={2} paddingBottom={30}>
                <Title part="label_name" {...outlined} size={32} />
                <Heading part="label_num" size={27} textColor={colours.white} />
                <Body part="label_reward" size={22} fit="shrink" textColor={0xffe27a} />
                <Body
                  part="label_topTip"
                  bold
                  text={text('blackMarket.holdEmpty')}
                  textColor={colours.white}
                  visible={false}
                />
              </Column>
              <ComButton part="btn_cargo" currentState="SYellow" visible={false} />
            </Row>
          </Group>
          <Section title={text('blackMarket.finds')} grow>
            <ListBox
              part="list_reward"
              parts={{ line: 'label_bottomTip' }}
              rowClass={BmRewardItem}
              tiles={2}
              empty={text('blackMarket.noFinds')}
              emptyPicture="FCat_Glass_png"
            />
          </Section>
        </Column>
      </Scroller>
    </Group>
  );
});

/**
 * The size limits of the picture are larger than the width of its group, so a wide icon may reach
 * past the group on both sides, while the description still starts at the same place in each tile.
 */
export const BmRewardItemSkin = skin<BmRewardItem>(({ ListRow, Group, Image, Heading }) => (
  <ListRow well width={338} height={104} gap={10}>
    <Group width={84} height={72}>
      <Image part="img_icon" maxWidth={110} maxHeight={80} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Heading part="label_desc" size={23} grow />
  </ListRow>
));

/**
 * The popup's frame gets its height from the column inside it, so a longer tip makes the window
 * taller while it stays centred.
 */
export const BmPirateSetSkin = skin<BmPirateSet>((tags, { text }) => {
  const { Group, Box, Image, FrameImage, Row, Column, Icon, Title, Rich, Actions, ComButton } = tags;
  // The order plate, column, tick is relied on by BmPirateSet, which destructures the children by
  // position. The plate has no source here because select gives it one.
  const option = (part: 'btn_left' | 'btn_fight', picture: string, name: Bound<string>) => (
    <Group part={part} width={274} height={230}>
      <Image {...fill} />
      <Column gap={4} left={14} right={14} top={13} horizontalAlign="center">
        <Image source={picture} />
        <Title text={name} textAlign="center" />
      </Column>
      <Icon source="FBlackMarket_Tick_png" size={52} right={10} top={10} />
    </Group>
  );
  // The half-transparent box takes touches, so a tap beside the window does not reach the main
  // view underneath. The two options need 274 + 20 + 274 = 568 of the 572 left between the side
  // margins.
  return (
    <Group {...fill}>
      <Box color={0} alpha={0.5} {...fill} top={behindNotch} touchEnabled />
      <Group width={640} horizontalCenter={0} verticalCenter={0}>
        <FrameImage {...popupFrame} />
        <Title text={text('blackMarket.orders')} size={36} textColor={colours.title} horizontalCenter={0} y={26} />
        <Icon part="btn_close" source="FCommon_Close_png" size={64} right={18} y={16} touchEnabled />
        <Column gap={18} left={34} right={34} top={116} bottom={44}>
          <Row gap={20} horizontalAlign="center">
            {option('btn_left', 'FBlackMarket_Run_png', text('blackMarket.run'))}
            {option('btn_fight', 'FBlackMarket_Fight_png', text('blackMarket.fight'))}
          </Row>
          <Rich part="label_tip" />
          <Actions>
            <ComButton part="btn_ok" currentState="Yellow" text={text('sureBtn')} />
          </Actions>
        </Column>
      </Group>
    </Group>
  );
});
