/*
 * Lays out the record page and its rows; the part names must match the fields that the view and
 * the row class declare.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { VoteInfoItem } from './VoteInfoItem.ts';
import type { VoteInfoView } from './VoteInfoView.ts';

/**
 * The list's empty line is handed out as no_label, which the view shows when there are no rows.
 */
export const VoteInfoSkin = skin<VoteInfoView>(({ Page, ListBox }, { text }) => (
  <Page height={760} room="FRoom_Marble_png">
    <ListBox
      inRoom="light"
      part="record_list"
      parts={{ line: 'no_label' }}
      empty={text('official.noRecords')}
      emptyPicture="FCat_Flag_png"
    />
  </Page>
));

export const VoteInfoItemSkin = skin<VoteInfoItem>(({ Card, Column, Icon, Rich, Small }) => (
  <Card well>
    <Icon part="side_image" size={68} />
    <Column grow gap={4}>
      <Rich part="info_label" />
      <Small part="time_label" />
    </Column>
  </Card>
));
