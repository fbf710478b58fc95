import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, popupFrame } from '../../ui/skins/look.ts';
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

const rows = [
  ['shop_income', 'shopIncome', 'FCommon_PreIncome_png'],
  ['shop_cost', 'shopCost', 'FShop_Stock_png'],
  ['staff_salary', 'shopSalaries', 'FShop_Salary_png'],
  ['shop_maintain', 'shopUpkeep', 'FShop_Upkeep_png'],
] as const;

export const ShopProfitRateSkin = skin<ShopProfitRatePanel>(({ Group, Image, Label, PopUpComponent }, { text }) => (
  <Group width={620} height={540}>
    <Image {...popupFrame} />
    <Group layout="column" gap={12} x={36} y={116} width={548}>
      {rows.map(([part, key, icon]) => (
        <Group left={0} right={0} height={84}>
          <Image source="FCommon_ListItemBg_png" {...fill} />
          <Image source={icon} x={18} width={52} height={52} verticalCenter={0} />
          <Label
            text={text(key)}
            size={26}
            bold
            textColor={colours.heading}
            x={88}
            width={240}
            verticalCenter={0}
            fit="shrink"
          />
          <Label part={part} size={26} bold textColor={colours.text} right={22} verticalCenter={0} />
        </Group>
      ))}
    </Group>
    <PopUpComponent left={0} right={0} top={0} />
  </Group>
));
