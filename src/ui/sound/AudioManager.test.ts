import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { page } from '#platform/page';
import { AudioManager } from './AudioManager';

const [MUSIC, TOWN] = [3, 1001];
Object.assign(navigator, { appVersion: '' }); // the sound library looks for it
cm.soundnormal[MUSIC] = { [TOWN]: row('soundnormal', { file: 'town', mode: 2, level: 30, type: 3, index: TOWN }) };

let audio: AudioManager;
beforeEach(() => {
    audio = new AudioManager();
    audio.cityLoop = -1;
});

/** Whether the map's music has begun, which it does to play for ever. */
const begins = (): boolean => {
    audio.playNormal(MUSIC, TOWN);
    return audio.cityLoop === 0;
};

it.each([
    { when: 'below its level', level: 29, plays: false },
    { when: 'from its level on', level: 30, plays: true },
    { when: 'muted', level: 30, mute: true, plays: false },
    { when: 'in the background', level: 30, shown: false, plays: false },
])('plays the music of a map $when: $plays', ({ level, mute = false, shown = true, plays }) => {
    gd.player.level = level;
    gd.player.settingDic = { 1121: { id: 1121, state: mute, state1: false, value: 0, value2: 0 } };
    page.shown = shown;
    expect(begins()).toBe(plays);
    page.shown = true;
});
