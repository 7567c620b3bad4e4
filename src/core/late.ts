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
}

const part = <N extends keyof Late>(name: N): Late[N] =>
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
};

export let { uim, ncm, emIns, mum, gcm } = late;

/** Puts the real parts in; whoever imported `uim` and its like sees them from then on. */
export function provide(parts: Partial<Late>): void {
    Object.assign(late, parts);
    ({ uim, ncm, emIns, mum, gcm } = late);
}
