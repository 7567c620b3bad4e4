import { host } from '#platform/host';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { font } from '#platform/text/font';
import { QufuVersionController } from './QufuVersionController';
import { VekScreenAdapter } from './VekScreenAdapter';

/** Names the front's pictures. */
export const CONFIG = 'resource/qufu_resource1/default.res.json';
const TURN_PICTURE = 'resource/qufu_resource1/turn_phone.webp';

/** Opens the stage as the page's settings want it. */
export async function openStage(place: HTMLElement): Promise<void> {
    loader.version = new QufuVersionController();
    stage.adapter = new VekScreenAdapter();
    await stage.start(place, { turnPicture: loader.version.getVirtualUrl(TURN_PICTURE) });
    await font.choose();
}

/** There is no stage to tell the player anything on. */
export async function startFailed(error: unknown): Promise<void> {
    log.error(error);
    await host.dialog({ title: '提示', text: '游戏启动失败，请重试', confirm: '刷新页面' });
    host.reload();
}
