import { host } from '#platform/host';

const QUESTION = { title: '网络连接', text: '无法加载游戏资源，请检查网络后重试', confirm: '重新连接' };

/** Loads what the game can't do without. As long as it does not come, the player is told, and asked to try again. */
export async function insist<T>(load: () => Promise<T | null>): Promise<T> {
    for (;;) {
        const found = await load();
        if (found !== null) return found;
        await host.dialog(QUESTION);
    }
}

/** The same for what the game looks poor without: the player may also go on. */
export async function propose(load: () => Promise<boolean>): Promise<void> {
    while (!(await load()) && (await host.dialog({ ...QUESTION, cancel: '进入游戏' })));
}
