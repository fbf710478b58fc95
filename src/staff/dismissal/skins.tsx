import { skin } from '../../engine/skin/skin.ts';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffFire } from './StaffFire.ts';

export const StaffFireSkin = skin<StaffFire>(({ Page, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page height={958}>
    <Banner scene="Office" presenter="Manager" picture="FStaff_Box_png" pictureSize={84}>
      <Body text={text('staff.fire.intro')} size={28} />
    </Banner>
    <TickBar />
    <ListBox part="m_pList" tiles={3} emptyPicture="FCat_Chair_png" />
    <Actions>
      <ComButton part="Btn_Com" currentState="Red" text={text(290401)} />
    </Actions>
  </Page>
));
