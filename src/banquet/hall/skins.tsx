/*
 * Lays out the hall, the main view around it, the rows of news, the welfare page and the gift
 * tile. The parts named here are what the view classes reach through their declared fields, so a
 * part and its field must be renamed together. Siblings listed later lie over earlier ones, and
 * much of the layout relies on that order. The upper bands stand at fixed heights, while the pages
 * and the table are tied to the bottom and follow the height that the main view sets.
 */
import { type Bound, piece, skin } from '../../engine/skin/skin.ts';
import type { RadioButton } from '../../engine/kit/RadioButton.ts';
import { aboveFoot, behindNotch } from '../../ui/skins/aboveFoot.ts';
import { colours, fill, outlined, TITLE_BAR } from '../../ui/skins/look.ts';
import type { BanquetHall } from './BanquetHall.ts';
import { FBMainEventItem } from './FBMainEventItem.ts';
import type { FBMainEventView } from './FBMainEventView.ts';
import type { FamousBanquetMainView } from './FamousBanquetMainView.ts';
import { FamousBanquetNoticeItem } from './FamousBanquetNoticeItem.ts';
import type { GiftTile } from './GiftTile.ts';

/**
 * HALL is also where the ground of the lower group begins. When the main view lifts that group by
 * its full 118, the edge comes to 478 - 118 = 360, just where the near tables start, so they are
 * covered whole.
 */
const [WIDTH, HALL] = [750, 478];
/**
 * Measured from the top of the lower group: the meter row runs from 488 to 564, the buttons from
 * 574 to 724, the tabs from 738 to 804, and the pages start at 803. PAGES and the bottom margin of
 * 20 make up the 823 that FamousBanquetMainView takes off for the welfare page, so a change here
 * has to be made there too.
 */
const [METER, BUTTONS, TABS, PAGES] = [HALL + 10, 574, 738, 803];
/**
 * WINE outlines the text that stands on pictures. GROUND lies under the whole view and again under
 * the lower group, where it hides the part of the hall that the group rises over. CEILING backs
 * the hall and starts at behindNotch.
 */
const [WINE, GROUND, CEILING] = [0x4a1234, 0x6b1d3f, 0x3a1426];
/**
 * Spread before a label's own attributes, so that those win: the title, for one, replaces the
 * stroke of 4 with 6.
 */
const onScene = { ...outlined, strokeColor: WINE, stroke: 4 } as const;

/**
 * The empty groups are layers between the furniture, and their place in the list is what gives
 * depth. What is put into far is covered by the host's and the far tables; near lies in front of
 * those but behind the near tables; air and words lie over everything. Each glow is 260 wide and
 * set off by half of that, so the one at 170 spans 40 to 300.
 */
export const BanquetHallSkin = skin<BanquetHall>(({ Group, Image }) => (
  <Group width={WIDTH} height={HALL} touchThrough>
    <Image source="FB_Hall_jpg" {...fill} />
    <Group part="lights" {...fill} touchThrough>
      {[170, 375, 580].map((x) => (
        <Image source="FB_Glow_png" width={260} height={260} x={x - 130} y={-36} />
      ))}
    </Group>
    <Group part="far" {...fill} touchThrough />
    <Image source="FB_TableHost_png" width={200} height={86} x={275} y={232} />
    <Image source="FB_TableFar_png" width={226} height={92} x={38} y={256} />
    <Image source="FB_TableFar_png" width={226} height={92} x={486} y={256} />
    <Group part="near" {...fill} touchThrough />
    <Image source="FB_TableNear_png" width={356} height={124} x={-4} y={360} />
    <Image source="FB_TableNear_png" width={356} height={124} x={398} y={360} />
    <Group part="air" {...fill} touchThrough />
    <Group part="words" {...fill} touchThrough />
  </Group>
));

/**
 * The selected look comes from the states alone, so the view only has to set selected. Two tabs of
 * 354 with a gap of 10, starting at 16, end at 734 and leave the same 16 on the right.
 */
const TabSkin = skin<RadioButton>(({ Group, Image, Heading }) => (
  <Group width={354} height={66}>
    <Image source="FB_TabOff_png" {...fill} states={{ selected: { source: 'FB_TabOn_png' } }} />
    <Heading
      part="labelDisplay"
      textColor={0xffd9b8}
      textAlign="center"
      left={16}
      right={16}
      verticalCenter={0}
      states={{ selected: { textColor: colours.text } }}
    />
  </Group>
));

/**
 * Ties the pieces to fields of the main view. Another activity needs its name here, a declared
 * field there and a call to wireActivity, without which its button would not respond.
 */
type ActivityButton = 'btn_feast' | 'btn_dance' | 'btn_fireworks' | 'btn_redpacket' | 'btn_bless';

/**
 * The plate must stay the first child, since wireActivity takes children[0] and swaps its source
 * on a press. Five buttons of 138 with four gaps of 6 take 714 of the 750, which leaves 18 on
 * either side.
 */
const Activity = piece<{ part: ActivityButton; icon: string; name: Bound<string> }, FamousBanquetMainView>(
  ({ part, icon, name }, { Group, Image, Icon, Label }) => (
    <Group part={part} width={138} height={150}>
      <Image source="FB_Main_BtnState_Normal_jpg" {...fill} />
      <Icon source={`FB_Main_Btn_${icon}_png`} size={92} horizontalCenter={0} y={10} />
      <Label text={name} {...onScene} size={23} left={12} right={12} bottom={12} textAlign="center" fit="shrink" />
    </Group>
  ),
);

/**
 * The height of 1334 holds only until the view's resize sets the real one. The lower group comes
 * after the hall so that it can cover the front tables when it rises. Inside it, the field starts
 * at 794, ten above the lower edge of the tabs, and the tabs are listed later so that they overlap
 * it. The table comes before the viewstack, so the lists are drawn over it, and it takes no
 * touches.
 */
export const FamousBanquetMainViewSkin = skin<FamousBanquetMainView>((tags, { text }) => {
  const { Group, Box, Image, Label, Row, Icon, Meter, ListBox, RadioButton, BanquetHall: Hall } = tags;
  // The viewstack starts with the news list alone; the view's onCreate adds the welfare page
  // beside it, and selectTab shows one of the two.
  return (
    <Group width={WIDTH} height={1334}>
      <Box color={GROUND} {...fill} touchEnabled />
      <Box color={CEILING} left={0} right={0} top={behindNotch} height={HALL} />
      <Hall part="hall" />
      <Image source="FB_Roof_png" left={0} right={0} height={104} />
      <Group name={TITLE_BAR} left={0} right={0} height={90} touchThrough>
        <Icon part="btn_back" source="FCommon_Back_png" size={72} x={16} y={10} touchEnabled />
        <Icon part="btn_close" source="FCommon_Close_png" size={72} right={16} y={10} touchEnabled />
        <Label
          part="label_title"
          {...onScene}
          size={38}
          stroke={6}
          textColor={0xffe9a0}
          left={100}
          right={100}
          y={20}
          textAlign="center"
          fit="shrink"
        />
      </Group>
      <Group x={14} y={112} height={44} width={178}>
        <Image source="FB_Pill_png" {...fill} />
        <Icon source="FB_Clock_png" size={34} x={8} y={5} />
        <Label
          part="lbl_time"
          {...onScene}
          size={22}
          fit="shrink"
          left={46}
          right={8}
          verticalCenter={0}
          textAlign="center"
        />
      </Group>
      <Group right={14} y={112} height={44} width={148}>
        <Image source="FB_Pill_png" {...fill} />
        <Icon source="FB_People_png" size={34} x={8} y={5} />
        <Label part="lbl_peopleNum" {...onScene} size={23} left={46} right={8} verticalCenter={0} textAlign="center" />
      </Group>

      <Group part="lower" {...fill} touchThrough>
        <Box color={GROUND} left={0} right={0} top={HALL} bottom={0} />
        <Row left={20} right={20} y={METER} height={76} gap={14}>
          <Icon source="FB_Atmosphere_png" size={66} />
          <Group grow height={66}>
            <Label text={text(725303)} {...onScene} size={22} left={4} y={2} />
            <Label part="lbl_atmosphere" {...onScene} size={22} right={4} y={2} />
            <Meter part="m_progress" bare slim colour="yellow" left={0} right={0} y={36} />
          </Group>
          <Group part="btn_call" width={196} height={70}>
            <Image source="FB_Call_png" {...fill} />
            <Icon source="FB_Bell_png" size={42} x={10} y={12} />
            <Label
              part="lbl_call"
              size={21}
              bold
              textColor={colours.onYellow}
              left={54}
              right={10}
              verticalCenter={-2}
              textAlign="center"
              fit="shrink"
            />
          </Group>
          <Group part="btn_rank" width={76} height={76}>
            <Icon source="FB_Rank_png" size={76} />
          </Group>
        </Row>

        <Row gap={6} horizontalCenter={0} y={BUTTONS}>
          <Activity part="btn_feast" icon="Feast" name={text(725250)} />
          <Activity part="btn_dance" icon="Dance" name={text(725221)} />
          <Activity part="btn_fireworks" icon="Fireworks" name={text(725222)} />
          <Activity part="btn_redpacket" icon="RedPacket" name={text(725223)} />
          <Activity part="btn_bless" icon="Bless" name={text(725224)} />
        </Row>

        <Image source="FB_Field_png" left={12} right={12} top={TABS + 56} bottom={aboveFoot(10)} />
        <Image
          part="img_table"
          source="FB_GiftTable_png"
          left={12}
          right={12}
          bottom={aboveFoot(10)}
          height={300}
          touchEnabled={false}
        />
        <Row gap={10} x={16} y={TABS}>
          <RadioButton part="radio_tab0" skin={TabSkin} groupName="banquet" value={0} label={text('banquet.news')} />
          <RadioButton part="radio_tab1" skin={TabSkin} groupName="banquet" value={1} label={text('banquet.welfare')} />
        </Row>
        <Icon part="img_dot" source="FCommon_RedDot_png" size={28} right={14} y={TABS - 6} />
        <Group part="viewstack" left={0} right={0} top={PAGES} bottom={aboveFoot(20)}>
          <ListBox
            part="list_broadcasts"
            rowClass={FamousBanquetNoticeItem}
            rowSpacing={0}
            left={24}
            right={24}
            top={0}
            bottom={0}
            empty={text('banquet.noNews')}
            emptyPicture="FCat_Plate_png"
          />
        </Group>
      </Group>
    </Group>
  );
});

/**
 * The group around img_line keeps its height of 2 when the line is hidden, so the first row is
 * spaced like the others. Both packet pictures fill the same place and the row class shows one at
 * a time, with the words over either. The packet group's 124 must agree with PACKET_HEIGHT, which
 * the class sets again for each packet. Taps on a packet are handled through the list's onItemTap
 * in the main view.
 */
export const FamousBanquetNoticeItemSkin = skin<FamousBanquetNoticeItem>(
  ({ Group, Column, Row, Image, Icon, Small, Rich, Label }, { text }) => (
    <Group>
      <Column gap={8} left={8} right={8} top={0} bottom={12}>
        <Group height={2}>
          <Image part="img_line" source="FCommon_Split1_png" {...fill} />
        </Group>
        <Row gap={14}>
          <Icon part="img_kind" size={58} />
          <Column grow gap={2}>
            <Small part="lbl_title" bold textColor={colours.gold} />
            <Rich part="lbl_content" size={22} textColor={colours.text} />
          </Column>
        </Row>
        <Group part="grpRedPacket" height={124}>
          <Group part="grpRedPacketnoClick" left={72} right={40} top={0} bottom={0} touchThrough>
            <Image source="FB_Packet_png" {...fill} />
            <Icon source="FB_Main_Btn_RedPacket_png" size={86} x={16} verticalCenter={0} />
          </Group>
          <Group part="grpRedPacketClick" left={72} right={40} top={0} bottom={0} touchThrough>
            <Image source="FB_PacketOpened_png" {...fill} />
            <Icon source="FB_PacketOpen_png" size={86} x={16} verticalCenter={0} />
          </Group>
          <Label
            part="lbl_redPacketWord"
            size={23}
            bold
            textColor={colours.white}
            left={190}
            right={64}
            verticalCenter={-14}
            maxLines={2}
          />
          <Label text={text(725223)} size={20} textColor={0xffe2c2} left={190} bottom={14} />
        </Group>
      </Column>
    </Group>
  ),
);

/**
 * Four tiles of 160 take 640 of the 710, leaving 70 for the gaps. The height of 500 is replaced by
 * the main view's resize, and showTable moves the list's bottom up when the table needs the room.
 * The top of 12 follows the spread so that it wins over the one in fill.
 */
export const FBMainEventViewSkin = skin<FBMainEventView>(({ Group, ListBox }, { text }) => (
  <Group width={710} height={500}>
    <ListBox
      part="event_list"
      rowClass={FBMainEventItem}
      tiles={4}
      rowSpacing={10}
      {...fill}
      top={12}
      empty={text('banquet.noWelfare')}
      emptyPicture="FCat_Box_png"
    />
  </Group>
));

/**
 * Shared by the subclasses of GiftTile, whose constructor asks for it by name. The picture reaches
 * from 8 to 112, so the amount at 80 lies on it and has to be listed later, as does the taken mark
 * in the corner. The name has the 60 between 120 and 180, which must hold the two lines that
 * FBMainEventItem writes for packets and blessings.
 */
export const FBMainEventItemSkin = skin<GiftTile<unknown>>(({ Group, Image, Icon, Label }) => (
  <Group width={160} height={188}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FB_GiftTile_png" {...fill} />
      <Icon part="img_event" size={104} horizontalCenter={0} y={8} />
      <Label part="lbl_num" {...outlined} size={26} right={14} y={80} />
      <Label
        part="lbl_name"
        size={20}
        bold
        textColor={colours.text}
        left={6}
        right={6}
        top={120}
        bottom={8}
        textAlign="center"
        verticalAlign="middle"
        fit="auto"
      />
      <Icon part="img_hasGet" source="FB_Taken_png" size={56} right={4} top={4} />
    </Group>
  </Group>
));
