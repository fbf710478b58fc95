import { skin } from '../../engine/skin/skin.ts';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffFire } from './StaffFire.ts';

export const StaffFireSkin = skin<StaffFire>(({ Page, Card, Icon, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page>
    <Card look="inset">
      <Icon source="FStaff_Box_png" size={72} />
      <Body text={text('staff.fire.intro')} grow />
    </Card>
    <TickBar />
    <ListBox part="m_pList" emptyPicture="FStaff_People_png" />
    <Actions>
      <ComButton part="Btn_Com" currentState="Red" text={text(290401)} />
    </Actions>
  </Page>
));
