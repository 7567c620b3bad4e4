import type { Row } from '#core/tables/Row';

/** What the world calls of higher folders beyond `late`; the entry fills it in. Until then the world is silent. */
export interface Above {
    /** Of the sound manager. */
    playSound(
        key: number | string,
        loops?: number,
        stopOthers?: boolean,
        start?: number,
        interrupt?: boolean,
        kind?: number,
    ): void;
    /** Closes the questions that are open. */
    closeAlerts(): void;
    /** The dialog of one kind with an NPC. */
    showNpcDialog(kind: number, npc: Row<'npc'>): void;
    closeNpcDialog(): void;
}

export const above: Above = { playSound() {}, closeAlerts() {}, showNpcDialog() {}, closeNpcDialog() {} };

export const provideAbove = (parts: Partial<Above>): void => void Object.assign(above, parts);

/** Plays a sound once. `interrupt`: may begin again while it still sounds. */
export const playSound = (key: number | string, interrupt = true): void => above.playSound(key, 1, false, 0, interrupt);
