/*
 * Lays out the daily list, one of its rows and the feast page. The `part` names tie a layout to
 * its class: `btnEat` here is the `view.btnEat` that the feast's test taps, so both must change
 * together. Labels without a `text` get their words from the class.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { onPoster, poster } from '../../../hub/pieces.tsx';
import { DailyActivityItem } from './DailyActivityItem.ts';
import type { DailyActivityList } from './DailyActivityList.ts';
import type { DailyFeastView } from './DailyFeastView.ts';

/**
 * The row class is passed as a value, hence its plain import; the two views serve as types alone.
 */
export const DailyActivityListSkin = skin<DailyActivityList>(({ Page, ListBox }) => (
  <Page>
    <ListBox part="list" rowClass={DailyActivityItem} />
  </Page>
));

/**
 * `words` and `emptyTip` share the left edge and the vertical centre, so they would overlap if
 * both showed. The skin hides neither; that is left to the row.
 */
export const DailyActivityItemSkin = skin<DailyActivityItem>(
  ({ Group, Image, Column, Label, Small, Tag }, { text }) => (
    <Group {...poster}>
      <Image part="imgGround" {...fill} />
      <Image part="grayMask" source="FFreeRewards_Veil_png" {...fill} />
      <Column part="words" left={24} width={385} verticalCenter={0} gap={6}>
        <Label part="lblName" {...onPoster} size={32} />
        <Small part="lblInfo" textColor={colours.white} maxLines={3} />
        <Label part="lblTime" {...onPoster} size={20} textColor={0xffe38a} />
      </Column>
      <Label part="emptyTip" text={text(723590)} {...onPoster} size={26} left={24} verticalCenter={0} width={400} />
      <Image part="redSpot" source="FCommon_RedDot_png" right={8} top={8} />
    </Group>
  ),
);

/**
 * The heading and the button have fixed words, while the description and the hours are blank here.
 */
export const DailyFeastViewSkin = skin<DailyFeastView>(
  ({ Page, Group, Image, Card, Column, Heading, Title, Rich, Space, Actions, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={540}>
        <Image source="FFreeRewards_Feast_png" {...fill} />
      </Group>
      <Card column gap={10}>
        <Rich part="lblAbout" textAlign="center" />
      </Card>
      <Card look="gold">
        <Column gap={2} grow>
          <Heading text={text('free.served')} textAlign="center" />
          <Title part="lblTime" textAlign="center" />
        </Column>
      </Card>
      <Space />
      <Actions>
        <ComButton part="btnEat" currentState="Yellow" text={text('free.eat')} />
      </Actions>
    </Page>
  ),
);
