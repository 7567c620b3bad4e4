/*
 * Feeds the glory window from the viewed player's equipment, read anew at each lookup.
 */
import { gd } from '#core/gd';
import { GloryPop } from '../sets/GloryPop';
import { OthersPieces } from './OthersPieces';

/** Another player's glory crystals. */
export class OtherRoleKingShenQiPop extends GloryPop {
    protected readonly owner = new OthersPieces(position => gd.player.otherPlayerEquip[position]);
}
