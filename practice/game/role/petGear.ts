/*
 * Sends a player what lies at the pet positions among their worn things, either one position or
 * all six in one message. An empty position still goes out, with null as its item, so the list
 * keeps its length.
 */
import { piece } from '../beans';
import type { Player } from '../field/Player';

const POSITIONS = [190, 191, 192, 193, 194, 195];

/** What a pet wears is told apart from what its owner wears. */
export const isPetGear = (position: number): boolean => POSITIONS.includes(position);

const entry = ({ role }: Player, pos: number) => {
    const thing = role.worn[pos];
    return { pos, equipItem: thing ? piece(thing) : null };
};

export const tellPetPiece = (player: Player, position: number): void =>
    player.session.send(10060, entry(player, position));

export const tellPetGear = (player: Player): void =>
    player.session.send(
        10063,
        POSITIONS.map(position => entry(player, position)),
    );
