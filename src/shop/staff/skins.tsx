import { skin } from '../../engine/skin/skin.ts';
import type { ShopJobList } from './ShopJobList.ts';
import { ShopStaffItem, ShopSupervisorItem } from './ShopStaffItem.ts';
import type { ShopStaffPanel } from './ShopStaffPanel.ts';

const notInCompetition = { Bc: { visible: false } };

export const ShopStaffSkin = skin<ShopStaffPanel>(
  ({ Page, Banner, Title, Stat, ListBox, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      <Banner scene="Park" parts={{ picture: 'imgShop' }} pictureSize={134} gap={6}>
        <Title part="lblShop" size={28} />
        <Stat bare part="lblCount" icon="FShop_Staff_png" caption={text('shop.staff')} />
      </Banner>
      <ListBox
        part="list"
        rowClass={ShopStaffItem}
        tiles={3}
        empty={text('shopWork.noStaff')}
        emptyPicture="FCat_Chair_png"
      />
      <Actions paddingTop={0}>
        <ComButton part="btnDeploy" currentState="MBlue" text={text(508741)} />
        <ComButton part="btnTrain" currentState="MBlue" text={text(508742)} states={notInCompetition} />
        <ComButton part="btnKeeper" currentState="MYellow" text={text(508743)} states={notInCompetition} />
      </Actions>
    </Page>
  ),
);

export const Shop_ShopJobList = skin<ShopJobList>(({ Page, ListBox, Actions, ComButton }, { text }) => (
  <Page gap={10}>
    <ListBox
      part="m_pListView"
      parts={{ line: 'Lbl_NullTips' }}
      rowClass={ShopSupervisorItem}
      rowSpacing={4}
      empty={text('shopWork.noSupervisors')}
      emptyPicture="FCat_Chair_png"
    />
    <Actions paddingTop={0}>
      <ComButton part="Btn_Train" currentState="Blue" text={text(508742)} />
      <ComButton part="Btn_Job" currentState="Yellow" text={text('shopWork.posts')} />
    </Actions>
  </Page>
));
