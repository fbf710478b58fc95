/*
 * Lays out the group buy panel, its tabs, its extra rewards, and the preview popup with its tiles.
 * The classes ask for these skins by name as strings and reach the elements through their `part`
 * names, so a rename has to be made on both sides. Row classes are imported as values because the
 * lists create rows from them; the panels and the tab serve only as types.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { TakenStamp } from '../../../hub/pieces.tsx';
import { packPrice } from '../packs/skins.tsx';
import { former, offerWidth, overPack, PackStage } from '../pieces.tsx';
import type { GiftPackage } from './GiftPackage.ts';
import { GroupBuyRewardItem } from './GroupBuyRewardItem.ts';
import { ShowGiftPackItem } from './ShowGiftPackItem.ts';
import type { ShowGiftPackPanel } from './ShowGiftPackPanel.ts';
import type { TimeLimeiGroupBuyPanel } from './TimeLimeiGroupBuyPanel.ts';

/**
 * From top to bottom: the tabs, the stage with the chosen pack, the progress line and the strip of
 * extra rewards. `tabs` is empty here and filled by the panel; its height of 150 is that of one
 * tab. The strike lies after the old price in its group, so it is drawn across it, and follows its
 * width. `btnBuy` and `hasBought` are both 230 wide, since one takes the place of the other; the
 * sign starts hidden until the panel knows the purchases. The strip is 252 high for rows of 250.
 */
export const TimeLimeiGroupBuyPanelSkin = skin<TimeLimeiGroupBuyPanel>(
  ({ Popup, Row, Group, Image, Column, Icon, Label, Heading, Rich, CardStrip, Card, ComButton }, { text }) => (
    <Popup width={offerWidth}>
      <Row part="tabs" gap={12} horizontalAlign="center" height={150} />
      <PackStage
        pack="Sale"
        height={500}
        front={[
          <Column gap={-8}>
            <Group horizontalCenter={0}>
              <Label part="lblFormer" {...former} />
              <Image source="FMall_Strike_png" left={0} right={0} height={4} verticalCenter={0} />
            </Group>
            <Row gap={6}>
              <Icon source="FCommon_Gold_png" size={50} />
              <Label part="lblPrice" {...overPack} {...packPrice} size={58} />
            </Row>
          </Column>,
          <ComButton part="btnBuy" currentState="Yellow" width={230} />,
          <Group part="hasBought" width={230} height={60} visible={false}>
            <Image source="FActivityHub_Stamp_png" {...fill} />
            <Heading text={text('offers.groupBought')} textColor={colours.met} {...onPlate(8)} fit="shrink" />
          </Group>,
        ]}
      >
        <Label part="lblName" {...overPack} stroke={6} size={42} left={16} right={16} top={10} fit="shrink" />
        <Label part="lblTime" {...overPack} size={24} left={16} right={16} top={62} />
        <Image part="imgPack" width={290} height={290} horizontalCenter={0} top={88} />
      </PackStage>
      <Card look="gold">
        <Rich part="lblProgress" size={24} bold grow textAlign="center" />
      </Card>
      <CardStrip part="extras" rowClass={GroupBuyRewardItem} cardSpacing={10} height={252} />
    </Popup>
  ),
);

/**
 * The order decides what covers what: the mark of the chosen tab lies above the ground but beneath
 * picture and name, so it can't hide them. It starts hidden, and `isSelected` switches it. The
 * name is held 6 from either side and shrinks rather than run out of the tab.
 */
export const GiftPackageSkin = skin<GiftPackage>(({ Group, Image, FrameImage, Small }) => (
  <Group width={190} height={150}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} />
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

/**
 * The claim button and the stamp share the same place, 8 above the bottom edge. The stamp comes
 * later and so lies on top; `touchThrough` on its group is there to keep it from catching taps
 * meant for the button. The condition has a fixed box from 126 to 178, centred in height, so that
 * one line and two lines both sit well above the button.
 */
export const GroupBuyRewardItemSkin = skin<GroupBuyRewardItem>(({ Group, FrameImage, Small, ItemIcon, ComButton }) => (
  <Group width={156} height={250}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} />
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

/**
 * The list has the height of one row of tiles, 252, with 4 to spare. Three tiles of 182 take 546
 * across, before any gaps, so a change to `tiles` has to go with the width of the tile.
 */
export const ShowGiftPackPanelSkin = skin<ShowGiftPackPanel>(({ Popup, Group, Image, ListBox }) => (
  <Popup>
    <Group height={280}>
      <Image source="FPrizes_Cave_png" {...fill} />
      <Image source="FPrizes_Gift_png" horizontalCenter={0} top={4} />
    </Group>
    <ListBox part="rewards" tiles={3} rowClass={ShowGiftPackItem} height={256} />
  </Popup>
));

/** Three side by side, the thing itself large. */
export const ShowGiftPackItemSkin = skin<ShowGiftPackItem>(({ ListRow, Group, ItemIcon, Heading, Small, Label }) => (
  <ListRow well column gap={4} width={182} height={252}>
    <Group width={150} height={128}>
      <ItemIcon part="icon" scaleX={1.2} scaleY={1.2} horizontalCenter={0} verticalCenter={-10} />
      <Label part="lblCount" {...overPack} size={32} horizontalCenter={0} bottom={-6} />
    </Group>
    <Heading part="lblName" size={22} textAlign="center" maxLines={2} />
    <Small part="lblTime" textAlign="center" />
  </ListRow>
));
