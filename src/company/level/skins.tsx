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
  gold?: boolean;
}

/** A sign on one of the two posts beside the company's house. */
const Fact = piece<FactProps, CompanyInfoPanel>(
  ({ icon, caption, figure, text, button, gold }, { Group, Image, Label, Icon }) => {
    const letters = { ...(gold ? cast(0x8a4f0c) : outlined), textAlign: 'center', fit: 'shrink' } as const;
    return (
      <Group part={button} width={162} height={106}>
        <Image source={gold ? 'FCompany_SignGold_png' : 'FCompany_Sign_png'} {...fill} touchEnabled={!!button} />
        <Icon source={icon} size={46} horizontalCenter={0} y={-12} />
        <Label part={figure} text={text} {...letters} size={34} stroke={4} left={8} right={8} y={29} />
        <Label text={caption} {...letters} size={22} left={9} right={9} y={67} />
        {!!button && <Icon source="FCommon_Go_png" size={30} right={-6} top={-6} />}
      </Group>
    );
  },
);

export const CompanyInfoSkin = skin<CompanyInfoPanel>(
  (
    { Page, Group, Image, Row, Column, Scroll, Section, Card, Icon, Title, Heading, Body, Tag, Rich, Meter, ComButton },
    { text },
  ) => {
    return (
      <Page gap={6} room="FRoom_OfficeWalls_png">
        <Group height={430}>
          <Image source="FCompany_Headquarters_png" left={-16} right={-16} top={-16} height={446} />
          <Column gap={16} left={-13} width={162} top={8}>
            <Fact
              icon="FCompany_Wealth_png"
              caption={text('company.wealth')}
              figure="CompanyWealth"
              button="btnWealth"
            />
            <Fact icon="FCompany_Profit_png" caption={text(402160)} figure="ProfitRateNumber" button="btnProfitRate" />
            <Fact icon="FCompany_Staff_png" caption={text('company.staff')} figure="EmpolyeeNumber" />
          </Column>
          <Column gap={16} right={-13} width={162} top={8}>
            <Fact gold icon="FCompany_Income_png" caption={text('company.earnings')} figure="EarnNumber" />
            <Fact icon="FCompany_Land_png" caption={text('company.land')} figure="LandNumber" button="btnLand" />
            <Fact
              icon="FCompany_Listing_png"
              caption={text('company.listing')}
              text={text('company.listing.go')}
              button="btnListing"
            />
          </Column>
          <Row gap={10} horizontalAlign="center" left={0} right={0} bottom={28}>
            <Tag parts={{ label: 'CompanyLevel' }} />
            <Title part="CompanyName" {...outlined} stroke={6} size={40} />
            <Tag parts={{ label: 'CompanyRank' }} colour="violet" />
          </Row>
          <Body part="BuildingTime" {...outlined} size={24} textAlign="center" left={150} right={150} bottom={0} />
        </Group>
        <Scroll gap={4}>
          <Section title={text(402120)} gap={4}>
            <Row gap={8} verticalAlign="justify">
              <Card part="grpIncome" gap={10} grow>
                <Column grow gap={2}>
                  <Rich part="lblIncome" bold size={22} />
                  <Meter part="incomeMeter" bare slim />
                </Column>
                <Icon part="markIncome" size={48} />
              </Card>
              <Card part="grpDepartments" gap={10} grow>
                <Rich part="lblDepartments" bold size={22} grow />
                <Icon part="markDepartments" size={48} />
              </Card>
            </Row>
            <Card well part="grpNoConditions">
              <Icon source="FCompany_Top_png" size={66} />
              <Heading text={text(AT_TOP)} grow />
            </Card>
          </Section>
          <Section title={text('company.awards')} gap={4}>
            <Card part="grpAwards" look="inset" gap={4} paddingLeft={14} paddingRight={10}>
              {[AWARDS.slice(0, 3), AWARDS.slice(3)].map((awards) => (
                <Column width={313} gap={2}>
                  {awards.map((award) => (
                    <Row gap={6}>
                      <Icon source={`FCompany_Award${award}_png`} size={34} />
                      <Rich part={`lblAward${award}`} size={22} grow />
                    </Row>
                  ))}
                </Column>
              ))}
            </Card>
            <Group part="grpNoAwards" height={235}>
              <Image source="FCompany_Summit_png" {...fill} />
              <Title text={text(AT_TOP)} {...cast()} stroke={5} textAlign="center" left={10} right={10} bottom={8} />
            </Group>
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

/** What is held in each place, below the surveyor who has it on his map. */
export const LanInfoSkin = skin<CommpanyLandInfo>(
  ({ Popup, Banner, Tiles, Card, Column, Row, Icon, Title, Heading, Small }, { text }) => {
    const help = (part: Part<CommpanyLandInfo, Picture>) => (
      <Icon part={part} source="FCommon_Help_png" size={46} touchEnabled />
    );
    const place = (
      picture: string,
      name: string | number,
      held: Part<CommpanyLandInfo, Label>,
      more: { tip?: Children; below?: Children } = {},
    ) => (
      <Card well width={324} height={146} gap={10}>
        <Icon source={`FCompanyEstates_${picture}_png`} size={100} />
        <Column grow gap={0}>
          <Heading text={text(name)} size={23} fit="shrink" />
          <Row gap={6}>
            <Title part={held} size={46} textColor={colours.gold} fit="shrink" grow />
            {more.tip}
          </Row>
          {more.below}
        </Column>
      </Card>
    );
    const taken = (map: (typeof CITY_MAPS)[number]) => (
      <Row gap={8}>
        <Small text={text('company.land.forced')} size={21} />
        <Heading part={`lbl_fouce_${map}`} size={23} />
      </Row>
    );
    return (
      <Popup width={726} room="FRoom_OfficeWalls_png">
        <Banner board backdrop="FCounter_Land_png" gap={0}>
          <Heading text={text('company.land.total')} textAlign="center" />
          <Row gap={12} horizontalAlign="center">
            <Title part="lbl_area" size={62} />
            {help('tipCompany')}
          </Row>
        </Banner>
        <Tiles gap={10}>
          {CITY_MAPS.map((map) =>
            place(`Map${map}`, MAP_NAMES + map, `lbl_area_${map}`, {
              below: taken(map),
              tip: map === CITY_MAPS[0] && help('tipDistricts'),
            }),
          )}
          {place('Cash', 'company.land.cash', 'lbl_area1', { tip: help('tipTown') })}
          {place('Silver', 'company.land.silver', 'lbl_area_1')}
          {place('Map50', MAP_NAMES + 50, 'lbl_area_50', { tip: help('tipClan') })}
          {place('Map11', MAP_NAMES + 11, 'lbl_area_11', { tip: help('tipIsland') })}
        </Tiles>
      </Popup>
    );
  },
);
