import { skin } from '../../../engine/skin/skin.ts';
import { pageHeight } from '../look.ts';
import type { CrossWarRecord } from './CrossWarRecord.ts';
import { colours, fill, onColour } from '../../../ui/skins/look.ts';
import type { CrossWarRecordItem } from './CrossWarRecordItem.ts';

export const CrossWarRecordSkin = skin<CrossWarRecord>(({ Page, Image, ListBox }) => (
  <Page height={pageHeight}>
    <Image source="FSearch_Clash_png" />
    <ListBox parts={{ list: 'list_record', line: 'label_tip' }} emptyPicture="FCat_Shield_png" />
  </Page>
));

/** A battle, on green where the player's side won. */
export const CrossWarRecordItemSkin = skin<CrossWarRecordItem>(
  ({ Group, Image, Row, Icon, Column, Rich, Small, ComButton }) => (
    <Group>
      <Image part="plate" {...fill} />
      <Row left={16} right={18} top={0} bottom={0} gap={16} paddingTop={10} paddingBottom={18}>
        <Icon part="img_outcome" size={112} />
        <Column grow>
          <Rich part="label_des" bold textColor={colours.white} recolour={onColour} />
          <Small part="label_time" textColor={colours.white} />
        </Column>
        <ComButton part="btn_find" currentState="SYellow" width={124} />
      </Row>
    </Group>
  ),
);
