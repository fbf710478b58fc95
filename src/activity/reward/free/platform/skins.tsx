import { type Bound, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster } from '../../../hub/pieces.tsx';
import { PackStage } from '../../offers/pieces.tsx';
import type { ActivityAddQQGroupPanel } from './ActivityAddQQGroupPanel.ts';
import type { ActivityAddWechatPanel } from './ActivityAddWechatPanel.ts';
import { ActivityAddWechatTabItem } from './ActivityAddWechatTabItem.ts';
import type { FollowPage } from './FollowPage.ts';

/** The account's name on a picture. */
const Account = piece<{ picture: string; caption: Bound<string> }, FollowPage>(
  ({ picture, caption }, { Group, Image, Column, Label }) => (
    <Group {...poster}>
      <Image source={picture} {...onFoot} />
      <Column left={24} width={390} verticalCenter={0} gap={6}>
        <Label text={caption} {...onPoster} size={24} />
        <Label part="label_qqInfo" {...onPoster} size={40} textColor={0xffe38a} />
      </Column>
    </Group>
  ),
);

/** The gifts, what to do for them, one thing after the other, and the button that begins it. */
const Invitation = piece<{ height: number; lines: readonly number[]; caption: Bound<string> }, FollowPage>(
  ({ height, lines, caption }, { Card, Row, Tag, Body, ComButton }, { text }) => (
    <PackStage
      pack="Parcel"
      height={height}
      front={<ComButton part="clickBtn" currentState="Yellow" text={caption} width={320} />}
    >
      <Card look="gold" column gap={6} left={14} right={14} top={14}>
        <Row part="rewards" gap={44} height={186} horizontalAlign="center" verticalAlign="top" />
        {lines.map((line, i) => (
          <Row gap={14}>
            <Tag text={String(i + 1)} colour="blue" />
            <Body text={text(line)} bold size={23} grow />
          </Row>
        ))}
      </Card>
    </PackStage>
  ),
);

export const ActivityAddQQGroupSkin = skin<ActivityAddQQGroupPanel>(({ Page, Heading }, { text }) => (
  <Page>
    <Account picture="FFreeRewards_Group_png" caption={text('free.groupNumber')} />
    <Heading text={text(744932)} textAlign="center" />
    <Invitation height={616} lines={[744911, 744912]} caption={text(744942)} />
  </Page>
));

export const ActivityAddWechatSkin = skin<ActivityAddWechatPanel>(({ Page, ListBox }, { text }) => (
  <Page>
    <Account picture="FFreeRewards_Account_png" caption={text('free.account')} />
    <ListBox part="tabs" rowClass={ActivityAddWechatTabItem} tiles={2} height={64} grow={false} />
    <Invitation height={588} lines={[744921, 744922, 744923]} caption={text(744941)} />
  </Page>
));

export const ActivityAddWechatTabItemSkin = skin<ActivityAddWechatTabItem>(({ Group, Image, Heading }) => (
  <Group width={320} height={60}>
    <Image source="FFreeRewards_Tab_png" {...fill} />
    <Image part="imgSelected" source="FFreeRewards_TabOn_png" {...fill} />
    <Heading part="lblName" textColor={colours.text} {...onPlate(12)} />
  </Group>
));
