import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { onPoster } from '../../hub/pieces.tsx';
import type { Lantern } from './Lantern.ts';
import type { LanternFestivalView as View } from './LanternFestivalView.ts';

export const LanternFestival_LanternFestivalView = skin<View>((tags, { text }) => {
  const { Group, Image, Column, Row, Label, Icon, Space, ComButton } = tags;
  return (
    <Group width={690} height={900}>
      <Image source="FLanterns_Ground_png" {...fill} />
      <Column left={24} right={24} top={16} gap={2}>
        <Label text={text(745301)} {...onPoster} size={38} />
        <Label part="lbl_time" {...outlined} size={21} />
      </Column>
      <Row part="lanterns" x={20} width={650} y={184} gap={10} horizontalAlign="center" />
      <Group left={40} right={40} top={594} height={276}>
        <Image source="FLanterns_Plate_png" {...fill} />
        <Column left={24} right={24} top={18} bottom={18} gap={10}>
          <Label part="lbl_desc" size={24} bold textColor={colours.white} textAlign="center" fit="wrap" maxLines={3} />
          <Row part="matches" gap={6} horizontalAlign="center">
            <Icon source="FLanterns_Box_png" size={64} />
            <Label part="lbl_owned" {...outlined} size={40} recolour={inTheEvening} />
            <Label part="lbl_needed" {...outlined} size={34} />
          </Row>
          <Image part="img_feast" source="FLanterns_Feast_png" visible={false} />
          <Space />
          <ComButton part="btn_light" currentState="Yellow" width={280} />
          <Label
            part="lbl_howTo"
            text={text('lanterns.howTo')}
            size={20}
            textColor={0xffe7b8}
            textAlign="center"
            fit="wrap"
            maxLines={2}
          />
        </Column>
      </Group>
    </Group>
  );
});

export const LanternSkin = skin<Lantern>(({ Group, Image, Label }) => {
  const still = { touchEnabled: false } as const;
  return (
    <Group width={150} height={300}>
      <Image part="img_light" source="FLanterns_Light_png" x={-45} y={-10} width={240} height={240} {...still} />
      <Image part="img_lantern" width={150} height={230} />
      <Image part="img_glow" width={150} height={230} {...still} />
      <Label part="lbl_name" {...outlined} size={22} left={0} right={0} y={240} textAlign="center" fit="shrink" />
    </Group>
  );
});
