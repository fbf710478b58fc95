/*
 * Merges the red dots of tasks, other features and further sources into one list for the client.
 */
import { on } from '../kit/index.ts';
import { furtherDots, redPoints } from '../redPoints.ts';
import { taskDots } from '../task/centre.ts';

on('GReqAllRedPoint', (_, player) => ({
  list: [
    ...[...taskDots(player), ...redPoints(player).types].map((red_point_type) => ({ red_point_type })),
    ...furtherDots(player),
  ],
}));
