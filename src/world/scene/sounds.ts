/** What the world asks of the sound manager, which belongs to a higher folder. */
export interface SoundPlayer {
    playSound(
        key: number | string,
        loops?: number,
        stopOthers?: boolean,
        start?: number,
        interrupt?: boolean,
        kind?: number,
    ): void;
}

let player: SoundPlayer | null = null;

/** Called by the entry. Until then the world is silent. */
export const provideSounds = (sounds: SoundPlayer): void => {
    player = sounds;
};

/** Plays a sound once. `interrupt`: may begin again while it still sounds. */
export const playSound = (key: number | string, interrupt = true): void =>
    player?.playSound(key, 1, false, 0, interrupt);
