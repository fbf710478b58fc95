import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { GuideStep } from '../../ui/panel/BasePanel.ts';
import type { BlockLayout } from './BlockLayout.ts';
import { competes, lockOf, type Offer } from './catalogue.ts';
import { canPay, shopPrice } from './prices.ts';
import { SceneOperInfo } from './SceneOperInfo.ts';

const SHOP_TAB = 0;
const CONFIRM_OFFSET = -5;

/** The control of the editor that the tutorial's arrow points at. */
export function guideTarget(editor: BlockLayout, step: GuideStep): DisplayObject | null {
  const { decorator, m_pisSpecialBuilded: isBuiltOn, TabList } = editor;
  if (decorator.isOneKeyBuilding) return null;
  // Nothing grows around a shop that is not there.
  if (step.IsEvir) return isBuiltOn ? nextItem(editor, step) : null;
  if (isBuiltOn || step.Param === undefined) return null;
  // On another tab the arrow would ask the player to pay for what the task does not want.
  if (TabList.selectedIndex !== step.Param) return TabList.rowAt(step.Param);
  if (step.Param !== SHOP_TAB) return null;
  return editor.m_pShopId ? confirmButton(editor, step) : firstFreeShop(editor, step);
}

function confirmButton(editor: BlockLayout, step: GuideStep): DisplayObject {
  step.offsetY = CONFIRM_OFFSET;
  return editor.imgConfirm;
}

const isPayable = ({ type }: Offer): boolean => {
  const price = shopPrice(type, 1);
  return price !== null && canPay(price);
};

/** A locked shop would refuse the tap that the arrow asks for, and one that is too dear the next. */
function firstFreeShop({ shelf }: BlockLayout, step: GuideStep): DisplayObject | null {
  const offers = shelf.offers.sort((a, b) => a.type - b.type);
  const free = offers.filter((one) => !competes(one.type) && !lockOf(one));
  const offer = free.find(isPayable) ?? free.at(0) ?? offers.at(0);
  // The arrow stands on the picture: above the shop are the tabs.
  step.offsetY = 0;
  return (offer && shelf.reveal(offer.type)?.lblName) ?? null;
}

function nextItem(editor: BlockLayout, step: GuideStep): DisplayObject | null {
  const { effect_value } = editor.decorator;
  if (!effect_value) return editor.OneKeyEnv;
  if (effect_value >= lumo.ConfigTask.GetTaskConditionType(lumo.TaskData.CurrTaskGuidanceId)) return editor.imgConfirm;
  if (!step.Param2) return null;
  if (SceneOperInfo.getEmptyBit() < 1) lumo.TaskGuide.stopGuide();
  const present = [...editor.standingTypes, ...editor.board.m_pCreateEnvItes.map((item) => item.buildType)];
  const short = Object.entries(step.Param2)
    .map(([type, wanted]) => [Number(type), wanted])
    .filter(([type, wanted]) => present.filter((one) => one === type).length < wanted);
  if (!short.length) return confirmButton(editor, step);
  const listed = short.find(([type]) => editor.shelf.offers.some((offer) => offer.type === type));
  return listed ? editor.shelf.reveal(listed[0]) : null;
}
