/*
 * Lays out the red packet view on a panel of 750 by 1334. The shut packet in group1 and the opened
 * one, made of bg1, group2, the sum and its pictures, lie over the same area, and the view
 * switches between them by visibility. Each part name binds an element to the field of that name
 * in ActivityRedWarsView, so the two must be renamed together.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { fill, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { ActivityRedWarsView } from './ActivityRedWarsView.ts';

const GOLDEN = 0xffe7a8;
/**
 * Spread first in a label, so that what follows can replace it: two lines of group1 wrap instead
 * of shrinking.
 */
const line = { ...outlined, strokeColor: 0x7d1a24, textAlign: 'center', fit: 'shrink' } as const;
/**
 * Half of the panel's width. Pictures subtract half their own width from it, as the star does with
 * 112 of 224.
 */
const MIDDLE = 375;

/**
 * Later children cover earlier ones, so the star shines from behind the money. descLabel and
 * moneyLabel have their anchors at half their width, 290 of 580 and 230 of 460, which keeps them
 * centred while the view scales them. Parts of the opened state start hidden.
 */
export const ActivityRedWarsSkin = skin<ActivityRedWarsView>(({ Group, Image, Label, Rich, Column }) => (
  <Group width={750} height={1334}>
    <Image part="bg" source="FRedWars_Ground_png" x={-125} width={1000} height={1334} touchEnabled />
    <Image part="bg1" source="FActivity_red_bg2_png" x={55} y={250} width={640} height={800} visible={false} />
    <Rich
      part="descLabel"
      size={30}
      bold
      textColor={GOLDEN}
      textAlign="center"
      x={MIDDLE}
      y={182}
      anchorX={290}
      width={580}
      height={84}
    />
    <Group part="group1" x={95} y={300} width={560} height={690}>
      <Image source="FRedWars_Packet_png" {...fill} />
      <Column left={50} right={50} top={372} gap={12}>
        <Label part="group1Label0" {...line} size={38} textColor={GOLDEN} />
        <Label part="group1Label1" {...line} size={22} />
        <Label part="group1Label2" {...line} size={22} fit="wrap" />
        <Label part="group1Label3" {...line} size={22} fit="wrap" />
      </Column>
    </Group>
    <Image
      part="imgStar"
      source="FRedWars_Star_png"
      x={MIDDLE - 112}
      y={338}
      width={224}
      height={224}
      visible={false}
    />
    <Image
      part="imgMoney"
      source="FRedWars_Money_png"
      x={MIDDLE - 100}
      y={340}
      width={200}
      height={200}
      visible={false}
    />
    <Label
      part="moneyLabel"
      {...onPoster}
      strokeColor={0xffffff}
      stroke={12}
      size={130}
      textColor={0xd0203a}
      x={MIDDLE}
      y={604}
      width={460}
      height={150}
      anchorX={230}
      anchorY={75}
      scaleX={0.6}
      scaleY={0.6}
      textAlign="center"
      fit="shrink"
      visible={false}
    />
    <Group part="group2" x={95} y={770} width={560} height={170} visible={false}>
      <Label part="group2Label2" {...line} size={24} left={20} right={20} y={0} />
      <Label part="group2Label1" {...line} size={36} textColor={GOLDEN} left={20} right={20} y={42} />
    </Group>
    <Label part="stateLabel" {...line} size={23} left={90} right={90} y={888} />
    <Group part="effBaoGroup" x={MIDDLE} y={650} touchEnabled={false} touchChildren={false} />
    <Image part="imgBtn" source="FActivity_red_btn1_png" x={225} y={1060} width={300} height={104} />
    <Label
      part="labelBtn"
      {...onPoster}
      size={36}
      x={240}
      y={1076}
      width={270}
      height={60}
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
      touchEnabled={false}
    />
    <Image part="imgClose" source="FRedWars_Close_png" x={660} y={30} width={64} height={64} />
  </Group>
));
