/*
 * Lays out the page of controls, with the plain buttons made from a table of state names.
 * `ControlsView` finds single controls by their `part` and those in groups by their order, so
 * moving a child within a group changes what it shows. The labels for rich texts are left empty
 * here, and their position, width and size are all that the skin gives them.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { ControlsView } from './ControlsView.ts';
import { popupFrame } from '../skins/look.ts';

/**
 * Each inner list is one row of buttons. A name is used as the state here and as the caption in
 * the view, so a new button needs only a new name. The rows start at y 106 and the next controls
 * stand at y 376, so further rows must fit into those 270 pixels.
 */
const rows = [
  ['SBlue', 'SYellow', 'SRed', 'SGreen'],
  ['MBlue', 'MYellow', 'MRed'],
  ['Blue', 'Yellow'],
];

/**
 * Three groups are read by position: `uButtons` must stay rows of buttons, `uStars` needs its
 * three stars, and the second tag in `uTags` is the one that gets sort directions.
 */
export const ControlsViewSkin = skin<ControlsView>(
  ({
    Group,
    Image,
    Label,
    ComButton,
    CheckBox,
    Star,
    PagePoint,
    ExpenseProgressBar,
    FilterCom,
    TalkBubble,
    TipsView,
    SelectTag,
    PopUpComponent,
  }) => (
    <Group width={700} height={1160}>
      <Image {...popupFrame} />
      <Group part="uButtons" layout="column" gap={8} x={36} y={106}>
        {rows.map((states) => (
          <Group layout="row" gap={12}>
            {states.map((state) => (
              <ComButton currentState={state} />
            ))}
          </Group>
        ))}
      </Group>
      <ComButton part="uGray" x={36} y={376} currentState="MBlue" alan={720251} />
      <ComButton part="uLight" x={250} y={376} currentState="MYellow" alan={720252} />
      <CheckBox part="uTick" x={460} y={382} />
      <CheckBox x={530} y={382} />
      <Group part="uStars" layout="row" gap={10} x={36} y={470}>
        <Star scaleX={0.8} scaleY={0.8} />
        <Star scaleX={0.8} scaleY={0.8} />
        <Star scaleX={0.8} scaleY={0.8} />
      </Group>
      <PagePoint part="uDots" x={36} y={530} />
      <ExpenseProgressBar part="uExpense" x={220} y={526} width={400} />
      <TalkBubble part="uBubble" x={36} y={580} />
      <TipsView part="uTips" x={420} y={590} />
      <Label part="uRich" x={36} y={730} width={620} size={24} />
      <Label part="uLinks" x={36} y={810} width={620} size={24} />
      <Label part="uShort" x={36} y={890} width={500} size={24} />
      <Label part="uTapMe" x={560} y={890} size={24} textColor={0x3aa0e8} underline text="领导力？" />
      <FilterCom x={36} y={940} />
      <Group part="uTags" x={230} y={940}>
        <SelectTag />
        <SelectTag x={190} direction="Up" style="Style2" />
      </Group>
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);
