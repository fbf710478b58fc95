import { skin } from '../../engine/skin/skin.ts';
import type { CCProgressBar } from './CCProgressBar.ts';
import type { CoinProgress } from './CoinProgress.ts';
import type { LProgressBar } from './LProgressBar.ts';
import type { MLProgressBar } from './MLProgressBar.ts';
import type { ProgressTip } from './ProgressTip.ts';
import type { SelectProgress, TippedSlider } from './SelectProgress.ts';
import type { YProgressBar } from './YProgressBar.ts';
import type { YSilder } from './YSilder.ts';
import { colours, fill, onBar, outlined } from '../skins/look.ts';

export const CCProgressBarSkin = skin<CCProgressBar>(({ Group, Image, Label }) => (
  <Group width={300} height={26} states={{ bar2: { height: 18 } }}>
    <Image source="FCommon_ProgressDark_png" {...fill} />
    <Image
      part="thumb1"
      source="FCommon_Progress1Yellow_png"
      x={3}
      verticalCenter={0}
      states={{ bar2: { source: 'FCommon_Progress2Yellow_png' } }}
    />
    <Label part="labelDisplay" {...onBar} {...outlined} />
  </Group>
));

export const LProgressBarSkin = skin<LProgressBar>(({ Group, Image, Label }) => (
  <Group width={300} height={20}>
    <Image source="FCommon_ProgressTrack_png" {...fill} />
    <Image part="thumb" source="FCommon_Progress1Yellow_png" top={0} bottom={0} />
    <Label part="label" {...onBar} />
  </Group>
));

/** The second fill lies below the first: it shows where it reaches further. */
export const MLProgressBarSkin = skin<MLProgressBar>(({ Group, Image, Label }) => (
  <Group width={300} height={20}>
    <Image source="FCommon_ProgressTrack_png" {...fill} />
    <Image part="thumb2" source="FCommon_Progress1Blue_png" top={0} bottom={0} />
    <Image part="thumb" source="FCommon_Progress1Yellow_png" top={0} bottom={0} />
    <Label part="label" {...onBar} />
  </Group>
));

export const YProgressBarSkin = skin<YProgressBar>(({ Group, Image, Label }) => (
  <Group width={400} height={25} states={{ EffectBar: { width: 160 } }}>
    <Image source="FCommon_Progress7Track_png" {...fill} />
    <Image part="img_ThumbPre" source="FCommon_Progress7Yellow_png" top={0} bottom={0} alpha={0.45} />
    <Image part="img_Thumb" source="FCommon_Progress7Green_png" top={0} bottom={0} />
    <Image part="img_ThumbMask" source="FCommon_ProgressShine_png" top={0} bottom={0} />
    <Label part="lb_Value" {...onBar} size={20} />
    <Label part="lb_Text" {...onBar} size={20} />
  </Group>
));

/** The first three states leave room around the text, the others lie close. The first has a bar below the text. */
export const ProgressTipSkin = skin<ProgressTip>(({ Group, Image, Label, LProgressBar }) => {
  const close = { top: 0, bottom: 17 };
  const closeText = { top: 4, bottom: 21 };
  const each = <T,>(values: T) => ({ st4: values, st5: values, st6: values });
  return (
    <Group width={120} height={100} touchEnabled={false} touchChildren={false}>
      <Image source="FCommon_Tip_png" left={0} right={0} top={4} bottom={17} states={each(close)} />
      <Image part="m_pArrow" source="FCommon_TipArrow_png" horizontalCenter={0} bottom={0} />
      <Group
        part="m_pTextGroup"
        left={8}
        right={8}
        top={10}
        bottom={23}
        states={{ st1: { bottom: 50 }, ...each(closeText) }}
      >
        <Label
          part="m_pRichLbl"
          width={420}
          size={24}
          bold
          textColor={colours.text}
          horizontalCenter={0}
          verticalCenter={0}
          textAlign="center"
        />
      </Group>
      <LProgressBar
        part="m_pProgress"
        left={20}
        right={20}
        bottom={34}
        visible={false}
        states={{ st1: { visible: true } }}
      />
    </Group>
  );
});

export const TippedSliderSkin = skin<TippedSlider>(({ Group, Image, ProgressTip }) => (
  <Group width={420} height={64}>
    <Image part="trackbg" source="FCommon_SliderTrack_png" left={0} right={0} verticalCenter={0} />
    <Image part="trackHighlight" source="FCommon_SliderFill_png" x={0} verticalCenter={0} />
    <Image part="thumb" source="FCommon_SliderThumb_png" verticalCenter={0} />
    <ProgressTip part="m_pProgressTip" currentState="st4" horizontalCenter={0} bottom={54} />
  </Group>
));

export const SelectProgressSkin = skin<SelectProgress>(({ Group, Image, TippedSlider }) => {
  const step = (
    back: 'img_subBg' | 'img_addBg',
    button: 'img_subBtn' | 'img_addBtn',
    source: string,
    side: { left: number } | { right: number },
  ) => (
    <Group width={64} height={64} {...side} touchThrough>
      <Image part={back} source="FCommon_StepBg_png" />
      <Image part={button} source={source} width={60} height={60} horizontalCenter={0} verticalCenter={0} />
    </Group>
  );
  return (
    <Group width={580} height={64}>
      <TippedSlider part="hs_sliderBar" left={80} right={80} top={0} bottom={0} />
      {step('img_subBg', 'img_subBtn', 'FCommon_Minus_png', { left: 0 })}
      {step('img_addBg', 'img_addBtn', 'FCommon_Plus_png', { right: 0 })}
    </Group>
  );
});

/** The tip reaches into the widget: the choices stand below it. */
export const CoinProgressSkin = skin<CoinProgress>(({ Group, Image, Label }) => (
  <Group width={560} height={122}>
    <Image source="FCommon_SliderTrack_png" left={20} right={20} y={38} />
    <Group part="Group_Radio" left={0} right={0} top={22} bottom={0} />
    <Label part="lb_ProgDesc" size={22} horizontalCenter={0} bottom={-8} visible={false} />
  </Group>
));

/** The knob is wider than it counts, so that the filled part ends below it. */
export const YSilderSkin = skin<YSilder>(({ Group, Image }) => (
  <Group width={400} height={60}>
    <Group part="Group_Main" {...fill}>
      <Image source="FCommon_SliderTrack_png" left={0} right={0} verticalCenter={0} />
      <Image part="trackHighlight" source="FCommon_SliderFill_png" left={0} verticalCenter={0} />
      <Group part="thumb" width={40} height={48} verticalCenter={0}>
        <Image source="FCommon_SliderThumb_png" x={-4} />
      </Group>
    </Group>
  </Group>
));
