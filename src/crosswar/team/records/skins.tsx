import { skin } from '../../../engine/skin/skin.ts';
import { pageHeight } from '../look.ts';
import type { CrossWarRecord } from './CrossWarRecord.ts';
import type { CrossWarRecordItem } from './CrossWarRecordItem.ts';

export const CrossWarRecordSkin = skin<CrossWarRecord>(({ Page, Image, ListBox }) => (
  <Page height={pageHeight}>
    <Image source="FSearch_Clash_png" />
    <ListBox parts={{ list: 'list_record', line: 'label_tip' }} emptyPicture="FCat_Shield_png" />
  </Page>
));

export const CrossWarRecordItemSkin = skin<CrossWarRecordItem>(({ Card, Icon, Column, Rich, Small, ComButton }) => (
  <Card well parts={{ plate: 'plate' }}>
    <Icon part="img_outcome" size={102} />
    <Column grow>
      <Rich part="label_des" />
      <Small part="label_time" />
    </Column>
    <ComButton part="btn_find" currentState="SBlue" width={124} />
  </Card>
));
