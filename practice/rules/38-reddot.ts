import { on } from '../kit/index.ts';
import { taskDots } from '../task/centre.ts';

on('GReqAllRedPoint', (_, player) => ({ list: taskDots(player).map((red_point_type) => ({ red_point_type })) }));
