import { host } from '#platform/host';
import { log } from '#platform/log';
import { QuFuMain } from './start/QuFuMain';

async function start(place: HTMLElement): Promise<void> {
    try {
        await new QuFuMain().start(place);
    } catch (error) {
        log.error(error);
        await host.dialog({ title: '提示', text: '游戏启动失败，请重试', confirm: '刷新页面' });
        host.reload();
    }
}

const place = document.getElementById('game');
if (place) void start(place);
