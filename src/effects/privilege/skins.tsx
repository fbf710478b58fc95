import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectRoleCardCompose } from './EffectRoleCardCompose.ts';
import type { EffectRoleCardCompound } from './EffectRoleCardCompound.ts';
import type { EffectRolePrivilegeCard } from './EffectRolePrivilegeCard.ts';

const CENTRE = 640;
const CARD = { width: 658, height: 230 };
const caption = { ...outlined, stroke: 5, textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;
const stamp = { ...around(590, 20, 130, 130), visible: false } as const;

export const EffRolePrivilegeCardSkin = skin<EffectRolePrivilegeCard>(
  ({ Group, Image, Label, Title, Rich }, { text }) => (
    <Group width={750}>
      <Group part="effectBackground" {...fill}>
        <Scenery place="vault" />
      </Group>
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="group_burst" {...around(MIDDLE, CENTRE, 400, 400)} />
        <Group part="group_card" {...around(MIDDLE, CENTRE, CARD.width, CARD.height)}>
          <Image part="image_card" {...CARD} />
          <Title part="label_name" x={32} y={22} width={420} fit="shrink" />
          <Rich part="label_info" x={32} y={104} width={420} size={22} />
          <Group part="group_shine" {...CARD}>
            <Image part="Img_SaoGuang" source="FPrivilege_Shine_png" width={240} height={CARD.height} />
          </Group>
          <Image part="image_shape" {...CARD} />
          <Image part="image_effect" {...around(590, 20, 190, 190)} visible={false} />
          <Image part="image_active" source="FPrivilege_Active_png" {...stamp} />
        </Group>
        <Group part="group_time" {...fill}>
          <Label
            part="label_time_title"
            text={text(741703)}
            {...caption}
            size={30}
            stroke={5}
            {...around(MIDDLE, 820, 500, 44)}
          />
          <Label part="label_time" {...caption} size={56} stroke={6} {...around(MIDDLE, 884, 500, 76)} />
        </Group>
      </Group>
    </Group>
  ),
);

export const EffectCardCompoundSkin = skin<EffectRoleCardCompound>(({ Group, Image, Label }, { text }) => (
  <Group width={750}>
    <Group part="m_pBg" {...fill}>
      <Scenery place="vault" />
    </Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="downEffect" {...around(MIDDLE, CENTRE, 400, 400)} />
      <Group part="EffectGroup" {...around(MIDDLE, 330, 400, 400)} />
      <Group part="iconEffectGroup" {...around(MIDDLE, CENTRE, 400, 400)} />
      <Group part="cards" {...fill}>
        {[-3, -1, 1, 3].map((place) => (
          <Group {...around(MIDDLE + place * 76, CENTRE, 150, 150)}>
            <Image {...fill} />
            <Image {...fill} />
          </Group>
        ))}
      </Group>
      <Group part="effect2" {...around(MIDDLE, CENTRE, 400, 400)} />
      <Group part="m_pIconBg" {...around(MIDDLE, CENTRE, 220, 220)}>
        <Image part="itemImg" {...fill} />
        <Image part="m_pDrawingImg" source="FPrivilege_Drawing_png" width={76} height={76} right={0} bottom={0} />
      </Group>
      <Image part="ImageGrass" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 400, 600, 130)} />
      <Label
        part="Title"
        text={text(741767)}
        {...triumphant}
        size={54}
        {...around(MIDDLE, 432, 440, 86)}
        anchorY={86}
      />
      <Label part="m_pName" {...caption} size={38} {...around(MIDDLE, 840, 580, 60)} />
    </Group>
  </Group>
));

export const EffectCardComposeSkin = skin<EffectRoleCardCompose>(({ Group, Label }, { text }) => (
  <Group width={750}>
    <Scenery place="vault" />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="cardGroup" {...around(MIDDLE, CENTRE, 400, 400)} />
      <Group part="captions" {...fill}>
        <Label text={text('privilege.composed')} {...triumphant} {...around(MIDDLE, 330, 580, 90)} />
        <Label part="m_pName" {...caption} size={38} {...around(MIDDLE, 920, 580, 60)} />
      </Group>
    </Group>
  </Group>
));
