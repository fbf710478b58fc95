import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ExchangeCell } from './ExchangeCell.ts';

interface ExchangeParts {
  group_item: Group;
  lbl_exchangeTimes: Label;
  cb_exchange: ComButton;
}

const BUTTON = 146;

/** The whole of an `ExchangeRow`'s skin, for up to four things; names below all of them need a greater height. */
export const ExchangeCard = piece<{ height?: number }, ExchangeParts>(
  ({ height = 160 }, { Card, Row, Group, Column, Small, ComButton }, { text }) => (
    <Card>
      <Group grow height={height}>
        <Row part="group_item" gap={5} verticalAlign="top" verticalCenter={0} left={0} />
      </Group>
      <Column width={150} gap={6}>
        <Small part="lbl_exchangeTimes" textAlign="center" fit="shrink" />
        <ComButton part="cb_exchange" currentState="SYellow" text={text(710724)} width={BUTTON} />
      </Column>
    </Card>
  ),
);

/** The same for up to five things, with the button below them. */
export const LongExchangeCard = piece<object, ExchangeParts>((_, { Card, Row, Group, Small, ComButton }, { text }) => (
  <Card column gap={4}>
    <Group height={132}>
      <Row part="group_item" gap={5} verticalAlign="top" verticalCenter={0} left={0} />
    </Group>
    <Row>
      <Small part="lbl_exchangeTimes" grow />
      <ComButton part="cb_exchange" currentState="SYellow" text={text(710724)} width={BUTTON} />
    </Row>
  </Card>
));

export const ExchangeCellSkin = skin<ExchangeCell>(({ Column, ActivityReItem, Rich, Small }) => (
  <Column width={88} gap={2}>
    <ActivityReItem part="icon" />
    <Rich part="stock" size={20} bold textAlign="center" />
    <Small part="lblName" size={20} lineSpacing={0} textAlign="center" fit="auto" maxLines={3} />
  </Column>
));
