/*
 * Draws the window for opening briefcases and the popup that explains them. Both set the same
 * briefcase before the same vault, and its size is the `caseSize` by which the panel also scales
 * its animations, so picture and sprites cover one square. `Link` makes the two side entries of
 * the main window, whose labels are the fields that the panel listens to for taps.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { OpenBriefcaseIntroPanel } from './OpenBriefcaseIntroPanel.ts';
import { caseSize, type OpenBriefcasePanel } from './OpenBriefcasePanel.ts';

/** Beside the main button: a picture, and under it where it leads. The words' own field covers both. */
const Link = piece<{ part: Part<OpenBriefcasePanel, Label>; picture: string; caption: number }, OpenBriefcasePanel>(
  ({ part, picture, caption }, { Group, Icon, Small }, { text }) => (
    <Group width={160} height={104}>
      <Icon source={picture} size={64} horizontalCenter={0} y={0} />
      <Small
        part={part}
        text={text(caption)}
        bold
        underline
        touchEnabled
        {...fill}
        textAlign="center"
        verticalAlign="bottom"
        fit="shrink"
      />
    </Group>
  ),
);

/**
 * The panel adds its sprites to `grpCase` and hides `img_Briefcase` while they play, so the
 * picture has to stay a child of that group and not take its place. The group is 440 high in a
 * frame of 420 and starts at -14, so it reaches 6 beyond the lower edge.
 */
export const Bag_OpenBriefcasePanel = skin<OpenBriefcasePanel>(
  ({ Popup, Group, Image, Rich, Row, Column, Space, Stat, SelectProgress, ComButton }, { text }) => (
    <Popup>
      <Rich part="lbl_tip" text={text(731801)} textAlign="center" />
      <Row>
        <Column width={280}>
          <Stat part="Briefcase" icon="Item_9053_png" caption={text('briefcase.cases')} />
        </Column>
        <Column width={280}>
          <Stat part="key" icon="Item_9052_png" caption={text('briefcase.keys')} />
        </Column>
      </Row>
      <Group width={572} height={420}>
        <Image source="FBag_Vault_png" />
        <Group part="grpCase" width={caseSize} height={caseSize} horizontalCenter={0} y={-14} touchThrough>
          <Image part="img_Briefcase" source="FBag_Briefcase_png" />
        </Group>
      </Group>
      <Column paddingTop={56}>
        <SelectProgress part="progress" />
      </Column>
      <Row gap={0}>
        <Link part="lblIntro" picture="FBag_Hint_png" caption={509062} />
        <Space />
        <ComButton part="open_btn" currentState="Yellow" text={text('briefcase.open')} />
        <Space />
        <Link part="lbl_record" picture="FBag_Finds_png" caption={731802} />
      </Row>
    </Popup>
  ),
);

/**
 * The picture carries its own size and place here, since no group gives them; they have to follow
 * `grpCase` above if the briefcase is to look alike in both windows. Only `lblDesc` is tied to a
 * field, the other texts are fixed.
 */
export const OpenBriefcaseIntroSkin = skin<OpenBriefcaseIntroPanel>(
  ({ Popup, Group, Image, Card, Icon, Title, Body }, { text }) => (
    <Popup>
      <Group width={572} height={420}>
        <Image source="FBag_Vault_png" />
        <Image
          source="FBag_Briefcase_png"
          width={caseSize}
          height={caseSize}
          horizontalCenter={0}
          y={-14}
          touchEnabled={false}
        />
      </Group>
      <Title text={text('briefcase.motto')} size={38} textAlign="center" />
      <Card well>
        <Icon source="Item_9052_png" size={76} />
        <Body part="lblDesc" text={text(509063)} grow />
      </Card>
      <Card well>
        <Icon source="Item_9087_png" size={76} />
        <Body text={text('briefcase.inside')} grow />
      </Card>
      <Card well>
        <Icon source="Item_9904_png" size={76} />
        <Body text={text('briefcase.sources')} grow />
      </Card>
    </Popup>
  ),
);
