/*
 * Lays out the publicity tab, its list row and the level popup. Each `part` names the field
 * through which the view class reaches that piece, so the two must be renamed together. The list
 * makes its rows from `ShopPublicizeItem`, which is why that class is imported as a value and the
 * two views as types only.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import { TickCard, TickFoot } from '../choose/pieces.tsx';
import { ShopPublicizeItem } from './ShopPublicizeItem.ts';
import type { ShopPublicizeLvUpView } from './ShopPublicizeLvUpView.ts';
import type { ShopPublicizePanel } from './ShopPublicizePanel.ts';

/**
 * `lblUses` has no text of its own here, and stays blank if the panel returns early over the
 * cooldown.
 */
export const ShopPublicizeSkin = skin<ShopPublicizePanel>(({ Page, Banner, Body, Small, ListBox }, { text }) => (
  <Page gap={10}>
    <Banner scene="Studio" presenter="Herald" picture="FShop_Publicity_png" pictureSize={84} gap={2}>
      <Body text={text('shopWork.publicityIntro')} />
      <Small part="lblUses" bold textColor={colours.met} />
    </Banner>
    <ListBox
      part="list"
      rowClass={ShopPublicizeItem}
      rowSpacing={2}
      empty={text('shopWork.allFamous')}
      emptyPicture="FCat_Shop_png"
    />
    <TickFoot all={599318} next={599619} />
  </Page>
));

/**
 * The anchor is the middle of the 60 by 52 box, so the pulse swells the number about its centre.
 * The box's left edge is at 82 - 30 = 52, just where the icon of size 52 ends.
 */
const digits = { width: 60, height: 52, x: 82, y: 26, anchorX: 30, anchorY: 26 } as const;

/**
 * The meter's figure is named `lblFame`, so the row writes the progress text itself.
 */
export const ShopPublicizeItemSkin = skin<ShopPublicizeItem>(({ Group, Icon, Small, Meter, Label }, { text }) => (
  <TickCard gain={599302}>
    <Group left={230} right={150} y={104}>
      <Meter bare part="fame" parts={{ figure: 'lblFame' }} caption={text(599302)} colour="violet" left={0} right={0} />
    </Group>
    <Group width={116} height={52} right={16} y={90}>
      <Icon source="FShop_Popularity_png" size={52} x={0} y={0} />
      <Label
        part="lblLevel"
        {...digits}
        size={50}
        bold
        textColor={colours.gold}
        textAlign="center"
        verticalAlign="middle"
      />
    </Group>
    <Small part="lblLevelName" size={21} width={122} right={12} y={145} textAlign="center" fit="shrink" />
  </TickCard>
));

/**
 * The level, the amount and the slider's range are left to `beginDay` and `showAmount`. Only the
 * button and the meter's caption have fixed texts.
 */
export const ShopPublicizeLvUpSkin = skin<ShopPublicizeLvUpView>(
  ({ Popup, Banner, Row, Title, Heading, Meter, SelectProgress, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Fair" presenter="Herald" picture="FShop_Publicity_png" pictureSize={94}>
        <Title part="lblLevel" />
        <Meter bare part="fame" caption={text(599302)} colour="violet" />
      </Banner>
      <Row paddingTop={56} horizontalAlign="center">
        <SelectProgress part="slider" />
      </Row>
      <Heading part="lblAmount" textAlign="center" />
      <Actions>
        <ComButton part="btnUp" currentState="Yellow" text={text(119209)} />
      </Actions>
    </Popup>
  ),
);
