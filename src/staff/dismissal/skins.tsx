import { skin } from '../../engine/skin/skin.ts';
import { inPairs } from '../widgets/cardPieces.tsx';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffFire } from './StaffFire.ts';

export const StaffFireSkin = skin<StaffFire>(({ Page, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page height={970}>
    <Banner scene="Office" presenter="Manager" picture="FStaff_Box_png" pictureSize={84}>
      <Body text={text('staff.fire.intro')} size={28} />
    </Banner>
    <TickBar />
    <ListBox part="m_pList" {...inPairs} emptyPicture="FCat_Chair_png" />
    <Actions>
      <ComButton part="Btn_Com" currentState="Red" text={text(290401)} />
    </Actions>
  </Page>
));
