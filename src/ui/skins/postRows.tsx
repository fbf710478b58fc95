/*
 * Sets the same `post` into ten places, in centred rows of three, four and three, so that
 * neighbouring rows stand half a place apart.
 */
import type { Group } from '../../engine/display/Group.ts';
import { type Children, piece } from '../../engine/skin/skin.ts';

const ROWS = [3, 4, 3];

/** Ten posts, as a honeycomb. */
export const PostRows = piece<{ post: Children }, { grpRows: Group }>(({ post }, { Column, Row }) => (
  <Column part="grpRows" gap={8} left={0} right={0} top={0}>
    {ROWS.map((length) => (
      <Row gap={10} horizontalAlign="center">
        {Array.from({ length }, () => post)}
      </Row>
    ))}
  </Column>
));
