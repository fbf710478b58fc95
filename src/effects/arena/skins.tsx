/*
 * Lays out the two arena scenes. Each `part` is the name of a field its class declares, so the two
 * must be renamed together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant, SEEKER } from '../sceneLook.ts';
import { Crowd, Scenery } from '../scenery.tsx';
import type { EffectClanAreanResult } from './EffectClanAreanResult.ts';
import type { EffectClanAreanSearch } from './EffectClanAreanSearch.ts';

/**
 * `Group_Main` lies inside `effectBackground`, so one fade takes scenery, seeker and words
 * together; the scenery stays outside the group that is scaled.
 */
export const EffectClanAreanSearchSkin = skin<EffectClanAreanSearch>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="effectBackground" {...fill}>
      <Scenery place="arena" />
      <Group part="Group_Main" {...scenePicture}>
        <Image part="imgSeeker" source="FSearch_Post_png" {...around(MIDDLE, SEEKER.top + 400, 720, 800)} />
        <Image source="FCommon_Toast_png" {...SEEKER.plate} />
        <Label text={text('arena.searching')} {...triumphant} size={40} strokeColor={colours.edge} {...SEEKER.plate} />
      </Group>
    </Group>
  </Group>
));

/**
 * Order is depth here: `EffGroup` bursts in front of the badge, and `ground` lies behind the
 * title. It starts hidden, as only a defeat plays it.
 */
export const Clan_EffectClanAreanResult = skin<EffectClanAreanResult>(({ Group, Image, Label }) => (
  <Group width={750}>
    <Scenery place="arena">
      <Crowd who="Clan" />
    </Scenery>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Image part="imgPrize" {...around(MIDDLE, 490, 540, 540)} />
      <Group part="EffGroup" {...around(MIDDLE, 450, 400, 400)} />
      <Image part="ground" source="FCommon_Toast_png" {...around(MIDDLE, 900, 420, 110)} visible={false} />
      <Label part="m_pTitleName" {...triumphant} {...around(MIDDLE, 900, 620, 120)} />
    </Group>
  </Group>
));
