/*
 * Lays out the visitor scenes from shared pieces. `Stage` paints the ground and holds the main
 * group; `Caller` fills it with a greeting and one answer button, which serves the witch and the
 * god of wealth. The ghost's skin fills a `Stage` with its own clock, hit count and result panel.
 * The figures are missing here because the scene classes add them to `grp_main` as sprites.
 */
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { Celebration } from '../Celebration.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectGodOfWealth } from './EffectGodOfWealth.ts';
import type { HallowmasGhost } from './HallowmasGhost.ts';
import type { HallowmasWitch } from './HallowmasWitch.ts';
import type { Visitor } from './Visitor.ts';

const greeting = {
  ...outlined,
  stroke: 6,
  strokeColor: 0x1a1446,
  size: 32,
  textAlign: 'center',
  verticalAlign: 'middle',
} as const;
/**
 * For the parts that `HallowmasGhost` reveals later: the clock and the hit count when the fight
 * begins, the panel when it is over.
 */
const hidden = { visible: false } as const;

/** The place behind a visitor covers the whole stage, whatever its shape. */
const Stage = piece<{ ground: string; children: Children }, Pick<Celebration, 'm_pMainGroup' | 'ground'>>(
  ({ ground, children }, { Group, Box, Image }) => (
    <Group {...fill}>
      <Box color={0x0d0a24} {...fill} touchEnabled />
      <Image part="ground" source={ground} {...scenePicture} width={870} height={1374} />
      <Group part="m_pMainGroup" {...scenePicture}>
        {children}
      </Group>
    </Group>
  ),
);

/**
 * The class finds some children by position, so their order matters. `grp_sec` needs its two
 * images, tens before units, and `showTime` gives them their pictures. The four `Rich` rows of
 * `grp_reward` stand for hits, things, silver and cash. Tip and clock can share a place because
 * one goes as the other comes. The result panel follows `grp_main` and is therefore painted over
 * the ghost.
 */
export const HallowmasGhostSkin = skin<HallowmasGhost>(
  ({ Group, Image, Label, Heading, Rich, ComButton }, { text }) => (
    <Stage ground="FVisitors_Night_jpg">
      <Group part="grp_main" {...fill}>
        <Label part="label_tip" text={text('visitors.ghostTip')} {...greeting} {...around(MIDDLE, 250, 600, 120)} />
        <Group
          part="grp_sec"
          layout="row"
          snug
          gap={0}
          horizontalAlign="center"
          {...around(MIDDLE, 240, 160, 110)}
          {...hidden}
        >
          <Image width={78} height={109} />
          <Image width={78} height={109} />
        </Group>
        <Label part="label_hitTimes" {...around(MIDDLE, 1010, 300, 130)} {...triumphant} size={110} {...hidden} />
        <ComButton
          part="btn_fight"
          currentState="Yellow"
          text={text('visitors.fight')}
          width={300}
          x={MIDDLE - 150}
          y={1010}
        />
      </Group>
      <Group part="grp_result" {...around(MIDDLE, 1080, 620, 380)} {...hidden}>
        <Image source="FCommon_PopupSmall_png" {...fill} />
        <Heading
          part="label_event"
          left={30}
          right={30}
          top={26}
          textAlign="center"
          fit="shrink"
          textColor={colours.white}
        />
        <Group part="grp_reward" layout="column" gap={8} left={40} right={40} top={106}>
          <Rich width={540} size={27} bold textAlign="center" />
          <Rich width={540} size={27} bold textAlign="center" />
          <Rich width={540} size={27} bold textAlign="center" />
          <Rich width={540} size={27} bold textAlign="center" />
        </Group>
        <ComButton
          part="btn_reward"
          currentState="Yellow"
          text={text('visitors.take')}
          width={260}
          horizontalCenter={0}
          bottom={26}
        />
      </Group>
    </Stage>
  ),
);

/**
 * `look.greeting` and `look.answer` are keys of texts, while the bare `greeting` is the shared
 * style; taking the properties whole keeps the two apart. A fence is as wide as the ground, 870,
 * and so starts 435 left of the middle.
 */
const Caller = piece<{ ground: string; greeting: string; answer: string; fence?: string }, Visitor>(
  (look, { Group, Image, Label, ComButton }, { text }) => (
    <Stage ground={look.ground}>
      <Group part="grp_main" {...fill}>
        {look.fence ? <Image source={look.fence} width={870} height={234} x={MIDDLE - 435} y={818} /> : undefined}
        <Label part="label_tip" text={text(look.greeting)} {...greeting} {...around(MIDDLE, 160, 620, 120)} />
        <ComButton
          part="btn_expel"
          currentState="Yellow"
          text={text(look.answer)}
          width={300}
          x={MIDDLE - 150}
          y={1080}
        />
      </Group>
    </Stage>
  ),
);

/**
 * The fence reaches from 818 to 818 + 234 = 1052, so it ends just above the button at 1080.
 */
export const HallowmasWitchSkin = skin<HallowmasWitch>(() => (
  <Caller
    ground="FVisitors_Night_jpg"
    fence="FVisitors_Fence_png"
    greeting="visitors.witchTip"
    answer="visitors.expel"
  />
));

export const EffectGodOfWealthSkin = skin<EffectGodOfWealth>(() => (
  <Caller ground="FVisitors_Gold_jpg" greeting="visitors.wealthTip" answer="visitors.welcome" />
));
