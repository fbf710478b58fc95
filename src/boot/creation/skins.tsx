import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { TextInput as Input } from '../../engine/kit/TextInput.ts';
import { comButton } from '../../ui/controls/buttonSkins.tsx';
import type { RoleCreate } from './RoleCreate.ts';
import type { RoleCreateItem } from './RoleCreateItem.ts';
import type { SecretaryCreateView } from './SecretaryCreateView.ts';

/** On the longest phones the body is cut on both sides: whatever must be seen is no wider. */
const SEEN = 560;
/** The desk reaches past the body, up to the edges of a tablet. */
const BESIDE = -200;

const title = { size: 36, bold: true, textColor: colours.white } as const;
const hint = { size: 23, textColor: 0xd9eef8 } as const;
const resume = { size: 25, textColor: colours.text, left: 0, right: 0 } as const;
const plate = { size: 32, bold: true, textColor: colours.white, horizontalCenter: 0, verticalCenter: -1 } as const;
const line = { size: 24, textColor: colours.text, left: 0, right: 0, textAlign: 'center' } as const;

const arrow = { width: 72, height: 72, anchorX: 36, anchorY: 36, y: 560, touchEnabled: true } as const;

const SureButton = comButton({ '': [330, 92, 36], M: [330, 92, 36], S: [330, 92, 36] });

export const RoleCreateItemSkin = skin<RoleCreateItem>(({ Group, Image }) => (
  <Group width={450} height={610} anchorX={225} anchorY={610} touchThrough>
    <Image part="ImgIcon" x={45} y={10} width={360} height={440} />
  </Group>
));

const NameSkin = skin<Input>(({ Group, Image, Label }) => (
  <Group width={440} height={76}>
    <Image source="FCommon_Input_png" {...fill} />
    <Label
      part="promptDisplay"
      size={32}
      textColor={colours.prompt}
      left={22}
      right={22}
      verticalCenter={0}
      fit="shrink"
    />
    <Label
      part="textDisplay"
      size={32}
      bold
      textColor={colours.text}
      left={22}
      right={22}
      verticalCenter={0}
      fit="cut"
    />
  </Group>
));

export const Role_RoleCreate = skin<RoleCreate>((tags, { text }) => {
  const { Group, Image, Label, Box, ComButton, TextInput, RoleCreateItem } = tags;
  return (
    <Group width={750} height={1334} touchEnabled>
      <Box color={0xbfe3f5} {...fill} />
      <Image part="RoleCreateBg" source="FLogin_RoleCreateBg_jpg" horizontalCenter={0} verticalCenter={0} />
      <Group part="Group_Main" width={750} height={1334} horizontalCenter={0} touchThrough>
        <Group
          part="Group_RoleShow"
          width={750}
          height={880}
          children={[
            // Takes the swipes beside the people, up to the edges of the screen.
            <Group x={-300} y={-100} width={1350} height={1000} />,
            ...[1, 2, 3, 4, 5, 6].map((role) => <RoleCreateItem name={`role${role}`} roleId={role} pos={7 - role} />),
          ]}
        />
        <Group part="Group_Title" horizontalCenter={0} touchThrough>
          <Image source="FRoleCreate_Title_png" left={-40} right={-40} top={-18} bottom={-22} />
          <Group layout="column" gap={2} horizontalAlign="center" touchThrough>
            <Label text={text('createRole')} {...title} />
            <Label text={text('createRoleHint')} {...hint} />
          </Group>
        </Group>
        <Group left={BESIDE} right={BESIDE} y={862} height={700}>
          <Image source="FRoleCreate_Desk_png" {...fill} />
        </Group>
        <Image source="FRoleCreate_Paper_png" horizontalCenter={0} width={596} y={886} height={206} />
        <Image source="FRoleCreate_Plate_png" horizontalCenter={0} y={838} />
        <Image source="FRoleCreate_Cup_png" x={92} y={814} />
        <Image source="FRoleCreate_Plant_png" x={588} y={762} />
        <Group horizontalCenter={0} y={838} height={74} touchThrough>
          <Label part="Lbl_Name" {...plate} />
        </Group>
        <Group part="Group_RoleInfo" width={SEEN} horizontalCenter={0} y={914} height={180} touchThrough>
          <Group layout="column" gap={8} left={0} right={0} verticalCenter={0} touchThrough>
            <Label part="Lbl_Name1" {...line} />
            <Label part="Lbl_Name2" {...line} bold />
            <Label part="Lbl_Name3" {...line} size={22} textColor={colours.quiet} />
          </Group>
        </Group>
        <Group part="Group_Input" horizontalCenter={0} y={1108} layout="row" gap={14} touchThrough>
          <TextInput part="input_Name" skin={NameSkin} />
          <Image part="img_Rand" source="FRoleCreate_Dice_png" width={76} height={76} touchEnabled />
        </Group>
        <ComButton part="Btn_Sure" skin={SureButton} currentState="Yellow" horizontalCenter={0} y={1204} />
      </Group>
    </Group>
  );
});

export const SecretaryCreateViewSkin = skin<SecretaryCreateView>((tags, { text }) => {
  const { Group, Image, Label, Box, ComButton } = tags;
  return (
    <Group width={750} height={1334} touchEnabled>
      <Box color={0x4cb9b4} {...fill} />
      <Image part="SecretaryCreateBg" source="FSecretaryCreate_bg_jpg" horizontalCenter={0} verticalCenter={0} />
      <Group part="Group_content" width={750} height={1334} horizontalCenter={0} touchThrough>
        <Group part="Group_RoleBody" width={750} height={880} touchThrough>
          <Image part="img_Show2" width={540} height={660} horizontalCenter={0} y={222} />
        </Group>
        <Group part="Group_Title" horizontalCenter={0} touchThrough>
          <Image source="FRoleCreate_Title_png" left={-40} right={-40} top={-18} bottom={-22} />
          <Group layout="column" gap={2} horizontalAlign="center" touchThrough>
            <Label text={text('createSecretary')} {...title} />
            <Label text={text('creationHint')} {...hint} />
          </Group>
        </Group>
        <Image part="img_LeftBtn" source="FSecretaryCreate_Arrow_png" {...arrow} x={122} />
        <Image part="img_RightBtn" source="FSecretaryCreate_Arrow_png" {...arrow} x={628} rotation={180} />
        <Group left={BESIDE} right={BESIDE} y={862} height={700}>
          <Image source="FRoleCreate_Desk_png" {...fill} />
        </Group>
        <Image source="FRoleCreate_Paper_png" horizontalCenter={0} width={596} y={886} height={244} />
        <Image source="FRoleCreate_Cup_png" x={588} y={816} />
        <Group part="PersonalResume" width={SEEN} horizontalCenter={0} y={886} height={236} touchThrough>
          <Group layout="column" gap={10} left={16} right={16} verticalCenter={0} touchThrough>
            <Label part="Lbl_name0" {...resume} size={30} bold />
            <Label part="Lbl_name1" {...resume} />
            <Label part="Lbl_name2" {...resume} />
            <Label part="Lbl_Experience" {...resume} textColor={0x635b5c} />
          </Group>
        </Group>
        <Group part="Group_selecteState" layout="row" gap={14} horizontalCenter={0} y={1150} touchThrough />
        <ComButton part="btn_Sure" skin={SureButton} currentState="Yellow" horizontalCenter={0} y={1204} />
      </Group>
    </Group>
  );
});
