import { js_gameVars } from './settings';
import { startFailed } from './start/openStage';
import { QuFuMain } from './start/QuFuMain';

async function start(place: HTMLElement): Promise<void> {
    if (!Object.keys(js_gameVars).length) throw new Error('The page has no settings'); // their script has not come
    await new QuFuMain().start(place);
}

const place = document.getElementById('game');
if (place) start(place).catch(startFailed);
