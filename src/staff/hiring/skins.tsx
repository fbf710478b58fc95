import { skin } from '../../engine/skin/skin.ts';
import { StaffHireItem } from './StaffHireItem.ts';
import type { StaffHireList } from './StaffHireList.ts';

export const StaffHireListSkin = skin<StaffHireList>(({ Page, Banner, Body, Meter, ListBox }, { text }) => (
  <Page>
    <Banner scene="Town" presenter="Manager" picture="FStaff_Wanted_png" pictureSize={80}>
      <Body part="Lbl_Intro" />
      <Meter bare part="m_pCount" caption={text('staff.count')} colour="blue" />
    </Banner>
    <ListBox part="m_pList" rowClass={StaffHireItem} empty={text('staff.hire.none')} />
  </Page>
));

export const StaffHireItemSkin = skin<StaffHireItem>(
  ({ ListRow, Row, Column, Icon, Title, Body, Rich, ComButton }, { text }) => (
    <ListRow well minHeight={216}>
      <Icon part="Img_Icon" size={192} />
      <Column grow gap={12}>
        <Title part="Lbl_Name" size={30} />
        <Rich part="Lbl_Odds" size={20} />
        <Row>
          <Body part="Lbl_Brings" size={21} grow />
          <ComButton part="Btn_Hire" text={text('staff.hire.button')} touchEnabled={false} touchChildren={false} />
        </Row>
      </Column>
    </ListRow>
  ),
);
