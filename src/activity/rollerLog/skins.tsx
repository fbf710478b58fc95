/*
 * Lays out the log's popup and a row of its list. Each `part` carries the name of a field that the
 * panel or row class declares, so the two must be renamed together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { LuckyRollerLog } from './LuckyRollerLog.ts';
import type { LuckyRollerLogItem } from './LuckyRollerLogItem.ts';

/**
 * `imgScene` starts hidden, so a plain log shows the banner alone.
 */
export const LuckyRollerLogSkin = skin<LuckyRollerLog>(
  ({ Popup, Image, Banner, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Popup height={1010}>
      <Image part="imgScene" width={572} height={287} visible={false} />
      <Banner part="grpWinners" scene="Stage" presenter="Champion" picture="FWheels_Winner_png" pictureSize={96}>
        <Heading text={text('rollerLog.intro')} />
      </Banner>
      <ListBox
        part="list"
        parts={{ line: 'NoRewardTips' }}
        empty={text('rollerLog.empty')}
        emptyPicture="FCat_Cup_png"
      />
      <Actions>
        <ComButton part="ConfirmButton" currentState="Yellow" text={text(744110)} />
      </Actions>
    </Popup>
  ),
);

/**
 * Serves both kinds of row: as laid out here it suits `LuckyRollerLogItem`, while
 * `FruitRollerLogItem` hides three labels and shows `lbl_record`. The words of `Info` are set
 * here, not by the row classes.
 */
export const LuckyRollerLogItemSkin = skin<LuckyRollerLogItem>(
  ({ ListRow, ItemIcon, Column, Row, Heading, Body, Small, Rich }, { text }) => (
    <ListRow well>
      <ItemIcon part="icon" scaleX={0.85} scaleY={0.85} />
      <Column part="RoleCard" grow gap={4} touchEnabled>
        <Heading part="NickLabel" underline />
        <Row gap={8}>
          <Body part="Info" text={text(744109)} />
          <Body part="RewardLabel" bold textColor={colours.gold} />
        </Row>
        <Rich part="lbl_record" visible={false} />
        <Small part="TimeLabel" />
      </Column>
    </ListRow>
  ),
);
