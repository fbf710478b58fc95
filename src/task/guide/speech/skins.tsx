import { skin } from '../../../engine/skin/skin.ts';
import { aboveFoot } from '../../../ui/skins/aboveFoot.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { SpeakerSide } from '../table/rows.ts';
import { type GuidanceDialogue, STANDS } from './GuidanceDialogue.ts';
import type { GuidanceTalk } from './GuidanceTalk.ts';
import { BUBBLE } from './SpeechPanel.ts';

/** The bubble grows from its middle. */
const bubble = {
  width: BUBBLE.width,
  height: BUBBLE.height,
  anchorX: BUBBLE.width / 2,
  anchorY: BUBBLE.height / 2,
  x: 375,
  y: BUBBLE.height / 2,
};
const bubblePlace = { left: 0, right: 0, bottom: aboveFoot(70), height: BUBBLE.height };
/** The people stand behind the bubble, which hides where their pictures end. */
const people = { left: 0, right: 0, bottom: aboveFoot(320), height: 440 };
const figure = { width: 360, height: 440, anchorX: 180, anchorY: 220 };
const pointer = { source: 'FNpc_arrow_png', width: 44, height: 30, anchorX: 22, anchorY: 30, y: 6 };
const shade = { source: 'FNpc_shade_png', left: 0, right: 0, bottom: 0, height: 900 };
const name = { size: 30, bold: true, textColor: colours.gold };
const words = { left: 36, right: 36, top: 84, size: 30, textColor: colours.frame };
const TAP_TO_GO_ON = 599850;
const [left, right] = [STANDS[SpeakerSide.Left], STANDS[SpeakerSide.Right]];

export const GuidanceDialogueSkin = skin<GuidanceDialogue>(({ Group, Image, Label, Rich, Row, Small }, { text }) => (
  <Group width={750}>
    <Image {...shade} />
    <Group part="BodyGroup" {...people}>
      <Image part="left_img" {...figure} x={left.x} y={left.y} />
      <Image part="right_img" {...figure} x={right.x} y={right.y} />
    </Group>
    <Group {...bubblePlace}>
      <Group part="TalkGroup" {...bubble}>
        <Image part="Dialog" source="FNpc_dialog_png" {...fill} />
        <Image part="Arrow" {...pointer} />
        <Row left={32} right={32} top={22} height={52}>
          <Image part="TalkIcon" source="FNpc_talkIcon_png" />
          <Label part="NameLabelLeft" {...name} />
        </Row>
        <Rich part="WordLabel" {...words} />
        <Row right={30} bottom={22}>
          <Small part="NoticeLabel" text={text(TAP_TO_GO_ON)} />
          <Image part="NextIcon" source="FNpc_pageArrow_png" />
        </Row>
      </Group>
    </Group>
  </Group>
));

export const GuidanceTalkSkin = skin<GuidanceTalk>(({ Group, Image, Label, Row, Small }, { text }) => (
  <Group width={750}>
    <Group part="BodyGroup" {...people}>
      <Image part="ImageLeft" {...figure} x={left.x} y={left.y} />
    </Group>
    <Group {...bubblePlace}>
      <Group part="TalkGroup" {...bubble}>
        <Image source="FNpc_dialog_png" {...fill} />
        <Image {...pointer} x={left.pointer} />
        <Row left={32} right={32} top={22} height={52}>
          <Image source="FNpc_talkIcon_png" />
          <Label part="NameLabelLeft" {...name} />
        </Row>
        <Label part="WordLabel" {...words} lineSpacing={6} />
        <Row right={30} bottom={22}>
          <Small part="NoticeLabel" text={text(TAP_TO_GO_ON)} />
          <Image part="NextIcon" source="FNpc_pageArrow_png" />
        </Row>
      </Group>
    </Group>
  </Group>
));
