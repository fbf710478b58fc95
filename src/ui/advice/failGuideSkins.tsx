/*
 * One builder makes the three layouts of the guide window, which differ in what stands below the
 * text. The number passed to it is the room kept free under the label, so it must cover the
 * content's height and its distance from the bottom edge.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { FailGuideView } from './FailGuideView.ts';
import { fill, popupFrame, popupPaper } from '../skins/look.ts';

/**
 * The label's top is reckoned from this height: the picture ends at 104 + 236 = 340 and the text
 * begins at 352.
 */
const SCENE = { width: 580, height: 236 };

/** As high as what it tells and what stands below. */
const guide = (below: number, content: 'button' | 'rows' | 'pictures') =>
  skin<FailGuideView>(({ Group, Image, FrameImage, Wallpaper, Label, ComButton, PopUpComponent }) => (
    <Group width={660}>
      <FrameImage {...popupFrame} />
      <Wallpaper {...popupPaper} />
      {content !== 'rows' && <Image source="FWays_Signpost_png" {...SCENE} horizontalCenter={0} top={104} />}
      <Label
        part="labelTip"
        size={25}
        left={56}
        right={56}
        top={content === 'rows' ? 120 : 116 + SCENE.height}
        bottom={below}
        minHeight={64}
        maxWidth={548}
        textAlign="center"
        verticalAlign="middle"
      />
      {content === 'button' && <ComButton part="BtnSingle" currentState="MYellow" horizontalCenter={0} bottom={44} />}
      {content === 'rows' && (
        <Group part="ItemsGroup" layout="column" gap={12} left={44} right={44} bottom={40} height={220}>
          {Array.from({ length: 3 }, () => (
            <Group width={572} height={64}>
              <Image source="FCommon_Card_png" {...fill} />
              <ComButton currentState="SYellow" right={8} verticalCenter={0} height={52} />
              <Label size={25} bold x={24} width={370} verticalCenter={0} fit="shrink" />
            </Group>
          ))}
        </Group>
      )}
      {content === 'pictures' && (
        <Group
          part="ItemsGroup"
          layout="row"
          gap={18}
          horizontalAlign="center"
          left={30}
          right={30}
          bottom={36}
          height={186}
        />
      )}
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ));

export const UIFailGuideSingleSkin = guide(150, 'button');
/**
 * The rows take 220 + 40 of the 280, which leaves 20 under the text. Each row and its gap make 64
 * + 12 = 76, the step by which FailGuideView shrinks the window for a missing way.
 */
export const UIFailGuideMutiSkin = guide(280, 'rows');
/**
 * The pictures take 186 + 36 = 222, so 36 stay free. The group starts empty, and FailGuideViewNew
 * adds an item for each way.
 */
export const UIFailGuideMutiNewSkin = guide(258, 'pictures');
