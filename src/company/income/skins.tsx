import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { AddExectedIncomeItem } from './AddExectedIncomeItem.ts';
import type { ExpectedIncome } from './ExpectedIncome.ts';

export const ExpectedIncomeSkin = skin<ExpectedIncome>(
  ({ Page, Group, Image, Row, Column, Icon, Title, Heading, Rich, Meter, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={8} room="FRoom_Office_png">
      <Group>
        <Image source="FCompanyFinance_Chart_png" {...fill} />
        <Row gap={20} left={22} right={26} top={18} bottom={20}>
          <Icon source="FIncomeGuide_Growth_png" size={130} />
          <Column grow gap={6}>
            <Row>
              <Heading text={text(416000)} size={24} textColor={colours.white} grow />
              <Title part="lbl_preIncome" size={42} textColor={0xffc53d} />
            </Row>
            <Meter part="incomeMeter" bare slim />
            <Rich part="lbl_tip" size={22} textColor={colours.white} />
            <Heading part="lbl_jump" size={24} textColor={0x36fe27} touchEnabled />
          </Column>
        </Row>
      </Group>
      <ListBox
        inRoom="light"
        part="m_pList"
        rowClass={AddExectedIncomeItem}
        rowSpacing={6}
        empty={text('company.income.empty')}
        emptyPicture="FCat_Safe_png"
      />
      <Actions>
        <ComButton part="ReturnBtn" currentState="Blue" text={text(402099)} />
      </Actions>
    </Page>
  ),
);

export const AddExectedIncomeItemSkin = skin<AddExectedIncomeItem>(({ Group, Card, Column, Icon, Rich, ComButton }) => (
  <Group>
    <Card well {...fill} gap={14}>
      <Icon part="img_icon" size={92} />
      <Column grow gap={4}>
        <Rich part="TitleLabel" size={25} bold />
        <Rich part="TipLabel" size={sizes.small} textColor={colours.soft} />
      </Column>
      <ComButton part="GoBtn" currentState="SYellow" width={140} />
    </Card>
  </Group>
));
