import type { Group as GroupWidget } from '../../engine/display/Group.ts';
import type { Image as ImageWidget } from '../../engine/kit/Image.ts';
import type { Label as LabelWidget } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { SituationPanel } from './SituationPanel.ts';

type GroupPart = Part<SituationPanel, GroupWidget>;

const ownOnly = { other: { visible: false } };

/** A line beside the house, with the plus that raises it. */
const Condition = piece<
  { part: Part<SituationPanel, LabelWidget>; icon: string; caption: string; plus?: GroupPart },
  SituationPanel
>(({ part, icon, caption, plus }, { Stat, Group, Image }, { text }) => (
  <Stat bare part={part} icon={icon} caption={text(caption)} size={24}>
    <Group width={40} height={46} states={{ other: { width: 1 } }}>
      {plus && (
        <Group part={plus} x={-14} y={-2} width={68} height={50} visible={false}>
          <Image source="FCommon_Add_png" width={38} height={38} horizontalCenter={0} verticalCenter={0} />
        </Group>
      )}
    </Group>
  </Stat>
));

/** A round button in the sky. */
const Mark = piece<
  { part: GroupPart; picture: string; image?: Part<SituationPanel, ImageWidget>; shown?: boolean },
  SituationPanel
>(({ part, picture, image, shown = false }, { Group, Image }) => (
  <Group part={part} width={60} height={60} visible={shown}>
    <Image part={image} source={picture} {...fill} />
  </Group>
));

const Help = piece<{ part: GroupPart; source: number }, SituationPanel>(
  ({ part, source }, { Group, Image, FrameImage }) => (
    <Group part={part} width={86} height={60}>
      <FrameImage source="FCommon_Inset_png" {...fill} />
      <Image source={`ShopAddition_${source}_png`} width={52} height={52} horizontalCenter={0} verticalCenter={0} />
    </Group>
  ),
);

const Scene = piece<object, SituationPanel>((_, { Group, Image, Column, Row, Title, Small, LocationTip }) => (
  <Group part="m_pTopGroup" height={336} states={{ other: { height: 392 } }}>
    <Image source="FShop_Street_png" {...fill} />
    <Group width={310} height={336} bottom={0}>
      <Image part="uIconImg" x={20} y={10} width={270} height={282} />
      <Image part="m_imgClosure" source="FShop_Closure_png" x={45} y={120} visible={false} />
      <LocationTip part="m_pLocationTip" horizontalCenter={0} bottom={-4} visible={false} />
    </Group>
    <Column x={6} y={6} gap={4} horizontalAlign="left" states={ownOnly}>
      <Mark part="RemoveBtn" image="RemoveImg" picture="FShop_Remove_png" shown />
      <Mark part="MortgageBtn" image="MortgageImg" picture="FOtherView_Mortgage_png" />
      <Mark part="DefandBtn" picture="FShop_Defend_png" />
      <Mark part="PopulationBtn" picture="FShop_GiveUp_png" />
    </Column>
    <Group left={312} right={10} top={10} bottom={10}>
      <Image source="FShop_Glass_png" {...fill} />
      <Column left={16} right={12} top={10} bottom={10} gap={6} verticalAlign="middle">
        {/* Below the last tab there are no words: the guide's arrow may stand there. */}
        <Row gap={34}>
          <Title part="m_lblShopName" size={28} maxLines={2} grow />
          <Group part="RenameBtn" width={48} height={60} states={ownOnly}>
            <Image source="FShop_Rename_png" width={44} height={44} horizontalCenter={0} verticalCenter={0} />
          </Group>
        </Row>
        <Row part="m_gpCompany" gap={6} states={{ own: { visible: false } }}>
          <Small part="m_lblCompany" maxLines={3} grow />
          <Image part="m_imgLook" source="FCommon_TextSearchBtn_png" width={52} height={52} touchEnabled />
        </Row>
        <Condition part="uTopLbl4" icon="FShop_Staff_png" caption="shop.staff" plus="uStaffPlusBtn" />
        <Condition part="uTopLbl5" icon="FShop_Stock_png" caption="shop.stock" plus="uCapacityPlusBtn" />
        <Condition part="uTopLbl2" icon="FShop_Satisfaction_png" caption="shop.satisfaction" />
        <Condition part="uTopLbl3" icon="FShop_Popularity_png" caption="shop.popularity" plus="uPopPlusBtn" />
      </Column>
    </Group>
  </Group>
));

const Income = piece<object, SituationPanel>(
  (_, { Card, Column, Row, Icon, Small, Title, Heading, Rich, Space }, { text }) => (
    <Card look="gold" height={92}>
      <Icon source="FCommon_PreIncome_png" size={56} />
      <Column gap={0}>
        <Small text={text('shop.income')} size={20} fit="shrink" />
        <Row gap={20}>
          <Title part="uExpIncome" textColor={colours.gold} />
          <Icon part="uStateImg" size={36} />
        </Row>
      </Column>
      <Space />
      <Row part="m_gpNetMargin" gap={8} visible={false}>
        <Column gap={2}>
          <Small text={text('shop.margin')} textAlign="right" />
          <Heading part="m_lblNetMargin" textAlign="right" />
        </Column>
        <Icon source="FCommon_Go_png" size={36} />
      </Row>
      <Column part="m_gpLimit" width={302} visible={false}>
        <Rich part="m_lblLimit" size={20} textColor={colours.unmet} textAlign="right" />
      </Column>
    </Card>
  ),
);

const Tips = piece<object, SituationPanel>((_, { Group, Image, Column, Heading, Body, Rich }, { text }) => {
  const plate = { source: 'FShop_TipPlate_png', ...fill };
  const inside = { left: 20, right: 20, top: 16, bottom: 16 };
  return (
    <Group {...fill} touchThrough>
      <Group part="m_pTopTipGroup" x={35} y={344} width={620} visible={false}>
        <Image {...plate} />
        <Column {...inside}>
          <Rich text={text('shop.conditionsTip')} size={22} textColor={colours.white} />
        </Column>
      </Group>
      <Group part="m_pHelpTip" width={460} visible={false}>
        <Image {...plate} />
        <Column {...inside}>
          <Heading part="TitleLabel" textColor={0xffd35c} />
          <Rich part="ContentLabel" size={22} textColor={colours.white} />
        </Column>
      </Group>
      <Group part="m_gpBotTip" width={440} visible={false}>
        <Image {...plate} />
        <Column {...inside}>
          <Body part="m_lblBotTip" size={22} textColor={colours.white} />
        </Column>
      </Group>
    </Group>
  );
});

export const Situation = skin<SituationPanel>(
  ({ Group, Page, Card, Column, Row, Space, Meter, Actions, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Page gap={8}>
        <Scene />
        <Income />
        <Card column>
          <Column part="SalesAddition">
            <Meter
              bare
              part="uAdditionPro"
              parts={{ figure: 'uAdditionLbl', picture: 'm_imgAdd' }}
              icon="FShop_Addition_png"
            />
          </Column>
          <Row horizontalAlign="right" gap={8} states={ownOnly}>
            <Help part="ShopLevelBtn" source={102} />
            <Help part="ShopEnvirBtn" source={101} />
            <Help part="ShopkeeperSkillBtn" source={105} />
            <Help part="StaffHobbyBtn" source={108} />
            <Help part="ScaleEffectBtn" source={405} />
            <Help part="ClanLevelBtn" source={201} />
          </Row>
        </Card>
        <Row gap={8}>
          <Column part="ConsumeWilling" width={325}>
            <Meter
              part="uWillingPro"
              parts={{ figure: 'uWillingLbl', picture: 'm_imgWil' }}
              icon="FShop_Willing_png"
              caption={text('shop.willing')}
              colour="yellow"
            />
          </Column>
          <Column part="Competiveness" width={325}>
            <Meter
              part="uCompetPro"
              parts={{ figure: 'uCompetLbl', picture: 'm_imgCom' }}
              icon="FShop_Strength_png"
              caption={text('shop.strength')}
              colour="blue"
            />
          </Column>
        </Row>
        <Column part="Population">
          <Meter
            part="uPopuPro"
            parts={{ figure: 'uPopuLbl', picture: 'm_imgPop' }}
            icon="FShop_Customers_png"
            caption={text('shop.customers')}
            colour="violet"
          />
        </Column>
        <Space />
        <Actions gap={10} paddingTop={0}>
          <ComButton part="uButtomBtn1" name="uButtomBtn1" currentState="SYellow" visible={false} />
          <ComButton part="uButtomBtn2" name="uButtomBtn2" currentState="SBlue" visible={false} />
          <ComButton part="uButtomBtn3" name="uButtomBtn3" currentState="SBlue" visible={false} />
          <ComButton part="uButtomBtn4" name="uButtomBtn4" currentState="SGreen" visible={false} />
        </Actions>
      </Page>
      <Tips />
    </Group>
  ),
);
