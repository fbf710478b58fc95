import { skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth, prizeRow } from '../pieces.tsx';
import { RenewGiftListItem } from './RenewGiftListItem.ts';
import type { RenewGiftView } from './RenewGiftView.ts';

export const RenewGiftViewSkin = skin<RenewGiftView>(
  ({ Popup, Column, Row, Group, Heading, Title, ListBox, Actions, ComButton }, { text }) => (
    <Popup width={offerWidth}>
      <OfferHead picture="FOffers_Renewal_png">
        <Column part="grpHint" gap={2}>
          <Heading text={text('offers.renewalHint')} textColor={colours.white} />
          <Row gap={8}>
            <Group part="grpMissing" />
            <Title text={text('offers.yuan')} textColor={colours.white} />
          </Row>
        </Column>
        <Column part="imgTip" gap={2}>
          <Title text={text('offers.renewalReady')} textColor={colours.white} />
        </Column>
      </OfferHead>
      <ListBox part="gifts" rowClass={RenewGiftListItem} />
      <Actions>
        <ComButton part="btnGet" currentState="Blue" />
      </Actions>
    </Popup>
  ),
);

export const RenewGiftListItemSkin = prizeRow();
