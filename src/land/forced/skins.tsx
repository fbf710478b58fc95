import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { BlockFouceBuyRecordItem } from './BlockFouceBuyRecordItem.ts';
import type { BlockFouceBuyRecordView } from './BlockFouceBuyRecordView.ts';
import type { BlockFouceBuyTalks } from './BlockFouceBuyTalks.ts';

export const BlockFouceBuyTalksSkin = skin<BlockFouceBuyTalks>((tags, { text }) => {
  const { Page, Group, Image, Icon, Row, Column, Card, Space, Heading, Small, Meter, Countdown, ComButton } = tags;
  return (
    <Page>
      <Group grow minHeight={360}>
        <Image source="FLand_Scene_png" {...fill} />
        <tags.BlockPreview part="preview" scaleX={1.2} scaleY={1.2} horizontalCenter={0} bottom={4} />
        <tags.Tag colour="blue" parts={{ label: 'lbl_location' }} left={14} top={14} minHeight={44} />
      </Group>
      <Card well>
        <Icon part="img_show_role_card_btn" source="FPublicView_Owner_png" size={74} />
        <Heading part="lbl_company_name" maxLines={2} grow />
        <Column width={240} gap={2}>
          <Small text={text('takeover.value')} />
          <Row gap={8}>
            <Icon source="FCommon_Cash_png" size={36} />
            <Heading part="lbl_company_cash" textColor={colours.gold} />
          </Row>
        </Column>
      </Card>
      <Meter part="lpb_progress" icon="FTakeover_Handshake_png" caption={text('takeover.progress')} colour="yellow" />
      <Image part="imgAgreed" source="FTakeover_Agreed_png" height={144} visible={false} left={0} right={0} />
      <Card column look="inset" gap={6}>
        <Column part="grpRules" gap={6}>
          <Small part="lbl_point1" />
          <Small text={text(508405)} />
        </Column>
        <Small part="lbl_point2" />
        <Small text={text(508408)} />
      </Card>
      <Row paddingLeft={12}>
        <Icon source="FCommon_Cash_png" size={40} />
        <Heading part="lbl_need_cash" />
        <Icon part="img_help_btn" source="FTakeover_Help_png" size={52} />
        <Space />
        <Icon part="img_time" source="FTakeover_Clock_png" size={36} />
        <Countdown part="lbl_time" textColor={colours.unmet} />
        <ComButton part="cb_fouce_buy" currentState="Yellow" />
      </Row>
    </Page>
  );
});

export const BlockFouceBuyRecordSkin = skin<BlockFouceBuyRecordView>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Treaty_png">
      <Body text={text('takeover.aboutRecords')} size={26} textAlign="center" />
    </Banner>
    <ListBox part="list_record" empty={text('takeover.noRecords')} emptyPicture="FCat_Shield_png" />
  </Page>
));

export const BlockFouceBuyRecordItemSkin = skin<BlockFouceBuyRecordItem>(
  ({ ListRow, Icon, Column, Rich, Small, ComButton }, { text }) => (
    <ListRow well>
      <Icon part="imgOutcome" size={68} />
      <Column grow gap={4}>
        <Rich part="lbl_record" />
        <Small part="lbl_time" />
      </Column>
      <ComButton part="cb_show_detail" currentState="SBlue" text={text(508463)} />
    </ListRow>
  ),
);
