/*
 * Lays out the screens of lovers' day: the task window, its tabs and rows, the ranking's rows and
 * the list of rewards. The exported names are those the classes pass to initApp or getAppSkin, and
 * the part names are the fields the views declare, so either has to be renamed on both sides. Row
 * classes are imported as values because the lists are given them, while the two views are needed
 * just as types.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { WinnersStep } from '../../../awards/skins.tsx';
import { homeRankRow } from '../shared/homeRankRow.tsx';
import { Land } from '../../../hub/pieces.tsx';
import { ColouredTab, eventPopup, FestivalHead, repeatableTaskSkin, tabBar } from '../shared/pieces.tsx';
import { ChnValentineRewardRankItem } from './ChnValentineRewardRankItem.ts';
import type { ChnValentineRewardRankView } from './ChnValentineRewardRankView.ts';
import type { ChnValentineView } from './ChnValentineView.ts';
import { ChnValentine_ItemRender } from './ChnValentine_ItemRender.ts';
import { ChnValentine_TaskTab } from './ChnValentine_TaskTab.ts';

/**
 * The upper list holds the tabs and the lower one the tasks of the chosen tab, with a line of text
 * for when it is empty. These are the lists the view returns as tabList and taskList.
 */
export const ChnValentineSkin = skin<ChnValentineView>(({ Popup, Rich, Small, ComButton, List, ListBox }, { text }) => (
  <Popup {...eventPopup}>
    <FestivalHead
      source="FCollect_Lovers_png"
      words={[
        <Rich part="title_lbl" size={27} bold textColor={colours.white} />,
        <Rich part="label_text" size={20} textColor={colours.white} />,
        <Small part="time_lbl" size={20} textColor={colours.white} fit="shrink" />,
      ]}
      button={<ComButton part="to_rank" currentState="SYellow" text={text('collect.rank')} width={170} />}
    />
    <List part="m_pTaskList" rowClass={ChnValentine_TaskTab} {...tabBar} />
    <Land place="Roses">
      <ListBox
        part="m_pListView"
        rowClass={ChnValentine_ItemRender}
        rowSpacing={0}
        empty={text('collect.noTasks')}
        {...fill}
      />
    </Land>
  </Popup>
));

export const ChnValentineTabSkin = skin<ChnValentine_TaskTab>(() => (
  <ColouredTab chosen="FCollect_TabPink_png" plain="FCollect_TabPinkOff_png" />
));

/**
 * Takes the same place name as the Land around the task list above, so keep the two alike.
 */
export const ChnValentine_ItemSkin = repeatableTaskSkin('Roses');

export const ChnValentineItem = homeRankRow();

/**
 * The label is held 176 from both sides, which keeps a long line about the player's place within
 * the middle of the stage picture.
 */
export const ChnValentineRewardRankSkin = skin<ChnValentineRewardRankView>(
  ({ Page, Group, Image, Rich, ListBox }, { text }) => (
    <Page>
      <Group height={150}>
        <Image source="FRank_Stage_png" {...fill} />
        <Rich
          part="label_myRank"
          size={30}
          {...outlined}
          strokeColor={colours.edge}
          left={176}
          right={176}
          verticalCenter={0}
        />
      </Group>
      <ListBox part="itemList" rowClass={ChnValentineRewardRankItem} empty={text('collect.noTiers')} />
    </Page>
  ),
);

/**
 * Its row asks for this skin under 'activity' and not under the folder of lovers' day.
 */
export const ActivityRankItemSkin = skin<ChnValentineRewardRankItem>(() => <WinnersStep />);
