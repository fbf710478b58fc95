import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { offerIn } from '../training/offerPieces.tsx';
import { cardSize, onCard } from '../widgets/cardPieces.tsx';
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

/** Where a member and what he says lie: in a strip above his skills, or on a stage where these need a single line. */
const strip = {
  whole: { height: 190 },
  light: { source: 'FStaffTrain_Light_png' },
  body: { x: 10, width: 155, height: 190 },
  plate: { x: 16, bottom: 8, width: 144, height: 30 },
  stars: { y: 3, scaleX: 0.52, scaleY: 0.52 },
  name: { size: 32, left: 180, right: 196, top: 26 },
  score: { left: 462, right: 20, top: 24, horizontalAlign: 'right' as 'left' | 'right' },
  bubble: { left: 182, right: 16, top: 76, bottom: 12 },
  words: { size: 25 },
};
const stage: typeof strip = {
  whole: { height: 476 },
  light: { source: 'FStaffInfo_Rays_png' },
  body: { x: 0, width: 368, height: 450 },
  plate: { x: 362, bottom: 24, width: 272, height: 56 },
  stars: { y: 5, scaleX: 0.98, scaleY: 0.98 },
  name: { size: 40, left: 352, right: 14, top: 34 },
  score: { left: 352, right: 20, top: 92, horizontalAlign: 'left' },
  bubble: { left: 352, right: 16, top: 146, bottom: 98 },
  words: { size: 32 },
};
const lies = <Part extends keyof typeof strip>(part: Part) => ({ ...strip[part], states: { few: stage[part] } });

/** Whose skills they are, in the light of his talent. He says what the page does with them. */
const Member = piece<{ intro: string }, StaffSkillPage>(
  ({ intro }, { Group, Image, Row, Icon, Label, Body, Star }, { text }) => (
    <Group {...lies('whole')}>
      <Image part="Img_Savvy" {...fill} top={14} {...lies('light')} />
      <Image part="Img_Body" bottom={0} {...lies('body')} />
      <Group {...lies('plate')}>
        <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
        <Star part="m_pStar" horizontalCenter={0} {...lies('stars')} />
      </Group>
      <Label part="Lbl_Name" {...outlined} stroke={5} fit="shrink" {...lies('name')} />
      <Row gap={8} height={44} {...lies('score')}>
        <Icon source="FStaff_Score_png" size={42} />
        <Label part="Lbl_Score" size={34} {...outlined} stroke={5} textColor={0xffe27a} />
      </Row>
      <Group {...lies('bubble')}>
        <Image source="FCommon_Bubble_png" {...fill} />
        <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
        <Body text={text(intro)} left={18} right={16} verticalCenter={0} fit="auto" {...lies('words')} />
      </Group>
    </Group>
  ),
);

export const StaffSkillTileSkin = skin<StaffSkillTile>(({ Group, Image, FrameImage, Icon, Small, StaffSkillItem }) => (
  <Group {...TILE}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} touchEnabled />
    <StaffSkillItem part="m_pSkill" width={84} height={84} horizontalCenter={0} top={5} />
    <Small part="Lbl_Name" left={6} right={6} top={91} bold textAlign="center" fit="shrink" />
    <Image part="Img_Chosen" source="FCommon_Chosen_png" {...fill} />
    <Icon part="Img_Needed" source="FStaff_Duty_png" size={32} right={4} top={4} />
  </Group>
));

/** A card to collect: the skill in its light, and on the foot where the next try leads. */
export const StaffSkillUpItemSkin = skin<StaffSkillUpItem>(({ Group, Image, Icon, Label, StaffSkillItem }) => (
  <Group {...cardSize}>
    <Group part="ContentGroup" {...fill}>
      <Image part="Img_Kind" {...fill} />
      <StaffSkillItem part="m_pSkill" width={124} height={124} horizontalCenter={0} y={36} />
      <Image {...onCard.foot} />
      <Label part="Lbl_Name" {...onCard.name} />
      <Label part="Lbl_Step" {...onCard.figure} />
      <Label part="Lbl_Use" {...onCard.remark} />
      <Icon part="Img_Tick" size={50} right={10} y={10} />
      <Image part="Img_Chosen" {...onCard.chosen} />
      <Image part="Img_Mark" x={46} y={132} width={76} height={76} anchorX={38} anchorY={38} />
    </Group>
  </Group>
));

const UpOffer = offerIn<StaffSkillUp>();

export const StaffSkillUpSkin = skin<StaffSkillUp>(({ Page, ListBox, Actions }, { text }) => (
  <Page height={PAGE_HEIGHT}>
    <Member intro="staff.skill.intro.up" />
    <ListBox
      part="m_pList"
      rowClass={StaffSkillUpItem}
      tiles={3}
      empty={text('staff.noSkills')}
      emptyPicture="FCat_Books_png"
    />
    <Actions paddingTop={0}>
      <UpOffer button="Btn_Gold" chance="Lbl_GoldChance" caption="staff.tab.skillUp" />
      <UpOffer button="Btn_Silver" chance="Lbl_SilverChance" caption="staff.tab.skillUp" main />
    </Actions>
  </Page>
));

/** What stands on either stand, with its name below. */
const traded = { size: 28, ...outlined, stroke: 5, textAlign: 'center', verticalAlign: 'middle', height: 70 } as const;

export const StaffSkillTransSkin = skin<StaffSkillTrans>(
  ({ Page, Group, Image, Icon, Label, ListBox, StaffSkillItem, Actions, ComButton }, { text }) => (
    <Page height={PAGE_HEIGHT}>
      <Member intro="staff.skill.intro.swap" />
      <ListBox isShort part="m_pOwnList" {...tiles} empty={text('staff.noSkills')} />
      <Group part="Group_Swap" height={436}>
        <Image source="FStaffTrain_Swap_png" {...fill} />
        <StaffSkillItem part="m_pOldSkill" x={70} y={70} width={100} height={100} scaleX={2} scaleY={2} />
        <Icon source="FStaffTrain_Lot_png" size={200} x={388} y={70} />
        <Icon source="FStaffTrain_Arrow_png" size={96} horizontalCenter={0} y={126} />
        <Label part="Lbl_Old" {...traded} x={32} y={346} width={276} />
        <Label part="Lbl_New" {...traded} x={350} y={346} width={276} />
      </Group>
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
      <ListBox isShort part="m_pOwnList" {...tiles} empty={text('staff.noSkills')} />
      <Column part="Group_Targets" height={440} gap={8}>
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
