import { log } from '#platform/log';
import type { AlertDialogContract } from './contracts/AlertDialogContract';
import type { EntityManagerContract } from './contracts/EntityManagerContract';
import type { GameSceneManagerContract } from './contracts/GameSceneManagerContract';
import type { MemoryContract } from './contracts/MemoryContract';
import type { MouseMoveContract } from './contracts/MouseMoveContract';
import type { NoticeManagerContract } from './contracts/NoticeManagerContract';
import { missingPart } from './contracts/standIn';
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

const lacks = (name: string) => (): void => log.once(name, `${name} is missing`);

type Part = 'uim' | 'ncm' | 'emIns' | 'mum' | 'gcm' | 'AlertDialog' | 'TipsManager' | 'GameSceneManager';
const part = <N extends Part>(name: N): Late[N] =>
    (name === 'GameSceneManager' ? { Instance: missingPart(name) } : missingPart(name)) as Late[N];

export const late: Late = {
    uim: part('uim'),
    ncm: part('ncm'),
    emIns: part('emIns'),
    mum: part('mum'),
    gcm: part('gcm'),
    AlertDialog: part('AlertDialog'),
    TipsManager: part('TipsManager'),
    GameSceneManager: part('GameSceneManager'),
    AudioManager: {
        playSound: lacks('AudioManager'),
        playNormal: lacks('AudioManager'),
        stopAllSound: lacks('AudioManager'),
    },
    ActionLoader: { Instance: { startTime: lacks('ActionLoader') } },
    ActivityRemindManager: { instance: { settime: lacks('ActivityRemindManager') } },
    NetManager: {
        Instance: { connect: lacks('NetManager'), disconnect: lacks('NetManager'), reconnect: lacks('NetManager') },
    },
    loadRest() {},
    login: lacks('login'),
    freePlayer: lacks('freePlayer'),
};

export let { uim, ncm, emIns, mum, gcm } = late;

/** Puts the real parts in; whoever imported `uim` and its like sees them from then on. */
export function provide(parts: Partial<Late>): void {
    Object.assign(late, parts);
    ({ uim, ncm, emIns, mum, gcm } = late);
}
