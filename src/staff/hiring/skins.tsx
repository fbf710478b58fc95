import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { StaffHireItem } from './StaffHireItem.ts';
import type { StaffHireList } from './StaffHireList.ts';

const onPack = { ...outlined, left: 12, right: 12, textAlign: 'center' } as const;

export const StaffHireListSkin = skin<StaffHireList>(({ Page, Banner, Body, Meter, ListBox }, { text }) => (
  <Page>
    <Banner scene="Town" presenter="Manager" picture="FStaff_Wanted_png" pictureSize={80}>
      <Body part="Lbl_Intro" />
      <Meter bare part="m_pCount" caption={text('staff.count')} colour="blue" />
    </Banner>
    <ListBox
      part="m_pList"
      rowClass={StaffHireItem}
      tiles={3}
      empty={text('staff.hire.none')}
      emptyPicture="FCat_Chair_png"
    />
  </Page>
));

/** A sealed pack of people: how many come out, and how good they may be. */
export const StaffHireItemSkin = skin<StaffHireItem>(({ Group, Image, Label, Rich, ComButton }, { text }) => (
  <Group width={212} height={640}>
    <Group part="ContentGroup" {...fill}>
      <Image part="Img_Pack" {...fill} />
      <Label part="Lbl_Name" size={27} {...onPack} stroke={4} y={36} height={66} verticalAlign="middle" fit="shrink" />
      <Label part="Lbl_Number" size={70} {...onPack} stroke={8} textColor={0xffe27a} y={312} />
      <Image source="FCommon_ListItemBg_png" left={12} right={12} y={400} height={118} alpha={0.94} />
      <Rich part="Lbl_Odds" size={21} bold left={18} right={18} y={411} textAlign="center" lineSpacing={8} />
      <Label part="Lbl_Brings" size={20} {...onPack} y={522} />
      <ComButton
        part="Btn_Hire"
        text={text('staff.hire.button')}
        left={6}
        right={6}
        bottom={14}
        touchEnabled={false}
        touchChildren={false}
      />
    </Group>
  </Group>
));
