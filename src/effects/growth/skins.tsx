/*
 * Describes how the staff growth celebrations look, as trees of named parts. A part name ties an
 * element to the field of the same name in the class given to skin, so the two have to be changed
 * together. Siblings further down are drawn over those above, which settles what covers what.
 * NameRibbon and SkillCard are shared between skins, and the scenes' own code moves the parts and
 * shows the hidden ones.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { cardWords, staffCard as StaffCard } from '../hire/cardPieces.tsx';
import { around, crestfallen, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import { Crowd, Scenery } from '../scenery.tsx';
import type { EffectStaffSkillTrans } from './EffectStaffSkillTrans.ts';
import type { EffectStaffStarUp } from './EffectStaffStarUp.ts';
import type { EffectStaffStarUpItem } from './EffectStaffStarUpItem.ts';
import type { SkillTrial } from './SkillTrial.ts';
import type { EffectStaffUpgrade } from './EffectStaffUpgrade.ts';

const hidden = { visible: false } as const;
/**
 * The point 130, 146 is also the middle of the halo and the seal in SkillCard, so the icon lies
 * centred on both.
 */
const skillIcon = around(130, 146, 220, 220);
/** What came of it, below the skill and above the heads of those who watch. */
const outcome = { ...around(MIDDLE, 924, 620, 120), size: 90 } as const;

/**
 * SkillCard draws it at 0.8, which makes it 576 wide, and its x of -158 plus half of that is 130,
 * the middle of the 260 wide card. Size 62 comes out near 50 there, against 44 at full scale.
 */
const NameRibbon = piece<{ size?: number }, { Lbl_Name: Label }>(({ size = 44 }, { Group, Image, Label }) => (
  <Group width={720} height={130}>
    <Image source="FStaffEffect_NameBg_png" {...fill} />
    <Label part="Lbl_Name" {...cardWords} {...around(360, 55, 500, 90)} size={size} strokeColor={0x9c2740} />
  </Group>
));

/** A skill's pictures on a seal that rises from `y`, and its name. */
const SkillCard = piece<{ y: number; children: Children }, { IconGroup: Group; haloGroup: Group; cardFace: Image }>(
  ({ y, children }, { Group, Image }) => (
    <Group part="IconGroup" {...around(MIDDLE, y, 260, 348)} {...hidden}>
      <Group part="haloGroup" {...around(130, 146, 260, 348)} scaleX={1.5} scaleY={1.5} />
      <Image part="cardFace" source="FSkillMedal_Seal_png" {...around(130, 146, 370, 370)} />
      {children}
      <Group x={-158} y={264} scaleX={0.8} scaleY={0.8}>
        <NameRibbon size={62} />
      </Group>
    </Group>
  ),
);

/**
 * The portrait reaches down to 545 + 275 = 820 and the line plate begins at 842 - 35 = 807, so the
 * plate, drawn later, covers its lower edge. Five slots of 122 make the 610 of StarGroup; in a
 * slot the image named 0 to 4 lies over a nameless one.
 */
export const EffectStaffStarUpSkin = skin<EffectStaffStarUp>(({ Group, Image, Label, YProgressBar }, { text }) => (
  <Group width={750}>
    <Scenery place="gala">
      <Crowd who="Fans" />
    </Scenery>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="EffGroup" {...around(MIDDLE, 400, 400, 400)} />
      {/* It ends behind the plate on which the bar runs. */}
      <Image part="portrait" {...around(MIDDLE, 545, 450, 550)} {...hidden} />
      <Image source="FUpgradeCard_Line_png" {...around(MIDDLE, 842, 474, 70)} />
      <Group part="TitleGroup" {...around(MIDDLE, 866, 600, 130)} {...hidden}>
        <Group part="haloGroup" {...fill} />
        <Image part="ResultBg" source="FUpgradeCard_Ribbon_png" {...around(300, 65, 600, 130)} />
        <Label
          part="ResultIcon"
          text={text('staff.result.noStar')}
          {...triumphant}
          size={52}
          {...around(300, 53, 440, 90)}
        />
      </Group>
      <Group part="StarGroup" {...around(MIDDLE, 738, 610, 122)} {...hidden}>
        {[0, 1, 2, 3, 4].map((slot) => (
          <Group width={122} height={122}>
            <Image {...around(61, 61, 118, 118)} />
            <Image name={String(slot)} {...around(61, 61, 118, 118)} />
          </Group>
        ))}
      </Group>
      <YProgressBar part="m_pProgressBar" x={175} y={830} />
    </Group>
  </Group>
));

/**
 * Typed with unknown because the parts do not depend on the result. ResultIcon and FailIcon share
 * one box, so just one may be shown at a time. EffGroup comes after SkillCard, so its sprites play
 * over the icon, while those in haloGroup stay behind the seal.
 */
export const EffectStaffSkillUpSkin = skin<SkillTrial<unknown>>(({ Group, Image, Label, YProgressBar }) => (
  <Group width={750}>
    <Scenery place="classroom">
      <Crowd who="Students" />
    </Scenery>
    <Group part="m_pMainGroup" {...scenePicture}>
      <SkillCard y={800}>
        <Image part="m_pIcon1" {...skillIcon} />
        <Label part="m_pLv" {...cardWords} size={52} stroke={7} {...around(42, 44, 70, 70)} {...hidden} />
      </SkillCard>
      <Group part="EffGroup" {...around(MIDDLE, 930, 400, 400)} />
      <YProgressBar part="m_pProgressBar" x={175} y={910} />
      <Label part="ResultIcon" {...triumphant} {...outcome} {...hidden} />
      <Label part="FailIcon" {...crestfallen} {...outcome} {...hidden} />
    </Group>
  </Group>
));

/**
 * Both icons share a box, so m_pIcon1 can take the place of m_pIcon. The card starts at 930, about
 * where headline stands at 924, and has to rise before the words are clear of it.
 */
export const EffectStaffSkillTransSkin = skin<EffectStaffSkillTrans>(({ Group, Image, Label }) => (
  <Group width={750}>
    <Scenery place="classroom">
      <Crowd who="Students" />
    </Scenery>
    <Group part="m_pMainGroup" {...scenePicture}>
      <SkillCard y={930}>
        <Image part="m_pIcon" {...skillIcon} />
        <Image part="m_pIcon1" {...skillIcon} {...hidden} />
      </SkillCard>
      <Label part="headline" {...triumphant} {...outcome} {...hidden} />
    </Group>
  </Group>
));

/**
 * The list is 923 high: three lines of 297 and the 32 of headroom in StaffResultList.
 * m_pSrcollGroup gets no height here, as placeCards sets it. Group_Ribbon lies over the list and
 * takes no touches itself, so that drags there can reach the scroller.
 */
export const EffectStaffUpgradeSkin = skin<EffectStaffUpgrade>(
  ({ Group, Image, Label, Scroll, ComButton }, { text }) => {
    // Leaves 40 free on either side of the 750; the two labels that spread it add their own y and
    // colour.
    const line = { ...outlined, size: 26, textAlign: 'center', fit: 'shrink', x: 40, width: 670 } as const;
    return (
      <Group width={750}>
        <Scenery place="welcome" />
        <Group part="m_pMainGroup" {...scenePicture}>
          <Label part="Lbl_Title" {...triumphant} size={54} {...around(MIDDLE, 90, 600, 90)} />
          <Group part="Group_Halo" {...point(MIDDLE, 615)} />
          {/* Three whole lines. */}
          <Scroll part="m_pScroll" x={0} y={124} width={750} height={923}>
            <Group part="m_pSrcollGroup" width={750} />
          </Scroll>
          <Image part="more" source="FCommon_MenuTailDown_png" {...around(MIDDLE, 1072, 64, 44)} {...hidden} />
          <Group part="Group_Ribbon" {...around(MIDDLE, 870, 720, 130)} touchEnabled={false} {...hidden}>
            <NameRibbon />
            <Label part="Lbl_Level" {...triumphant} {...around(360, 172, 560, 80)} size={50} />
          </Group>
          <Label part="label_percent" {...line} y={1104} textColor={colours.title} />
          <Label
            part="label_tip"
            {...line}
            y={1144}
            textColor={0xff9aa8}
            text={text('staff.result.wages')}
            {...hidden}
          />
          <ComButton
            part="m_pSureBtn"
            currentState="Yellow"
            text={text(720251)}
            horizontalCenter={0}
            y={1200}
            {...hidden}
          />
        </Group>
      </Group>
    );
  },
);

/**
 * The size has to match the spacing in StaffResultList: a pitch of 230 by 297 less the gap of 20
 * by 16 gives 210 by 281.
 */
export const EffectStaffStarUpItemSkin = skin<EffectStaffStarUpItem>(({ Group }) => (
  <Group width={210} height={281}>
    <StaffCard markAt={[168, 42]} markSize={68} />
  </Group>
));
