/*
 * Lays out three company scenes: the rise of a level, the opening of a function and the start of a
 * chapter. Each part name ties an element to the field of the same name in the effect class given
 * as the type, so the two must be renamed together. The layouts fix places and starting states,
 * and the effect classes bring the parts into view. Later siblings are drawn over earlier ones, so
 * the order of the elements matters as much as their coordinates.
 */
import { EffAwardIcon } from '../../anim/widgets/EffAwardIcon.ts';
import { skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { badgePlace, RibbonStage } from '../badge/skins.tsx';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffectChapterAnimation } from './EffectChapterAnimation.ts';
import { DIGIT_WIDTH, type EffectCompanyUpgrade } from './EffectCompanyUpgrade.ts';
import type { EffectFunctionUnLock } from './EffectFunctionUnLock.ts';

/**
 * Whoever shows such a part must set visible to true, since raising alpha alone leaves it out of
 * the picture.
 */
const hidden = { visible: false } as const;
/** The scene begins with it, and waits for its picture. */
const unseen = { alpha: 0 } as const;
/**
 * The keys written after the spread win over the same keys in outlined.
 */
const centred = { ...outlined, textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;
/**
 * Lights, wings, feathers, emblem and digits take their height from this number and move together
 * with it. The ribbon at 570 and everything below it have heights of their own and stay behind.
 */
const EMBLEM = 370;

/**
 * The three digit images have no part names, so they are reached as children of
 * m_pCompanyLevelGroup. The gap of -22 makes neighbouring digits overlap by 22, which takes up the
 * empty edges of their pictures. The two title groups share one place, one starting transparent
 * and the other not visible. On the plate, 720 wide, the scroller takes 600 from x 60, which
 * leaves 60 on either side for the arrows.
 */
export const EffectCompanyUpgradeSkin = skin<EffectCompanyUpgrade>(
  ({ Group, Image, Label, Scroller, List, Actions, ComButton }, { text }) => {
    // The pivots mirror each other 20 in from the inner edge: 230 of 250 for the left wing, 20 of
    // 250 for the right. The wings therefore turn or grow from the emblem outwards. Changing the
    // width means changing the left wing's anchorX too.
    const wing = { y: EMBLEM + 70, width: 250, height: 240, anchorY: 200, ...unseen };
    return (
      <Group>
        <Scenery place="city" touchEnabled />
        <Group part="m_pMainGroup" {...scenePicture}>
          <Group part="grpLights" {...point(MIDDLE, EMBLEM)} />
          <Image part="m_pWingLeft" source="FCompanyEffect_WingLeft_png" x={MIDDLE - 130} anchorX={230} {...wing} />
          <Image part="m_pWingRight" source="FCompanyEffect_WingRight_png" x={MIDDLE + 130} anchorX={20} {...wing} />
          <Group part="grpFeatherLeft" {...point(MIDDLE - 250, EMBLEM + 80)} />
          <Group part="grpFeatherRight" {...point(MIDDLE + 250, EMBLEM + 80)} />
          <Image
            part="m_pTitleBg"
            source="FCompanyEffect_Emblem_png"
            {...around(MIDDLE, EMBLEM - 20, 360, 400)}
            {...unseen}
          />
          <Group
            part="m_pCompanyLevelGroup"
            layout="row"
            snug
            gap={-22}
            horizontalAlign="center"
            {...around(MIDDLE, EMBLEM, 3 * DIGIT_WIDTH, 170)}
            {...unseen}
          >
            {[0, 1, 2].map(() => (
              <Image width={DIGIT_WIDTH} height={170} />
            ))}
          </Group>
          <Group part="m_pTitleImg" {...around(MIDDLE, 570, 600, 130)} {...unseen}>
            <Image source="FUpgradeCard_Ribbon_png" {...fill} />
            <Label text={text('company.risen')} {...around(300, 52, 440, 90)} {...triumphant} size={56} />
          </Group>
          <Group part="m_pTitleImg0" {...around(MIDDLE, 570, 600, 130)} {...hidden}>
            <Image source="FUpgradeCard_Ribbon_png" {...fill} />
          </Group>
          <Group part="m_pItemsBgGroup" {...around(MIDDLE, 810, 720, 300)} {...hidden}>
            <Image source="FCompanyEffect_Plate_png" {...fill} />
            <Scroller part="m_pAwardScroller" width={600} height={264} x={60} y={18} verticalPolicy="off">
              <List part="m_pAwardList" layout="row" gap={0} virtual={false} rowClass={EffAwardIcon} />
            </Scroller>
            <Image part="m_pPreArrow" source="FDepartment_Previous_png" x={4} y={120} touchEnabled {...hidden} />
            <Image part="m_pNextArrow" source="FDepartment_Next_png" x={656} y={120} touchEnabled {...hidden} />
          </Group>
          <Group part="m_pGroupRank" {...around(MIDDLE, 1024, 560, 80)} {...hidden}>
            <Image part="m_pRankBg" source="FCompanyEffect_Plate_png" {...around(280, 40, 560, 80)} />
            <Label
              part="m_pRankLbl"
              text={text('company.outranked')}
              {...around(190, 40, 330, 60)}
              {...centred}
              size={26}
            />
            <Label part="m_pRankCount" {...around(420, 40, 120, 64)} {...triumphant} size={44} stroke={4} />
            <Image part="m_pRankArrow" source="FCompanyEffect_Rise_png" {...around(508, 40, 44, 48)} />
          </Group>
          <Actions x={0} y={1110} width={750}>
            <ComButton part="btn_share" currentState="Blue" text={text(729004)} {...hidden} />
            <ComButton part="btn_close" currentState="Yellow" text={text(310)} width={280} {...hidden} />
          </Actions>
        </Group>
      </Group>
    );
  },
);

/**
 * The children are placed about the group's own origin, so the badge scales and moves as one. The
 * icon reaches from -220 to 100 and the label starts at 105, just clear of it.
 */
export const EffectFunctionUnLockSkin = skin<EffectFunctionUnLock>(({ Group, Image, Label }) => (
  <Group>
    <RibbonStage place="city">
      <Group part="noticeGroup" {...badgePlace}>
        <Group part="noticeEffect" {...point(0, 0)} />
        <Image part="noticeIcon" {...around(0, -60, 320, 320)} />
        <Label part="labelDisplay" {...around(0, 130, 360, 50)} {...centred} size={34} stroke={5} />
      </Group>
    </RibbonStage>
  </Group>
));

/**
 * The black box lies under everything and takes the touches, even while the background is not yet
 * visible. ContentLabel is the one label that starts visible, but it has no text until the class
 * gives it some. It grows downwards from 1050 and Tips begins at 1240; at 31 + 14 = 45 a line,
 * about four lines fit between them.
 */
export const ChapterAnimationSkin = skin<EffectChapterAnimation>(({ Group, Box, Image, Label }, { text }) => (
  <Group>
    <Group part="m_pMainGroup" {...fill}>
      <Box color={0x000000} {...fill} touchEnabled />
      <Image part="ChapterBG" {...scenePicture} {...hidden} />
      <Group part="InfoGroup" {...scenePicture}>
        <Image part="RibbonImg" source="FUpgradeCard_Ribbon_png" {...around(MIDDLE, 220, 600, 130)} {...hidden} />
        <Label part="ChapterTitle" {...around(MIDDLE, 207, 440, 90)} {...triumphant} size={54} {...hidden} />
        <Group part="ChapterNameGroup" {...around(MIDDLE, 350, 640, 90)} {...hidden}>
          <Label part="ChapterName" {...fill} {...centred} size={62} stroke={7} />
        </Group>
        <Label
          part="ContentLabel"
          {...outlined}
          x={75}
          y={1050}
          width={600}
          size={31}
          lineSpacing={14}
          textColor={0xffffff}
        />
        <Label
          part="Tips"
          text={text('company.chapter.tap')}
          {...around(MIDDLE, 1260, 600, 40)}
          size={24}
          textColor={0xffe9a0}
          textAlign="center"
          {...hidden}
        />
      </Group>
    </Group>
  </Group>
));
