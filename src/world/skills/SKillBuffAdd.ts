import type { Long } from '#core/contracts/messages';

/** A buff that is to be put on an entity. */
export interface SKillBuffAdd {
    /** The kind of its effects. */
    buffType: number;
    targetId: Long;
    /** When it ends. */
    time: number;
    /** The server's id of this one buff. */
    lid: Long;
    buffid: number;
    param: string;
    cdtime: number;
}
