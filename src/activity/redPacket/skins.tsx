import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RedPacketPage } from './RedPacketPage.ts';
import type { RedPacketShareRow } from './RedPacketShareRow.ts';

const onRed = { ...outlined, strokeColor: 0x7d1a24, textAlign: 'center' } as const;

export const RedPacketResultPanelSkin = skin<RedPacketPage<unknown, unknown>>((tags, { text }) => {
  const { Group, Image, Row, Label, Icon, RoleHead, ListBox, PopUpComponent } = tags;
  return (
    <Group width={750} height={1334}>
      <Image source="FRedPacket_Page_png" {...fill} touchEnabled />
      <Image part="imgFoot" source="FRedPacket_Foot_png" left={0} right={0} bottom={0} />
      <Group part="grpRedPacket" left={0} right={0} top={78} height={470}>
        <Image source="FRedPacket_Flap_png" {...fill} />
        <RoleHead part="roleHead" horizontalCenter={0} y={26} />
        <Label part="lbl_name" {...onRed} size={30} left={60} right={60} y={152} fit="shrink" />
        <Label part="lbl_word" {...onRed} size={27} textColor={0xffe7a8} left={80} right={80} y={200} maxLines={2} />
        <Row horizontalCenter={0} y={296} gap={12}>
          <Icon part="img_money" size={62} />
          <Label part="lbl_value" {...onRed} size={50} stroke={5} textColor={0xffe27a} />
        </Row>
      </Group>
      <Row left={44} right={44} top={556} height={50} gap={24}>
        <Label part="lbl_num" size={24} bold textColor={0xffe2c2} fit="shrink" grow />
        <Label part="lblTooLate" size={24} bold textColor={0xffe27a} textAlign="right" fit="auto" lineSpacing={-2} />
      </Row>
      {/* The page has the height of the screen anyway. */}
      <ListBox
        isShort
        part="m_LogsList"
        rowSpacing={8}
        left={36}
        right={36}
        top={610}
        bottom={156}
        empty={text('banquet.sharesNone')}
        emptyPicture="FCat_Safe_png"
      />
      <PopUpComponent currentState="FullScreen" left={0} right={0} top={0} />
    </Group>
  );
});

export const RedPacketLogItemSkin = skin<RedPacketShareRow<unknown>>(({ Group, Image, Row, Icon, Heading }) => (
  <Group height={94}>
    <Image source="FRedPacket_Row_png" {...fill} />
    <Row gap={12} left={26} right={26} top={0} bottom={0}>
      <Heading part="lbl_name" size={28} textColor={colours.white} fit="shrink" grow />
      <Icon part="img_best" source="FRedPacket_Best_png" size={60} />
      <Icon part="img_money" size={54} />
      <Heading part="lbl_value" size={38} textColor={0xffe27a} textAlign="right" width={110} fit="shrink" />
    </Row>
  </Group>
));
