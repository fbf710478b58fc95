import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { centred, oneLine, onNight, pageHeight, scaled } from '../look.ts';
import type { PCWRuleItem } from './PCWRuleItem.ts';
import type { PCWRuleView } from './PCWRuleView.ts';
import type { PCWShopView } from './PCWShopView.ts';
import { wares } from './wares.ts';

export const PCWRuleViewSkin = skin<PCWRuleView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page height={pageHeight}>
    <Banner board backdrop="FCounter_Season_png">
      <Body text={text('soloWar.period')} textAlign="center" />
      <Title part="lbl_time" {...onNight.title} textAlign="center" fit="shrink" />
    </Banner>
    <ListBox part="list_rule" />
  </Page>
));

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
      <Group grow>
        <Image source="FPersonalCW_Cabinet_png" {...fill} />
        <Scroll left={14} right={14} top={11} bottom={13}>
          <Tiles gap={0}>
            {wares().map((_, n) => (
              <Group part={`slot_${n}`} width={210} height={374}>
                <Image source="FPersonalCW_Bay_png" />
                <ItemIcon part={`itemIcon_${n}`} {...scaled(1.6)} horizontalCenter={0} top={4} />
                <Label part={`lbl_count_${n}`} size={32} {...outlined} right={34} top={130} />
                <Heading
                  part={`lbl_name_${n}`}
                  size={22}
                  {...centred}
                  verticalAlign="middle"
                  left={18}
                  right={18}
                  top={220}
                  height={60}
                  lineSpacing={0}
                />
                <Small part={`lbl_times_${n}`} {...oneLine} size={20} left={18} right={18} top={280} />
                <Row left={18} right={18} bottom={18} height={44} gap={4} horizontalAlign="center">
                  <Icon source="FPersonalCW_Gold_png" size={40} />
                  <Heading part={`lbl_price_${n}`} size={30} textColor={colours.gold} />
                </Row>
              </Group>
            ))}
          </Tiles>
        </Scroll>
      </Group>
    </Page>
  ),
);
