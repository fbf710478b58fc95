import { piece, skin, type Children } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import { WinnersStep } from '../awards/skins.tsx';
import { homeRankRow } from '../festival/tasks/shared/homeRankRow.tsx';
import { onPoster, onFoot, poster } from '../hub/pieces.tsx';
import type { OfficialStriveInfo } from './office/OfficialStriveInfo.ts';
import { OfficialStriveRankItem } from './office/OfficialStriveRankItem.ts';
import type { OfficialStriveRankPage } from './office/OfficialStriveRankPage.ts';
import { OfficialStriveRewardItem } from './office/OfficialStriveRewardItem.ts';
import { RoyalRankRewardItem } from './royal/RoyalRankRewardItem.ts';
import type { RoyalRankRewardView } from './royal/RoyalRankRewardView.ts';
import type { RichRankingsPage } from './wealth/RichRankingsPage.ts';
import type { RichRankingsView } from './wealth/RichRankingsView.ts';
import { RichRankingsViewItem } from './wealth/RichRankingsViewItem.ts';
import type { RichTotleRankingsView } from './wealth/RichTotleRankingsView.ts';
import { RichTotleRankingsViewItem } from './wealth/RichTotleRankingsViewItem.ts';

// ── The race for office ──

export const OfficialStrive_OfficialStriveInfo = skin<OfficialStriveInfo>(
  ({ Page, Group, Image, Column, Row, Rich, Small, ComButton, ListBox }, { text }) => (
    <Page gap={10}>
      <Group {...poster}>
        <Image part="img_bg" {...onFoot} />
        <Column left={24} width={390} verticalCenter={0} gap={6}>
          <Rich part="lbl_des" size={22} bold textColor={colours.white} />
          <Row>
            <ComButton part="img_rank" currentState="SYellow" text={text('rankings.holders')} width={152} />
            <Small part="lbl_time" size={21} lineSpacing={2} textColor={colours.white} grow />
          </Row>
        </Column>
      </Group>
      <ListBox part="itemList" rowClass={OfficialStriveRewardItem} />
      <Small part="lbl_tip" textAlign="center" />
    </Page>
  ),
);

export const OfficialStrive_OfficialStriveRewardItem = skin<OfficialStriveRewardItem>(
  ({ Group, Image, Row, ActivityReItem, Rich }) => (
    <Group height={202}>
      <Image part="imgPlate" {...fill} />
      <Row part="rewardGroup" gap={8} horizontalCenter={0} top={2} height={134} verticalAlign="middle">
        {[0, 1, 2, 3].map(() => (
          <ActivityReItem />
        ))}
      </Row>
      <Rich
        part="label_rank"
        size={30}
        bold
        textColor={colours.edge}
        textAlign="center"
        left={24}
        right={24}
        bottom={14}
      />
    </Group>
  ),
);

const PORTRAIT = { width: 323, height: 254 } as const;
const BETWEEN = 12;

/** The portraits of those in office hang in the hall; somebody calls for the next election below the last one. */
export const OfficialStriveRank = skin<OfficialStriveRankPage>(({ Page, Group, Image, Title, ListBox }, { text }) => (
  <Page>
    <Group height={78}>
      <Image source="FRankings_OfficeBand_png" {...fill} />
      <Title text={text('rankings.holders')} {...onPoster} {...onPlate(24)} verticalCenter={-3} />
    </Group>
    <Group grow>
      <Image source="FRankings_Election_png" right={0} top={2 * (PORTRAIT.height + BETWEEN)} />
      <ListBox part="contentGroup" rowClass={OfficialStriveRankItem} tiles={2} rowSpacing={BETWEEN} {...fill} />
    </Group>
  </Page>
));

const ofHolder = { size: 20, textColor: colours.text } as const;

export const OfficialStrive_OfficialStriveRankItem = skin<OfficialStriveRankItem>(
  ({ Group, Image, RoleHead, Column, Row, Rich, Label, ComButton }, { data }) => (
    <Group {...PORTRAIT}>
      <Image
        source={data(({ officialId }) => `FRankings_${officialId % 1000 ? 'Portrait' : 'President'}_png`)}
        {...fill}
      />
      <RoleHead part="roleHead" top={8} horizontalCenter={0} />
      <ComButton part="btn_goto" currentState="SYellow" width={130} right={18} top={44} />
      <Column left={12} right={12} top={138} height={106} gap={0} verticalAlign="middle">
        <Rich part="itemLv" size={21} bold textColor={colours.heading} textAlign="center" lineSpacing={-2} />
        <Row gap={6} horizontalAlign="center">
          <Label part="lbl_timeText" {...ofHolder} />
          <Label part="lbl_time" {...ofHolder} fit="shrink" />
        </Row>
        <Row gap={6} horizontalAlign="center">
          <Label part="lbl_clanText" {...ofHolder} />
          <Label part="lbl_clanName" {...ofHolder} fit="shrink" />
        </Row>
      </Column>
    </Group>
  ),
);

// ── The rankings by gold spent ──

const RichHead = piece<{ picture: string; children?: Children }, RichRankingsPage>(
  ({ picture, children }, { Group, Image, Column, Rich, Small, ComButton }, { text }) => (
    <Group {...poster}>
      <Image source={picture} {...onFoot} />
      <Column left={24} width={390} verticalCenter={0} gap={5}>
        {children}
        <Rich part="label_content" size={23} bold textColor={colours.white} />
        <Small part="label_rank" textColor={colours.white} fit="shrink" />
        <ComButton part="big_rank" currentState="SYellow" text={text('rankings.standings')} width={170} />
      </Column>
    </Group>
  ),
);

export const RichRankingsSkin = skin<RichRankingsView>(({ Page, Label, Rich, Small, ListBox }) => (
  <Page gap={10}>
    <RichHead picture="FRankings_Rich_png">
      <Label part="label_rank0" {...onPoster} size={28} fit="shrink" />
    </RichHead>
    <Rich part="label_rewardtip" textAlign="center" />
    <ListBox part="itemList0" rowClass={RichRankingsViewItem} />
    <Small part="lbl_tip" textAlign="center" />
  </Page>
));

export const RichTotleRankingsSkin = skin<RichTotleRankingsView>(({ Page, Rich, Small, ListBox }) => (
  <Page gap={10}>
    <RichHead picture="FRankings_Richest_png" />
    <Rich part="label_rewardtip" textAlign="center" />
    <ListBox part="itemList" rowClass={RichTotleRankingsViewItem} />
    <Small part="lbl_tip" textAlign="center" />
  </Page>
));

export const RichRankingsDayItemSkin = skin<RichRankingsViewItem>(() => <WinnersStep />);
export const RichRankingsItemSkin = skin<RichTotleRankingsViewItem>(() => <WinnersStep />);

// ── The royal ranking ──

export const RoyalRankRewardSkin = skin<RoyalRankRewardView>(
  ({ Page, Group, Image, Column, Rich, Label, ListBox }, { text }) => (
    <Page gap={10}>
      <Group {...poster}>
        <Image source="FRankings_Royal_png" {...onFoot} />
        <Column left={24} width={390} verticalCenter={0} gap={12}>
          <Label part="label_period" {...onPoster} size={22} />
          <Rich part="label_myRank" size={30} bold textColor={colours.white} />
        </Column>
      </Group>
      <ListBox
        part="itemList"
        rowClass={RoyalRankRewardItem}
        empty={text('rankings.noPrizes')}
        emptyPicture="FCat_Cup_png"
      />
    </Page>
  ),
);

export const RoyalRankRewardItemSkin = skin<RoyalRankRewardItem>(() => <WinnersStep />);
export const RoyalRank_RoyalRankListItem = homeRankRow();
