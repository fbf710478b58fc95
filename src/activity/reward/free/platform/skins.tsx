import { type Bound, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster } from '../../../hub/pieces.tsx';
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

const Gifts = piece<object, FollowPage>((_, { Card, Row }) => (
  <Card look="gold" column>
    <Row part="rewards" gap={44} height={190} horizontalAlign="center" verticalAlign="top" />
  </Card>
));

/** What to do, one thing after the other. */
const Steps = piece<{ lines: readonly number[] }, FollowPage>(({ lines }, { Column, Card, Tag, Body }, { text }) => (
  <Column gap={8}>
    {lines.map((line, i) => (
      <Card>
        <Tag text={String(i + 1)} colour="blue" />
        <Body text={text(line)} grow />
      </Card>
    ))}
  </Column>
));

const Copy = piece<{ caption: Bound<string> }, FollowPage>(({ caption }, { Actions, ComButton }) => (
  <Actions>
    <ComButton part="clickBtn" currentState="Yellow" text={caption} />
  </Actions>
));

export const ActivityAddQQGroupSkin = skin<ActivityAddQQGroupPanel>(({ Page, Heading, Space }, { text }) => (
  <Page>
    <Account picture="FFreeRewards_Group_png" caption={text('free.groupNumber')} />
    <Heading text={text(744932)} textAlign="center" />
    <Gifts />
    <Steps lines={[744911, 744912]} />
    <Space />
    <Copy caption={text(744942)} />
  </Page>
));

export const ActivityAddWechatSkin = skin<ActivityAddWechatPanel>(({ Page, ListBox, Space }, { text }) => (
  <Page>
    <Account picture="FFreeRewards_Account_png" caption={text('free.account')} />
    <ListBox part="tabs" rowClass={ActivityAddWechatTabItem} tiles={2} height={64} grow={false} />
    <Gifts />
    <Steps lines={[744921, 744922, 744923]} />
    <Space />
    <Copy caption={text(744941)} />
  </Page>
));

export const ActivityAddWechatTabItemSkin = skin<ActivityAddWechatTabItem>(({ Group, Image, Heading }) => (
  <Group width={320} height={60}>
    <Image source="FFreeRewards_Tab_png" {...fill} />
    <Image part="imgSelected" source="FFreeRewards_TabOn_png" {...fill} />
    <Heading part="lblName" textColor={colours.text} {...onPlate(12)} />
  </Group>
));
