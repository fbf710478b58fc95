import { piece } from '../../engine/skin/skin.ts';
import type { StaffTicks } from './StaffTicks.ts';

/** The line above a list with ticks: the box for all, how many are ticked, and the filter. */
export const tickBar = piece<object, StaffTicks>((_, { Row, CheckBox, Heading, Rich, ComButton }, { text }) => (
  <Row gap={6}>
    <CheckBox part="m_pCheckAll" />
    <Heading part="lblAll" size={23} />
    <Rich part="Lbl_Select" textAlign="center" grow />
    <ComButton part="m_pRightView" currentState="SBlue" text={text('staff.organize')} />
  </Row>
));
