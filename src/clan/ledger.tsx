import { type Children, piece } from '../engine/skin/skin.ts';
import { fill } from '../ui/skins/look.ts';

/** A page of the clan's books, which takes the room that is left: the whole window's, or what a head leaves. */
export const LedgerPage = piece<{ children?: Children }, object>(({ children }, { Group, Image, Column }) => (
  <Group grow>
    <Image source="FClan_Ledger_png" {...fill} />
    <Column left={86} right={26} top={16} bottom={28} children={children} />
  </Group>
));

/** What has been entered there, on a line of its own. */
export const LedgerLine = piece<{ children?: Children }, object>(({ children }, { Group, Row, Line }) => (
  <Group minHeight={78}>
    <Row left={0} right={0} top={10} bottom={12} children={children} />
    <Line bottom={0} />
  </Group>
));
