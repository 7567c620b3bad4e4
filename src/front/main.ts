import { startFailed } from './start/openStage';
import { QuFuMain } from './start/QuFuMain';

const place = document.getElementById('game');
if (place) new QuFuMain().start(place).catch(startFailed);
