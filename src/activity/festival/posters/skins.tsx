/*
 * Lays out the festival posters, the discount and income lists, the exchange market and the
 * negotiators' contest. Two pieces carry the common shapes: Announcement puts dates and rules on a
 * plate over a full picture, and Headed puts a list under a poster with a title and a time. Part
 * names have to match the members that the views declare, because the views write to them by those
 * names; text without a part is set here and stays. Lists name their row class, and the skins of
 * those rows are here too.
 */
import type { Label } from '../../../engine/kit/Label.ts';
import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { colours, fill, fillTab, inTheEvening } from '../../../ui/skins/look.ts';
import { WinnersStep } from '../../awards/skins.tsx';
import { Stall } from '../../exchange/skins.tsx';
import { onPoster, onFoot, poster } from '../../hub/pieces.tsx';
import { AdditionItem } from './AdditionItem.ts';
import type { AdditionPanel } from './AdditionPanel.ts';
import type { BlackTradeDiscount } from './BlackTradeDiscount.ts';
import type { ExchangeMarket } from './ExchangeMarket.ts';
import { ExchangeMarketItem } from './ExchangeMarketItem.ts';
import type { GodOfWealthPanel } from './GodOfWealthPanel.ts';
import type { Hallowmas } from './Hallowmas.ts';
import type { LoginRedPackPanel } from './LoginRedPackPanel.ts';
import type { StaffDiscount } from './StaffDiscount.ts';
import { StaffDiscountItem } from './StaffDiscountItem.ts';
import type { TopNegoScoreInfo } from './TopNegoScoreInfo.ts';
import { TopNegoScoreRewardItem } from './TopNegoScoreRewardItem.ts';

/**
 * The parts that Announcement brings to the view using it. lblTime and lblRule are made each time,
 * as the heirs of PosterPage write to both; lblCaption is made only with captioned, so a view that
 * sets it needs that flag.
 */
interface AnnouncementParts {
  lblCaption: Label;
  lblTime: Label;
  lblRule: Rich;
}

/** The whole page is a picture of what is going on; what there is to read lies over its foot. */
const Announcement = piece<
  { scene: string; title: string; captioned?: boolean; children?: Children },
  AnnouncementParts
>(({ scene, title, captioned, children }, { Group, Image, Title, Row, Column, Rich, Icon, Body, Small }, { text }) => (
  <Group width={690} height={900}>
    <Image source={`FPosterPages_${scene}_png`} {...fillTab} />
    <Title text={text(title)} {...onPoster} size={52} left={40} right={40} top={22} textAlign="center" fit="shrink" />
    <Column left={26} right={26} bottom={16} gap={12}>
      <Group>
        <Image source="FPosterPages_Plate_png" {...fill} />
        <Column left={28} right={28} top={20} bottom={24} gap={10}>
          {captioned ? <Small part="lblCaption" recolour={inTheEvening} /> : null}
          <Row gap={10}>
            <Icon source="FPosters_Date_png" size={40} />
            <Body part="lblTime" textColor={colours.gold} recolour={inTheEvening} size={26} bold grow />
          </Row>
          <Rich part="lblRule" recolour={inTheEvening} />
        </Column>
      </Group>
      {children}
    </Column>
  </Group>
));

/**
 * The witch's line goes in as a child, so it stands below the plate. The column is held 16 from
 * the foot of the page, which means that a child pushes the plate up rather than running off the
 * picture.
 */
export const HallowmasSkin = skin<Hallowmas>(({ Body }) => (
  <Announcement scene="Hallowmas" title="posters.hallowmas">
    <Body part="lblWitchTime" {...onPoster} size={24} textAlign="center" fit="shrink" />
  </Announcement>
));

/**
 * GodOfWealthPanel writes to lblCaption on opening, so captioned must stay: without it that part
 * would not be made.
 */
export const GodOfWealth_GodOfWealthPanel = skin<GodOfWealthPanel>(() => (
  <Announcement scene="Wealth" title="posters.wealth" captioned />
));

/**
 * No caption is needed here, as LoginRedPackPanel writes its introducing words and the dates
 * together into lblTime.
 */
export const LoginRedPack_LoginRedPackPanel = skin<LoginRedPackPanel>(() => (
  <Announcement scene="RedPack" title="posters.redPack" />
));

/**
 * The button gets its words here, unlike those of the income rows, which their item writes by the
 * record's type. As a child of Announcement it stands under the plate, and BlackTradeDiscount only
 * has to attach the tap.
 */
export const Activity_BlackTradeDiscount = skin<BlackTradeDiscount>(({ Actions, ComButton }, { text }) => (
  <Announcement scene="BlackMarket" title="posters.blackMarket">
    <Actions>
      <ComButton part="btnGo" currentState="Yellow" text={text('posters.toMarket')} width={300} />
    </Actions>
  </Announcement>
));

// ── Lists of what is cheaper, or brings more ──

const Headed = piece<{ picture: string; title: string; rule?: string; children: Children }, { lblTime: Label }>(
  ({ picture, title, rule, children }, { Page, Group, Image, Column, Title, Body }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source={picture} {...onFoot} />
        <Column left={24} width={400} verticalCenter={0} gap={8}>
          <Title text={text(title)} {...onPoster} />
          {rule ? <Body text={text(rule)} {...onPoster} size={20} /> : null}
          <Body part="lblTime" {...onPoster} size={20} />
        </Column>
      </Group>
      {children}
    </Page>
  ),
);

/**
 * lblTime comes from Headed, and the view fills it with a fixed caption; the time left stands on
 * each row instead, because every discount has an end of its own.
 */
export const StaffDiscountSkin = skin<StaffDiscount>(({ ListBox }, { text }) => (
  <Headed picture="FPosters_Training_png" title="posters.training">
    <ListBox isShort part="list" rowClass={StaffDiscountItem} empty={text('posters.noDiscount')} />
  </Headed>
));

/** A ticket that makes something cheaper: by how much is its largest word. */
export const StaffDiscountItemSkin = skin<StaffDiscountItem>(({ Group, Image, Column, Rich, Small }) => (
  <Group width={658} height={210}>
    <Image part="imgBg" {...fill} />
    <Column left={34} width={374} top={8} bottom={22} gap={0} verticalAlign="middle">
      <Rich part="lblTip" size={26} bold textColor={colours.white} lineSpacing={0} />
      <Small part="lblTime" textColor={colours.white} />
    </Column>
  </Group>
));

/**
 * Does without Headed: the heading and the time share one row, and the heading grows into the
 * width that the time leaves. The view rewrites lblTime every second, so that width may change;
 * the heading shrinks to fit when it gets tight.
 */
export const LanternAndLover_AdditionPanel = skin<AdditionPanel>(({ Page, Row, Heading, Body, ListBox }, { text }) => (
  <Page gap={8}>
    <Row height={44} gap={16} verticalAlign="middle">
      <Heading text={text('posters.income')} size={32} fit="shrink" grow />
      <Body part="lblTime" size={22} bold />
    </Row>
    <ListBox isShort part="list" rowClass={AdditionItem} rowSpacing={8} empty={text('posters.noAddition')} />
  </Page>
));

/** A place of the city that pays more, which a tap leads to. */
export const LanternAndLover_AdditionItem = skin<AdditionItem>(({ Group, Image, Column, Rich, ComButton }) => (
  <Group width={658} height={262}>
    <Image part="imgBg" {...fill} />
    <Group left={18} width={306} top={24} bottom={24}>
      <Image source="FIncomes_Sign_png" {...fill} />
      <Column left={20} right={20} top={16} bottom={24} gap={14} verticalAlign="middle">
        <Rich part="lblTip" size={24} bold textColor={colours.heading} textAlign="center" />
        <ComButton part="btnGo" currentState="SYellow" width={220} />
      </Column>
    </Group>
  </Group>
));

// ── The market ──

export const Activity_ExchangeMarket = skin<ExchangeMarket>(({ ListBox }, { text }) => (
  <Headed picture="FPosters_Market_png" title="posters.market" rule="posters.marketRule">
    <ListBox
      part="list"
      rowClass={ExchangeMarketItem}
      empty={text('posters.noExchange')}
      emptyPicture="FCat_Shop_png"
    />
  </Headed>
));

/**
 * The whole row is a Stall from the exchange skins, and only its colour is chosen here. The Stall
 * has to bring the parts that the item and its base write to, cb_exchange among them.
 */
export const Activity_ExchangeMarketItem = skin<ExchangeMarketItem>(() => <Stall colour="Orange" />);

// ── The best negotiators ──

export const TopNegoScore_TopNegoScoreInfo = skin<TopNegoScoreInfo>(
  ({ Page, Group, Image, Column, Title, Rich, Body, Small, ListBox }, { text }) => (
    <Page>
      <Group width={658} height={250}>
        <Image source="FActivity_TopNegoScore_jpg" {...fill} />
        <Column left={24} width={372} top={20} gap={8}>
          <Title text={text(715100)} {...onPoster} />
          <Rich part="lblRule" size={22} bold textColor={colours.white} />
        </Column>
        <Group width={124} height={124} right={10} bottom={10}>
          <Image part="img_rank" source="FPosters_Ranking_png" {...fill} touchEnabled />
          <Body
            text={text('posters.ranking')}
            {...onPoster}
            left={0}
            right={0}
            bottom={4}
            textAlign="center"
            fit="shrink"
            touchEnabled={false}
          />
        </Group>
      </Group>
      <Small part="lblTime" textAlign="center" />
      <Body part="lblTip" textAlign="center" />
      <ListBox part="list" rowClass={TopNegoScoreRewardItem} />
    </Page>
  ),
);

/**
 * WinnersStep has to bring the parts that showReward of the base row fills, so a change to it
 * reaches this list as well.
 */
export const TopNegoScoreRewardItemSkin = skin<TopNegoScoreRewardItem>(() => <WinnersStep />);
