import { QuFuMain } from '#front/start/QuFuMain';
import { log } from '#platform/log';

const place = document.getElementById('game');
if (place) new QuFuMain().start(place).catch(error => log.error(error));
