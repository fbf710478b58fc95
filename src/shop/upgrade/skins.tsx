import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { PostRows } from '../../ui/skins/postRows.tsx';
import type { ShopCommissionPanel } from './ShopCommissionPanel.ts';
import type { ShopUpgradeJobPanel } from './ShopUpgradeJobPanel.ts';
import type { ShopUpgradeLeft } from './ShopUpgradeLeft.ts';

type Figure = Part<ShopUpgradeLeft, Label>;

const smallStars = { scaleX: 0.75, scaleY: 0.75 } as const;
const belowTop = { states: { top: { visible: false } } };
const atTop = { visible: false, states: { top: { visible: true } } };

/** A figure as it is, and what the next level adds. The caption has a place for the figure, which stands apart here. */
const Gain = piece<{ now: Figure; more: Figure; icon: string; caption: number }, ShopUpgradeLeft>(
  ({ now, more, icon, caption }, { Row, Icon, Small, Heading }, { text }) => (
    <Row gap={6}>
      <Icon source={icon} size={38} />
      <Small text={text(caption, '')} size={21} fit="shrink" grow />
      <Heading part={now} size={25} />
      <Heading part={more} width={78} size={27} textColor={colours.met} textAlign="right" fit="shrink" {...belowTop} />
    </Row>
  ),
);

const Post = piece<object, ShopUpgradeLeft>((_, tags, { text }) => {
  const { Card, Row, Heading, Body, Tag, Star, PostHolder, SkillStrip } = tags;
  return (
    <Card look="gold" column gap={6}>
      <Row>
        <Heading text={text('shopWork.asks')} size={24} textColor={colours.heading} grow />
        <Star part="needStars" {...smallStars} />
        <Tag colour="blue" parts={{ label: 'lblNeedLevel' }} />
      </Row>
      <PostHolder part="grpHolder" />
      <SkillStrip part="holderSkills" />
      <Body
        part="lblVacantTip"
        text={text('shopWork.vacantTip')}
        height={112}
        textAlign="center"
        verticalAlign="middle"
        textColor={colours.soft}
      />
    </Card>
  );
});

export const ShopUpgradeLeftSkin = skin<ShopUpgradeLeft>((tags, { text }) => {
  const { Page, Card, Group, Row, Column, Space, Actions, Image, Icon, Title, Heading, Body, Small } = tags;
  const { Tag, Rich, Cost, ComButton } = tags;
  return (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} gap={10}>
        <Group height={290}>
          <Image source="FShop_Street_png" {...fill} />
          <Image part="imgShop" x={18} y={-8} width={260} height={272} />
          <Group left={294} right={10} top={10} bottom={10}>
            <Image source="FShop_Glass_png" {...fill} />
            <Column left={14} right={14} top={10} bottom={10} gap={9} verticalAlign="middle">
              <Title part="lblShopLevel" size={30} fit="shrink" />
              <Gain now="lblAddition" more="lblAdditionGain" icon="FShop_Addition_png" caption={508821} />
              <Gain now="lblCapacity" more="lblCapacityGain" icon="FShop_Stock_png" caption={508822} />
              <Gain now="lblStrength" more="lblStrengthGain" icon="FShop_Strength_png" caption={508823} />
              <Gain now="lblServed" more="lblServedGain" icon="FShop_Reception_png" caption={508825} />
            </Column>
          </Group>
        </Group>
        <Card gap={8}>
          <Heading part="lblCondition" size={25} fit="shrink" {...belowTop} />
          <Heading text={text(508829)} size={24} fit="shrink" {...atTop} />
          <Tag part="tagUnmet" colour="red" text={text(602004)} />
          <Space />
          <Heading part="lblCount" size={24} height={48} verticalAlign="middle" underline />
          <Icon part="btnTip" source="FCommon_Help_png" size={48} touchEnabled />
        </Card>
        <Post />
        <Space />
        <Rich part="huntPrice" textAlign="center" />
        <Row part="grpCost" gap={18} horizontalAlign="center">
          <Body text={text('shopWork.upgradeCost')} />
          <Cost part="cashCost" />
          <Cost part="silverCost" />
        </Row>
        <Group part="grpSummit" height={150}>
          <Image source="FShop_Summit_png" {...fill} />
          <Image
            source="FCommon_Pill_png"
            tint={colours.frame}
            width={236}
            height={38}
            horizontalCenter={0}
            bottom={6}
          />
          <Heading
            text={text(508835)}
            textColor={0xffe27a}
            width={208}
            horizontalCenter={0}
            bottom={9}
            textAlign="center"
            fit="shrink"
          />
        </Group>
        <Title part="lblTop" text={text(508835)} textColor={colours.gold} textAlign="center" />
        <Body part="lblExpand" textAlign="center" />
        <Space />
        <Actions paddingTop={0} {...belowTop}>
          <ComButton part="btnHunt" currentState="Blue" text={text(602007)} />
          <ComButton part="btnUpgrade" currentState="Yellow" />
        </Actions>
      </Page>
      <Group part="grpTip" width={460} right={20} y={390} visible={false}>
        <Image source="FShop_TipPlate_png" {...fill} />
        <Column left={20} right={20} top={16} bottom={16}>
          <Small text={text(593152)} textColor={colours.white} />
          <Rich part="lblTip" size={22} textColor={colours.white} />
        </Column>
      </Group>
    </Group>
  );
});

export const ShopUpgradeJobSkin = skin<ShopUpgradeJobPanel>(({ Group, Rich, DepartmentJobItem }) => (
  <Group width={658} height={624}>
    <PostRows post={<DepartmentJobItem />} />
    <Rich part="lblLoss" size={22} left={8} right={8} bottom={6} textAlign="center" />
  </Group>
));

const fallsShort = { source: 'FDepartment_FallsShort_png', size: 30, visible: false } as const;

export const ShopCommissionSkin = skin<ShopCommissionPanel>(
  (
    { Page, Group, Image, Row, Column, Actions, ListBox, Icon, Title, Heading, Small, Tag, Rich, Star, ComButton },
    { text },
  ) => (
    <Page gap={10}>
      <Group height={150}>
        <Image source="FDepartment_Vacancy_png" {...fill} />
        <Column gap={10} left={224} right={24} top={10} bottom={12} verticalAlign="middle">
          <Row gap={8}>
            <Title part="lblPost" size={30} fit="shrink" grow />
            <Icon part="Lbl_LevelCond" {...fallsShort} />
            <Tag colour="blue" parts={{ label: 'lblNeedLevel' }} />
          </Row>
          <Row gap={8}>
            <Small text={text('shopWork.asks')} grow />
            <Icon part="Lbl_StarCond" {...fallsShort} />
            <Star part="needStars" scaleX={0.7} scaleY={0.7} />
          </Row>
        </Column>
      </Group>
      <Small text={text(593152)} textAlign="center" />
      <Row paddingLeft={6}>
        <Heading text={text('department.candidates')} textColor={colours.heading} grow />
        <ComButton part="btnFilter" currentState="SBlue" text={text('shopWork.organize')} />
      </Row>
      <ListBox
        part="candidates"
        rowClass={lumo.DepartmentStaffItem}
        rowSpacing={4}
        empty={text('department.noCandidates')}
        emptyPicture="FCat_Chair_png"
      />
      <Rich part="huntPrice" textAlign="center" />
      <Actions paddingTop={0}>
        <ComButton part="btnHunt" currentState="Blue" text={text(602007)} />
        <ComButton part="btnCommission" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);
