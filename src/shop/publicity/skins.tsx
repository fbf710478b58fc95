import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import { TickCard, TickFoot } from '../choose/pieces.tsx';
import { ShopPublicizeItem } from './ShopPublicizeItem.ts';
import type { ShopPublicizeLvUpView } from './ShopPublicizeLvUpView.ts';
import type { ShopPublicizePanel } from './ShopPublicizePanel.ts';

export const ShopPublicizeSkin = skin<ShopPublicizePanel>(({ Page, Banner, Body, Small, ListBox }, { text }) => (
  <Page gap={10}>
    <Banner scene="Studio" presenter="Herald" picture="FShop_Publicity_png" pictureSize={84} gap={2}>
      <Body text={text('shopWork.publicityIntro')} />
      <Small part="lblUses" bold textColor={colours.met} />
    </Banner>
    <ListBox part="list" rowClass={ShopPublicizeItem} empty={text('shopWork.allFamous')} emptyPicture="FCat_Shop_png" />
    <TickFoot all={599318} next={599619} />
  </Page>
));

const digits = { width: 60, height: 44, x: 55, y: 22, anchorX: 30, anchorY: 22 } as const;

export const ShopPublicizeItemSkin = skin<ShopPublicizeItem>(
  ({ Group, Row, Column, Meter, Title, Small }, { text }) => (
    <TickCard gain={599302}>
      <Row>
        <Meter bare grow part="fame" parts={{ figure: 'lblFame' }} caption={text(599302)} colour="violet" />
        <Column width={110} gap={0}>
          <Small part="lblLevelName" size={20} textAlign="center" fit="shrink" />
          <Group height={44}>
            <Title part="lblLevel" {...digits} textColor={colours.gold} textAlign="center" verticalAlign="middle" />
          </Group>
        </Column>
      </Row>
    </TickCard>
  ),
);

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
