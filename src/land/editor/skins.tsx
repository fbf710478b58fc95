import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { skin } from '../../engine/skin/skin.ts';
import { aboveFoot } from '../../ui/skins/aboveFoot.ts';
import { colours, fill, inTheEvening, onPlate, outlined } from '../../ui/skins/look.ts';
import type { BlockCheckMark } from './BlockCheckMark.ts';
import type { BlockLayout } from './BlockLayout.ts';
import { BlockShopItemRenderer } from './BlockShopItemRenderer.ts';
import type { BuildingFactsCard } from './BuildingFactsCard.ts';
import { type BuildingShelf, BUILDING_CELL } from './BuildingShelf.ts';
import type { ShopEnvAddItem } from './ShopEnvAddItem.ts';

const ON_DARK = 0xbfe6f7;

export const BlockLayoutSkin = skin<BlockLayout>(
  (
    {
      Group,
      Row,
      Column,
      Space,
      Image,
      FrameImage,
      Body,
      Heading,
      ComButton,
      YTabBar,
      TabBar,
      BuildingFactsCard,
      BuildingShelf,
      ShopEnvAddItem,
    },
    { text },
  ) => (
    <Group touchEnabled>
      <Group part="grpTop" height={200} touchThrough>
        <Image part="imgHead" source="FSceneOper_Head_png" left={0} right={0} bottom={12} />
        <Image part="imgReturn" source="FSceneOper_Return_png" x={14} y={54} />
        <Group part="grpGuide" left={104} right={16} top={14} height={156}>
          <Image source="FSceneOper_Plate_png" {...fill} />
          <Image source="FSceneOper_Site_png" left={22} verticalCenter={0} />
          <Body
            part="lblGuide"
            size={26}
            bold
            textColor={colours.white}
            verticalAlign="middle"
            left={146}
            right={20}
            top={12}
            bottom={12}
          />
        </Group>
        <BuildingFactsCard part="card" left={104} right={16} top={14} visible={false} />
      </Group>

      <Column part="grpDock" gap={12} left={0} bottom={0} touchThrough>
        <Group height={104} touchThrough>
          <Row left={16} right={16} top={0} bottom={0} touchThrough>
            <Group part="grpEnvironment" visible={false}>
              <ShopEnvAddItem part="envItem" />
            </Group>
            <Row part="grpShop" gap={2} visible={false} />
            <Row part="grp_expand" grow gap={10} visible={false}>
              <Group>
                <Image source="FSceneOper_Plate_png" {...fill} />
                <Row gap={10} left={16} right={14} top={14} bottom={14}>
                  <Heading part="lblSizeNow" textColor={colours.white} />
                  <Image source="FSceneOper_Grow_png" />
                </Row>
              </Group>
              <Row part="grp_expandSize" gap={2} />
              <Space />
              <ComButton part="img_expandCf" currentState="Yellow" text={text('editor.expand')} />
            </Row>
            <Row part="grpSize" grow gap={16} horizontalAlign="right" visible={false} touchThrough>
              <Image part="imgCancel" source="FSceneOper_Cancel_png" />
              <Group width={104} height={104}>
                <Image part="imgConfirm" source="FSceneOper_Confirm_png" x={52} y={52} anchorX={52} anchorY={52} />
              </Group>
            </Row>
          </Row>
          <Row horizontalAlign="right" right={16} verticalCenter={0} touchThrough>
            <ComButton part="imgRemove" currentState="SRed" text={text('editor.removeAll')} visible={false} />
            <Group part="grpOneKey" width={200} height={70} visible={false}>
              <Image
                part="OneKeyEnvEff"
                source="FSceneOper_OneKeyGlow_png"
                x={-24}
                y={-24}
                alpha={0}
                touchEnabled={false}
              />
              <ComButton part="OneKeyEnv" currentState="MYellow" text={text(599910)} width={200} />
            </Group>
          </Row>
        </Group>
        <Group touchEnabled>
          <Image source="FSceneOper_Dock_png" {...fill} />
          <Column width={730} gap={0} horizontalCenter={0} top={12} bottom={aboveFoot(12)}>
            <YTabBar part="TabList" gap={4} height={64} paddingLeft={4} />
            {/* The tabs stay where they are, with the industries' row and without it. */}
            <Group height={2 * BUILDING_CELL.height + 68}>
              <FrameImage source="FCommon_Field_png" {...fill} />
              <Column gap={6} left={0} right={0} verticalCenter={1}>
                <TabBar part="tabIndustry" rowSkin={IndustryTab} gap={8} horizontalAlign="center" />
                <BuildingShelf part="shelf" />
              </Column>
            </Group>
          </Column>
        </Group>
      </Column>
    </Group>
  ),
);

const IndustryTab = skin<ListItemRenderer<string>>(({ Group, Image, Label }, { data }) => (
  <Group width={160} height={52}>
    <Image
      source="FCommon_Pill_png"
      tint={0xd9eef8}
      left={0}
      right={0}
      top={4}
      bottom={4}
      states={{ selected: { tint: 0x3aa0e8 } }}
    />
    <Label
      text={data((title) => title)}
      size={22}
      bold
      fit="shrink"
      textAlign="center"
      left={12}
      right={12}
      verticalCenter={0}
      states={{ selected: { textColor: colours.white } }}
    />
  </Group>
));

export const BuildingShelfSkin = skin<BuildingShelf>(({ Group, Scroller, List, Image, Body }, { text }) => (
  <Group width={730} height={2 * BUILDING_CELL.height}>
    <Scroller
      part="scroller"
      x={30}
      width={5 * BUILDING_CELL.width}
      height={2 * BUILDING_CELL.height}
      verticalPolicy="off"
    >
      <List part="list" layout="tile" rowCount={2} gap={0} rowClass={BlockShopItemRenderer} />
    </Scroller>
    <Body part="lblEmpty" text={text('editor.empty')} {...onPlate(40)} />
    <Image part="imgLeft" source="FSceneOper_Left_png" left={-10} verticalCenter={0} visible={false} />
    <Image part="imgRight" source="FSceneOper_Right_png" right={-10} verticalCenter={0} visible={false} />
  </Group>
));

export const BlockShopItemSkin = skin<BlockShopItemRenderer>(({ Group, Row, Image, Icon, Label, Tag }, { text }) => (
  <Group {...BUILDING_CELL}>
    <Group part="ContentGroup" x={3} y={3} width={BUILDING_CELL.width - 6} height={BUILDING_CELL.height - 6}>
      <Image source="FSceneOper_Cell_png" {...fill} states={{ selected: { source: 'FSceneOper_CellChosen_png' } }} />
      <Image part="imgIcon" width={82} height={93} horizontalCenter={0} top={-3} />
      <Label
        part="lblName"
        size={20}
        lineSpacing={0}
        bold
        fit="auto"
        textAlign="center"
        verticalAlign="middle"
        left={4}
        right={4}
        bottom={12}
        height={46}
      />
      <Image part="imgCompete" right={4} top={4} />
      <Tag
        part="grpDrawings"
        parts={{ label: 'lblDrawings' }}
        colour="blue"
        scaleX={0.82}
        scaleY={0.82}
        right={1}
        top={1}
      />
      <Tag
        part="grpAddTip"
        text={text(599912)}
        colour="green"
        scaleX={0.75}
        scaleY={0.75}
        horizontalCenter={0}
        top={66}
      />
      <Row part="grpLock" gap={2} horizontalCenter={0} top={60}>
        <Icon source="FSceneOper_Lock_png" size={24} />
        <Label part="lblLock" size={20} {...outlined} />
      </Row>
    </Group>
  </Group>
));

export const BlockCheckMarkSkin = skin<BlockCheckMark>(({ Group, Image, Label }) => {
  const letters = {
    textColor: colours.text,
    textAlign: 'center',
    fit: 'shrink',
    left: 8,
    right: 8,
    states: { down: { textColor: colours.onYellow }, disabled: { textColor: 0x5d7180 } },
  } as const;
  return (
    <Group width={120} height={76}>
      <Image part="imgBack" {...fill} states={{ down: { tint: 0xffc53d }, disabled: { tint: 0xb4c0c9 } }} />
      <Label part="lblText" size={24} bold top={8} {...letters} />
      <Label part="lblEnv" size={20} top={40} {...letters} />
    </Group>
  );
});

export const BuildingFactsCardSkin = skin<BuildingFactsCard>(
  ({ Group, Row, Column, Space, Image, Title, Small, Rich }) => {
    const line = { size: 22, textColor: 0x3fd4e3 };
    const value = { size: 22, textColor: colours.white, bold: true };
    return (
      <Column gap={8} touchThrough>
        <Group>
          <Image source="FSceneOper_Plate_png" {...fill} />
          <Column gap={4} left={22} right={20} top={14} bottom={14}>
            <Row gap={10} minHeight={46}>
              <Title part="InfoName" size={30} textColor={colours.white} />
              <Small part="InfoType" recolour={inTheEvening} />
              <Space />
              <Rich part="lblRich" size={24} bold textColor={ON_DARK} />
            </Row>
            <Image source="FCommon_Split1_png" height={2} alpha={0.3} left={0} right={0} />
            <Row gap={8} verticalAlign="top">
              <Column width={290} gap={0}>
                <Row gap={5} minHeight={42}>
                  <Rich part="lblTitle" {...line} />
                  <Rich part="lblInfo" {...value} />
                  <Image part="imgHelp" source="FSceneOper_Help_png" />
                </Row>
                <Row gap={5} minHeight={36}>
                  <Rich part="lblTitle3" {...line} />
                  <Rich part="lblInfo3" {...value} />
                </Row>
              </Column>
              <Column grow gap={0}>
                <Row gap={5} minHeight={42}>
                  <Rich part="lblTitle2" {...line} />
                  <Rich part="lblInf2" {...value} />
                </Row>
                <Row gap={5} minHeight={36}>
                  <Rich part="lblTitle4" {...line} />
                  <Rich part="lblInfo4" {...value} />
                </Row>
              </Column>
            </Row>
          </Column>
        </Group>
        <Group part="GroupConsumeHint" visible={false}>
          <Image source="FSceneOper_Tip_png" {...fill} />
          <Rich part="InfoConsumeHint" size={22} textColor={colours.onTip} left={22} right={22} top={16} bottom={16} />
        </Group>
      </Column>
    );
  },
);

export const ShopEnvAddItemSkin = skin<ShopEnvAddItem>(
  ({ Group, Row, Column, Image, Icon, Label, Small }, { text }) => (
    <Group height={100}>
      <Image source="FSceneOper_Plate_png" {...fill} />
      <Column gap={4} left={16} right={18} verticalCenter={0}>
        <Row gap={8}>
          <Icon source="FSceneOper_Leaf_png" size={32} />
          <Small text={text('editor.addition')} textColor={ON_DARK} />
          <Group width={80} height={34}>
            <Label
              part="lblAddition"
              text="0%"
              size={26}
              bold
              textColor={0x7ff0a6}
              y={17}
              anchorY={17}
              height={34}
              verticalAlign="middle"
            />
          </Group>
          <Image part="imgMax" source="FSceneOper_Max_png" visible={false} />
        </Row>
        <Row gap={8}>
          <Icon part="imgCost" size={32} />
          <Label part="lblCost" text="0" size={24} bold textColor={0xe4feff} minWidth={64} />
          <Row part="grpTraffic" gap={6}>
            <Icon source="FSceneOper_Traffic_png" size={32} />
            <Group width={64} height={34}>
              <Label
                part="lblTraffic"
                text="0"
                size={24}
                bold
                textColor={colours.white}
                y={17}
                anchorY={17}
                height={34}
                verticalAlign="middle"
              />
            </Group>
          </Row>
        </Row>
      </Column>
    </Group>
  ),
);
