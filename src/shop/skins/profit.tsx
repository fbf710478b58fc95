import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ShopAddDescItem } from '../ShopAddDescItem.ts';
import type { ShopProfitRatePanel } from '../ShopProfitRatePanel.ts';

export const ShopAddDescItemSkin = skin<ShopAddDescItem>(({ Group, Image, Label }) => (
  <Group width={64} height={64}>
    <Image part="m_imgBg" width={64} height={64} anchorX={32} anchorY={32} x={32} y={32} />
    <Label
      part="m_lblDesc"
      size={20}
      bold
      textColor={colours.onYellow}
      left={2}
      right={2}
      verticalCenter={0}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

export const ShopProfitRateSkin = skin<ShopProfitRatePanel>(({ Popup, Stat }, { text }) => (
  <Popup>
    <Stat part="shop_income" icon="FCommon_PreIncome_png" caption={text('shopIncome')} />
    <Stat part="shop_cost" icon="FShop_Stock_png" caption={text('shopCost')} />
    <Stat part="staff_salary" icon="FShop_Salary_png" caption={text('shopSalaries')} />
    <Stat part="shop_maintain" icon="FShop_Upkeep_png" caption={text('shopUpkeep')} />
  </Popup>
));
