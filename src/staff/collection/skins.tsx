import { skin } from '../../engine/skin/skin.ts';
import { StaffCollectItem } from './StaffCollectItem.ts';
import type { StaffCollectView } from './StaffCollectView.ts';

export const StaffCollectSkin = skin<StaffCollectView>(({ Page, Banner, Body, Meter, ListBox }, { text }) => (
  <Page height={960}>
    <Banner scene="Hall" presenter="Chronicler" picture="FStaff_Album_png" pictureSize={94}>
      <Body text={text('staff.collect.intro')} />
      <Meter bare part="m_pProgress" caption={text('staff.collect.met')} colour="violet" />
    </Banner>
    <ListBox part="m_pList" rowClass={StaffCollectItem} />
  </Page>
));

export const StaffCollectItemSkin = skin<StaffCollectItem>(({ Card, Row, Tiles, Star, Body, Heading }) => (
  <Card column>
    <Row gap={16}>
      <Star part="m_pStar" scaleX={0.7} scaleY={0.7} />
      <Body part="Lbl_Addition" size={21} textAlign="right" grow />
      <Heading part="Lbl_Count" size={24} />
    </Row>
    <Tiles part="Group_Heads" gap={10} />
  </Card>
));
