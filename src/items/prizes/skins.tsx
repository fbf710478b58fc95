import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { CompanyLevelGift } from './CompanyLevelGift.ts';
import type { CompanyLevelGiftItem } from './CompanyLevelGiftItem.ts';
import type { PreviewBuildingPanel } from './PreviewBuildingPanel.ts';
import type { PrizeList } from './PrizeList.ts';
import type { PrizeRow } from './PrizeRow.ts';

export const Bag_BriefcaseGetAward = skin<PrizeList<unknown>>(
  ({ Popup, Banner, Title, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner part="grpCheer" scene="Feast" picture="FBag_Luck_png" pictureSize={150} pictureWidth={187}>
        <Title text={text('prizes.cheer')} />
        <Body text={text('prizes.yours')} />
      </Banner>
      <ListBox part="list_award" tiles={2} empty={text('prizes.none')} />
      <Actions>
        <ComButton part="btnDone" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);

/** A prize in the light, with its number in the corner. */
export const BriefcaseItem = skin<PrizeRow<unknown>>(({ Group, Image, ItemIcon, Column, Rich, Small, Title }) => (
  <Group width={281} height={344}>
    <Image part="plate" source="FBag_Prize_png" {...fill} />
    <ItemIcon part="item" scaleX={1.42} scaleY={1.42} horizontalCenter={0} y={9} />
    <Title part="lbl_count" {...outlined} stroke={6} size={44} right={16} y={142} />
    <Column left={10} right={10} top={205} bottom={14} gap={0} verticalAlign="middle">
      <Rich part="lbl_name" size={23} bold textAlign="center" lineSpacing={-4} />
      <Small part="lbl_desc" size={20} textAlign="center" lineSpacing={-3} />
    </Column>
  </Group>
));

/** What is given flies out of a parcel, and the button lies on its front. */
export const Bag_CompanyLevelGift = skin<CompanyLevelGift>(
  ({ Popup, Group, Card, Column, Title, Body, Row, Icon, Image, Scroller, ComButton }, { text }) => (
    <Popup>
      <Group minHeight={556}>
        <Image part="imgScene" {...fill} />
        <Column left={14} right={14} top={14} bottom={150} gap={20}>
          <Card gap={14}>
            <Icon part="imgGift" size={100} />
            <Column grow gap={2}>
              <Title part="lblName" />
              <Body part="m_Tip" />
            </Column>
          </Card>
          <Row gap={4} horizontalAlign="center">
            <Image part="imgLeft" source="FBag_Left_png" />
            <Scroller width={504} height={216} verticalPolicy="off">
              <Row part="itemList" gap={6} minWidth={504} horizontalAlign="center" />
            </Scroller>
            <Image part="imgRight" source="FBag_Right_png" />
          </Row>
        </Column>
        <ComButton
          part="m_Get"
          currentState="Yellow"
          text={text('levelGift.claim')}
          width={280}
          horizontalCenter={0}
          bottom={14}
        />
      </Group>
    </Popup>
  ),
);

export const Bag_CompanyLevelGiftItem = skin<CompanyLevelGiftItem>(({ Group, Image, ItemIcon, Small }) => (
  <Group width={164} height={212}>
    <Image part="bg" source="FCommon_ListItemBg_png" {...fill} />
    <ItemIcon part="item_icon" parts={{ lbl_num: 'item_count', label_time: 'item_time' }} horizontalCenter={0} y={12} />
    <Small
      part="m_name"
      bold
      textColor={colours.text}
      left={6}
      right={6}
      top={142}
      bottom={12}
      textAlign="center"
      verticalAlign="middle"
      lineSpacing={-6}
    />
  </Group>
));

export const PreviewBuildingPanelSkin = skin<PreviewBuildingPanel>(
  ({ Popup, Group, Image, Card, ItemIcon, Column, Title, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <Group width={572} height={460}>
        <Image source="FBag_Site_png" />
        <Group part="BlockPosImg" x={286} y={320} />
      </Group>
      <Card well>
        <ItemIcon part="item_icon" />
        <Column grow>
          <Title part="lblName" />
          <Rich part="lblDesc" />
        </Column>
      </Card>
      <Actions>
        <ComButton part="btnClose" currentState="Blue" text={text(730109)} />
      </Actions>
    </Popup>
  ),
);
