/*
 * Lays out the word-collecting popup, its lantern tabs and task rows, and a second popup for
 * exchanges with its rows. Each skin is typed by the class it serves, and the part strings name
 * the pieces that class works with, so a part renamed here must be renamed there too. The two row
 * classes given to the lists have their own skins further down. Both popups spread the same
 * eventPopup settings.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { Stall } from '../../../exchange/skins.tsx';
import type { ExchangeRow } from '../../../exchange/ExchangeRow.ts';
import { Land, onPoster, poster } from '../../../hub/pieces.tsx';
import type { CollectExchangeView } from '../shared/CollectExchangeView.ts';
import { eventPopup, FestivalHead, taskSkin } from '../shared/pieces.tsx';
import { CollectWordTabItem } from './CollectWordTabItem.ts';
import { CollectWordTaskItem } from './CollectWordTaskItem.ts';
import type { CollectWordView } from './CollectWordView.ts';

/**
 * Used for the tab list and for each lantern in it, so the row is exactly one lantern high. The
 * word starts at 112, which leaves it 28 of the 140.
 */
const TAB_HEIGHT = 140;

/**
 * The tab list is the one that turns virtual off; the task list fills the street scene and shows a
 * text of its own when it is empty.
 */
export const CollectWordSkin = skin<CollectWordView>(
  ({ Popup, Heading, Small, ComButton, List, ListBox }, { text }) => (
    <Popup {...eventPopup}>
      <FestivalHead
        source="FCollect_Words_png"
        words={[
          <Heading part="lbl_text2" size={26} textColor={colours.white} fit="wrap" />,
          <Small part="lbl_time" size={20} textColor={colours.white} fit="shrink" />,
        ]}
        button={<ComButton part="img_exchange" currentState="SYellow" text={text('collect.words')} width={190} />}
      />
      <List part="m_pListView" rowClass={CollectWordTabItem} layout="row" gap={8} virtual={false} height={TAB_HEIGHT} />
      <Land place="Street">
        <ListBox
          part="m_taskListView"
          rowClass={CollectWordTaskItem}
          rowSpacing={0}
          empty={text('collect.noTasks')}
          {...fill}
        />
      </Land>
    </Popup>
  ),
);

/** A lantern, and what its character says. */
export const CollectWordTabItemSkin = skin<CollectWordTabItem>(({ Group, Image, Label }) => (
  <Group width={158} height={TAB_HEIGHT}>
    <Image part="img_normal" />
    <Image part="img_selected" />
    <Label
      part="lblWord"
      size={22}
      bold
      textColor={colours.text}
      left={4}
      right={4}
      top={112}
      textAlign="center"
      fit="shrink"
    />
    <Image part="redSpot" source="FCommon_RedDot_png" right={12} top={0} visible={false} />
  </Group>
));

/**
 * Takes the same place name as the Land behind the task list, so change the two together.
 */
export const CollectWordTaskItemSkin = taskSkin('Street');

/**
 * The head picture gets no source here, only its size. The title and time keep to a column that
 * ends at 24 + 344 = 368, whatever the poster's width.
 */
export const CollectWordExchangeSkin = skin<CollectExchangeView<unknown>>(
  ({ Popup, Group, Image, Column, Title, Small, ListBox }, { text }) => (
    <Popup {...eventPopup}>
      <Group width={poster.width} height={250}>
        <Image part="img_head" {...fill} />
        <Column left={24} width={344} verticalCenter={0} gap={10}>
          <Title part="lblTitle" {...onPoster} />
          <Small part="lbl_time" size={21} textColor={colours.white} fit="shrink" />
        </Column>
      </Group>
      <ListBox part="m_pListView" empty={text('collect.noExchange')} />
    </Popup>
  ),
);

export const CollectWordExchangeItemSkin = skin<ExchangeRow<unknown>>(() => <Stall colour="Red" />);
