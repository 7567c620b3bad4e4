import { cm } from '#core/cm';
import type { Observer } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { page } from '#platform/page';
import { SoundItem } from '#platform/sound';

/** Sounds by what they belong to. */
const MAP_MUSIC = 3;
/** What the column `mode` says. */
const [ENDLESS, ALONE] = [2, 3];
/** Music of maps that were left is released at every so many map changes. */
const RELEASE_AFTER = 10;

/** Settings of the player. */
const [MUTE, MUSIC_VOLUME, EFFECT_VOLUME] = [1121, 1162, 1163];

/** Content servers keep sounds in one of two forms; their list of files tells which. */
function addressOf(key: string): string {
    const name = `resource/assets/sound/${key}`;
    if (key.includes('.')) return name;
    return name + (js_gameVars.allManifast?.[`${name}.mp3`] ? '.mp3' : '.wav');
}

/** Plays the sounds of the client, each loaded once; nothing plays while the page is in the background. */
export class AudioManager implements Observer {
    private static own: AudioManager | undefined;

    static get Instance(): AudioManager {
        AudioManager.own ??= new AudioManager();
        return AudioManager.own;
    }

    /** Refuses new sounds. */
    isSoundMute = false;
    /** How often the last map music was to be played; 0: for ever. */
    cityLoop = 0;
    private readonly _soundDict = new Map<string, SoundItem>();
    private _vol = 1;
    private _backVol = 1;
    private jishu = 0;
    /** Map -> its music. */
    private readonly bgmMapDict = new Map<number, string>();

    /** Plays a row of the sounds, if the player's level has come that far. */
    playNormal(kind: number, index = 0): void {
        this.takeSettings();
        const row = cm.soundnormal[kind]?.[index];
        if (!page.shown || !row || gd.player.level < row.level) return;
        if (row.type === MAP_MUSIC) this.changeMusic(row);
        this.playSound(row.file, row.mode === ENDLESS ? 0 : 1, row.mode === ALONE, 0, true, kind);
    }

    /** `loops` 0: for ever. `interrupt`: may begin again while it still sounds. `kind` 3: map music, with its own volume. */
    playSound(key: string | number, loops = 1, stopOthers = false, _start = 0, interrupt = true, kind = 0): void {
        if (!page.shown || this.isSoundMute) return;
        if (stopOthers) this.stopAllSound();
        const name = String(key);
        const sound = this._soundDict.get(name) ?? new SoundItem(addressOf(name), interrupt);
        this._soundDict.set(name, sound);
        sound._interrupt = interrupt;
        if (kind === MAP_MUSIC) this.cityLoop = loops;
        sound.play(loops, kind === MAP_MUSIC ? this._backVol : this._vol);
    }

    stopAllSound(): void {
        for (const sound of this._soundDict.values()) sound.stop();
    }

    /** The volume of effects from now on, 0 to 1. */
    setSoundVolumn(volume: number): void {
        this._vol = volume;
    }

    /** The volume of map music, also of what plays. */
    changeCityAudioVol(volume: number): void {
        this._backVol = volume;
        for (const { file } of Object.values(cm.soundnormal[MAP_MUSIC] ?? {}))
            this._soundDict.get(file)?.changeVol(volume);
    }

    disposeSound(key: string | number): void {
        this._soundDict.get(String(key))?.dispose();
        this._soundDict.delete(String(key));
    }

    /** The player has changed a setting. */
    update(id: number): void {
        if (id === Notif.settingChanged) this.takeSettings();
    }

    /** Called whenever the music of a map begins. */
    checkClearOldBgm(): void {
        if (++this.jishu <= RELEASE_AFTER) return;
        this.jishu = 0;
        const current = this.bgmMapDict.get(gd.map.curMapId);
        for (const [mapId, file] of this.bgmMapDict) {
            if (mapId === gd.map.curMapId) continue;
            if (file !== current) this.disposeSound(file); // maps may share their music
            this.bgmMapDict.delete(mapId);
        }
    }

    /** Ends the music of other maps, which plays for ever. */
    private changeMusic({ index, file }: Row<'soundnormal'>): void {
        for (const other of this.bgmMapDict.values()) if (other !== file) this._soundDict.get(other)?.stop();
        this.bgmMapDict.set(index, file);
        this.checkClearOldBgm();
    }

    private takeSettings(): void {
        const { [MUTE]: mute, [MUSIC_VOLUME]: music, [EFFECT_VOLUME]: effects } = gd.player.settingDic;
        if (effects) this.setSoundVolumn(effects.value / 100);
        if (music) this.changeCityAudioVol(music.value / 100);
        if (!mute || mute.state === this.isSoundMute) return;
        this.isSoundMute = mute.state;
        if (mute.state) this.stopAllSound();
        else this.playNormal(MAP_MUSIC, gd.map.curMapId);
    }
}
