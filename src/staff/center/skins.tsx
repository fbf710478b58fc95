import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { StaffListItem } from '../widgets/StaffListItem.ts';
import type { StaffCenter } from './StaffCenter.ts';
import { centerButtonNumbers, type StaffCenterContent } from './StaffCenterContent.ts';
import type { StaffList } from './StaffList.ts';

export const StaffCenterSkin = skin<StaffCenter>(
  ({ Page, Image, Card, Meter, Stat, Small, Space, Actions, ComButton, StaffCenterContent }, { text }) => (
    <Page>
      <Image source="FStaff_Team_png" />
      <Card column look="inset" gap={12}>
        <Meter bare part="m_pCount" icon="FStaff_People_png" caption={text('staff.count')} colour="blue" />
        <Stat bare part="Lbl_Salary" icon="FStaff_Salary_png" caption={text('staff.salaryBill')}>
          <Small part="Lbl_SalaryState" bold />
        </Stat>
      </Card>
      <StaffCenterContent part="m_pContent" />
      <Space />
      <Actions>
        <ComButton part="Btn_Recruit" currentState="Yellow" text={text('staff.recruit')} />
      </Actions>
    </Page>
  ),
);

export const StaffCenterContentSkin = skin<StaffCenterContent>(({ Group, Image, Icon, Heading }, { text }) => (
  <Group width={658} height={446}>
    <Group part="Group_Buttons" layout="tile" columns={3} gap={10} {...fill}>
      {centerButtonNumbers.map((number) => (
        <Group width={212} height={142}>
          <Image source="FCommon_ListItemBg_png" {...fill} touchEnabled />
          <Icon source={`FStaff_Center${number}_png`} size={92} horizontalCenter={0} top={6} />
          <Heading name="count" size={28} textColor={colours.gold} right={14} top={8} />
          <Heading
            name="title"
            text={text(`staff.center.${number}`)}
            size={23}
            textAlign="center"
            left={8}
            right={8}
            bottom={12}
          />
        </Group>
      ))}
    </Group>
  </Group>
));

export const StaffListSkin = skin<StaffList>(
  ({ Page, Group, Image, Row, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={116}>
        <Image source="FStaff_Roster_png" {...fill} />
        <Row gap={16} left={300} right={12} verticalCenter={0}>
          <Heading part="Lbl_Shown" size={24} {...outlined} textAlign="right" fit="wrap" grow />
          <ComButton part="m_pRightView" currentState="SBlue" text={text('staff.organize')} />
        </Row>
      </Group>
      <ListBox part="m_pList" rowClass={StaffListItem} emptyPicture="FStaff_People_png" />
      <Actions>
        <ComButton part="Btn_Fire" currentState="Blue" text={text(290401)} />
        <ComButton part="Btn_Train" currentState="Yellow" text={text('staff.train')} />
      </Actions>
    </Page>
  ),
);
