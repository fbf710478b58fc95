import { piece } from '../../engine/skin/skin.ts';
import type { Place } from '../../land/block/places.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ShopRow } from './ShopRow.ts';

export const RowHouse = piece<object, ShopRow<Place>>((_, { Group, Image }) => (
  <Group width={132} height={132}>
    <Image source="FShop_Plot_png" {...fill} />
    <Image part="imgIcon" width={128} height={146} horizontalCenter={0} bottom={4} />
    <Image
      part="imgSealed"
      source="FShop_Closure_png"
      width={126}
      height={86}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Group>
));

/** The link stands at the top, and is only as wide as its words: in the row's middle a tap is meant for the row. */
export const RowName = piece<object, ShopRow<Place>>((_, { Column, Row, Heading, Small }) => (
  <Column grow gap={0}>
    <Row>
      <Small part="lblPlace" height={38} verticalAlign="middle" textColor={colours.heading} fit="shrink" />
    </Row>
    <Heading part="lblName" fit="shrink" />
  </Column>
));
