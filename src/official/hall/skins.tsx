/*
 * Lays out the hall and the rows of its boards. Door and Notices are pieces used once for each
 * tree, and they take the names of the view's parts as props. The view then drives what is laid
 * out here: it moves the two news labels, sets how much each board grows and switches between list
 * and host.
 */
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours, fill, inTheEvening, onPlate, outlined } from '../../ui/skins/look.ts';
import type { OfficialGuildHallView as Hall } from './OfficialGuildHallView.ts';
import type { VoteTipItem } from './VoteTipItem.ts';

/**
 * Height of the news strip, of its window and mask, and of the two labels. The view moves the
 * labels by the height of the group, so one line fills the window exactly while the other lies
 * just outside.
 */
const BOARD = 48;

/**
 * The group itself is the tap target, and the dot comes last so that it is drawn over the picture
 * and the name.
 */
const Door = piece<
  {
    part: Part<Hall, Group>;
    dot: 'TradeElectionNotice' | 'RegionalElectionNotice';
    source: string;
    name: string;
    x: number;
  },
  Hall
>(({ part, dot, source, name, x }, { Group, Image, Label }, { text }) => (
  <Group part={part} x={x} y={132} width={190} height={172}>
    <Image source={source} {...fill} touchEnabled />
    <Label
      text={text(name)}
      size={28}
      {...outlined}
      stroke={4}
      fit="shrink"
      textAlign="center"
      left={16}
      right={16}
      y={116}
    />
    <Image part={dot} source="FCommon_RedDot_png" width={32} height={32} right={10} top={10} />
  </Group>
));

/**
 * `board` builds names: 'Trade' gives the part grpTrade and the picture FOfficial_TradeBoard_png,
 * so its spelling matters. `host` likewise names both a part and a picture. List and host fill the
 * same space, and the host stays hidden until showNotices knows whether there are rows. Two
 * privileges are read, so two must be passed.
 */
const Notices = piece<
  {
    title: string;
    board: 'Trade' | 'Regional';
    privileges: Part<Hall, Rich>[];
    list: Part<Hall, List>;
    tip: Part<Hall, Label>;
    host: 'industryHost' | 'areaHost';
  },
  Hall
>(
  (
    { title, board, privileges, list, tip, host },
    { Row, Column, Heading, Rich, Group, Image, Scroller, List, Small },
    { text },
  ) => (
    <Group part={`grp${board}`} grow>
      <Image source={`FOfficial_${board}Board_png`} {...fill} />
      <Column left={18} right={18} top={13} bottom={18} gap={4}>
        <Heading text={text(title)} {...outlined} size={27} />
        <Row gap={8}>
          <Rich part={privileges[0]} size={20} recolour={inTheEvening} grow />
          <Rich part={privileges[1]} size={20} recolour={inTheEvening} grow />
        </Row>
        <Group grow>
          <Scroller {...fill} top={4} horizontalPolicy="off">
            <List part={list} gap={6} />
          </Scroller>
          <Group part={host} {...fill} visible={false}>
            <Image source={`FOfficial_${host}_png`} width={152} height={145} x={2} bottom={-6} />
            <Group left={156} right={0} top={6} bottom={4}>
              <Image source="FOfficial_Says_png" {...fill} />
              <Small part={tip} size={21} {...onPlate(12)} left={32} />
            </Group>
          </Group>
        </Group>
      </Column>
    </Group>
  ),
);

export const OfficialGuildHallSkin = skin<Hall>(({ Page, Group, Image, Icon, Label, Box }) => {
  // There is no `y` here, because setBoard places the labels.
  const line = { size: 21, textColor: colours.white, fit: 'shrink', verticalAlign: 'middle', height: BOARD } as const;
  // Shared by the group and its mask, which are siblings and must cover the same rectangle. The
  // icon ends at 18 + 32 = 50, which leaves 10 before the text.
  const window = { left: 60, right: 14, top: 0, height: BOARD };
  return (
    <Page gap={8} room="FRoom_MarbleWalls_png">
      <Group height={330}>
        <Image source="FOfficial_Hall_png" {...fill} />
        <Door
          part="TradeElectionBtn"
          dot="TradeElectionNotice"
          source="FOfficial_TradeDoor_png"
          name="official.trade"
          x={92}
        />
        <Door
          part="RegionalElectionBtn"
          dot="RegionalElectionNotice"
          source="FOfficial_RegionalDoor_png"
          name="official.regional"
          x={376}
        />
      </Group>
      <Group height={BOARD}>
        <Image source="FCommon_Toast_png" {...fill} />
        <Icon source="FOfficial_News_png" size={32} x={18} verticalCenter={0} />
        <Group part="m_pMsgGroup" {...window}>
          <Label part="UpMsg" {...line} left={0} right={0} />
          <Label part="DownMsg" {...line} left={0} right={0} />
        </Group>
        <Box part="boardMask" {...window} />
      </Group>
      <Notices
        board="Trade"
        title="official.tradePosts"
        privileges={['TradePrivilege1', 'TradePrivilege2']}
        list="industry_list"
        tip="IndustryTips"
        host="industryHost"
      />
      <Notices
        board="Regional"
        title="official.regionalPosts"
        privileges={['RegionalPrivilege1', 'RegionalPrivilege2']}
        list="area_list"
        tip="IndustryTips1"
        host="areaHost"
      />
    </Page>
  );
});

/**
 * `info_label` is the part that VoteTipItem fills and listens to; it takes the width left beside
 * the icon.
 */
export const VoteTipItemSkin = skin<VoteTipItem>(({ Group, Image, Row, Icon, Rich }) => (
  <Group>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Row gap={12} left={12} right={14} top={8} bottom={12}>
      <Icon source="FOfficial_BallotBox_png" size={60} />
      <Rich part="info_label" size={23} lineSpacing={2} grow />
    </Row>
  </Group>
));
