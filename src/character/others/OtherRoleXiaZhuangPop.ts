/*
 * Feeds the zodiac window from the viewed player's equipment, looked up by position when asked.
 */
import { gd } from '#core/gd';
import { ZodiacPop } from '../sets/ZodiacPop';
import { OthersPieces } from './OthersPieces';

/** Another player's zodiac outfit. */
export class OtherRoleXiaZhuangPop extends ZodiacPop {
    protected readonly owner = new OthersPieces(position => gd.player.otherPlayerEquip[position]);
}
