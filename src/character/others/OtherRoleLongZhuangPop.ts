/*
 * Feeds the dragon window from `otherPlayerLongzhuang`, a record separate from the player's other
 * equipment.
 */
import { gd } from '#core/gd';
import { DragonPop } from '../sets/DragonPop';
import { OthersPieces } from './OthersPieces';

/** Another player's dragon outfit. */
export class OtherRoleLongZhuangPop extends DragonPop {
    protected readonly owner = new OthersPieces(position => gd.player.otherPlayerLongzhuang[position]);
}
