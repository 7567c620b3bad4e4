/*
 * Appraises pet equipment, rolls its skills, strengthens the positions it is worn at and turns all
 * that into attributes. What belongs to a piece is kept in its `piece.data` as key and value:
 * `appraise` writes the rate, `rollSkill` adds the skill, and `gainsOf` reads both. The
 * strengthening level belongs to the position instead and is kept under the ladder NAME, so it
 * survives a change of piece. A piece has to be appraised before it can get a skill.
 */
import { companions } from '../../../content/tables/pets';
import { piece } from '../../game/beans';
import type { AscentStep, Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Belonging, Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { REASON } from '../../game/role/Bag';
import { tellPetGear } from '../../game/role/petGear';
import { attributesIn, shares } from '../../sample/items';
import { knownPieceOf, POSITIONS, pieces, rowIdOf, skillGains, strengthenings } from './content';

const NAME = 'petGear';
/**
 * Keys of the entries in `piece.data`, which are also sent to the client.
 */
const Key = { skill: 1, rate: 2 };
/** A piece has at least so much of what it could have, in 1/10000. */
const [LEAST, MOST] = [8000, 10_000];
/**
 * The skill text in the content names the same number.
 */
const NEEDED = 3;
/** Item#count: what the first skill of a piece costs. */
const FIRST_ROLL = '1391#1';

/**
 * Gives undefined where the table has no row, as for level 6. The cost in a row is that of the
 * step to the next level.
 */
function stepOf(position: number, level: number): AscentStep | undefined {
    const row = strengthenings[position]?.[rowIdOf(position, level)];
    return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
}

/**
 * A missing entry reads as 0: no skill yet, or for the rate a piece that gives nothing.
 */
const entryOf = ({ piece }: Belonging, key: number): number => piece?.data.find(one => one.key === key)?.value ?? 0;

/** What the worn pieces give, and the skills that enough of them share. */
function gainsOf(role: Role): Attributes[] {
    const worn = POSITIONS.flatMap(position => role.worn[position] ?? []);
    const counts = new Map<number, number>();
    for (const one of worn) {
        // Pieces without a skill are counted under 0. Three of them do reach NEEDED, but
        // `skillGains` has no entry 0, so they add nothing.
        const skill = entryOf(one, Key.skill);
        counts.set(skill, (counts.get(skill) ?? 0) + 1);
    }
    // A piece gives its full value times its rate: 90 life at 9000 becomes 81. A shared skill
    // counts once, whether three or six pieces carry it, and six pieces can bring two skills at
    // three each.
    return [
        ...worn.map(one =>
            attributesIn(pieces[one.itemId]?.attribute).map(
                ([id, value]) => [id, Math.round((value * entryOf(one, Key.rate)) / MOST)] as const,
            ),
        ),
        ...[...counts].flatMap(([skill, count]) => (count >= NEEDED ? [skillGains.get(skill) ?? []] : [])),
    ];
}

function tellStrengthenings({ role, session }: Player, positions: readonly number[] = POSITIONS): void {
    const levels = levelsOf(role, NAME);
    session.send(258002, {
        success: true,
        pos: positions.map(pos => ({ pos, cfgId: rowIdOf(pos, levels[pos] ?? 0) })),
    });
}

/** A piece in the bag or on the pet. */
function find({ bag, role }: Player, lid: number): { thing: Belonging; position: number } | undefined {
    // Position 0 stands for the bag; `rollSkill` tests it to decide where the changed piece goes.
    const position = POSITIONS.find(at => role.worn[at]?.lid === lid) ?? 0;
    const thing = role.worn[position] ?? bag.find(lid);
    return thing && { thing, position };
}

function appraise(server: GameServer, player: Player, lid: number): void {
    const { bag, session } = player;
    const thing = bag.find(lid);
    const row = thing && pieces[thing.itemId];
    // Without the check of `app`, a known piece could be appraised again for a new rate.
    if (!thing || !row || row.app) return session.refuse('该装备无需鉴定');
    // Charged before anything changes, so a player who cannot pay keeps the piece as it was.
    if (!server.chargeAll(player, shares(row.cost))) return;
    // Both ends can come up, since the product is rounded: anything from 8000 to 10000.
    const value = LEAST + Math.round(server.random() * (MOST - LEAST));
    bag.remove(thing);
    // The copy keeps the `lid`, so the client can go on naming the piece by it.
    const known = { ...thing, count: 1, itemId: knownPieceOf(thing.itemId) };
    known.piece = { level: 0, data: [{ key: Key.rate, value }] };
    bag.add(known);
    server.bagChanged(player, REASON.exchanged);
    session.send(258005, piece(known));
}

/** The new skill takes the place of the old one at once. */
function rollSkill(server: GameServer, player: Player, lid: number, isFirst: boolean): void {
    const found = find(player, lid);
    const row = found && pieces[found.thing.itemId];
    if (!found || !row?.app || !row.xiLianCost) return player.session.refuse('侠侣装备未鉴定，无法进行洗炼');
    const { thing, position } = found;
    const before = entryOf(thing, Key.skill);
    // A first roll needs a piece without a skill and a further roll one that has a skill. This
    // keeps the first price of one stone from being used for later rolls, which cost two.
    if (isFirst === before > 0) return player.session.refuse('请重新选择装备');
    if (!server.chargeAll(player, shares(isFirst ? FIRST_ROLL : row.xiLianCost))) return;
    // Leaving out the present skill means that a paid roll always brings another one: 28
    // candidates the first time, 27 afterwards.
    const others = [...skillGains.keys()].filter(id => id !== before);
    const value = others[Math.floor(server.random() * others.length)] ?? 0;
    // Drops just the old skill; the rate from the appraisal must stay.
    const data = (thing.piece?.data ?? []).filter(({ key }) => key !== Key.skill);
    const rolled = { ...thing, piece: { level: 0, data: [{ key: Key.skill, value }, ...data] } };
    if (position) {
        // A worn piece is replaced where it is, and the wardrobe is told so that the change
        // reaches the player.
        player.role.worn[position] = rolled;
        server.wardrobe.changed(player, position, REASON.exchanged);
    } else {
        player.bag.remove(thing);
        player.bag.add({ ...rolled, count: 1 });
        server.bagChanged(player, REASON.exchanged);
    }
    player.session.send(258005, piece({ ...rolled, count: 1 }));
}

/**
 * `ascend` and `levelsOf` find the ladder by the same NAME. With `needsGear`, strengthening an
 * empty position gives nothing, though its level is kept.
 */
export default feature({
    ladders: { [NAME]: { needsGear: true, step: stepOf } },
    gains: gainsOf,
    seen: role => ({
        ChongWuCfgId: companions[role.companion ?? 0]?.type ? role.companion : 0,
        ChongWuEquips: POSITIONS.flatMap(pos => (role.worn[pos] ? [{ pos, equipItem: piece(role.worn[pos]) }] : [])),
        ChongWuUpSeccussEquips: POSITIONS.map(pos => ({ pos, cfgId: rowIdOf(pos, levelsOf(role, NAME)[pos] ?? 0) })),
    }),
    welcome(_server, player) {
        tellPetGear(player);
        tellStrengthenings(player);
    },
    requests: {
        // The position comes from the client: unknown ones are ignored, and an empty one is
        // refused before anything is charged. After a step only the changed position is sent.
        258001({ server, player }, position) {
            if (!player || !POSITIONS.includes(position)) return;
            if (!player.role.worn[position]) return player.session.refuse('未穿戴装备');
            if (ascend(server, player, NAME, position)) tellStrengthenings(player, [position]);
        },
        258003({ server, player }, lid) {
            if (player) appraise(server, player, lid.toNumber());
        },
        258004({ server, player }, lid) {
            if (player) rollSkill(server, player, lid.toNumber(), false);
        },
        258006({ server, player }, lid) {
            if (player) rollSkill(server, player, lid.toNumber(), true);
        },
        258007({ player }) {
            if (!player) return;
            tellPetGear(player);
            tellStrengthenings(player);
        },
    },
});
