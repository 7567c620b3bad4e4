/*
 * Runs the real audio manager on a sound library whose prototype is replaced, so that playing and
 * stopping only change a set of file names. The helpers enter a map or change the mute setting and
 * return what sounds afterwards. Both lists are shared and emptied before each test.
 */
import { Howl, Howler } from 'howler';
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { page } from '#platform/page';
import { AudioManager } from './AudioManager';

const sounding = new Set<string>();
const released: string[] = [];

/** Nothing sounds here: the library's sounds only say what they would do. */
Object.assign(Howler, { noAudio: false, mute() {} });
Object.assign(Howl.prototype, {
    init(this: { file: string }, { src: [address = ''] }: { src: string[] }) {
        // The address is reduced to the bare file name, so the expectations don't depend on the
        // folder.
        this.file = /(\w+)\.wav/.exec(address)?.[1] ?? '';
    },
    state: () => 'loaded',
    play(this: { file: string }) {
        sounding.add(this.file);
        return 1;
    },
    stop(this: { file: string }) {
        sounding.delete(this.file);
    },
    unload(this: { file: string }) {
        released.push(this.file);
    },
    volume() {},
    loop() {},
});

const [MUSIC, TOWN, FIELD, LAIR, PALACE] = [3, 1001, 1002, 1003, 1004];
const musicOf = (index: number, file: string, level = 0) =>
    row('soundnormal', { file, mode: 2, level, type: MUSIC, index });
cm.soundnormal[MUSIC] = {
    [TOWN]: musicOf(TOWN, 'town'),
    [FIELD]: musicOf(FIELD, 'field'),
    [LAIR]: musicOf(LAIR, 'field'),
    [PALACE]: musicOf(PALACE, 'palace', 30),
};

let audio: AudioManager;
beforeEach(() => {
    // A new manager starts with no known maps and its count of map changes at 0, on which the
    // release test relies.
    audio = new AudioManager();
    gd.player.settingDic = {};
    sounding.clear();
    released.length = 0;
});

function enter(mapId: number): string {
    // The current map is set first because both clearing old music and unmuting read it from
    // there.
    gd.map.curMapId = mapId;
    audio.playNormal(MUSIC, mapId);
    return [...sounding].join();
}

function mute(state: boolean): string {
    gd.player.settingDic = { 1121: { id: 1121, state, state1: false, value: 0, value2: 0 } };
    audio.update(Notif.settingChanged);
    return [...sounding].join();
}

it.each([
    { when: 'below its level', level: 29, plays: '' },
    { when: 'from its level on', level: 30, plays: 'palace' },
    { when: 'in the background', level: 30, shown: false, plays: '' },
])('plays the music of a map $when: $plays', ({ level, shown = true, plays }) => {
    gd.player.level = level;
    page.shown = shown;
    expect(enter(PALACE)).toBe(plays);
    // The page state is global, so it is put back for the tests that follow.
    page.shown = true;
});

it('plays the music of one map at a time', () => {
    expect([TOWN, FIELD, LAIR, TOWN].map(enter)).toEqual(['town', 'field', 'field', 'town']);
});

it('is silent as soon as it is muted, and then plays the music of where the player is', () => {
    enter(TOWN);
    // The field music is refused while muted, but the map is remembered, so unmuting starts it and
    // not the town's.
    expect([mute(true), enter(FIELD), mute(false)]).toEqual(['', '', 'field']);
});

it('releases the music of maps that were left, but not what still plays', () => {
    for (const map of [TOWN, FIELD]) enter(map);
    // Two changes came before, so the ninth here is the 11th and the first above the limit of 10.
    // It drops town and field, but keeps the file that the lair shares with field.
    for (let change = 0; change < 9; change++) enter(LAIR);
    expect([released, [...sounding]]).toEqual([['town'], ['field']]);
});
