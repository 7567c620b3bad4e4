/*
 * Turns a player into another career at the same level. All refusals come before the first change,
 * so a refused request leaves the role as it was. After that, gear, skills and keys are put right
 * in turn, the figure is shaped anew, and client, neighbours and team are told.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { rules } from '../../game/rules';
import { enter, sendKeys } from '../../game/welcome';

const CAREERS = [1, 2, 3];
const DAY = 86_400;
/** Of what lies on keys. */
const SKILL = 1;
/** The kind of change that everybody near a figure hears of. */
const CAREER = 6;

/**
 * Three changes in all, as nothing here refills them; until is in seconds, and 0 means no wait.
 */
const recordOf = kept('careers', () => ({ left: 3, until: 0 }));

const tell = ({ role, session }: Player): void => {
    const { left, until } = recordOf(role);
    session.send(8054, { leftConvertCount: left, cdEndTime: until });
};

function change(server: GameServer, player: Player, career: number): void {
    const { role, session, bag } = player;
    const { data, wardrobe, growth, world } = server;
    const record = recordOf(role);
    if (record.left <= 0) return session.refuse('剩余转职次数不足！');
    if (server.seconds < record.until) return session.refuse('还在冷却中！');
    if (player.field) return session.refuse('请先离开副本');
    // Positions whose item belongs to a career other than the new one. Items for career 0, and
    // those without data, stay on.
    const bound = Object.keys(role.worn)
        .map(Number)
        .filter(position => ![0, career].includes(data.item(role.worn[position]?.itemId ?? 0)?.career ?? 0));
    // Each piece taken off needs a free place, so this is checked for all of them together.
    if (bag.free < bound.length) return session.refuse('背包空间不足');
    for (const position of bound) wardrobe.takeOff(player, position);
    role.career = career;
    const skills = data.skillsOf(career);
    // Skills start afresh at level 1, those within the role's level alone.
    role.skills = Object.fromEntries(skills.flatMap(({ id, level }) => (level <= role.level ? [[id, 1]] : [])));
    const isKnown = ({ type, param }: { type: number; param: number }): boolean =>
        type !== SKILL || param === rules.basicAttack || param in role.skills;
    const learnt = Object.keys(role.skills).map(Number);
    const onKeys = Object.values(role.keys).map(({ param }) => param);
    // New skills that lie on no key yet; those already on one aren't laid twice.
    const others = learnt.filter(id => id !== rules.basicAttack && !onKeys.includes(id));
    for (const [index, key] of Object.entries(role.keys)) {
        if (isKnown(key)) continue;
        const param = others.shift(); // the new career's skills lie where the old one's were
        // With three foreign skills on keys and two new ones to lay, two keys are refilled and the
        // third is emptied.
        if (param) role.keys[Number(index)] = { type: SKILL, param };
        else delete role.keys[Number(index)];
    }
    Object.assign(record, { left: record.left - 1, until: server.seconds + DAY });
    // Comes after gear, career and skills are set, as the skills sent below are read from growth.
    growth.shape(player);
    tell(player);
    session.send(9002, { skillInfo: growth.skills(player), fightValue: 0 });
    sendKeys(session, player);
    player.seen.clear(); // the client shows the map anew
    enter(session, player);
    world.tell(world.fieldOf(player), player, 67114, {
        lid: player.lid,
        updateList: [{ updateType: CAREER, value: career }],
    });
    server.teams.changed(player);
}

export default feature({
    requests: {
        8053({ player }) {
            if (player) tell(player);
        },
        8052({ server, player }, career) {
            if (player?.session.understands(CAREERS.includes(career) && career !== player.role.career))
                change(server, player, career);
        },
    },
});
