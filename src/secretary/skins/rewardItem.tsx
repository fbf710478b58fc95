import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RewardItem } from '../RewardItem.ts';

export const SecretaryRewardItemSkin = skin<RewardItem>(({ Group, Image, Label }, { text }) => (
  <Group width={130} height={176}>
    <Group part="m_pGroup" width={130} height={176}>
      <Image source="FCommon_IconBg168_png" width={130} height={130} />
      <Group width={130} height={126} touchThrough>
        <Image part="img_icon" width={84} height={84} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Label
        part="reward_num"
        size={22}
        {...outlined}
        stroke={4}
        left={8}
        right={10}
        y={94}
        textAlign="right"
        fit="shrink"
      />
      <Label
        part="TitleName"
        size={23}
        bold
        stroke={3}
        strokeColor={colours.white}
        left={-18}
        right={-18}
        y={139}
        textAlign="center"
        fit="shrink"
        visible={false}
      />
      <Label part="chargeNum" size={20} bold textColor={colours.unmet} horizontalCenter={0} y={6} visible={false} />
      <Group part="NeedGroup" x={-8} y={-8} visible={false}>
        <Image source="FCommon_Badge_png" {...fill} />
        <Label text={text('recommended')} size={19} bold textColor={colours.white} left={12} right={12} y={6} />
      </Group>
    </Group>
  </Group>
));
