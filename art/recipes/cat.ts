/*
 * Pairs picture names with drawing functions from catScenes, wrapping them through scene as 420 by
 * 320 recipes that stand alone. The functions are handed over uncalled, so a new pose needs a
 * function there and a key here.
 */
import * as scenes from '../scenery/catScenes.ts';
import { picture, pictures } from '../recipe.ts';

/** What the city's cat does where a list is empty. Each comes by itself, when its page is shown. */
const scene = (draw: () => string) => picture(420, 320, draw, { alone: true });

/**
 * Names and drawings do not echo each other: FCat_Glass_png is drawn by seeking, FCat_Safe_png by
 * savingUp.
 */
export const cat = pictures('FCat', {
  FCat_Box_png: scene(scenes.inBox),
  FCat_Mailbox_png: scene(scenes.inMailbox),
  FCat_Glass_png: scene(scenes.seeking),
  FCat_Shop_png: scene(scenes.keepingShop),
  FCat_Safe_png: scene(scenes.savingUp),
  FCat_Shield_png: scene(scenes.keepingWatch),
  FCat_Pier_png: scene(scenes.fishing),
  FCat_Chair_png: scene(scenes.presiding),
  FCat_Plate_png: scene(scenes.atTable),
  FCat_Paper_png: scene(scenes.reading),
  FCat_Balloon_png: scene(scenes.greeting),
  FCat_Shovel_png: scene(scenes.building),
  FCat_Cup_png: scene(scenes.inCup),
  FCat_Car_png: scene(scenes.driving),
  FCat_Books_png: scene(scenes.studying),
  FCat_Flag_png: scene(scenes.rallying),
  FCat_Sprout_png: scene(scenes.growing),
  FCat_Plug_png: scene(scenes.unplugged),
});
