/*
 * Lays out the panels and rows of the report. Each skin is typed with the class it belongs to, and
 * `part` names the field through which that class reaches the piece, so a field and its part have
 * to be renamed together. Fixed texts are set here; changing ones are written by the class or, in
 * the list's rows, bound to the row's data. Chart sizes, day numbers and colours are imported from
 * the modules that also work with them, which keeps the drawn curves and the frame around them in
 * step.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import { CHART, CURVES, GRID_LINES } from './chart.ts';
import type { CompanyAssetPanel } from './CompanyAssetPanel.ts';
import type { CompanyProfitRatePanel } from './CompanyProfitRatePanel.ts';
import { CompanyReportItem } from './CompanyReportItem.ts';
import { type CompanyReportPanel, DAYS } from './CompanyReportPanel.ts';
import { INKS, type ReportDetailItem } from './ReportDetailItem.ts';
import type { ReportDetailPanel } from './ReportDetailPanel.ts';

/**
 * Shared by the unit, the amounts and the dates, so that all the writing around the chart looks
 * alike.
 */
const onChart = { textColor: colours.soft, size: 20 } as const;
/**
 * Used by the heading above the list and by each row of it, as is amountColumn. Both also start 20
 * from the left, so a width changed here moves heading and rows together.
 */
const dateColumn = { width: 110 } as const;
/**
 * Right-aligned, so that the digits of the amounts stand below each other. One date column and
 * three of these take 110 + 3 * 156 = 578 of the width.
 */
const amountColumn = { width: 156, textAlign: 'right' } as const;

/**
 * Stacks the sum of the week, the chart and the list. The chart's inner group has the size of
 * CHART, and m_pDrawRect lies at its corner without an offset, so drawCurve's coordinates are also
 * those of the grid and the dates. Day 3 has its point at 85 * 2 = 170, and its label, 80 wide,
 * starts at 130 and is centred on it. The curves come after the grid lines and so lie over them.
 */
export const CompanyReportSkin = skin<CompanyReportPanel>(
  ({ Page, Group, Image, Box, Shape, Row, Label, Heading, Small, ListBox, ComButton }, { text }) => {
    const lineY = (line: number) => CHART.height * (1 - line / GRID_LINES.length);
    // Gives a colour bar and a name for one curve, as two neighbours in the row. The name is
    // written in the darker edge colour. The key of the curve also ends the key of its text, so a
    // new curve needs a text under the same name.
    const legend = (of: keyof typeof CURVES) => [
      <Box color={CURVES[of].colour} width={22} height={8} />,
      <Small text={text(`company.report.${of}`)} bold textColor={CURVES[of].edge} />,
    ];
    return (
      <Page gap={6} room="FRoom_OfficeWalls_png">
        <Group height={104}>
          <Image source="FCompany_Sign_png" {...fill} />
          <Row gap={14} left={24} right={20} top={2} bottom={9}>
            <Label part="lblProfit" {...cast(0x8a4f0c)} size={60} stroke={7} fit="shrink" />
            <Heading text={text('company.report.week')} size={24} textColor={colours.white} grow />
            <ComButton part="m_pDetailBtn" currentState="SYellow" text={text(600908)} width={180} />
          </Row>
        </Group>
        <Group height={366}>
          <Image source="FCompanyFinance_Chart_png" {...fill} />
          <Row gap={10} left={22} right={24} top={16}>
            <Small part="m_pMoneyLbl" {...onChart} grow />
            {legend('income')}
            {legend('expense')}
          </Row>
          <Group x={100} y={62} width={CHART.width} height={CHART.height}>
            {[0, ...GRID_LINES].map((line) => (
              <Box color={colours.frame} alpha={line ? 0.12 : 0.5} y={lineY(line)} width={CHART.width} height={2} />
            ))}
            {GRID_LINES.map((line) => (
              <Small part={`m_pNumLbl${line}`} {...onChart} x={-92} y={lineY(line) - 11} width={76} textAlign="right" />
            ))}
            {DAYS.map((day) => (
              <Small
                part={`m_pDateLbl${day}`}
                {...onChart}
                x={CHART.dayPitch * (day - 1) - 40}
                y={CHART.height + 10}
                width={80}
                textAlign="center"
              />
            ))}
            <Shape part="m_pDrawRect" />
            <Group part="grpQuiet" width={CHART.width} height={CHART.height} visible={false} touchThrough>
              <Image source="FCommon_Tip_png" x={16} y={46} width={250} height={104} />
              <Small
                text={text('company.report.quiet')}
                textColor={colours.onTip}
                bold
                x={32}
                y={46}
                width={218}
                height={98}
                textAlign="center"
                verticalAlign="middle"
              />
              <Image source="FCat_Sprout_png" x={262} y={CHART.height - 196} width={232} height={203} />
            </Group>
          </Group>
        </Group>
        <Row paddingLeft={20} paddingTop={6}>
          <Small text={text('company.report.date')} {...dateColumn} />
          <Small text={text('company.report.income')} {...amountColumn} />
          <Small text={text('company.report.expense')} {...amountColumn} />
          <Small text={text('company.report.profit')} {...amountColumn} />
        </Row>
        <ListBox
          isShort
          part="m_pListView"
          rowClass={CompanyReportItem}
          rowSpacing={0}
          empty={text('company.report.empty')}
          emptyPicture="FCat_Paper_png"
        />
      </Page>
    );
  },
);

/**
 * Each `data` function reads one value of the row's ReportRow. The colour of the profit follows
 * isLoss, since the profit itself arrives as finished text; a profit of 0 is therefore coloured as
 * met. The stripe comes first, so that it lies behind the texts.
 */
export const CompanyReportItemSkin = skin<CompanyReportItem>(({ Group, Box, Row, Body, Heading }, { data }) => (
  <Group height={48}>
    <Box color={data((row) => row.fillColor)} {...fill} />
    <Row {...fill} left={20}>
      <Body text={data((row) => row.ymd)} {...dateColumn} />
      <Body text={data((row) => row.income)} {...amountColumn} />
      <Body text={data((row) => row.expense)} {...amountColumn} />
      <Heading
        text={data((row) => row.profit)}
        textColor={data((row) => (row.isLoss ? colours.unmet : colours.met))}
        size={23}
        {...amountColumn}
      />
    </Row>
  </Group>
));

/** The till of one side, which prints the receipt below it. */
const Total = piece<
  { part: Part<ReportDetailPanel, Label>; icon: string; till: string; colour: number },
  ReportDetailPanel
>(({ part, icon, till, colour }, { Group, Image, Row, Icon, Title }) => (
  <Group width={310} height={150}>
    <Image source={till} />
    <Row gap={8} left={20} right={16} top={14} height={92}>
      <Icon source={icon} size={82} />
      <Title part={part} size={34} textColor={colour} lineSpacing={2} fit="wrap" grow />
    </Row>
  </Group>
));

/**
 * m_pIncomeGroup and m_pOutGroup are empty here: ReportDetailPanel puts its rows and fold lines
 * into them in onCreate. The paper slip is tied to all four sides of the group that holds these
 * columns, so it follows their height as rows are folded away or brought back. imgEarned and
 * imgSpent have no picture until showDay chooses one by the day's totals. The arrows and the title
 * stand outside the Scroll and stay in place while the rows move.
 */
export const ReportDetailSkin = skin<ReportDetailPanel>(
  ({ Popup, Group, Image, Box, Row, Column, Line, Scroll, Icon, Title }) => (
    <Popup width={700} height={1100} gap={0} room="FRoom_OfficeWalls_png">
      <Group height={324}>
        <Image source="FCompanyFinance_Books_png" x={-14} y={-10} />
        <Box color={0xd9c9a6} left={22} right={22} bottom={0} height={29} />
        <Row y={174}>
          <Total
            part="TotalIncome"
            icon="FCompanyFinance_Income_png"
            till="FCompanyFinance_TillIncome_png"
            colour={INKS.income}
          />
          <Total
            part="TotalExpense"
            icon="FCompanyFinance_Bill_png"
            till="FCompanyFinance_TillExpense_png"
            colour={INKS.expense}
          />
        </Row>
      </Group>
      <Scroll>
        <Group>
          <Image source="FCompanyFinance_Slip_png" left={22} right={22} top={0} bottom={0} />
          <Column gap={4} left={52} right={52} top={6} bottom={24}>
            <Column part="m_pIncomeGroup" gap={0} />
            <Line />
            <Column part="m_pOutGroup" gap={0} />
            <Row gap={24} horizontalAlign="center" verticalAlign="bottom">
              <Image part="imgEarned" />
              <Image part="imgSpent" />
            </Row>
          </Column>
        </Group>
      </Scroll>
      <Group height={74}>
        <Icon part="m_pLeftBtn" source="FDepartment_Previous_png" size={60} horizontalCenter={-200} touchEnabled />
        <Title part="m_pTitleLbl" size={32} horizontalCenter={0} verticalCenter={0} />
        <Icon part="m_pRightBtn" source="FDepartment_Next_png" size={60} horizontalCenter={200} touchEnabled />
      </Group>
    </Popup>
  ),
);

/**
 * Picture, name, value and meter are all blank until updateInfo fills them. The text column starts
 * at 90, which leaves 16 beside the picture of 74. A long name shrinks and takes the room that is
 * left, while the value keeps its size.
 */
export const ReportDetailItemSkin = skin<ReportDetailItem>(({ Group, Image, Column, Row, Body, Heading, Meter }) => (
  <Group height={88}>
    <Image part="imgKind" width={74} height={74} verticalCenter={0} />
    <Column gap={0} left={90} right={4} top={10}>
      <Row height={40}>
        <Body part="ItemName" size={26} fit="shrink" grow />
        <Heading part="ItemValue" size={36} />
      </Row>
      <Meter part="m_pProgress" bare slim />
    </Column>
  </Group>
));

/**
 * The cash stands on the vault, with three cards below it built from one table: icon, text key,
 * and the parts for the count and the worth. `as const` keeps the part names literal, so that they
 * can be checked against the fields of CompanyAssetPanel. The position in the table also picks the
 * background, from FCompanyFinance_Estate1_png for the first entry on, so swapping entries swaps
 * their backgrounds too. Three cards of 184 and two gaps of 10 make 572 in width.
 */
export const CompanyAssetSkin = skin<CompanyAssetPanel>(
  ({ Popup, Group, Image, Row, Icon, Title, Heading, Small }, { text }) => (
    <Popup>
      <Group height={300}>
        <Image source="FCompanyFinance_Vault_png" {...fill} />
        <Row gap={16} horizontalCenter={0} y={222}>
          <Heading text={text('company.asset.cash')} {...cast()} size={30} />
          <Title part="CanUseCash" {...cast()} stroke={6} textColor={0xffe27a} size={56} />
        </Row>
      </Group>
      <Row gap={10}>
        {(
          [
            ['FCompany_Land_png', 'company.land', 'LandAmountNumber', 'LandWorthNumber'],
            ['FCompanyFinance_Shops_png', 'company.asset.shops', 'ShopAmountNumber', 'ShopWealthNumber'],
            ['FCompanyFinance_Public_png', 'company.asset.public', 'PublicBenefitNumber', 'PublicWealthNumber'],
          ] as const
        ).map(([icon, name, count, worth], n) => (
          <Group width={184} height={296}>
            <Image source={`FCompanyFinance_Estate${n + 1}_png`} {...fill} />
            <Icon source={icon} size={132} horizontalCenter={0} y={16} />
            <Title part={count} {...cast()} stroke={5} size={38} right={14} y={116} />
            <Heading text={text(name)} size={23} left={10} right={10} y={176} textAlign="center" fit="shrink" />
            <Small text={text('company.asset.worth')} left={10} right={10} y={208} textAlign="center" />
            <Title
              part={worth}
              size={36}
              textColor={colours.gold}
              left={10}
              right={10}
              y={234}
              textAlign="center"
              fit="shrink"
            />
          </Group>
        ))}
      </Row>
    </Popup>
  ),
);

/** A till has printed them all on one long receipt. */
export const CompanyProfitRateSkin = skin<CompanyProfitRatePanel>(
  ({ Popup, Group, Column, Row, Icon, Line, Label, Heading, Body }, { text }) => (
    <Popup height={900} room="FCompanyFinance_Receipt_png">
      <Group height={500}>
        <Column gap={3} left={74} right={74} top={18}>
          <Body text={text('company.profit.sales')} size={27} bold textAlign="center" />
          <Label
            part="shop_income"
            {...cast(0x12603a)}
            size={74}
            stroke={7}
            textColor={0x8ff0a4}
            textAlign="center"
            fit="shrink"
          />
          <Row gap={10} paddingBottom={4}>
            <Line grow />
            <Heading text={text('company.profit.costs')} size={25} textColor={colours.gold} />
            <Line grow />
          </Row>
          {(
            [
              ['shop_cost', 'FCompanyFinance_Goods_png', 'goods'],
              ['staff_salary', 'FCompany_Staff_png', 'wages'],
              ['shop_maintain', 'FCompanyFinance_Shops_png', 'shops'],
              ['building_maintain', 'FCompanyFinance_Public_png', 'buildings'],
              ['tradewarehouse_maintain', 'FCompanyFinance_Warehouse_png', 'warehouses'],
              ['loan_cost', 'FCompanyFinance_Loans_png', 'loans'],
            ] as const
          ).map(([part, icon, name]) => (
            <Row gap={10} height={54}>
              <Icon source={icon} size={50} />
              <Body text={text(`company.profit.${name}`)} fit="shrink" grow />
              <Heading part={part} size={28} />
            </Row>
          ))}
        </Column>
      </Group>
    </Popup>
  ),
);
