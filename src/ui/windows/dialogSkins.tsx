import { skin } from '../../engine/skin/skin.ts';
import type { UIDialog } from './UIDialog.ts';
import { comButton } from '../controls/buttonSkins.tsx';
import { CloseBtnSkin } from '../panel/popSkins.tsx';
import { cast, popupFrame, popupPaper } from '../skins/look.ts';

/** Both buttons of a dialog are alike in size, whatever their states. */
const SIZES = { '': [200, 74, 28], M: [200, 74, 28], S: [200, 74, 28] } as const;
const NoButton = comButton(SIZES);
const OkButton = comButton(SIZES, { main: true });

/** Below whoever asks, and above the buttons. */
const words = { left: 52, right: 52 } as const;
const WIDTH = 620 - words.left - words.right;

/** As high as its text; a very long one scrolls. A line below the text makes it "footed". */
export const UIDialogSkin = skin<UIDialog>(
  ({ Group, Image, FrameImage, Wallpaper, Label, Scroller, ComButton, CCButton }) => (
    <Group width={620}>
      <FrameImage {...popupFrame} />
      <Wallpaper {...popupPaper} />
      <FrameImage source="FCommon_TitleBar_png" horizontalCenter={0} y={8} width={380} height={68} />
      <Label
        part="lblTitle"
        size={34}
        {...cast()}
        horizontalCenter={0}
        y={16}
        height={48}
        verticalAlign="middle"
        maxWidth={350}
        fit="shrink"
      />
      <FrameImage part="imgContentBg" source="FCommon_Inset_png" left={32} right={32} top={310} bottom={130} />
      <Image part="imgAsker" source="FCommon_Asker_png" left={32} top={108} />
      <Scroller
        {...words}
        top={332}
        bottom={148}
        states={{ footed: { bottom: 192 } }}
        maxHeight={460}
        horizontalPolicy="off"
      >
        <Group part="lbl_group" layout="column" gap={12} minHeight={84} horizontalAlign="center" verticalAlign="middle">
          <Label part="lblContent" width={WIDTH} size={28} textAlign="center" />
          <Label part="lblContent1" width={WIDTH} size={25} textAlign="center" />
        </Group>
      </Scroller>
      <Label part="LeftLbl" width={WIDTH / 2} size={22} left={words.left} bottom={148} />
      <Label part="RightLbl" width={WIDTH / 2} size={22} right={words.right} bottom={148} />
      <Label part="CenterLbl" width={WIDTH} size={22} horizontalCenter={0} bottom={148} />
      <ComButton part="btnNo" skin={NoButton} horizontalCenter={-130} bottom={36} />
      <ComButton part="btnOk" skin={OkButton} horizontalCenter={130} bottom={36} />
      <CCButton part="btnClose" skin={CloseBtnSkin} right={12} y={9} />
    </Group>
  ),
);
