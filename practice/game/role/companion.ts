/*
 * Moves a role along a table of companions, of which the role stores just the id of its row.
 * Raising follows the row's `next`, changing jumps to a chosen row; both check first, then charge,
 * and leave the rest to `become`. Attributes are looked up from the row on demand, so the id is
 * the only state to keep right.
 */
import type { Attributes, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { Role } from '../Role';

/** The row of those who have no companion yet. */
const NOBODY = 99999;

const rowOf = ({ companion = NOBODY }: Role): number => companion;

export const tellCompanion = ({ role, session }: Player): void => session.send(239001, rowOf(role));

export function raiseCompanion(player: Player): void {
    const { role, session } = player;
    const { server } = session;
    const { next = 0, food = [] } = server.data.companion(rowOf(role)) ?? {};
    // The food belongs to the present row, the level asked for below to the coming one. A last row
    // finds no successor here.
    const raised = server.data.companion(next);
    if (!raised) return session.refuse('侠侣已达到最高等级');
    if (role.level < raised.playerLevel) return session.refuse(`需要达到${raised.playerLevel}级`);
    if (server.chargeAll(player, food)) become(player, next);
}

/** Another one takes the place of the companion, at the same level. */
export function changeCompanion(player: Player, id: number): void {
    const { role, session } = player;
    const { server } = session;
    const [own, other] = [server.data.companion(rowOf(role)), server.data.companion(id)];
    // Equal levels are required, so a change can't serve to skip the food of a raise.
    if (!other?.kind || other.kind === own?.kind || other.level !== own?.level) return session.refuse('无法更换该侠侣');
    if (server.chargeAll(player, other.price)) become(player, id);
}

function become(player: Player, id: number): void {
    const { server } = player.session;
    // Stored before anything else, as `tellCompanion` reads the id back from the role.
    player.role.companion = id;
    tellCompanion(player);
    server.growth.shape(player);
}

export const companionGains = (data: PracticeData, role: Role): Attributes =>
    data.companion(rowOf(role))?.attributes ?? [];
