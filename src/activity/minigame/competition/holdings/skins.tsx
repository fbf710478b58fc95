/*
 * Lays out the shop list; the part names are the fields through which BcShopList reaches them.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import type { BcShopList } from './BcShopList.ts';

export const BcBuildingListSkin = skin<BcShopList>(({ Page, ListBox }) => (
  <Page>
    <ListBox part="m_pListView" parts={{ line: 'm_pNoticeLbl' }} rowSpacing={2} emptyPicture="FCat_Shop_png" />
  </Page>
));
