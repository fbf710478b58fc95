import { skin } from '../../../../engine/skin/skin.ts';
import { colours } from '../../../../ui/skins/look.ts';
import { LongExchangeCard } from '../../../exchange/skins.tsx';
import type { ExchangeRow } from '../../../exchange/ExchangeRow.ts';
import type { CollectExchangeView } from '../shared/CollectExchangeView.ts';
import { eventPopup, FestivalHead, PictureTab, taskSkin } from '../shared/pieces.tsx';
import { CollectWordTabItem } from './CollectWordTabItem.ts';
import { CollectWordTaskItem } from './CollectWordTaskItem.ts';
import type { CollectWordView } from './CollectWordView.ts';

export const CollectWordSkin = skin<CollectWordView>(
  ({ Popup, Heading, Small, ComButton, List, ListBox }, { text }) => (
    <Popup {...eventPopup}>
      <FestivalHead
        source="FCollect_Words_png"
        words={[
          <Heading part="lbl_text2" size={26} textColor={colours.white} fit="wrap" />,
          <Small part="lbl_time" size={18} textColor={colours.white} />,
        ]}
        button={<ComButton part="img_exchange" currentState="SYellow" text={text('collect.words')} width={190} />}
      />
      <List part="m_pListView" rowClass={CollectWordTabItem} layout="row" gap={8} virtual={false} height={112} />
      <ListBox part="m_taskListView" rowClass={CollectWordTaskItem} empty={text('collect.noTasks')} />
    </Popup>
  ),
);

export const CollectWordTabItemSkin = skin<CollectWordTabItem>(() => <PictureTab />);

export const CollectWordTaskItemSkin = taskSkin();

export const CollectWordExchangeSkin = skin<CollectExchangeView<unknown>>(({ Popup, Small, ListBox }, { text }) => (
  <Popup width={726} height={960}>
    <Small part="lbl_time" textAlign="center" />
    <ListBox part="m_pListView" empty={text('collect.noExchange')} />
  </Popup>
));

export const CollectWordExchangeItemSkin = skin<ExchangeRow<unknown>>(() => <LongExchangeCard />);
