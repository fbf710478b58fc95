import {
  pictureOfSheet,
  type ResourceEntry,
  type ResourceList,
  type ResourceType,
} from '../src/engine/resource/format.ts';
import type { PictureGroup, Recipe } from './recipe.ts';

/** What is known of a group before it is drawn. */
export interface Coming {
  /** Names and sizes, and no address. */
  list: ResourceList;
  /** What the client will ask for by address, without the list. */
  addresses: string[];
}

export function comingOf(parts: readonly PictureGroup[]): Coming {
  if (!parts.length) return { list: { groups: {}, resources: {} }, addresses: [] };
  const [{ group, font, scenery, sheets }] = parts;
  if (sheets) {
    const addresses = sheets.map((address) => address.replace(/^resource\//, ''));
    return { list: { groups: {}, resources: {} }, addresses: addresses.flatMap((url) => [url, pictureOfSheet(url)]) };
  }
  const late = (type: ResourceType, pictures: [key: string, Recipe][]): ResourceEntry => ({
    type,
    url: '',
    ...(type === 'sheet' && { keys: pictures.map(([key]) => key) }),
    // A plate that nobody sees keeps the room.
    ...(!scenery && { placeholders: pictures.map(([, { width, height }]) => `${width}x${height} 0 0000`).join() }),
  });
  const pictures = parts.flatMap((part) => Object.entries(part.pictures));
  const inSheet = pictures.filter(([, { alone }]) => !alone);
  const resources: Record<string, ResourceEntry> = {};
  if (font) resources[`${group}_fnt`] = { type: 'font', url: '' };
  else if (inSheet.length) resources[`${group}_json`] = late('sheet', inSheet);
  for (const one of pictures) if (one[1].alone) resources[one[0]] = late('image', [one]);
  return { list: { groups: loadsOf(group, parts, resources), resources }, addresses: [] };
}

/** The load groups that bring a group's files. */
export function loadsOf(
  group: string,
  parts: readonly PictureGroup[],
  resources: Record<string, ResourceEntry>,
): ResourceList['groups'] {
  const loads = [group, ...parts.flatMap(({ alsoIn }) => alsoIn)];
  return Object.fromEntries(loads.map((load) => [load, Object.keys(resources)]));
}

/** One list of several, in their order. */
export function joinLists(lists: readonly ResourceList[]): ResourceList {
  const whole: ResourceList = { groups: {}, resources: {} };
  for (const { groups, resources } of lists) {
    Object.assign(whole.resources, resources);
    for (const [load, keys] of Object.entries(groups)) (whole.groups[load] ??= []).push(...keys);
  }
  return whole;
}
