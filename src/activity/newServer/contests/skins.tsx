/*
 * Lays out the contest page, a row of its prizes and a contest tab. The name in each part is the
 * one under which the page or item class reaches the element, so both sides must be changed
 * together.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { onFoot, poster } from '../../hub/pieces.tsx';
import { PrizePlace, PrizeStep } from '../skins.tsx';
import type { ActivityRank } from './ActivityRank.ts';
import { ActivityRankItem } from './ActivityRankItem.ts';
import type { RankActivityItem } from './RankActivityItem.ts';

/**
 * The closed sign and its heading share a row, and updateView shows them together for a contest
 * still to come, when the list is empty.
 */
export const ActivityRankSkin = skin<ActivityRank>(
  ({ Page, Group, Image, Column, Rich, Small, Heading, Row, ListBox, ComButton }, { text }) => (
    <Page gap={10}>
      <Group {...poster}>
        <Image part="img_bg" {...onFoot} />
        <Column left={24} width={400} verticalCenter={0} gap={14}>
          <Rich part="label_content" size={27} bold textColor={colours.white} />
          <Row gap={10}>
            <ComButton part="img_rank" currentState="SYellow" text={text('newServer.standings')} width={150} />
            <Small part="label_rank" bold textColor={colours.white} grow />
          </Row>
        </Column>
      </Group>
      <Row gap={8} horizontalAlign="center">
        <Image part="img_close" source="FNS_Closed_png" width={40} height={40} />
        <Heading part="label_close" text={text('newServer.notYet')} />
      </Row>
      <ListBox part="itemList" rowClass={ActivityRankItem} />
    </Page>
  ),
);

export const ContestPrizeSkin = skin<ActivityRankItem>(() => (
  <PrizeStep>
    <PrizePlace />
  </PrizeStep>
));

/**
 * The group for the light has the same box as the icon and stands before it, so the light is drawn
 * behind. The tick comes later and lies on top: it spans 78 to 114 across, over the right edge of
 * the icon, which ends at 108.
 */
export const RankActivityItemSkin = skin<RankActivityItem>(({ Group, Image, Label }) => (
  <Group width={128} height={142}>
    <Group part="Group_Select" {...fill} visible={false}>
      <Image source="FCommon_ListItemSelBg2_png" {...fill} />
    </Group>
    <Group part="IconEffectGroup" width={88} height={88} horizontalCenter={0} top={8} />
    <Image part="Img_Icon" width={88} height={88} horizontalCenter={0} top={8} />
    <Image part="img_finish" source="FActivityHub_Tick_png" width={36} height={36} right={14} top={62} />
    <Label
      part="Lbl_Title"
      size={20}
      bold
      left={4}
      right={4}
      top={98}
      height={40}
      textAlign="center"
      verticalAlign="middle"
    />
    <Image part="redSpot" source="FCommon_RedDot_png" right={6} top={6} visible={false} />
  </Group>
));
