import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { podiumPlate } from '../../../ui/skins/look.ts';

interface PrizeRow {
  plate: Image;
  emblem: Image;
  label_rank: Label;
}

/** The champion's prizes are the head of their list, and the next two places have their metals. */
export function showPlacing({ plate, emblem, label_rank }: PrizeRow, place: number): void {
  const isChampion = place === 1;
  plate.source = podiumPlate(place);
  emblem.width = emblem.height = isChampion ? 112 : 60;
  label_rank.size = isChampion ? 42 : 28;
}
