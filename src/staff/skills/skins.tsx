import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { offerIn } from '../training/offerPieces.tsx';
import type { StaffSkillLearn } from './StaffSkillLearn.ts';
import type { StaffSkillPage } from './StaffSkillPage.ts';
import type { StaffSkillSelectedTrans } from './StaffSkillSelectedTrans.ts';
import { StaffSkillTile } from './StaffSkillTile.ts';
import type { StaffSkillTrans } from './StaffSkillTrans.ts';
import type { StaffSkillUp } from './StaffSkillUp.ts';
import { StaffSkillUpItem } from './StaffSkillUpItem.ts';

const PAGE_HEIGHT = 940;
const TILE = { width: 122, height: 128 };
const tiles = { rowClass: StaffSkillTile, tiles: 5, rowSpacing: 8, emptyPicture: 'FCat_Books_png' } as const;

/** Whose skills they are, and what the page does with them. */
const Member = piece<{ intro: string }, StaffSkillPage>(
  ({ intro }, { Card, Row, Column, Icon, Title, Heading, Body, StaffHead }, { text }) => (
    <Card look="inset" gap={18}>
      <StaffHead part="m_pHeadCom" nameless touchEnabled={false} touchChildren={false} />
      <Column grow gap={6}>
        <Row gap={6}>
          <Title part="Lbl_Name" fit="shrink" grow />
          <Icon source="FStaff_Score_png" size={36} />
          <Heading part="Lbl_Score" textColor={colours.gold} />
        </Row>
        <Body text={text(intro)} size={22} />
      </Column>
    </Card>
  ),
);

export const StaffSkillTileSkin = skin<StaffSkillTile>(({ Group, Image, Icon, Small, StaffSkillItem }) => (
  <Group {...TILE}>
    <Image source="FCommon_ListItemBg_png" {...fill} touchEnabled />
    <StaffSkillItem part="m_pSkill" width={70} height={70} horizontalCenter={0} top={9} />
    <Small part="Lbl_Name" left={8} right={8} top={86} bold textAlign="center" fit="shrink" />
    <Image part="Img_Chosen" source="FCommon_Chosen_png" {...fill} />
    <Icon part="Img_Needed" source="FStaff_Duty_png" size={32} right={4} top={4} />
  </Group>
));

export const StaffSkillUpItemSkin = skin<StaffSkillUpItem>(
  ({ Group, Image, ListRow, Row, Column, Icon, Heading, Small, Space, StaffSkillItem }) => (
    <Group>
      <ListRow {...fill} gap={18}>
        <StaffSkillItem part="m_pSkill" width={80} height={80} />
        <Column grow gap={6}>
          <Row gap={14} height={44}>
            <Heading part="Lbl_Name" />
            <Small part="Lbl_Step" size={22} />
            <Space />
            <Row part="Group_Mark" gap={6}>
              <Group width={40} height={40}>
                <Image part="Img_Mark" x={20} y={20} width={40} height={40} anchorX={20} anchorY={20} />
              </Group>
              <Heading part="Lbl_Mark" size={22} />
            </Row>
          </Row>
          <Small part="Lbl_Use" />
        </Column>
        <Icon part="Img_Tick" size={44} />
      </ListRow>
      <Image part="Img_Chosen" source="FCommon_Chosen_png" {...fill} />
    </Group>
  ),
);

const UpOffer = offerIn<StaffSkillUp>();

export const StaffSkillUpSkin = skin<StaffSkillUp>(({ Page, ListBox, Actions }, { text }) => (
  <Page height={PAGE_HEIGHT}>
    <Member intro="staff.skill.intro.up" />
    <ListBox part="m_pList" rowClass={StaffSkillUpItem} empty={text('staff.noSkills')} emptyPicture="FCat_Books_png" />
    <Actions paddingTop={0}>
      <UpOffer button="Btn_Gold" chance="Lbl_GoldChance" caption="staff.tab.skillUp" />
      <UpOffer button="Btn_Silver" chance="Lbl_SilverChance" caption="staff.tab.skillUp" main />
    </Actions>
  </Page>
));

export const StaffSkillTransSkin = skin<StaffSkillTrans>(
  ({ Page, Card, Column, Group, Icon, Heading, ListBox, StaffSkillItem, Actions, ComButton }, { text }) => (
    <Page height={PAGE_HEIGHT}>
      <Member intro="staff.skill.intro.swap" />
      <ListBox part="m_pOwnList" {...tiles} empty={text('staff.noSkills')} />
      <Card part="Group_Swap" look="gold" grow={3}>
        <Column grow gap={18}>
          <Group width={190} height={190}>
            <StaffSkillItem part="m_pOldSkill" width={95} height={95} scaleX={2} scaleY={2} />
          </Group>
          <Heading part="Lbl_Old" height={70} textAlign="center" />
        </Column>
        <Icon source="FStaffTrain_Arrow_png" size={64} />
        <Column grow gap={18}>
          <Icon source="FStaffTrain_Lot_png" size={190} />
          <Heading part="Lbl_New" height={70} textAlign="center" />
        </Column>
      </Card>
      <Actions>
        <ComButton part="Btn_Gold" currentState="Blue" width={300} text={text('staff.tab.skillSwap')} />
        <ComButton part="Btn_Silver" currentState="Yellow" width={300} text={text('staff.tab.skillSwap')} />
      </Actions>
    </Page>
  ),
);

const AimOffer = offerIn<StaffSkillSelectedTrans>();

export const StaffSkillSelectedTransSkin = skin<StaffSkillSelectedTrans>(
  ({ Page, Column, Heading, ListBox, Actions }, { text }) => (
    <Page height={PAGE_HEIGHT}>
      <Member intro="staff.skill.intro.aim" />
      <ListBox part="m_pOwnList" {...tiles} empty={text('staff.noSkills')} />
      <Column part="Group_Targets" height={470} gap={8}>
        <Heading text={text('staff.skill.aimAt')} size={24} textColor={colours.heading} />
        <ListBox part="m_pTargetList" {...tiles} />
      </Column>
      <Actions paddingTop={0}>
        <AimOffer button="Btn_Gold" chance="Lbl_Chance" caption="staff.tab.skillSwap" main />
      </Actions>
    </Page>
  ),
);

export const StaffSkillLearnSkin = skin<StaffSkillLearn>(({ Page, Small, ListBox, Actions, ComButton }, { text }) => (
  <Page height={PAGE_HEIGHT}>
    <Member intro="staff.skill.intro.learn" />
    <ListBox part="m_pList" {...tiles} />
    <Small part="Lbl_Chance" bold textAlign="center" />
    <Actions paddingTop={0}>
      <ComButton part="Btn_Odds" currentState="Blue" width={300} text={text('staff.skill.raiseOdds')} />
      <ComButton part="Btn_Learn" currentState="Yellow" width={300} text={text('staff.tab.skillLearn')} />
    </Actions>
  </Page>
));
