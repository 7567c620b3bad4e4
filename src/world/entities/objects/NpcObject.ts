import { type Row, row } from '#core/tables/Row';
import { FighterObject } from './FighterObject';

const UNKNOWN: Row<'npc'> = row('npc');

/** Somebody to talk to. */
export class NpcObject extends FighterObject {
    config: Row<'npc'> = UNKNOWN;
    npcid = 0;
    /** Its place in the table of NPCs on maps. */
    mapnpcid = 0;
    model = 0;
    npcName = '';
    guildName = '';
}
