import { skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { OfferHead, offerWidth, PackStage, PrizeLine } from '../pieces.tsx';
import { RenewGiftListItem } from './RenewGiftListItem.ts';
import type { RenewGiftView } from './RenewGiftView.ts';

export const RenewGiftViewSkin = skin<RenewGiftView>(
  ({ Popup, Column, Row, Group, Heading, Title, ListBox, ComButton }, { text }) => (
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
      <PackStage pack="Evening" front={<ComButton part="btnGet" currentState="Blue" width={300} />}>
        <ListBox
          part="gifts"
          inRoom="dark"
          rowClass={RenewGiftListItem}
          rowSpacing={12}
          left={12}
          right={12}
          top={26}
          bottom={190}
        />
      </PackStage>
    </Popup>
  ),
);

export const RenewGiftListItemSkin = skin<RenewGiftListItem>(({ Image }) => (
  <PrizeLine plate={<Image source="FActivity_Gift_ItemBg_png" />} />
));
