import { firstFilesTried } from '#front/loading/firstFiles';
import { isOn, js_gameVars, numberOf } from '#front/settings';
import { clock } from '#platform/clock';
import { loader, readBytes } from '#platform/loader';
import { log } from '#platform/log';
import { SoundItem } from '#platform/sound';

const BEGINS_AFTER = 5000;
const MUSIC = 1003;
const DESKTOP_APP = 2;

/** Where the music of the role screen lies, unless the front's resources name another file. */
function musicAddress(): string {
    const { client, mobileUI, resUrl = '' } = js_gameVars;
    const type = numberOf(client) === DESKTOP_APP && !isOn(mobileUI) ? 'wav' : 'mp3';
    return loader.find(`music_${MUSIC}`)?.url ?? `${resUrl}audio/${MUSIC}.${type}`;
}

/** Plays music after a while; returns what ends it. */
export function startLoad(): () => void {
    const control = new AbortController();
    const music = new SoundItem(musicAddress());
    const begin = async (): Promise<void> => {
        await firstFilesTried();
        await loader.quiet();
        const address = loader.version.getVirtualUrl(music.address);
        // ahead of the player, which can't be broken off: whoever goes on needs the line for the game
        await readBytes(address, undefined, control).catch(() => log.info(`${address} was not loaded`));
        if (!control.signal.aborted) music.play(0);
    };
    const timer = clock.after(BEGINS_AFTER, () => void begin());
    return () => {
        clock.cancel(timer);
        control.abort();
        music.dispose();
    };
}
