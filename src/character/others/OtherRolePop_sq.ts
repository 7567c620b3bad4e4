/*
 * Feeds the civil window from `artifactList`, where a piece is found by its `index`, not its
 * place.
 */
import { gd } from '#core/gd';
import { CivilPop } from '../sets/CivilPop';
import { OthersPieces } from './OthersPieces';

/** Another player's civil set. */
export class OtherRolePop_sq extends CivilPop {
    protected readonly owner = new OthersPieces(position =>
        gd.player.otherPlayer?.artifactList.find(piece => piece?.index === position),
    );
}
