import { HOUSE_HEIGHT, HOUSE_WIDTH, postHouse, postWindow } from '../scenery/postHouse.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** On a high screen the wall gets higher below the roof, between two rows of bricks. */
const house: Partial<Recipe> = { alone: true, grid: [1, 206, HOUSE_WIDTH - 2, 4] };

/** Where the posts of a shop, of a department and of a public building are shown as the windows of a house. */
export const posts = pictures('FPostHouse', {
  FPostHouse_Shop_png: picture(HOUSE_WIDTH, HOUSE_HEIGHT, () => postHouse('#eeb083', '#d9485a'), house),
  FPostHouse_Office_png: picture(HOUSE_WIDTH, HOUSE_HEIGHT, () => postHouse('#9fc9e6', '#3f78b8'), house),
  FPostHouse_Window_png: picture(154, 188, () => postWindow()),
  FPostHouse_WindowOpen_png: picture(154, 188, () => postWindow('#ffc53d', '#fff4cf')),
});
