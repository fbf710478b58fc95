import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece } from '../../engine/skin/skin.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';

/** The picture of a tab, with its line of figures on the dark band at its foot. Short lists leave room for a tall one. */
export const sceneOf = <Host,>() =>
  piece<{ picture: string; part: Part<Host, Rich>; tall?: boolean }, Host>(
    ({ picture, part, tall }, { Group, Image, Rich }) => (
      <Group height={tall ? 300 : 216}>
        <Image source={picture} left={0} right={0} />
        <Group left={18} right={18} bottom={0} height={52}>
          <Rich part={part} size={22} bold textColor={colours.white} left={0} right={0} verticalCenter={0} />
        </Group>
      </Group>
    ),
  );

/** A line of a row: picture, caption, figure. */
export const factOf = <Host,>() =>
  piece<{ icon: string; caption: number; part: Part<Host, Label>; colour?: number }, Host>(
    ({ icon, caption, part, colour = colours.text }, { Row, Icon, Small, Heading }, { text }) => (
      <Row gap={8}>
        <Icon source={icon} size={28} />
        <Small text={text(caption)} fit="auto" />
        <Heading part={part} size={22} textColor={colour} fit="shrink" />
      </Row>
    ),
  );

export const ROLE_PARTS = { head: 'roleHead', name: 'Name' } as const;
export const LIST_PARTS = { list: 'content_list', line: 'Message' } as const;
