import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { onPoster, onFoot, poster, besideTray, PrizeTray, TakenStamp } from '../hub/pieces.tsx';
import type { NSActivityBase } from './NSActivityBase.ts';
import type { NSActivityBigItem } from './NSActivityBigItem.ts';
import type { NSActivitySmallItem } from './NSActivitySmallItem.ts';

export const Activity_NSActivityBase = skin<NSActivityBase>(
  ({ Page, Group, Image, Column, Label, Rich, Small, ListBox }, { text }) => (
    <Page gap={10}>
      <Group {...poster}>
        <Image part="img_bg" {...onFoot} />
        <Column left={24} width={390} verticalCenter={0} gap={5}>
          <Label part="label_title" {...onPoster} size={34} fit="shrink" />
          <Rich part="label_content" size={22} bold textColor={colours.white} />
          <Small part="label_time" textColor={colours.white} />
        </Column>
      </Group>
      <ListBox part="itemList" empty={text('newServer.nothing')} />
    </Page>
  ),
);

export const Activity_NSActivitySmallItem = skin<NSActivitySmallItem>(({ Card, Column, Rich, Small }) => (
  <Card gap={14}>
    <PrizeTray places={4} />
    <Column grow gap={8}>
      <Rich part="label_condition" bold textColor={colours.heading} textAlign="center" />
      <Small part="label_time" textAlign="center" />
      <TakenStamp />
    </Column>
  </Card>
));

/** Prizes with a tag for whom they are: six of them fill a row. */
export const PrizePlaces = piece<{ count?: number }, { rewardGroup: Group }>(
  ({ count = 6 }, { Row, NSActivityReItem }) => (
    <Row part="rewardGroup" gap={8} grow>
      {Array.from({ length: count }, () => (
        <NSActivityReItem scaleX={0.8} scaleY={0.8} />
      ))}
    </Row>
  ),
);

export const PrizePlace = piece<object, { imgCup: Image; lblFirst: Label; label_rank: Label }>(
  (_, { Row, Group, Image, Label, Heading }) => (
    <Row gap={8}>
      <Group width={60} height={60}>
        <Image part="imgCup" {...fill} />
        <Label part="lblFirst" size={20} bold textColor={colours.text} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Heading part="label_rank" />
    </Row>
  ),
);

export const Activity_NSActivityBigItem = skin<NSActivityBigItem>(({ Card, Row, Column, Group, Rich, ComButton }) => (
  <Card column gap={15} parts={{ plate: 'imgPlate' }}>
    <Group part="hasGet">
      <PrizePlace />
    </Group>
    <Row>
      <PrizePlaces />
      <Column gap={10}>
        <Rich part="label_tip" width={besideTray} bold textColor={colours.heading} textAlign="center" />
        <ComButton part="button" currentState="SBlue" width={besideTray} />
      </Column>
    </Row>
  </Card>
));
