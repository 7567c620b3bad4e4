import { blankAnswer } from '#net/messages/catalogue';
import type { Player } from './field/Player';
import type { Session } from './Session';

const HP = 1;
const MP = 2;

/** What a client hears when its role enters: all that its windows and the map need. */
export function welcome(session: Session, player: Player): void {
    const { role } = player;
    const { data, date } = session.server;
    const { experience } = data.growth(role.career, role.level);
    session.send(1006, { uid: role.uid, uidStr: String(role.uid), createClient: 1, serverTime: date });
    session.send(
        8025,
        Object.entries(role.settings).map(([id, setting]) => ({ id: Number(id), ...setting })),
    );
    session.send(8001, {
        attr: { attributeType: [HP, MP], attributeValue: [player.maxHp, player.maxMp] },
        closePiaoZi: 1,
        power: role.level * 100,
    });
    session.send(8003, { ...blankAnswer(8003), exp: role.exp, curExp: role.exp, upgrade: experience });
    session.send(9002, {
        skillInfo: Object.entries(role.skills).map(([id, level]) => ({
            skillId: Number(id),
            level,
            breakthrough: 0,
            skillState: true,
            skilledPoint: 0,
            skillSpecIds: [],
        })),
        fightValue: 0,
    });
    session.send(
        8033,
        Object.entries(role.keys).map(([index, key]) => ({ index: Number(index), ...key })),
    );
    session.send(10002, blankAnswer(10002));
    session.send(13001, blankAnswer(13001));
    session.send(102003, blankAnswer(102003));
    session.send(8002, {
        ...blankAnswer(8002),
        name: role.name,
        career: role.career,
        sex: role.sex,
        level: role.level,
        roleCreateTime: role.createdAt,
        attributeType: [HP, MP],
        attributeValue: [player.maxHp, player.maxMp],
    });
    session.server.world.showMap(player);
}
