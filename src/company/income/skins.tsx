import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { AddExectedIncomeItem } from './AddExectedIncomeItem.ts';
import type { ExpectedIncome } from './ExpectedIncome.ts';

export const ExpectedIncomeSkin = skin<ExpectedIncome>(
  ({ Page, Group, Image, Column, Title, Heading, Rich, Meter, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={8} room="FRoom_Office_png">
      <Group height={296}>
        <Image source="FIncomeGuide_Head_png" {...fill} />
        <Group left={294} right={12} top={12} bottom={12}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Column gap={4} left={22} right={18} top={8} bottom={12} verticalAlign="middle">
            <Heading text={text(416000)} size={24} textColor={colours.heading} fit="shrink" />
            <Title part="lbl_preIncome" size={54} textColor={colours.gold} fit="shrink" />
            <Meter part="incomeMeter" bare slim />
            <Rich part="lbl_tip" size={22} textColor={colours.soft} />
            <Heading part="lbl_jump" size={24} textColor={colours.met} fit="shrink" underline touchEnabled />
          </Column>
        </Group>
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
