import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster, TakenStamp } from '../../../hub/pieces.tsx';
import { offerWidth } from '../pieces.tsx';
import type { GiftPackage } from './GiftPackage.ts';
import { GroupBuyRewardItem } from './GroupBuyRewardItem.ts';
import { ShowGiftPackItem } from './ShowGiftPackItem.ts';
import type { ShowGiftPackPanel } from './ShowGiftPackPanel.ts';
import type { TimeLimeiGroupBuyPanel } from './TimeLimeiGroupBuyPanel.ts';

export const TimeLimeiGroupBuyPanelSkin = skin<TimeLimeiGroupBuyPanel>(
  (
    { Popup, Row, Group, Image, Column, Icon, Label, Body, Small, Heading, Rich, CardStrip, Card, ComButton },
    { text },
  ) => (
    <Popup width={offerWidth}>
      <Row part="tabs" gap={12} horizontalAlign="center" height={150} />
      <Group {...poster}>
        <Image source="FOffers_Group_png" {...onFoot} />
        <Image part="imgPack" width={180} height={180} right={22} verticalCenter={0} />
        <Column left={24} width={400} verticalCenter={0} gap={8}>
          <Label part="lblName" {...onPoster} size={34} fit="shrink" />
          <Row gap={8}>
            <Icon source="FCommon_Gold_png" size={44} />
            <Label part="lblPrice" {...onPoster} size={46} />
            <Group>
              <Body part="lblFormer" left={5} right={5} textColor={colours.white} />
              <Image source="FMall_Strike_png" left={0} right={0} height={3} verticalCenter={0} />
            </Group>
          </Row>
          <Label part="lblTime" {...onPoster} size={24} />
        </Column>
      </Group>
      <Group height={76}>
        <ComButton part="btnBuy" currentState="Yellow" horizontalCenter={0} verticalCenter={0} />
        <Group part="hasBought" width={240} height={60} horizontalCenter={0} verticalCenter={0} visible={false}>
          <Image source="FActivityHub_Stamp_png" {...fill} />
          <Heading text={text('offers.groupBought')} textColor={colours.met} {...onPlate(8)} fit="shrink" />
        </Group>
      </Group>
      <Card look="gold">
        <Rich part="lblProgress" size={22} grow textAlign="center" />
      </Card>
      <CardStrip part="extras" rowClass={GroupBuyRewardItem} cardSpacing={10} height={252} />
    </Popup>
  ),
);

export const GiftPackageSkin = skin<GiftPackage>(({ Group, Image, Small }) => (
  <Group width={190} height={150}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Group part="Group_Select" {...fill} visible={false}>
      <Image source="FCommon_ListItemSelBg2_png" {...fill} />
    </Group>
    <Image part="imgPack" width={118} height={118} horizontalCenter={0} top={-4} />
    <Small
      part="lblName"
      bold
      textColor={colours.text}
      textAlign="center"
      left={6}
      right={6}
      bottom={10}
      fit="shrink"
    />
  </Group>
));

export const GroupBuyRewardItemSkin = skin<GroupBuyRewardItem>(({ Group, Image, Small, ItemIcon, ComButton }) => (
  <Group width={156} height={250}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <ItemIcon part="icon" scaleX={0.86} scaleY={0.86} horizontalCenter={0} y={12} />
    <Small
      part="lblCondition"
      bold
      textColor={colours.text}
      textAlign="center"
      left={6}
      right={6}
      top={126}
      height={52}
      verticalAlign="middle"
    />
    <ComButton part="btnGet" currentState="SYellow" width={136} horizontalCenter={0} bottom={8} />
    <Group horizontalCenter={0} bottom={8} touchThrough>
      <TakenStamp />
    </Group>
  </Group>
));

export const ShowGiftPackPanelSkin = skin<ShowGiftPackPanel>(({ Popup, ListBox }) => (
  <Popup>
    <ListBox part="rewards" rowClass={ShowGiftPackItem} />
  </Popup>
));

export const ShowGiftPackItemSkin = skin<ShowGiftPackItem>(
  ({ ListRow, Group, Image, Column, ItemIcon, Heading, Small }) => (
    <ListRow well>
      <Group width={134} height={134}>
        <Image source="FCommon_IconBg168_png" {...fill} />
        <ItemIcon part="icon" scaleX={0.95} scaleY={0.95} horizontalCenter={0} verticalCenter={-1} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lblName" />
        <Small part="lblTime" />
      </Column>
      <Heading part="lblCount" textColor={colours.gold} />
    </ListRow>
  ),
);
