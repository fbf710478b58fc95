import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { StaffResult, StaffResultCard } from '../growth/StaffResultCard.ts';
import { around } from '../sceneLook.ts';

interface CardProps {
  /** Where the marks of success and failure are stamped. */
  markAt: readonly [x: number, y: number];
  markSize: number;
  children?: Children;
}

export const nightBlue = 0x0b2238;
export const cardWords = { ...outlined, textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;

/** The face of a staff card. */
export const staffCard = piece<CardProps, StaffResultCard<StaffResult>>(
  ({ markAt, markSize, children }, { Group, Image, Label, Star, CardLight }) => {
    const mark = around(...markAt, markSize, markSize);
    return (
      <Group part="Group_Main" width={210} height={281}>
        <Group part="face" {...fill}>
          <Image part="Img_SavvyBg" {...fill} />
          <Group part="Group_Halo" x={55} y={50} />
          <Image part="Img_Icon" x={8.5} y={14} />
          <Image source="FStaffEffect_CardFoot_png" x={5} y={212} />
          <Label part="Lbl_Name" {...cardWords} {...around(105, 254, 190, 34)} size={24} stroke={0} />
          <Star part="m_pStar" {...around(105, 218, 235, 44)} scaleX={0.6} scaleY={0.6} />
          <Image
            part="savvyPlate"
            source="FCommon_Pill_png"
            tint={nightBlue}
            {...around(105, 184, 0, 34)}
            visible={false}
          />
          <Label
            part="Lbl_Savvy"
            {...cardWords}
            {...around(105, 184, 340, 70)}
            size={52}
            stroke={8}
            strokeColor={nightBlue}
            recolour={inTheEvening}
            scaleX={0.52}
            scaleY={0.52}
          />
          {/* Drawn at twice its size, since a lone card is a large one. */}
          <Group part="Group_Lv" x={10} y={10} width={92} height={68} scaleX={0.5} scaleY={0.5}>
            <Image source="FCommon_Pill_png" tint={colours.frame} width={46} height={34} scaleX={2} scaleY={2} />
            <Label part="Lbl_LvNum" {...cardWords} {...around(46, 34, 92, 68)} size={44} stroke={0} />
          </Group>
        </Group>
        <CardLight part="Img_SaoGuang" source="FStaffEffect_SaoGuang_png" visible={false} />
        <Group part="group_Effect" {...mark} />
        <Group part="group_Success" {...mark} visible={false}>
          <Image source="FStaffTrain_Success_png" {...fill} />
        </Group>
        <Image part="img_fail" source="FStaffTrain_Failure_png" {...mark} visible={false} />
        {children}
      </Group>
    );
  },
);
