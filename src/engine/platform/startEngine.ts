import { Stage } from '../display/Stage.ts';
import { usePainter } from '../painter.ts';
import { createPixiPainter } from '../pixi/PixiPainter.ts';
import { usePictures } from '../resource/pictures.ts';
import { resources } from '../resource/Resources.ts';
import { sounds } from '../sound/Sounds.ts';
import { WebAudio } from '../sound/WebAudio.ts';
import { loadLumoFont } from '../text/lumoFont.ts';
import { DomTextField } from './DomTextField.ts';
import { Screen } from './Screen.ts';
import { useTextField } from './TextField.ts';

/** Brings up the stage in an element of the page, painted, fitted and touchable. */
export async function startEngine({ holder }: { holder: HTMLElement }): Promise<Stage> {
  const [painter] = await Promise.all([createPixiPainter(holder), loadLumoFont()]);
  // Before the first display object is made: each takes its node from the painter there is.
  usePainter(painter);
  usePictures(resources);
  window.addEventListener('online', () => resources.lineIsBack());
  sounds.useOutput(new WebAudio());
  const stage = new Stage();
  const screen = new Screen(stage, painter, painter.canvas, holder);
  useTextField(new DomTextField(screen));
  stage.start();
  return stage;
}
