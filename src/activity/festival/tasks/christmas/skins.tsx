/*
 * Lays out the Christmas exchange page, with the event's head above a list whose rows are
 * ExchangeGiftItem, and gives those rows the look of a green stall.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { Stall } from '../../../exchange/skins.tsx';
import { EventHead } from '../shared/pieces.tsx';
import type { ExchangeGift } from './ExchangeGift.ts';
import { ExchangeGiftItem } from './ExchangeGiftItem.ts';

export const Christmas_ExchangeGift = skin<ExchangeGift>(({ Page, Heading, Small, ListBox }, { text }) => (
  <Page>
    <EventHead
      source="FCollect_Christmas_png"
      words={[
        <Heading text={text('collect.christmasLine')} size={28} textColor={colours.white} fit="wrap" />,
        <Small part="lbl_activityTime" textColor={colours.white} fit="shrink" />,
      ]}
    />
    <ListBox part="list_exchange" rowClass={ExchangeGiftItem} empty={text('collect.noExchange')} />
  </Page>
));

/**
 * ExchangeGiftItem asks for this skin by its name in the constructor, so both must change
 * together.
 */
export const ExchangeItem = skin<ExchangeGiftItem>(() => <Stall colour="Green" height={268} />);
