import { isOn, js_gameVars, numberOf } from '#front/settings';
import { clock } from '#platform/clock';
import { loader } from '#platform/loader';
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
    let music: SoundItem | null = null;
    const timer = clock.after(BEGINS_AFTER, () => {
        music = new SoundItem(musicAddress());
        music.play(0);
    });
    return () => {
        clock.cancel(timer);
        music?.dispose();
    };
}
