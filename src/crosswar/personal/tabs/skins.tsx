/*
 * Lays out the war's rules page, one entry of its list, and the shop. A `part` is the name under
 * which the panel's class reaches the element, so renaming one here means renaming the field
 * there. Fixed captions and pictures are set here, while elements with a `part` wait for their
 * class to fill them. The shop's slots are generated from the same table that the shop's view
 * walks through.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { centred, oneLine, onNight, pageHeight } from '../look.ts';
import type { PCWRuleItem } from './PCWRuleItem.ts';
import type { PCWRuleView } from './PCWRuleView.ts';
import type { PCWShopView } from './PCWShopView.ts';
import { wares } from './wares.ts';

/**
 * The time shrinks to fit the banner, so a long text stays on it.
 */
export const PCWRuleViewSkin = skin<PCWRuleView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page height={pageHeight}>
    <Banner board backdrop="FCounter_Season_png">
      <Body text={text('soloWar.period')} textAlign="center" />
      <Title part="lbl_time" {...onNight.title} textAlign="center" fit="shrink" />
    </Banner>
    <ListBox part="list_rule" />
  </Page>
));

/**
 * The title takes the spare width, which pushes the time to the right edge.
 */
export const PCWRuleItemSkin = skin<PCWRuleItem>(({ Card, Icon, Column, Row, Heading, Small, Rich }) => (
  <Card well>
    <Icon part="img_rule" size={82} />
    <Column grow gap={6}>
      <Row>
        <Heading part="lbl_title" grow />
        <Small part="lbl_time" />
      </Row>
      <Rich part="lbl_des" size={22} />
    </Column>
  </Card>
));

/**
 * Row n of the table yields `slot_n` and its numbered parts, so a new ware needs no change here.
 * Within the 380 high slot the places are fixed: the name's box runs from 178 to 250 and the count
 * of purchases starts at 256. The price row spans 24 to 84 from the bottom, inside the picture
 * behind it, which spans 20 to 84.
 */
export const PCWShopViewSkin = skin<PCWShopView>(
  (
    { Page, Group, Image, Label, Column, Row, Icon, Title, Heading, Body, Small, Scroll, Tiles, ItemIcon },
    { text },
  ) => (
    <Page height={pageHeight}>
      <Group height={184}>
        <Image source="FPersonalCW_Strip_png" {...fill} />
        <Icon source="FPersonalCW_Gold_png" size={110} left={22} verticalCenter={0} />
        <Column left={150} right={20} verticalCenter={0} gap={0}>
          <Body text={text('soloWar.coins')} {...onNight.plain} bold />
          <Title part="label_sliver" size={44} {...onNight.title} />
          <Small text={text('soloWar.coinsHint')} {...onNight.soft} />
        </Column>
      </Group>
      <Scroll>
        <Tiles>
          {wares().map((_, n) => (
            <Group part={`slot_${n}`} width={210} height={380}>
              <Image source="FCommon_ListItemBg_png" {...fill} />
              <Image source="FCommon_Halo_png" width={200} height={200} horizontalCenter={0} top={0} />
              <ItemIcon part={`itemIcon_${n}`} horizontalCenter={0} top={34} />
              <Label part={`lbl_count_${n}`} size={26} {...outlined} right={50} top={126} />
              <Heading
                part={`lbl_name_${n}`}
                size={23}
                {...centred}
                verticalAlign="middle"
                left={10}
                right={10}
                top={178}
                height={72}
              />
              <Small part={`lbl_times_${n}`} {...oneLine} left={8} right={8} top={256} />
              <Image source="FPersonalCW_Price_png" left={18} right={18} bottom={20} height={64} />
              <Row left={18} right={18} bottom={24} height={60} gap={4} horizontalAlign="center">
                <Icon source="FPersonalCW_Gold_png" size={44} />
                <Heading part={`lbl_price_${n}`} textColor={colours.white} />
              </Row>
            </Group>
          ))}
        </Tiles>
      </Scroll>
    </Page>
  ),
);
