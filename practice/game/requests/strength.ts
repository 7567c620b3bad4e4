import type { Answer } from '#net/messages/catalogue';
import type { Share } from '../data';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import type { Role } from '../Role';
import { REASON } from '../role/Bag';
import { levelOf, POSITIONS, setStrength } from '../role/strength';
import type { Session } from '../Session';

/** Strengthening of the ten positions for equipment. */
export const strengthRequests = handlers({
    13049(session, position, takesOthers, isCertain) {
        if (session.player) strengthen(session, session.player, position, takesOthers, isCertain);
    },
});

export const strengths = ({ role }: { role: Role }): Answer<13051> =>
    POSITIONS.map(index => ({ index, blessing: 0, ...role.strength[index], level: levelOf(role, index) }));

function strengthen(
    session: Session,
    player: Player,
    position: number,
    takesOthers: boolean,
    isCertain: boolean,
): void {
    const { server } = session;
    const { bag, role } = player;
    const level = levelOf(role, position);
    const step = server.data.strengthening(role.career, position, level);
    if (!step?.next) return session.refuse('该部位已强化至最高等级');
    const charm = isCertain ? step.charm : undefined;
    const price = step.cost.flatMap((thing, at) =>
        split(player, thing, takesOthers ? step.substitutes[at] : undefined),
    );
    const needed = charm ? [...price, charm] : price;
    const lacks = needed.find(({ itemId }) => bag.total(itemId) < sum(needed, itemId));
    if (lacks) return session.refuse(`${server.data.item(lacks.itemId)?.name ?? '道具'}不足`);
    for (const { itemId, count } of needed) bag.pay(itemId, count);
    server.bagChanged(player, REASON.plain);
    const succeeds = charm !== undefined || server.random() < step.chance;
    if (succeeds) setStrength(server, player, position, step.next);
    else setStrength(server, player, position, level, (role.strength[position]?.blessing ?? 0) + 1);
}

/** What is there of a thing, and the substitute for the rest. */
function split({ bag }: Player, thing: Share, substitute: Share | undefined): Share[] {
    const missing = thing.count - bag.total(thing.itemId);
    if (missing <= 0 || !substitute) return [thing];
    return [
        { itemId: thing.itemId, count: thing.count - missing },
        { itemId: substitute.itemId, count: missing * substitute.count },
    ];
}

const sum = (shares: readonly Share[], itemId: number): number =>
    shares.reduce((total, share) => total + (share.itemId === itemId ? share.count : 0), 0);
