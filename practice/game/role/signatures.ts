/*
 * Keeps a role's signatures in two places: the list of those learned, and a map from gear position
 * to the signature put there. Learning one extends the list and sends the client the whole state
 * again. An assigned signature adds attributes only while something is worn at its position.
 */
import type { PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { Role } from '../Role';

/** What the signatures on worn gear add. */
export const signed = (data: PracticeData, { signatures, worn }: Role) =>
    Object.entries(signatures.worn).map(([position, id]) => (worn[Number(position)] ? data.signature(id) : []));

/** False: the player has it already. */
export function learnSignature(player: Player, id: number): boolean {
    const { active } = player.role.signatures;
    if (active.includes(id)) {
        player.session.refuse('已获得该签名');
        return false;
    }
    active.push(id);
    tellSignatures(player);
    return true;
}

/**
 * Object keys are strings, so the position is turned back into a number for the message.
 */
export const signaturesOn = ({ signatures }: Role) =>
    Object.entries(signatures.worn).map(([index, fashionId]) => ({ index: Number(index), fashionId }));

export function tellSignatures({ role, session }: Player): void {
    session.send(279005, { beanList: signaturesOn(role), activiedList: role.signatures.active });
}
