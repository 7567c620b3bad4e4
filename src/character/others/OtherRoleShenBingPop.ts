/*
 * Feeds the martial window from the viewed player's equipment, looked up by position when asked.
 */
import { gd } from '#core/gd';
import { MartialPop } from '../sets/MartialPop';
import { OthersPieces } from './OthersPieces';

/** Another player's martial set. */
export class OtherRoleShenBingPop extends MartialPop {
    protected readonly owner = new OthersPieces(position => gd.player.otherPlayerEquip[position]);
}
