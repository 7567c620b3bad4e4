import type { AlertDialogContract } from './contracts/AlertDialogContract';
import type { EntityManagerContract } from './contracts/EntityManagerContract';
import type { GameSceneManagerContract } from './contracts/GameSceneManagerContract';
import type { MemoryContract } from './contracts/MemoryContract';
import type { MouseMoveContract } from './contracts/MouseMoveContract';
import type { NoticeManagerContract } from './contracts/NoticeManagerContract';
import type { TipsManagerContract } from './contracts/TipsManagerContract';
import type { UIManagerContract } from './contracts/UIManagerContract';

/** Parts of the program that lower folders call at run time; the entry fills them in with `provide`. */
export interface Late {
    /** Windows by ui type. */
    uim: UIManagerContract;
    /** Short notices and errors. */
    ncm: NoticeManagerContract;
    /** What stands on the map. */
    emIns: EntityManagerContract;
    mum: MouseMoveContract;
    gcm: MemoryContract;
    AlertDialog: AlertDialogContract;
    TipsManager: TipsManagerContract;
    GameSceneManager: { readonly Instance: GameSceneManagerContract };
    AudioManager: {
        playSound(key: number | string): void;
        playNormal(kind: number, index: number): void;
        stopAllSound(): void;
    };
    /** Loads the pictures of figures from so many ms on. */
    ActionLoader: { readonly Instance: { startTime(time: number): void } };
    /** Loads what can wait until the first map is there. */
    loadRest(): void;
    /** Announces the next event of the day on the main screen; `settime` chooses it anew. */
    ActivityRemindManager: { readonly instance: { settime(): void } };
    NetManager: {
        readonly Instance: { connect(host: string, port: number): void; disconnect(): void; reconnect(): void };
    };
    /** Everything is loaded: takes over the connection and lets the player in. */
    login(): void;
    /** The own player stops what it does. */
    freePlayer(): void;
}

/** Until the first map nobody has anything to stop. */
export const late = { freePlayer() {} } as Late;

export let { uim, ncm, emIns, mum, gcm } = late;

/** Puts the real parts in; whoever imported `uim` and its like sees them from then on. */
export function provide(parts: Partial<Late>): void {
    Object.assign(late, parts);
    ({ uim, ncm, emIns, mum, gcm } = late);
}
