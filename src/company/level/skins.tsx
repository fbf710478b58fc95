import type { Group as Box } from '../../engine/display/Group.ts';
import type { Image as Picture } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined } from '../../ui/skins/look.ts';
import { CITY_MAPS, type CommpanyLandInfo } from './CommpanyLandInfo.ts';
import { AWARDS, type CompanyInfoPanel } from './CompanyInfoPanel.ts';

const MAP_NAMES = 500100;
const AT_TOP = 300729;

interface FactProps {
  icon: string;
  caption: Bound<string>;
  figure?: Part<CompanyInfoPanel, Label>;
  text?: Bound<string>;
  /** Makes it a button. */
  button?: Part<CompanyInfoPanel, Box>;
}

/** Five of them stand side by side below the company's house. */
const Fact = piece<FactProps, CompanyInfoPanel>(
  ({ icon, caption, figure, text, button }, { Group, Image, Column, Icon, Heading, Small }) => (
    <Group part={button} width={125} height={108}>
      <Image source="FCommon_ListItemBg_png" {...fill} touchEnabled={!!button} />
      <Column gap={0} left={5} right={5} top={4}>
        <Icon source={icon} size={37} />
        <Heading part={figure} text={text} size={25} textAlign="center" fit="shrink" />
        <Small text={caption} size={22} textAlign="center" fit="shrink" />
      </Column>
      {!!button && <Icon source="FCommon_Go_png" size={26} right={6} top={8} />}
    </Group>
  ),
);

export const CompanyInfoSkin = skin<CompanyInfoPanel>(
  (
    {
      Page,
      Group,
      Image,
      Row,
      Column,
      Scroll,
      Section,
      Card,
      Icon,
      Title,
      Heading,
      Body,
      Label,
      Tag,
      Rich,
      Meter,
      ComButton,
    },
    { text },
  ) => {
    return (
      <Page gap={6} room="FRoom_OfficeWalls_png">
        <Group height={250}>
          <Image source="FCompany_Headquarters_png" {...fill} />
          <Column gap={5} left={270} right={18} top={12}>
            <Title part="CompanyName" {...outlined} stroke={5} size={38} fit="shrink" />
            <Row gap={8}>
              <Tag parts={{ label: 'CompanyLevel' }} />
              <Tag parts={{ label: 'CompanyRank' }} colour="violet" />
            </Row>
            <Body part="BuildingTime" {...outlined} size={20} />
          </Column>
          <Column gap={0} left={270} right={18} bottom={8}>
            <Body text={text('company.earnings')} {...outlined} />
            <Label part="EarnNumber" {...outlined} size={64} stroke={7} textColor={0xffe27a} fit="shrink" />
          </Column>
        </Group>
        <Row gap={8}>
          <Fact icon="FCompany_Wealth_png" caption={text('company.wealth')} figure="CompanyWealth" button="btnWealth" />
          <Fact icon="FCompany_Profit_png" caption={text(402160)} figure="ProfitRateNumber" button="btnProfitRate" />
          <Fact icon="FCompany_Staff_png" caption={text('company.staff')} figure="EmpolyeeNumber" />
          <Fact icon="FCompany_Land_png" caption={text('company.land')} figure="LandNumber" button="btnLand" />
          <Fact
            icon="FCompany_Listing_png"
            caption={text('company.listing')}
            text={text('company.listing.go')}
            button="btnListing"
          />
        </Row>
        <Scroll gap={4}>
          <Section title={text(402120)} gap={4}>
            <Card well part="grpIncome" gap={14}>
              <Icon source="FCompany_Income_png" size={66} />
              <Column grow gap={0}>
                <Rich part="lblIncome" bold size={22} />
                <Meter part="incomeMeter" bare slim />
              </Column>
              <Icon part="markIncome" size={48} />
            </Card>
            <Card well part="grpDepartments" gap={14}>
              <Icon source="FCompany_Departments_png" size={62} />
              <Rich part="lblDepartments" bold size={22} grow />
              <Icon part="markDepartments" size={48} />
            </Card>
            <Card well part="grpNoConditions">
              <Icon source="FCompany_Top_png" size={66} />
              <Heading text={text(AT_TOP)} grow />
            </Card>
          </Section>
          <Section title={text('company.awards')} gap={4}>
            <Card part="grpAwards" look="inset" gap={8}>
              {[AWARDS.slice(0, 3), AWARDS.slice(3)].map((awards) => (
                <Column width={307} gap={1}>
                  {awards.map((award) => (
                    <Row gap={8}>
                      <Icon source={`FCompany_Award${award}_png`} size={30} />
                      <Rich part={`lblAward${award}`} size={21} grow />
                    </Row>
                  ))}
                </Column>
              ))}
            </Card>
            <Card part="grpNoAwards" look="gold" column>
              <Image source="FCompany_Summit_png" width={622} height={222} />
              <Title text={text(AT_TOP)} textColor={colours.gold} textAlign="center" />
            </Card>
          </Section>
        </Scroll>
        <Row part="grpUpgrade" gap={8} paddingLeft={12}>
          <Body text={text('company.cost')} />
          <Icon source="FCommon_Cash_png" size={40} />
          <Heading part="UpgradeCostNumber" size={30} grow />
          <ComButton part="m_pUpgradeBtn" currentState="Yellow" text={text(400228)} width={300} />
        </Row>
      </Page>
    );
  },
);

const MAP = { width: 572, height: 752, top: 138 };
const PLOT = { width: 270, height: 140 };
const onLand = cast(0x1d3350);

/** A map of all the land, with what is held in each place. */
export const LanInfoSkin = skin<CommpanyLandInfo>(({ Popup, Row, Image, Icon, Title, Heading, Group }, { text }) => {
  const help = (part: Part<CommpanyLandInfo, Picture>) => (
    <Icon part={part} source="FCommon_Help_png" size={44} touchEnabled />
  );
  /** `more` lies beside what is held there, or below it. */
  const plot = (
    place: number,
    picture: string,
    name: string | number,
    held: Part<CommpanyLandInfo, Label>,
    more?: Children,
    top = 26,
  ) => (
    <Group x={8 + (place % 2) * 286} y={MAP.top + Math.floor(place / 2) * 152} {...PLOT}>
      <Icon source={picture} size={100} x={8} y={20} />
      <Heading text={text(name)} {...onLand} size={22} x={110} y={14} width={150} fit="shrink" />
      <Title
        part={held}
        {...onLand}
        stroke={6}
        textColor={0xffec8a}
        size={44}
        x={110}
        y={42}
        width={112}
        fit="shrink"
      />
      {more}
    </Group>
  );
  const taken = (map: (typeof CITY_MAPS)[number]) => (
    <Row gap={8} x={112} y={98}>
      <Heading text={text('company.land.forced')} {...onLand} size={19} />
      <Heading part={`lbl_fouce_${map}`} {...onLand} size={21} />
    </Row>
  );
  const beside = (part: Part<CommpanyLandInfo, Picture>) => (
    <Group right={6} y={50}>
      {help(part)}
    </Group>
  );
  return (
    <Popup>
      <Group height={MAP.height}>
        <Image source="FCompanyEstates_Map_png" {...fill} />
        <Group horizontalCenter={0} y={12} width={456} height={100}>
          <Image source="FCommon_Sign_png" {...fill} />
          <Row gap={14} horizontalCenter={0} verticalCenter={0}>
            <Heading text={text('company.land.total')} size={28} />
            <Title part="lbl_area" size={46} textColor={colours.gold} />
            {help('tipCompany')}
          </Row>
        </Group>
        {CITY_MAPS.map((map, n) =>
          plot(n, `FCompany_Map${map}_png`, MAP_NAMES + map, `lbl_area_${map}`, taken(map), 12),
        )}
        {plot(4, 'FCommon_Cash_png', 'company.land.cash', 'lbl_area1', beside('tipTown'))}
        {plot(5, 'FCommon_Silver_png', 'company.land.silver', 'lbl_area_1')}
        {plot(6, 'FCompany_Map50_png', MAP_NAMES + 50, 'lbl_area_50', beside('tipClan'))}
        {plot(7, 'FCompany_Map11_png', MAP_NAMES + 11, 'lbl_area_11', beside('tipIsland'))}
        <Group horizontalCenter={0} y={MAP.top + 124} width={44} height={44}>
          {help('tipDistricts')}
        </Group>
      </Group>
    </Popup>
  );
});
