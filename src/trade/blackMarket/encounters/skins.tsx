/*
 * Lays out the list of mates asking for help, its tile, and the view for escorting or robbing a
 * boat. Parts are the link to the classes: one such as btn_deal or grp_cd must keep the name of
 * the field declared there, since the class sets text, colour and visibility through it. Fixed
 * captions are given here, while texts that depend on a boat are left for the classes to fill in.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { BLACK_COIN } from '../pictures.ts';
import type { BmAssistAndLoot } from './BmAssistAndLoot.ts';
import type { BmAssistList } from './BmAssistList.ts';
import { BmAssistListItem } from './BmAssistListItem.ts';

/** The sea is made for the whole width of the screen. */
const SEA_SCALE = 572 / 750;

/**
 * Two tiles stand side by side: 2 × 311 = 622 of the popup's 700, which leaves 78 for the margins
 * and the gap, so a wider tile soon needs a wider popup. The rows are built from BmAssistListItem,
 * and the text and picture given as empty stand in when nobody asks for help.
 */
export const BmAssistListSkin = skin<BmAssistList>(({ Popup, Group, Image, Body, ListBox }, { text }) => (
  <Popup width={700} room="FRoom_ChartWalls_png">
    <Group>
      <Image source="FCommon_Toast_png" {...fill} />
      <Body
        text={text('blackMarket.assistHint')}
        textColor={colours.white}
        textAlign="center"
        left={24}
        right={24}
        top={10}
        bottom={12}
      />
    </Group>
    <ListBox
      inRoom="light"
      part="boats"
      parts={{ line: 'label_null' }}
      rowClass={BmAssistListItem}
      tiles={2}
      height={780}
      empty={text('blackMarket.nobodyAsks')}
      emptyPicture="FCat_Pier_png"
    />
  </Popup>
));

/** Who calls for help looks out of a life ring. */
export const BmAssistListItemSkin = skin<BmAssistListItem>(
  ({ Group, Image, FrameImage, RoleHead, Row, Column, Icon, Label, Heading, Small, ComButton }, { text }) => (
    <Group width={311} height={384}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" left={0} right={0} top={96} bottom={0} />
        <Image source="FBlackMarket_Ring_png" width={196} height={196} horizontalCenter={0} />
        <RoleHead part="roleHead" scaleX={0.86} scaleY={0.86} horizontalCenter={0} y={40} />
        <Column left={14} right={14} top={196} gap={0}>
          <Heading part="label_name" size={24} textAlign="center" fit="shrink" />
          <Small part="label_times" size={21} textAlign="center" />
          <Row gap={6} horizontalAlign="center">
            <Small text={text(690213)} size={21} />
            <Icon source={BLACK_COIN} size={38} />
            <Label part="label_income" size={34} bold textColor={colours.gold} />
          </Row>
        </Column>
        <ComButton
          part="btn_assist"
          currentState="SYellow"
          width={180}
          horizontalCenter={0}
          bottom={16}
          text={text(690210)}
        />
      </Group>
    </Group>
  ),
);

/**
 * The sea is drawn at 572 / 750, about 0.763 of its size, so its group is 450 × 572 / 750 = 343.2
 * high; both must use the same scale, or the effect would no longer match its frame. The clock
 * card starts hidden and stays so when helping, since showWaits runs for robbing alone. btn_deal
 * has no text here because its words differ between the two uses.
 */
export const BmAssistAndLootSkin = skin<BmAssistAndLoot>((tags, { text }) => {
  const { Popup, Group, Label, Card, Row, Column, Icon, Heading, Body, Rich, Stat } = tags;
  const { BmMainEffect, RoleHead, Actions, ComButton } = tags;
  return (
    <Popup parts={{ bar: 'bar' }}>
      <Group height={450 * SEA_SCALE}>
        <BmMainEffect part="mainEffect" scaleX={SEA_SCALE} scaleY={SEA_SCALE} />
        <Label part="label_title" {...outlined} size={28} stroke={4} horizontalCenter={0} y={12} />
      </Group>
      <Card well>
        <RoleHead part="roleHead" scaleX={0.95} scaleY={0.95} />
        <Column grow gap={6}>
          <Heading part="label_name" />
          <Body part="label_detail" />
          <Row gap={6}>
            <Icon source={BLACK_COIN} size={30} />
            <Body part="label_income" textColor={colours.gold} bold grow />
          </Row>
        </Column>
      </Card>
      <Body part="label_tip" textAlign="center" />
      <Card part="grp_cd" look="inset" column visible={false}>
        <Stat bare part="label_cd" icon="FBlackMarket_Clock_png" caption={text('blackMarket.resting')} />
        <Rich part="label_price" textAlign="right" />
      </Card>
      <Actions gap={24}>
        <ComButton part="btn_change" currentState="SBlue" width={220} height={76} text={text(690254)} />
        <ComButton part="btn_deal" currentState="SYellow" width={220} height={76} />
      </Actions>
    </Popup>
  );
});
