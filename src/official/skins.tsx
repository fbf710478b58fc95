import { skin } from '../engine/skin/skin.ts';
import type { OfficialDialog } from './OfficialDialog.ts';

export const OfficialDelateDialogSkin = skin<OfficialDialog>(({ Popup, Card, Icon, Body, Actions, ComButton }) => (
  <Popup>
    <Card look="inset" padding={24}>
      <Icon source="FOfficial_BallotBox_png" size={110} />
      <Body part="ContentLabel" size={24} lineSpacing={10} grow />
    </Card>
    <Actions>
      <ComButton part="RefuseBtn" currentState="Blue" />
      <ComButton part="AgreeBtn" currentState="Yellow" />
    </Actions>
  </Popup>
));
