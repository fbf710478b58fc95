import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, fillTab, onPlate, outlined } from '../../ui/skins/look.ts';
import type { OfficialElectionCard } from './OfficialElectionCard.ts';
import type { OfficialElectionCardN } from './OfficialElectionCardN.ts';
import type { OfficialElectionItem } from './OfficialElectionItem.ts';
import type { OfficialMainTreeView } from './OfficialMainTreeView.ts';
import type { OfficialTreeCardPanel } from './OfficialTreeCardPanel.ts';
import type { SeatCard } from './SeatCard.ts';

const centred = { textAlign: 'center', verticalAlign: 'middle' } as const;

/** Measured from the foot, as the bands of the card's ground are; the portrait may stand so far above the name. */
const Face = piece<{ above?: number }, SeatCard>(({ above = 0 }, { Group, Image, CCImage, Label, Rich }) => (
  <Group {...fill}>
    <Image part="Bg" {...fill} touchEnabled />
    <Group width={96} height={96} horizontalCenter={0} bottom={115 + above}>
      <Image part="HeadBg" {...fill} />
      <CCImage part="head_img" x={5} y={4} width={86} height={86} />
      <Label part="level_label" size={18} {...outlined} left={2} bottom={1} />
      <Image part="image_delate" source="FOfficial_tanhezhong_png" width={54} height={54} x={54} y={6} />
    </Group>
    <Label
      part="state_rich_txt"
      size={20}
      bold
      fit="auto"
      lineSpacing={-2}
      {...centred}
      left={7}
      right={7}
      bottom={67}
      height={48}
    />
    <Group left={6} right={6} bottom={8} height={60}>
      <Rich part="time_label" lineSpacing={0} bold {...onPlate(0)} />
    </Group>
  </Group>
));

export const OfficialElectionCardSkin = skin<OfficialElectionCard>(({ Group, Image, Label }) => {
  const hint = { width: 42, height: 42, anchorX: 21, anchorY: 21, y: 45, visible: false };
  return (
    <Group width={138} height={244}>
      <Face />
      <Label
        part="election_sub_type_label"
        size={20}
        bold
        fit="shrink"
        {...centred}
        left={8}
        right={8}
        y={6}
        height={28}
      />
      <Group width={0} right={20} top={12}>
        <Image part="image_add" source="FOfficial_HintCapital_png" {...hint} />
        <Image part="image_election" source="FOfficial_HintStand_png" {...hint} />
        <Image part="image_vote" source="FOfficial_HintVote_png" {...hint} />
      </Group>
      <Image part="isMark" source="FOfficial_Mine_png" width={30} height={35} x={4} y={36} />
    </Group>
  );
});

export const OfficialElectionCardNSkin = skin<OfficialElectionCardN>(({ Group }) => (
  <Group width={128} height={232}>
    <Face above={10} />
  </Group>
));

export const OfficialTreeCardPanelSkin = skin<OfficialTreeCardPanel>(
  ({ Group, Image, Column, Row, OfficialElectionCard: Seat }) => (
    <Group width={720} height={1116}>
      <Image source="FOfficial_Terraces_png" {...fill} />
      <Column part="m_pMainGroup" gap={32} horizontalAlign="center" left={0} right={0} top={30}>
        <Seat part="card_0_1" width={230} />
        <Seat part="card_1_1" width={210} />
        <Row gap={22}>
          <Seat part="card_2_1" width={180} />
          <Seat part="card_2_2" width={180} />
          <Seat part="card_2_3" width={180} />
        </Row>
        <Row gap={4}>
          <Seat part="card_3_1" />
          <Seat part="card_3_2" />
          <Seat part="card_3_3" />
          <Seat part="card_3_4" />
          <Seat part="card_3_5" />
        </Row>
      </Column>
    </Group>
  ),
);

export const OfficialElectionMainViewSkin1 = skin<OfficialMainTreeView>(
  ({ Group, Image, Scroller, OfficialTreeCardPanel }) => (
    <Group width={720}>
      <Image source="FOfficial_Sky_png" {...fillTab} />
      <Scroller part="scroller_V" {...fill} horizontalPolicy="off" bounces={false}>
        <Group>
          <Group part="group_V">
            <OfficialTreeCardPanel part="MainTree" />
          </Group>
        </Group>
      </Scroller>
    </Group>
  ),
);

export const OfficialElectionItemSkin = skin<OfficialElectionItem>(({ ListRow, Icon, Heading, Body }) => (
  <ListRow well>
    <Icon source="FOfficial_BallotBox_png" size={78} states={{ Small: { source: 'FOfficial_Privilege_png' } }} />
    <Heading part="lblGroup" textColor={colours.heading} width={190} states={{ Small: { visible: false } }} />
    <Body part="lblPosts" grow />
  </ListRow>
));
