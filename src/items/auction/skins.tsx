/*
 * Draws the list of salerooms and the saleroom itself. The saleroom is one layout typed for
 * `Saleroom`, with room for an open sale's bid history as well as for the rules of sealed bids. It
 * holds the nodes for several situations at once, with many of them hidden at first; the component
 * shows or hides them by their `part` names. Texts come by number or key through `text`, so what
 * is written here is mainly position, colour and the order in which things cover each other.
 */
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { AuctionListItem, type AuctionListView } from './AuctionListView.ts';
import type { Saleroom } from './Saleroom.ts';

/**
 * For small print on dark plates. It is spread ahead of a label's own size and fit, which
 * therefore win.
 */
const onDark = { textColor: 0xcfe6f5 } as const;
/**
 * A gold of this module's own for names; the countdown takes `colours.gold` instead.
 */
const GOLD = 0xf8e18e;

/**
 * `AuctionListItem` is passed as a value because the list makes its rows from it, whereas the view
 * is needed as a type alone.
 */
export const AuctionListSkin = skin<AuctionListView>(({ Page, ListBox, Card, Icon, Rich }) => (
  <Page>
    <ListBox part="entrances" rowClass={AuctionListItem} />
    <Card look="inset">
      <Icon source="FAuction_Clock_png" size={40} />
      <Rich part="hours" grow />
    </Card>
  </Page>
));

/**
 * The cast on 'ContentGroup' exists for the type checker alone: at run time the outer group is
 * still registered as `ContentGroup`, apart from the real `shut` inside it. The inner group has
 * the size of the room's picture, 658 by 310, and stands before the column of titles, so the name
 * stays readable on a room that is shut. The bottom row begins at 318, just below the picture.
 */
export const Auction_AuctionListItem = skin<AuctionListItem>(
  ({ Group, Image, Column, Row, Title, Body, Tag, Icon }, { text }) => (
    <Group height={384}>
      <Group part={'ContentGroup' as 'shut'} {...fill}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Image part="imgRoom" width={658} height={310} />
        <Group part="shut" width={658} height={310} visible={false}>
          <Image source="FAuction_Shut_png" />
        </Group>
        <Column x={32} y={58} width={320} gap={14}>
          <Title part="lblName" {...outlined} size={42} textColor={GOLD} stroke={4} strokeColor={0x2a1630} />
          <Body part="lblMode" textColor={colours.white} size={24} />
          <Row>
            <Tag colour="blue" parts={{ label: 'lblCondition' }} />
          </Row>
        </Column>
        <Row left={18} right={18} top={318} height={52}>
          <Tag text={text(740857)} />
          <Body part="lblGoods" size={22} fit="auto" grow />
          <Icon source="FCommon_Go_png" size={40} />
        </Row>
      </Group>
    </Group>
  ),
);

/**
 * Within the stage, later nodes cover earlier ones, so the order of siblings is part of the
 * design: the stamp follows the item, and the tip comes last to lie over everything there. The
 * stamp's anchor (95, 42) is the middle of its 190 by 84, so it tilts about its centre; untilted
 * it would span 209 to 399 across, over the item at 214 to 394. The gavel's anchor (56, 56) lies
 * near the lower right corner of its 64 by 64, and turning it swings the opposite corner.
 */
export const AuctionViewSkin = skin<Saleroom>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Heading, Body, Small, Rich, Icon, Space, Countdown } = tags;
  const { RoleHead, Bidders, SelectProgress, ComButton } = tags;
  // Builds a fresh caption and value at each call. The narrow type of `part` makes a mistyped name
  // fail to compile instead of leaving a label that is never filled.
  const term = (caption: string, part: 'lblStartPrice' | 'lblStep') => (
    <Row gap={4}>
      <Small text={text(caption)} {...onDark} size={20} grow />
      <Heading part={part} size={21} textColor={colours.white} fit="shrink" />
    </Row>
  );
  // `noHistory` starts visible and `history` hidden, so the two have to be switched together. The
  // history's five lines have no `part` of their own and can be reached just as children of
  // `history`; a sixth record would find no line. `bids` grows into whatever height the page has
  // left, but keeps at least 176. `Down` holds the slider and `lblFirstBid` in the same space,
  // because before a first bid there is no raise to choose.
  return (
    <Page height={980} gap={10}>
      <Row height={52} paddingLeft={4} paddingRight={4}>
        <Icon source="FAuction_Gavel_png" size={44} />
        <Heading part="lblTitle" size={28} text={text(740841)} />
        <Icon part="btnHelp" source="FCommon_Help_png" size={48} touchEnabled visible={false} />
        <RoleHead
          part="leader"
          scaleX={0.42}
          scaleY={0.42}
          visible={false}
          touchEnabled={false}
          touchChildren={false}
        />
        <Space />
        <Countdown
          part="countdown"
          size={32}
          textColor={colours.gold}
          format={(left) => lumo.TimeUtil.FormatTime(left, 3)}
        />
      </Row>

      <Group width={658} height={480}>
        <Image part="imgRoom" source="FAuction_Stage1_png" />
        <Image part="imgAuctioneer" source="FOtherHead_AuctionHead_1_png" x={4} y={86} width={180} height={220} />
        <Image source="FAuction_Rostrum_png" x={10} y={278} />
        <Image
          part="imgGavel"
          source="FAuction_Gavel_png"
          x={176}
          y={288}
          width={64}
          height={64}
          anchorX={56}
          anchorY={56}
        />
        <Group left={130} right={14} top={14} minHeight={88}>
          <Image source="FAuction_Speech_png" {...fill} />
          <Column left={44} right={16} verticalCenter={0} paddingTop={10} paddingBottom={10}>
            <Rich part="richCurrent" text={text('auction.welcome')} bold size={22} lineSpacing={4} />
          </Column>
        </Group>
        <Group part="itemBlock" {...fill} touchThrough visible={false}>
          <Image part="imgItem" x={214} y={136} width={180} height={180} />
          <Group x={422} y={138} width={224}>
            <Image source="FAuction_Plate_png" {...fill} />
            <Column left={12} right={12} top={14} bottom={14} gap={8}>
              <Heading part="lblItem" textColor={GOLD} textAlign="center" />
              <Small part="lblContent" {...onDark} fit="auto" textAlign="center" />
              <Image source="FCommon_Split1_png" height={2} left={0} right={0} alpha={0.3} />
              {term('auction.opening', 'lblStartPrice')}
              {term('auction.step', 'lblStep')}
            </Column>
          </Group>
        </Group>
        <Group
          part="stamp"
          x={304}
          y={236}
          width={190}
          height={84}
          anchorX={95}
          anchorY={42}
          rotation={-12}
          visible={false}
        >
          <Image source="FAuction_Stamp_png" />
          <Heading text={text('auction.sold')} size={46} textColor={0xd92b45} horizontalCenter={0} verticalCenter={0} />
        </Group>
        <Group part="closedHint" left={200} right={14} top={150} visible={false}>
          <Image source="FAuction_Plate_png" {...fill} />
          <Column left={18} right={18} top={24} bottom={24}>
            <Rich part="richHours" textAlign="center" bold />
          </Column>
        </Group>
        <Bidders part="bidders" bottom={0} />
        <Card part="tip" column look="gold" left={14} right={14} top={8} visible={false}>
          <Body text={text('auction.sealedRules')} />
        </Card>
      </Group>

      <Image part="imgStore" source="FAuction_Store_png" visible={false} />
      <Group part="bids" grow minHeight={176}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Column part="noHistory" {...fill} verticalAlign="middle">
          <Icon source="FAuction_Gavel_png" size={88} />
          <Body text={text('auction.noHistory')} textAlign="center" />
        </Column>
        <Column part="history" left={24} right={24} top={16} gap={4} visible={false}>
          {Array.from({ length: 5 }, () => (
            <Rich size={22} />
          ))}
        </Column>
      </Group>
      <Group part="Down" height={118} visible={false}>
        <SelectProgress part="SliderBuy" horizontalCenter={0} bottom={0} />
        <Body
          part="lblFirstBid"
          text={text('auction.firstBid')}
          textColor={colours.soft}
          horizontalCenter={0}
          verticalCenter={0}
          visible={false}
        />
      </Group>
      <Row gap={16} horizontalAlign="center">
        <Group part="costBlock" height={76} grow visible={false}>
          <Image source="FAuction_Plate_png" {...fill} />
          <Row left={18} right={18} top={0} bottom={0} gap={8}>
            <Body text={text('auction.cost')} {...onDark} grow />
            <Icon source="FCommon_Cash_png" size={36} />
            <Heading part="lblCost" size={28} fit="shrink" />
          </Row>
        </Group>
        <ComButton part="btnBid" currentState="Yellow" text={text(740824)} visible={false} />
      </Row>
    </Page>
  );
});
