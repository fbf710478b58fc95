/*
 * Lays out the task window of the piece event, its tabs and rows, and the row of a trade. The
 * classes find these skins by their exported names, and the views reach the parts by the names of
 * their declared fields.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { Stall } from '../../../exchange/skins.tsx';
import { Land } from '../../../hub/pieces.tsx';
import { ColouredTab, eventPopup, FestivalHead, tabBar, taskSkin } from '../shared/pieces.tsx';
import type { CollectItemExchangeItemRenderer } from './CollectItemExchangeItemRenderer.ts';
import type { CollectItemView } from './CollectItemView.ts';
import { CollectItem_ItemRender } from './CollectItem_ItemRender.ts';
import { CollectItem_TaskTab } from './CollectItem_TaskTab.ts';

/**
 * Tabs stand above the tasks, and the button img_exchange in the heading is the one that carries
 * the dot for possible trades.
 */
export const CollectItemSkin = skin<CollectItemView>(({ Popup, Rich, Small, ComButton, List, ListBox }, { text }) => (
  <Popup {...eventPopup} height={1084}>
    <FestivalHead
      source="FCollect_Pieces_png"
      words={[
        <Rich part="title_lbl" size={26} bold textColor={colours.white} />,
        <Small part="time_lbl" size={20} textColor={colours.white} fit="shrink" />,
      ]}
      button={<ComButton part="img_exchange" currentState="SYellow" text={text('collect.pieces')} width={190} />}
    />
    <List part="m_pTaskList" rowClass={CollectItem_TaskTab} {...tabBar} />
    <Land place="Map">
      <ListBox
        part="m_pListView"
        rowClass={CollectItem_ItemRender}
        rowSpacing={0}
        empty={text('collect.noTasks')}
        {...fill}
      />
    </Land>
  </Popup>
));

/**
 * The name has to stay as it is, since CollectItem_TaskTab asks for it, under the folder
 * NewServerActivity.
 */
export const NSActivitySuperGiftTabSkin = skin<CollectItem_TaskTab>(() => (
  <ColouredTab chosen="FCollect_TabBlue_png" plain="FCollect_TabBlueOff_png" />
));

export const CollectItem_ItemSkin = taskSkin('Map');

/**
 * The row class is needed here as a type alone, because the view sets rowClass itself and no list
 * in these skins names it.
 */
export const CollectItemExchangeItemSkin = skin<CollectItemExchangeItemRenderer>(() => <Stall colour="Blue" />);
