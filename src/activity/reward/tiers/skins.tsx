/*
 * Lays out the reward pages and their rows. A part carries the name of the field by which its view
 * or row reaches it, as lbl_time does in TotalConsume, so renaming one means renaming the other.
 * Pages put a picture with words above a list of tiers, while rows put a condition beside a
 * button. Several row skins have the same parts, so that one row class can wear different looks.
 */
import type { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import {
  besideTray,
  onPoster,
  onFoot,
  poster,
  RoadStop,
  rowEnd,
  SceneHead,
  Shelf,
  TakenStamp,
} from '../../hub/pieces.tsx';
import { PrizeHead } from '../../tiers/skins.tsx';
import type { ActRechargeItem } from './ActRechargeItem.ts';
import type { ActRechargeItem5 } from './ActRechargeItem5.ts';
import { GoldDoubleItem } from './GoldDoubleItem.ts';
import type { GoldDoubleView } from './GoldDoubleView.ts';
import type { RechargePanel } from './RechargePanel.ts';
import type { RechargePanel8 } from './RechargePanel8.ts';
import type { RechargePanel4 } from './RechargePanel4.ts';
import type { SingleRecharge } from './SingleRecharge.ts';
import type { SingleRechargeItem } from './SingleRechargeItem.ts';
import type { TotalConsume } from './TotalConsume.ts';

/**
 * Spread into whatever stands on a picture, so that these words change colour together.
 */
const white = { textColor: colours.white } as const;

/**
 * The list of tiers for the panels whose rows are stops on a road. The land is drawn first and
 * both fill the same group, so the rows lie over it.
 */
const Tiers = piece<object, RechargePanel>((_, { Group, Image, ListBox }, { text }) => (
  <Group grow>
    <Image part="land" source="FEventRoad_Land_png" {...fill} />
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} {...fill} />
  </Group>
));

/**
 * The general look of a RechargePanel. Its picture is a part, so each panel can show its own. The
 * card with the serial rule starts hidden and takes effect only where a view makes it visible.
 */
export const RechargePanelSkin = skin<RechargePanel>(({ Page, Image, Rich, Card, Body }, { text }) => (
  <Page>
    <SceneHead picture={<Image part="img_bg" {...fill} />}>
      <Rich part="label_content" size={28} bold {...white} fit="shrink" />
      <Rich part="label_time" size={20} bold {...white} />
    </SceneHead>
    <Card part="descGroup" look="gold" visible={false}>
      <Body text={text('tiers.serialRule')} grow />
    </Card>
    <Tiers />
  </Page>
));

/** With a ribbon for its words. */
export const RechargePanel8Skin = skin<RechargePanel8>(({ Page, Group, Image, Column, Rich }) => (
  <Page>
    <Group {...poster}>
      <Image part="img_bg" {...onFoot} />
      <Column part="words" left={24} width={380} verticalCenter={0} gap={8}>
        <Rich part="label_content" size={28} bold {...white} />
        <Rich part="label_time" size={20} bold {...white} />
      </Column>
    </Group>
    <Tiers />
  </Page>
));

/**
 * Has a headline part of its own in place of label_content, and a plain list without the land
 * behind it.
 */
export const RechargePanel4Skin = skin<RechargePanel4>(({ Page, Image, Body, Rich, ListBox }, { text }) => (
  <Page>
    <PrizeHead picture={<Image part="img_bg" {...fill} />}>
      <Body part="lblHeadline" {...onPoster} size={28} fit="shrink" />
      <Rich part="label_time" size={21} bold {...white} />
    </PrizeHead>
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} />
  </Page>
));

/**
 * A stop on the road, for panels that show their tiers over the land. Its parts match those of the
 * shelf below, so ActRechargeItem works with either.
 */
export const Tiers_ActRechargeItemSkin = skin<ActRechargeItem>(({ Rich, ComButton }) => (
  <RoadStop words={<Rich part="label_condition" size={24} bold textAlign="center" />}>
    <ComButton part="btn" currentState="SBlue" width={besideTray} />
    <TakenStamp />
  </RoadStop>
));

/**
 * The same row as a shelf, for lists without a road; here a long condition shrinks to fit.
 */
export const Tiers_ActRechargeShelfSkin = skin<ActRechargeItem>(({ Rich, ComButton }) => (
  <Shelf words={<Rich part="label_condition" size={26} bold fit="shrink" />}>
    <ComButton part="btn" currentState="SBlue" width={besideTray} />
    <TakenStamp />
  </Shelf>
));

/**
 * TotalConsumeItem asks for its skin by this name, so the name has to exist although the look is
 * shared.
 */
export const TotalConsumeItemSkin = Tiers_ActRechargeShelfSkin;

/**
 * Shared by the three lines on the calendar leaf. The margins leave 72 of its 80 for the text,
 * before the whole leaf is scaled up.
 */
const leaf = { left: 4, right: 4, textAlign: 'center' } as const;

/** A leaf of a calendar stands on the shelf. */
export const RechargeItemSkin1 = skin<ActRechargeItem5>(({ Group, Image, Label, Rich, ComButton }, { text }) => (
  <Shelf
    words={<Rich part="label_condition" size={26} bold fit="shrink" />}
    beside={
      <Group width={80} height={88} scaleX={1.4} scaleY={1.4} right={40} top={14}>
        <Image source="FActivityHub_Leaf_png" {...fill} />
        <Label part="DaysNum0" text={text('tiers.day')} {...leaf} size={20} bold top={3} {...white} />
        <Label part="DaysNum" {...leaf} bold verticalCenter={12} textColor={colours.text} fit="shrink" />
        <Label part="DaysNum1" text="" {...leaf} size={20} bottom={2} />
      </Group>
    }
  >
    <ComButton part="btn" currentState="SBlue" width={besideTray} />
    <TakenStamp />
  </Shelf>
));

/**
 * The picture is fixed, as the page serves one activity. The view fills in the hint and the time
 * and gives the list its row class, so none is named here.
 */
export const TotalConsumeSkin = skin<TotalConsume>(({ Page, Image, Body, Rich, ListBox }, { text }) => (
  <Page>
    <SceneHead picture={<Image source="FTiers_Consume_png" {...fill} />}>
      <Body part="lbl_tip" size={28} bold {...white} fit="shrink" />
      <Rich part="lbl_time" size={21} {...white} />
    </SceneHead>
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} />
  </Page>
));

/**
 * The title is fixed text and no part, so the view has only the time and the list to fill.
 */
export const SingleRechargeSkin = skin<SingleRecharge>(({ Page, Image, Label, ListBox }, { text }) => (
  <Page>
    <PrizeHead picture={<Image source="FTiers_Single_png" {...fill} />}>
      <Label text={text('tiers.singleTitle')} {...onPoster} size={28} fit="shrink" />
      <Label part="lbl_time" {...onPoster} size={21} />
    </PrizeHead>
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} />
  </Page>
));

/**
 * Has no stamp for a taken tier: the same size of recharge can earn its reward several times, and
 * with none left the button leads to the recharge page.
 */
export const SingleRechargeItemSkin = skin<SingleRechargeItem>(({ Rich, ComButton }) => (
  <Shelf words={<Rich part="label_condition" size={26} bold fit="shrink" />}>
    <ComButton part="btn" currentState="SBlue" width={besideTray} />
  </Shelf>
));

/**
 * Rows of the list of rates are plain strings, so the row's data is itself the text that is shown.
 */
const RateSkin = skin<ListItemRenderer<string>>(({ Card, Rich }, { data }) => (
  <Card width={314} look="gold">
    <Rich text={data((line) => line)} size={26} bold textAlign="center" grow />
  </Card>
));

/**
 * Two lists of different kinds: the rates need only a skin for their strings, while the activities
 * alongside need a row class with behaviour. That is why GoldDoubleItem is imported as a value and
 * the other classes as types. In the middle group the rates end at 164 of 316, which leaves 152
 * for the button that is set from the bottom.
 */
export const GoldDoubleSkin = skin<GoldDoubleView>(
  ({ Page, Group, Image, Column, Label, Rich, ListBox, Section, ComButton }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FTiers_Double_png" {...onFoot} />
        <Column left={24} width={376} verticalCenter={0} gap={10}>
          <Rich part="lbl_desc" size={29} bold {...white} stroke={4} strokeColor={colours.edge} />
          <Label part="lbl_time" size={20} bold {...white} fit="auto" />
        </Column>
      </Group>
      <Group height={316}>
        <Image source="FTiers_Heap_png" {...fill} />
        <ListBox part="rates" rowSkin={RateSkin} tiles={2} left={8} right={8} top={14} height={150} />
        <ComButton part="btn_recharge" currentState="Yellow" width={280} horizontalCenter={0} bottom={20} />
      </Group>
      <Section title={text('tiers.alongside')} grow>
        <ListBox part="list_activity" rowClass={GoldDoubleItem} />
      </Section>
    </Page>
  ),
);

/**
 * The column grows to take what the icon and the button leave, so the buttons of all rows line up
 * at the end.
 */
export const GoldDouble_GoldDoubleItem = skin<GoldDoubleItem>(({ Card, Icon, Column, Heading, Small, ComButton }) => (
  <Card>
    <Icon part="img_icon" size={70} />
    <Column grow gap={2}>
      <Heading part="lbl_name" />
      <Small part="lbl_time" />
    </Column>
    <ComButton part="btn_go" currentState="SBlue" width={rowEnd} />
  </Card>
));
