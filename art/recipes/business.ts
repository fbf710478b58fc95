import { plaque } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

/** The launcher's other entries have the pictures of the main screen's menu. */
export const business = pictures(
  'FBusiness',
  {
    FDepartment_Function10_png: plaque('detective'),
    FDepartment_Function16_png: plaque('door'),
    FDepartment_Function61_png: plaque('delivery-truck'),
    FDepartment_Function82_png: plaque('microscope'),
  },
  { soft: true },
);
