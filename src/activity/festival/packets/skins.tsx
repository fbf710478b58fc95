/*
 * Lays out the red packet window and one cell of its list. The window stacks a headed picture over
 * a sky-backed list, three tiles across, whose cells are drawn by RedPacketItem. The part names
 * tie elements to the members that the view and the item fill at run time; texts and pictures
 * without a part are fixed here.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { onPoster, poster } from '../../hub/pieces.tsx';
import { RedPacketItem } from './RedPacketItem.ts';
import type { RedPacketMainView } from './RedPacketMainView.ts';

export const RedPacketMainViewSkin = skin<RedPacketMainView>(
  ({ Popup, Group, Image, Column, Title, Small, Body, ListBox }, { text }) => (
    <Popup width={706}>
      <Group height={poster.height}>
        <Image source="FPackets_Head_png" {...fill} />
        <Column left={24} width={400} verticalCenter={0} gap={8}>
          <Title text={text('packets.slogan')} {...onPoster} />
          <Body part="lbl_des" size={21} textColor={colours.white} />
          <Small part="lbl_time" textColor={colours.white} size={20} fit="shrink" />
        </Column>
      </Group>
      <Group height={794}>
        <Image source="FPacketGarden_Sky_png" {...fill} />
        <ListBox
          part="m_redPacketList"
          rowClass={RedPacketItem}
          tiles={3}
          empty={text('packets.none')}
          emptyPicture="FCat_Safe_png"
          hasSky={false}
          {...fill}
        />
      </Group>
    </Popup>
  ),
);

/** The outline of letters on a yellow button. */
const ON_GRAB = 0xa04c00;

/**
 * A cell is 206 wide, so three take 618 of the window's 706 before any gaps, and the tile picture
 * overhangs by 5 on both sides. The button starts hidden, at 188 to 248; the text column spans 184
 * to 250 and follows the button in the tree, so that its words lie on top of it.
 */
export const RedPacketItemSkin = skin<RedPacketItem>(({ Group, Image, Column, Rich }) => (
  <Group width={206} height={258}>
    <Group part="ContentGroup" {...fill}>
      <Image part="img_tile" left={-5} right={-5} top={0} bottom={0} />
      <Image part="img_redPacket" width={140} height={160} horizontalCenter={0} y={24} />
      <Image
        part="img_grab"
        source="FCommon_ButtonSYellow_png"
        left={16}
        right={16}
        y={188}
        height={60}
        visible={false}
      />
      <Column left={8} right={8} top={184} height={66} verticalAlign="middle">
        <Rich part="lbl_text" size={21} bold strokeColor={ON_GRAB} textAlign="center" lineSpacing={2} />
      </Column>
    </Group>
  </Group>
));
