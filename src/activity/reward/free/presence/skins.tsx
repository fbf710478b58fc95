import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { onPoster, SceneHead, Shelf, besideTray, TakenStamp } from '../../../hub/pieces.tsx';
import type { CumulativeLogin } from './CumulativeLogin.ts';
import { CumulativeLoginItem } from './CumulativeLoginItem.ts';
import type { FestivalLoginView } from './FestivalLoginView.ts';

export const CumulativeLoginSkin = skin<CumulativeLogin>(({ Page, Image, Rich, Label, ListBox }) => (
  <Page>
    <SceneHead picture={<Image source="FFreeRewards_Login_png" {...fill} />}>
      <Rich part="lblAbout" size={28} bold textColor={colours.white} fit="shrink" />
      <Label part="lblTime" {...onPoster} size={20} />
    </SceneHead>
    <ListBox part="list" rowSpacing={0} rowClass={CumulativeLoginItem} />
  </Page>
));

export const ActRechargeItemSkin = skin<CumulativeLoginItem>(({ Rich, Heading, ComButton }) => (
  <Shelf words={[<Rich part="lblCondition" size={24} bold fit="shrink" grow />, <Heading part="lblProgress" />]}>
    <ComButton part="getBtn" currentState="SYellow" width={besideTray} />
    <TakenStamp />
  </Shelf>
));

export const FestivalLoginSkin = skin<FestivalLoginView>(
  ({ Popup, Group, Image, Card, Row, Heading, Title, Actions, ComButton }) => (
    <Popup>
      <Group width={572} height={330}>
        <Image source="FFreeRewards_Festival_png" {...fill} />
      </Group>
      <Card look="gold">
        <Heading part="lblLeft" />
        <Title part="lblPeriod" grow textAlign="right" />
      </Card>
      <Row part="rewards" gap={14} horizontalAlign="center" />
      <Actions>
        <ComButton part="btnClaim" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
