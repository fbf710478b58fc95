import { skin } from '../../../engine/skin/skin.ts';
import { colours, outlined } from '../../../ui/skins/look.ts';
import { BLACK_COIN } from '../pictures.ts';
import type { BmAssistAndLoot } from './BmAssistAndLoot.ts';
import type { BmAssistList } from './BmAssistList.ts';
import { BmAssistListItem } from './BmAssistListItem.ts';

/** The sea is made for the whole width of the screen. */
const SEA_SCALE = 572 / 750;

export const BmAssistListSkin = skin<BmAssistList>(({ Popup, Banner, Body, ListBox }, { text }) => (
  <Popup width={700}>
    <Banner scene="Harbour" presenter="Sailor" picture="FBlackMarket_Help_png" pictureSize={96}>
      <Body text={text('blackMarket.assistHint')} size={25} />
    </Banner>
    <ListBox
      part="boats"
      parts={{ line: 'label_null' }}
      rowClass={BmAssistListItem}
      height={620}
      empty={text('blackMarket.nobodyAsks')}
      emptyPicture="FBlackMarket_Anchor_png"
    />
  </Popup>
));

export const BmAssistListItemSkin = skin<BmAssistListItem>(
  ({ PlayerRow, Row, Column, Icon, Heading, Small, ComButton }, { text }) => (
    <PlayerRow gap={12} parts={{ head: 'roleHead', name: 'label_name', detail: 'label_times' }}>
      <Column width={104} gap={2}>
        <Small text={text(690213)} textAlign="center" />
        <Row gap={4} horizontalAlign="center">
          <Icon source={BLACK_COIN} size={30} />
          <Heading part="label_income" textColor={colours.gold} />
        </Row>
      </Column>
      <ComButton part="btn_assist" currentState="SYellow" text={text(690210)} />
    </PlayerRow>
  ),
);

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
        <ComButton part="btn_change" currentState="SGreen" width={220} height={76} text={text(690254)} />
        <ComButton part="btn_deal" currentState="SYellow" width={220} height={76} />
      </Actions>
    </Popup>
  );
});
