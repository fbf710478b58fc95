import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { Land } from '../../../hub/pieces.tsx';
import { eventPopup, FestivalHead, taskSkin } from '../shared/pieces.tsx';
import type { NewYearPigView } from './NewYearPigView.ts';
import { NewYearPig_ItemRender } from './NewYearPig_ItemRender.ts';

export const NewYearPigSkin = skin<NewYearPigView>(({ Popup, Heading, ListBox }, { text }) => (
  <Popup {...eventPopup}>
    <FestivalHead
      source="FCollect_Pig_png"
      words={<Heading text={text('collect.pigLine')} size={30} textColor={colours.white} fit="auto" />}
    />
    <Land place="Farm">
      <ListBox
        part="m_pListView"
        rowClass={NewYearPig_ItemRender}
        rowSpacing={0}
        empty={text('collect.noTasks')}
        {...fill}
      />
    </Land>
  </Popup>
));

export const NewYearPig_ItemSkin = taskSkin('Farm');
