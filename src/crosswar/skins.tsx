/*
 * Lays out the team war's page of records and one entry of its search list; the classes named as
 * type arguments fill the parts.
 */
import { skin } from '../engine/skin/skin.ts';
import { colours, fill } from '../ui/skins/look.ts';
import type { CrossWarRecord } from './CrossWarRecord.ts';
import type { CrossWarSearchItem } from './CrossWarSearchItem.ts';

/**
 * The list starts empty, and `label_tip` is the line of text that belongs to it.
 */
export const CrossWarRecordSkin = skin<CrossWarRecord>(({ Page, ListBox }) => (
  <Page height={1000}>
    <ListBox parts={{ list: 'list_record', line: 'label_tip' }} items={[]} />
  </Page>
));

/**
 * `ItemBg` covers the whole entry and starts hidden, so the entry's class has to show it when the
 * entry is chosen.
 */
export const CrossWarSearchItemSkin = skin<CrossWarSearchItem>(
  ({ Group, Card, Image, CCImage, Column, Heading, Row, Body }) => (
    <Group>
      <Card {...fill}>
        <Group width={96} height={96}>
          <Image source="FCommon_HeadBg_png" {...fill} />
          <CCImage part="HeadIcon" left={6} right={6} top={5} bottom={7} />
        </Group>
        <Column grow>
          <Heading part="Name" maxLines={2} />
          <Row gap={2}>
            <Body part="ClanName" textColor={colours.soft} />
            <Body part="ClanLable" />
          </Row>
        </Column>
      </Card>
      <Image part="ItemBg" source="FCommon_Chosen_png" {...fill} visible={false} />
    </Group>
  ),
);
