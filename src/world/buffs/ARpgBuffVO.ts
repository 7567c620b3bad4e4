import type { ARpgBuffVO as Buff } from '#core/contracts/types';
import { Long } from '#net/messages/Long';

/** One buff on an entity. */
export class ARpgBuffVO implements Buff {
    /** Its row. */
    buffId = 0;
    /** The server's id of this one buff. */
    id = Long.Zero;
    /** Server seconds; -1: without end. */
    endTime = 0;
    /** Whose it is. */
    entityId = '';
    /** Such as how often it still helps. */
    param = 0;
    cdTime = 0;
    /** Ids of the effects that it has started. */
    effects: number[] = [];
    /** It is not to be seen. */
    isPlain = false;
}
