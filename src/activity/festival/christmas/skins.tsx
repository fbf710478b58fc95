/*
 * Lays out the Christmas poster and the tree-watering window on pages of the same size. The part
 * names tie elements to the fields of the two view classes, which fill in the changing texts and
 * show or hide groups; pictures and fixed texts are set here. Children are drawn in the order they
 * are written, so backgrounds come first.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { fill, fillTab, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { ChristmasPoster } from './ChristmasPoster.ts';
import type { ChristmasWater } from './ChristmasWater.ts';

/**
 * Both windows place their pieces by fixed distances within this size, so a change here moves
 * whatever hangs from the right or bottom edge.
 */
const page = { width: 690, height: 900 } as const;
/** Letters on the red plate. */
const onRed = { ...outlined, strokeColor: 0x6a1024 } as const;
const centred = { left: 40, right: 40, textAlign: 'center' } as const;

/**
 * The fairies fly between the background and the people and let touches through. The plate is 176
 * high and stands 24 from the bottom, so its upper edge is at 200; the people start at 196, and
 * the plate, drawn later, covers their lowest 4.
 */
export const Christmas_ChristmasPoster = skin<ChristmasPoster>(({ Group, Image, Label, Column }, { text }) => (
  <Group {...page}>
    <Image source="FChristmas_Poster_png" {...fillTab} />
    <Group part="stage_fairy" {...fill} touchEnabled={false} />
    <Image source="FChristmas_People_png" left={0} right={0} bottom={196} />
    <Label text={text(710700)} {...onPoster} size={54} {...centred} top={28} fit="shrink" />
    <Group left={36} right={36} bottom={24} height={176}>
      <Image source="FChristmas_Plate_png" {...fill} />
      <Column left={28} right={28} verticalCenter={0} gap={12}>
        <Label part="lbl_activitytime" {...onRed} size={25} textAlign="center" lineSpacing={8} fit="wrap" />
        <Label text={text('christmas.rules')} {...onRed} size={21} textAlign="center" lineSpacing={6} fit="wrap" />
      </Column>
    </Group>
  </Group>
));

/**
 * group_cd and group_water take up the same band of the plate, from 12 to 96, so their texts would
 * overlap if both were visible. The lanterns hang from x 345, the middle of the 690 wide page, and
 * take no touches, nor do their children.
 */
export const Christmas_ChristmasWater = skin<ChristmasWater>((tags) => {
  const { Group, Image, Label, Rich, Row, Column, ComButton } = tags;
  return (
    <Group {...page}>
      <Image source="FChristmas_Tree_png" {...fillTab} />
      <Group part="group_lantern" x={345} y={352} touchEnabled={false} touchChildren={false} />
      <Row left={24} right={24} top={20} gap={8}>
        <Group width={60} height={60}>
          <Image source="FChristmas_Can_png" {...fill} />
        </Group>
        <Rich part="lbl_times" size={26} bold textColor={0xffffff} />
        <Label part="lbl_maxTimes" {...outlined} size={24} />
        <Image part="img_add" source="FCommon_Plus_png" width={48} height={48} />
      </Row>
      <Label part="lbl_hasTimes" {...onPoster} size={30} {...centred} top={636} />
      <Group left={60} right={60} top={690} height={190}>
        <Image source="FChristmas_Plate_png" {...fill} />
        <Group part="group_cd" left={20} right={20} top={12} height={84}>
          <Column {...fill} gap={2}>
            <Label part="cd_time" {...onRed} size={36} textAlign="center" />
            <Rich part="Lbl_SpeedCost" size={22} bold textColor={0xffffff} textAlign="center" />
          </Column>
        </Group>
        <Group part="group_water" left={20} right={20} top={12} height={84}>
          <Label
            part="lbl_addTip"
            {...onRed}
            size={21}
            {...fill}
            textAlign="center"
            verticalAlign="middle"
            fit="wrap"
            maxLines={3}
          />
        </Group>
        <ComButton part="btn_water" currentState="SBlue" width={240} horizontalCenter={0} bottom={16} />
      </Group>
    </Group>
  );
});
