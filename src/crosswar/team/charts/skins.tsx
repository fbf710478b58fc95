/*
 * Lays out the score panel, the chart page, the ranking rows and the reward panel. A part's name
 * ties an element to the field of that name on the component class given as the type, and the
 * class then fills it. The classes name their skins as strings, so renaming an export or a part
 * means changing the class too. Row heights and gaps also feed the scroll arithmetic of
 * CrossWarRankContent.
 */
import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { chartHeight, onNight, pageHeight, pageWidth } from '../look.ts';
import { WarStrip } from '../pieces.tsx';
import type { CrossWarFinalRankItem } from './CrossWarFinalRank.ts';
import type { CrossWarRankContent } from './CrossWarRankContent.ts';
import type { CrossWarReward } from './CrossWarReward.ts';
import type { CrossWarRewardItem } from './CrossWarRewardItem.ts';
import type { CrossWarScoreRank } from './CrossWarScoreRank.ts';
import type { CrossWarScoreRankItem } from './CrossWarScoreRankItem.ts';

/**
 * The chart area takes chartHeight, the height that CrossWarRankContent also sets on itself and
 * works out its padding from. The notice lies over the pageview and starts hidden; updateData
 * shows it when the group on view has no rows.
 */
export const CrossWarScoreRankSkin = skin<CrossWarScoreRank>(
  ({ Page, Group, Ground, Image, Row, Column, Icon, Title, Sign, Rich, Podium, UIPage }) => (
    <Page height={pageHeight} gap={8}>
      <Group height={108}>
        <Image source="FCrossWar_Strip_png" {...fill} />
        <Row horizontalCenter={0} verticalCenter={0} gap={16}>
          <Icon part="crest" size={80} />
          <Title part="label_title" size={36} textColor={onNight.gold} />
        </Row>
        <Icon part="btn_left" source="FCrossWar_Left_png" size={68} left={18} verticalCenter={0} />
        <Icon part="btn_right" source="FCrossWar_Right_png" size={68} right={18} verticalCenter={0} />
      </Group>
      <Podium part="podium" scene="Stadium" />
      <Group height={chartHeight}>
        <UIPage part="pageview" width={pageWidth} height={chartHeight} />
        <Column part="notice" left={40} right={40} gap={-14} verticalCenter={-10} visible={false} touchThrough>
          <Image source="FCat_Cup_png" width={420} height={320} />
          <Sign parts={{ label: 'label_tip' }} />
        </Column>
      </Group>
      <Group part="rankBand" height={64}>
        <Image source="FCrossWar_Night_png" {...fill} />
        <Rich part="rank_label" size={27} bold textColor={colours.white} {...onPlate(20)} />
      </Group>
      <Ground />
    </Page>
  ),
);

/** A page of a group's chart, or of a round's ties. */
export const CrossWarWeedOutContentSkin = skin<CrossWarRankContent>(({ Group, Scroller, List }) => (
  <Group width={pageWidth}>
    <Scroller part="scroller" {...fill} horizontalPolicy="off">
      <List part="list_content" gap={10} />
    </Scroller>
  </Group>
));

/**
 * The body of a ranking row, used by both row skins below. It is typed by the final rank's row but
 * uses only parts that StandingRow declares, so both classes can fill it. label_rank lies over the
 * cup and is hidden for the first three; children, if given, sit beside the score.
 */
const Standing = piece<{ children?: Children }, CrossWarFinalRankItem>(
  ({ children }, { Card, Group, Image, Label, RoleHead, Column, Row, Heading }) => (
    <Card well {...fill} gap={14} parts={{ plate: 'itemBg' }}>
      <Group width={88} height={88}>
        <Image part="img_rank" {...fill} />
        <Label part="label_rank" size={26} bold {...onPlate(12)} fit="shrink" />
      </Group>
      <RoleHead part="roleHead" scaleX={0.82} scaleY={0.82} />
      <Column grow>
        <Heading part="label_team_name" />
        <Row>
          <Heading part="label_score" size={24} textColor={colours.soft} grow />
          {children}
        </Row>
      </Column>
    </Card>
  ),
);

/**
 * The height of 154 and the list's gap of 10 make 164, the ROW_PITCH by which CrossWarRankContent
 * scrolls; change one alone and the jump to the own rank misses its row. img_item wraps the whole
 * row, so a tap anywhere on it asks for the team's info.
 */
export const CrossWarScoreRankItemSkin = skin<CrossWarScoreRankItem>(({ Group, Tag }, { text }) => (
  <Group height={154}>
    <Group part="img_item" {...fill}>
      <Standing>
        <Tag part="img_up" colour="green" text={text('teamWar.advances')} visible={false} />
      </Standing>
    </Group>
  </Group>
));

/**
 * Has no tag and no tap group, as its class declares neither.
 */
export const CrossWarFinalRankItemSkin = skin<CrossWarFinalRankItem>(({ Group }) => (
  <Group height={154}>
    <Standing />
  </Group>
));

/**
 * The class fills only list_reward; the title and the hint get their words here.
 */
export const CrossWarRewardSkin = skin<CrossWarReward>(({ Page, Title, Body, ListBox }, { text }) => (
  <Page height={pageHeight}>
    <WarStrip picture="FCrossWar_Cup_png">
      <Title text={text('teamWar.rewardsTitle')} textColor={onNight.gold} />
      <Body part="lbl_hint" text={text('teamWar.rewardsHint')} size={21} textColor={onNight.plain} />
    </WarStrip>
    <ListBox parts={{ list: 'list_reward' }} />
  </Page>
));

/** Prizes on a step of the podium, and on its front whose they are. */
export const CrossWarRewardItemSkin = skin<CrossWarRewardItem>(({ Group, Image, Row, Icon, Label, ActivityReItem }) => (
  <Group height={208}>
    <Image part="plate" {...fill} />
    <Row part="rewardGroup" gap={6} left={18} right={12} top={4} height={132} verticalAlign="middle">
      {Array.from({ length: 6 }, () => (
        <ActivityReItem />
      ))}
    </Row>
    <Row left={16} right={20} bottom={5} height={58} gap={12} verticalAlign="middle">
      <Icon part="emblem" size={56} />
      <Label part="label_rank" {...outlined} stroke={5} size={32} fit="shrink" grow />
    </Row>
  </Group>
));
