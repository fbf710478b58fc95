import { AppFacade } from './core/AppFacade.ts';
import { Container } from './engine/display/Container.ts';
import { startEngine } from './engine/platform/startEngine.ts';
import { resources } from './engine/resource/Resources.ts';
import { loadFeatures } from './register.ts';
import { useTheme } from './ui/theme.ts';

const stage = await startEngine({ holder: document.getElementById('stage')! });
useTheme();
AppFacade.getInstance().startUp(stage.addChild(new Container()));
await resources.loadList('resource/default.res.json');
await resources.loadGroup('FCommon');
await loadFeatures();

if (import.meta.env.MODE !== 'production') {
  const { inspect, openView } = await import('./inspect.ts');
  inspect(stage);
  const view = new URLSearchParams(location.search).get('view');
  if (view) openView(view);
}
