import { wornEquip } from './beans';
import { features } from './features';
import type { Player } from './field/Player';
import { firstSettings } from './firstSettings';
import { PHONE_GIFT } from './requests/recharge';
import { strengths } from './requests/strength';
import { attributesBean } from './role/body';
import { tellGems } from './role/gems';
import { guiltOf } from './role/guilt';
import { greetOutfits } from './role/outfits';
import { isPetGear } from './role/petGear';
import { spiritOf } from './role/standing';
import { tellTrials } from './role/trials';
import type { Session } from './Session';

/** What a client hears when its role enters: all that its windows and the map need. */
export function welcome(session: Session, player: Player): void {
    const { role, bag } = player;
    const { activities, bounties, crafts, data, growth, payments, tasks, teams, wardrobe, date } = session.server;
    session.send(1006, { uid: role.uid, uidStr: String(role.uid), createClient: 1, serverTime: date });
    activities.entered(player);
    session.send(
        8025,
        Object.entries({ ...firstSettings(data.pickUpSettings), ...role.settings }).map(([id, setting]) => ({
            id: Number(id),
            ...setting,
        })),
    );
    session.send(8001, attributesBean(player.body, true));
    growth.tellExperience(player, 0);
    session.send(9002, { skillInfo: growth.skills(player), fightValue: 0 });
    sendKeys(session, player);
    session.send(10002, bag.all());
    session.send(10037, { equipLevelIds: role.recycling });
    session.send(13001, {
        equipList: Object.entries(role.worn).flatMap(([position, thing]) =>
            isPetGear(Number(position)) ? [] : [wornEquip(Number(position), thing)],
        ),
        fightPower: Math.round(wardrobe.power(player)),
    });
    session.send(13051, strengths(player));
    tellGems(player);
    greetOutfits(session.server, player);
    session.send(202002, spiritOf(role));
    crafts.tellInsurances(player);
    tasks.show(player);
    bounties.show(player);
    payments.tell(player);
    session.send(1021, role.hasPhoneGift ? PHONE_GIFT.taken : PHONE_GIFT.ready);
    tellTrials(session, player);
    teams.enter(player); // before the map: later it would be news, and open a window
    for (const one of features()) one.welcome?.(session.server, player);
    enter(session, player);
    for (const one of features()) one.entered?.(session.server, player);
}

/** Who the role is, upon which the client shows the map. */
export function enter(session: Session, player: Player): void {
    const { role, body } = player;
    const { attr } = attributesBean(body, true);
    session.send(8002, {
        name: role.name,
        career: role.career,
        sex: role.sex,
        level: role.level,
        reinLevel: 0,
        levelParam: 100,
        totalPower: body.power,
        roleCreateTime: role.createdAt,
        punishmentNum: guiltOf(role),
        unionId: session.server.guilds.of(role)?.id ?? 0,
        unionName: player.guildName,
        yuekaInfo: null,
        ZZyuekaInfo: null,
        attributeType: attr?.attributeType ?? [],
        attributeValue: attr?.attributeValue ?? [],
    });
    session.server.world.showMap(player);
    session.send(67126, player.fightMode); // after a lost line the client still knows an older one
}

/** Everything that lies on keys. */
export function sendKeys(session: Session, { role }: Player): void {
    session.send(
        8033,
        Object.entries(role.keys).map(([index, key]) => ({ index: Number(index), ...key })),
    );
}
