import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RankBase } from './RankBase.ts';

export const RankBaseSkin = skin<RankBase>(({ Page, ListBox, Group, Image, Row, Icon, Rich, Small }) => (
  <Page gap={8}>
    <Group part="rank_label" height={76}>
      <Image source="FRank_Band_png" {...fill} />
      <Row left={16} right={24} verticalCenter={-2}>
        <Icon source="FRank_Cup_png" size={52} />
        <Rich part="rank_richLab" size={28} bold textColor={colours.white} grow />
      </Row>
    </Group>
    <ListBox
      part="box"
      parts={{ list: 'contentGroup', scroller: 'scroller', line: 'NoticeLabel' }}
      emptyPicture="FRank_Cup_png"
    />
    <Small part="refreshTime_label" textAlign="center" minHeight={34} verticalAlign="middle" />
  </Page>
));
