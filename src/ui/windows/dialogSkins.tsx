import { skin } from '../../engine/skin/skin.ts';
import type { UIDialog } from './UIDialog.ts';
import { comButton } from '../controls/buttonSkins.tsx';
import { CloseBtnSkin } from '../panel/popSkins.tsx';
import { colours, popupFrame } from '../skins/look.ts';

/** Both buttons of a dialog are alike in size, whatever their states. */
const DialogButton = comButton({ '': [200, 74, 28], M: [200, 74, 28], S: [200, 74, 28] });

/** As high as its text; a very long one scrolls. */
export const UIDialogSkin = skin<UIDialog>(({ Group, Image, Label, Scroller, ComButton, CCButton }) => (
  <Group width={620}>
    <Image {...popupFrame} />
    <Label
      part="lblTitle"
      size={34}
      bold
      textColor={colours.title}
      horizontalCenter={0}
      y={16}
      height={46}
      verticalAlign="middle"
      maxWidth={430}
      fit="shrink"
    />
    <Image part="imgContentBg" source="FCommon_Inset_png" left={32} right={32} top={106} bottom={144} visible={false} />
    <Scroller left={40} right={40} top={110} bottom={148} maxHeight={700} horizontalPolicy="off">
      <Group part="lbl_group" layout="column" gap={12} minHeight={130} horizontalAlign="center" verticalAlign="middle">
        <Label part="lblContent" width={520} size={26} textAlign="center" />
        <Label part="lblContent1" width={520} size={24} textAlign="center" />
      </Group>
    </Scroller>
    <Label part="LeftLbl" width={250} size={22} left={44} bottom={114} />
    <Label part="RightLbl" width={250} size={22} right={44} bottom={114} />
    <Label part="CenterLbl" width={520} size={22} horizontalCenter={0} bottom={114} />
    <ComButton part="btnNo" skin={DialogButton} horizontalCenter={-130} bottom={36} />
    <ComButton part="btnOk" skin={DialogButton} horizontalCenter={130} bottom={36} />
    <CCButton part="btnClose" skin={CloseBtnSkin} right={12} y={9} />
  </Group>
));
