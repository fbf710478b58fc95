import { skin } from '../../engine/skin/skin.ts';
import { GoalShelf, onPoster, onFoot, poster } from '../hub/pieces.tsx';
import type { ActivityBaseItem } from './ActivityBaseItem.ts';
import type { ActivityBaseView } from './ActivityBaseView.ts';

export const AccRechargeSkin = skin<ActivityBaseView>(({ Page, Group, Image, Column, Label, ListBox }, { text }) => (
  <Page>
    <Group {...poster}>
      <Image part="img_bg" {...onFoot} />
      <Column left={24} width={390} verticalCenter={0} gap={10}>
        <Label part="headline" {...onPoster} size={32} />
        <Label part="lbl_time" {...onPoster} size={22} />
      </Column>
    </Group>
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} />
  </Page>
));

export const AccRechargeItemSkin = skin<ActivityBaseItem>(({ Rich }) => (
  <GoalShelf>
    <Rich part="rechargeNum" size={26} bold />
  </GoalShelf>
));
