/*
 * Lays out the square's page and the card of a single cup in its strip. Each part name is the
 * field through which the class given to skin reaches that element, so renaming one means renaming
 * the other.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { SquareCupItem } from './SquareCupItem.ts';
import type { SquareView } from './SquareView.ts';

/**
 * The rays, the description and the details start invisible, and SquareView turns them on: the
 * details with the first offer, the rays when the cup can be claimed, the description at a tap.
 * The rays stand before the cup so that they are drawn behind it. Award and countdown share a row,
 * as the view shows just one of them at a time.
 */
export const SquareViewSkin = skin<SquareView>(
  (
    {
      Page,
      Group,
      Image,
      Icon,
      Column,
      Row,
      Card,
      CardStrip,
      Title,
      Heading,
      Body,
      Rich,
      Countdown,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page height={940}>
      <Group height={360}>
        <Image source="FSquareScene_Plaza_png" {...fill} />
        <Image part="img_rays" source="FSquareScene_Rays_png" x={10} y={60} visible={false} />
        <Image part="img_cup" x={50} y={84} width={200} height={200} />
        <Card column left={296} right={16} verticalCenter={16}>
          <Title part="lbl_name" />
          <Body part="up_label" size={22} />
        </Card>
        <Card part="DescInfo" look="gold" left={120} right={16} bottom={8} visible={false}>
          <Body part="ContentLabel" grow />
        </Card>
      </Group>
      <CardStrip part="strip" parts={{ list: 'list_Card' }} height={218} leftArrowFrom={20} />
      <Column part="details" grow gap={10} visible={false}>
        <Card grow>
          <Rich part="rich_label" size={25} bold lineSpacing={8} grow />
          <Image part="img_desc" source="FSquareScene_Ask_png" width={60} height={60} />
          <Heading part="m_pUpgradeCondition" size={30} />
        </Card>
        <Card look="gold" height={96}>
          <Heading part="lbl_award" size={32} textColor={colours.heading} grow />
          <Row>
            <Rich part="AwardRoot" size={50} bold textColor={colours.gold} textAlign="right" width={330} />
            <Countdown part="cooldown" size={44} />
          </Row>
        </Card>
        <Actions paddingTop={0}>
          <ComButton part="AcceptBtn" currentState="Yellow" text={text(721019)} />
        </Actions>
      </Column>
    </Page>
  ),
);

/**
 * The tag and the small text both sit at the bottom centre of the card, so they would overlap if
 * shown together. The chosen frame comes last and is thus drawn over the rest.
 */
export const SquareCupIconSkin = skin<SquareCupItem>(({ Group, Image, Heading, Small, Tag }) => (
  <Group width={212} height={218}>
    <Group part="ContentGroup" {...fill}>
      <Image part="Bg" {...fill} />
      <Image part="Icon" width={124} height={124} horizontalCenter={0} y={7} />
      <Heading part="CupName" size={27} left={10} right={10} y={136} textAlign="center" fit="shrink" />
      <Tag part="AcceptGroup" parts={{ label: 'AcceptLabel' }} horizontalCenter={0} bottom={12} />
      <Small part="CupEnable" textColor={colours.title} left={10} right={10} bottom={18} textAlign="center" />
      <Image part="ItemBg" source="FSquare_Chosen_png" {...fill} />
    </Group>
  </Group>
));
