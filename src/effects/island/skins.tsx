import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectIslandEmploySecretary } from './EffectIslandEmploySecretary.ts';
import type { EffectIslandSecretaryUpgrade } from './EffectIslandSecretaryUpgrade.ts';

const line = { size: 27, bold: true, textColor: colours.gold } as const;

export const EffectIslandEmploySecretarySkin = skin<EffectIslandEmploySecretary>(
  ({ Group, Image, Label, Column, Body, Rich }, { text }) => (
    <Group {...fill}>
      <Scenery place="bay" touchEnabled />
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="card" {...around(MIDDLE, 620, 560, 820)}>
          <Image part="imgCard" {...fill} />
          <Column gap={12} left={46} right={46} y={540}>
            <Rich part="lblName" {...line} />
            <Rich part="lblCharacter" {...line} />
            <Rich part="lblFeature" {...line} />
            <Body part="lblSkill" size={24} />
          </Column>
        </Group>
        <Group part="stamp" {...around(500, 680, 180, 180)} rotation={-14}>
          <Image source="FSuite_Stamp_png" />
          <Label
            text={text('islands.employed')}
            {...around(90, 90, 130, 50)}
            size={36}
            bold
            textColor={0xd6334b}
            fit="shrink"
            textAlign="center"
            verticalAlign="middle"
          />
        </Group>
        <Body text={text('islands.tapToGoOn')} {...outlined} horizontalCenter={0} y={1046} />
      </Group>
    </Group>
  ),
);

export const EffectIslandSecretaryUpgradeSkin = skin<EffectIslandSecretaryUpgrade>(({ Group, Box, Image, Label }) => (
  <Group {...fill}>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="title" {...around(MIDDLE, 667, 750, 1334)}>
        <Box color={0x1a0a2a} alpha={0.6} x={-600} y={-600} width={1950} height={2534} />
        <Group part="lights" {...around(MIDDLE, 510, 580, 150)} />
        <Image part="honour" x={0} y={220} width={750} height={700} />
        <Label part="lblResult" {...around(MIDDLE, 716, 560, 90)} {...triumphant} />
      </Group>
    </Group>
  </Group>
));
