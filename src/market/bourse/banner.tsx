import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { type Part, piece } from '../../engine/skin/skin.ts';
import { outlined } from '../../ui/skins/look.ts';

/** A picture beside a page's button that leads somewhere. */
export const bannerLink = <Host,>() =>
  piece<
    { part: Part<Host, Group>; dot?: Part<Host, Image>; picture: string; caption: string | number; visible?: boolean },
    Host
  >(({ part, dot, picture, caption, visible = true }, { Group, Icon, Image, Small }, { text }) => (
    <Group part={part} width={112} height={94} visible={visible}>
      <Icon source={picture} size={60} horizontalCenter={0} y={2} />
      <Small text={text(caption)} {...outlined} left={0} right={0} bottom={2} textAlign="center" fit="shrink" />
      <Image part={dot} source="FCommon_RedDot_png" right={14} y={0} visible={false} />
    </Group>
  ));
