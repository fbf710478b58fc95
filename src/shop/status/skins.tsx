import { Rect } from '../../engine/geometry.ts';
import type { Group as GroupWidget } from '../../engine/display/Group.ts';
import type { Image as ImageWidget } from '../../engine/kit/Image.ts';
import type { Label as LabelWidget } from '../../engine/kit/Label.ts';
import type { Meter as MeterWidget } from '../../ui/pieces/Meter.tsx';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { SituationPanel } from './SituationPanel.ts';

type GroupPart = Part<SituationPanel, GroupWidget>;

const ownOnly = { other: { visible: false } };
const othersOnly = { own: { visible: false } };

/** A sign beside the house, with the plus that raises what it tells. */
const Condition = piece<
  { part: Part<SituationPanel, LabelWidget>; icon: string; caption: string; plus?: GroupPart },
  SituationPanel
>(({ part, icon, caption, plus }, { Group, Image, Icon, Heading, Small }, { text }) => (
  <Group width={140} height={96}>
    <Image source="FShop_Glass_png" {...fill} />
    <Icon source={icon} size={54} horizontalCenter={0} y={-20} />
    <Heading part={part} size={28} fit="shrink" textAlign="center" left={8} right={8} y={32} />
    <Small text={text(caption)} fit="shrink" textAlign="center" left={6} right={6} y={63} />
    {plus && (
      <Group part={plus} right={-16} top={-18} width={68} height={60} visible={false}>
        <Image source="FCommon_Add_png" width={42} height={42} horizontalCenter={0} verticalCenter={0} />
      </Group>
    )}
  </Group>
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

const larger = { scaleX: 1.22, scaleY: 1.22 } as const;
/** What rises higher would lie on the tabs, and take their taps. */
const BELOW_TABS = new Rect(-60, -14, 390, 310);

/** The shop at its corner: what can be raised stands to both sides of it, its name and address below. */
const Scene = piece<object, SituationPanel>((_, { Group, Image, Icon, Column, Row, Title, Small, LocationTip }) => (
  <Group part="m_pTopGroup" height={430} states={{ other: { height: 474 } }}>
    <Image
      source="FShop_Corner_png"
      left={-16}
      right={-16}
      top={-16}
      height={456}
      states={{ other: { height: 500 } }}
    />
    <Group width={270} height={280} x={164} y={4} {...larger} mask={BELOW_TABS} states={{ other: { y: 32 } }}>
      <Image part="uIconImg" width={270} height={270} y={10} />
      <Image part="m_imgClosure" source="FShop_Closure_png" x={25} y={110} visible={false} />
    </Group>
    <Column gap={30} left={-4} y={78}>
      <Condition part="uTopLbl4" icon="FShop_Staff_png" caption="shop.staff" plus="uStaffPlusBtn" />
      <Condition part="uTopLbl2" icon="FShop_Satisfaction_png" caption="shop.satisfaction" />
    </Column>
    <Column gap={30} right={-4} y={78}>
      <Condition part="uTopLbl5" icon="FShop_Stock_png" caption="shop.stock" plus="uCapacityPlusBtn" />
      <Condition part="uTopLbl3" icon="FShop_Popularity_png" caption="shop.popularity" plus="uPopPlusBtn" />
    </Column>
    <Row x={-8} y={-10} gap={4} states={ownOnly}>
      <Mark part="RemoveBtn" image="RemoveImg" picture="FShop_Remove_png" shown />
      <Mark part="MortgageBtn" image="MortgageImg" picture="FOtherView_Mortgage_png" />
      <Mark part="DefandBtn" picture="FShop_Defend_png" />
      <Mark part="PopulationBtn" picture="FShop_GiveUp_png" />
    </Row>
    <Group left={-4} right={-4} bottom={0} height={78} states={{ other: { height: 108 } }}>
      <Image source="FShop_Glass_png" {...fill} />
      <Row left={18} right={12} top={4} bottom={4} gap={10}>
        <Column grow gap={0}>
          <Title part="m_lblShopName" size={28} maxLines={2} />
          <Row part="m_gpCompany" states={othersOnly}>
            <Small part="m_lblCompany" fit="shrink" grow />
          </Row>
        </Column>
        <Icon part="m_imgLook" source="FCommon_TextSearchBtn_png" size={60} touchEnabled states={othersOnly} />
        <Group part="RenameBtn" width={48} height={60} states={ownOnly}>
          <Image source="FShop_Rename_png" width={44} height={44} horizontalCenter={0} verticalCenter={0} />
        </Group>
        <LocationTip part="m_pLocationTip" visible={false} />
      </Row>
    </Group>
  </Group>
));

/** The figure that leads has a line to itself, whatever a tycoon's shop brings in. */
const Income = piece<object, SituationPanel>(
  (_, { Card, Group, Column, Row, Icon, Small, Title, Heading, Rich }, { text }) => (
    <Card look="gold" height={100}>
      <Icon source="FCommon_PreIncome_png" size={68} />
      <Group grow height={80}>
        <Small text={text('shop.income')} size={20} x={0} y={0} width={276} fit="shrink" />
        <Row gap={20} left={0} right={0} bottom={-3}>
          <Title part="uExpIncome" size={48} textColor={colours.gold} fit="shrink" />
          <Icon part="uStateImg" size={36} />
        </Row>
        <Row part="m_gpNetMargin" gap={8} right={-4} y={-14} height={60} visible={false}>
          <Small text={text('shop.margin')} size={20} />
          <Heading part="m_lblNetMargin" size={24} />
          <Icon source="FCommon_Go_png" size={32} />
        </Row>
        <Column part="m_gpLimit" width={430} right={0} bottom={0} visible={false}>
          <Rich part="m_lblLimit" size={20} textColor={colours.unmet} textAlign="right" />
        </Column>
      </Group>
    </Card>
  ),
);

interface FigureProps {
  part: GroupPart;
  figure: Part<SituationPanel, LabelWidget>;
  meter: Part<SituationPanel, MeterWidget>;
  /** Its tap explains the figure. */
  picture: Part<SituationPanel, ImageWidget>;
  icon: string;
  caption: string;
  colour: MeterWidget['colour'];
}

/** A third of a row: picture and figure above their bar. */
const Figure = piece<FigureProps, SituationPanel>(
  (
    { part, figure, meter, picture, icon, caption, colour },
    { Card, Column, Row, Icon, Heading, Small, Meter },
    { text },
  ) => (
    <Card part={part} column gap={4} width={214}>
      <Row gap={8}>
        <Icon part={picture} source={icon} size={48} />
        <Column grow gap={0}>
          <Heading part={figure} fit="shrink" />
          <Small text={text(caption)} size={20} fit="shrink" />
        </Column>
      </Row>
      <Meter part={meter} bare slim colour={colour} height={20} />
    </Card>
  ),
);

const Tips = piece<object, SituationPanel>((_, { Group, Image, Column, Heading, Body, Rich }, { text }) => {
  const plate = { source: 'FShop_TipPlate_png', ...fill };
  const inside = { left: 20, right: 20, top: 16, bottom: 16 };
  return (
    <Group {...fill} touchThrough>
      <Group part="m_pTopTipGroup" x={35} y={436} width={620} visible={false}>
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
      <Page {...fill} height={NaN} gap={6}>
        <Scene />
        <Income />
        <Row gap={8} verticalAlign="justify">
          <Figure
            part="Population"
            figure="uPopuLbl"
            meter="uPopuPro"
            picture="m_imgPop"
            icon="FShop_Customers_png"
            caption="shop.customers"
            colour="violet"
          />
          <Figure
            part="ConsumeWilling"
            figure="uWillingLbl"
            meter="uWillingPro"
            picture="m_imgWil"
            icon="FShop_Willing_png"
            caption="shop.willing"
            colour="yellow"
          />
          <Figure
            part="Competiveness"
            figure="uCompetLbl"
            meter="uCompetPro"
            picture="m_imgCom"
            icon="FShop_Strength_png"
            caption="shop.strength"
            colour="blue"
          />
        </Row>
        {/* Its lower half has no words: the guide's arrow to the buttons may lie there. */}
        <Card column gap={4}>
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
