import { Long } from '#net/messages/Long';
import { dayNumber } from '../../game/activities/calendar';
import type { Share } from '../../game/data';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { type GuildRecord, POST } from '../../game/guilds/records';
import { EventScores } from '../../game/instances/eventScores';
import { citySpoils } from '../castle/content';
import { rankedIn } from '../castle/siege';
import { SHARING } from '../castle/week';

export const scores = new EventScores('citySiege');

/** The guild that has taken the city last. */
export const cityHolder = ({ guilds }: GameServer): GuildRecord | undefined =>
    guilds.all.filter(({ city }) => city).sort((a, b) => (b.city?.since ?? 0) - (a.city?.since ?? 0))[0];

/** What the player's guild shares out now; nothing: it does not hold the city, or its time is over. */
function sharedNow(server: GameServer, { role }: Player): GuildRecord['city'] {
    const guild = server.guilds.of(role);
    const isOn = server.date < (guild?.city?.since ?? 0) + SHARING;
    return isOn && guild === cityHolder(server) ? guild?.city : undefined;
}

/** The leader sees who has fought for the city, and how well. */
function tellFighters(server: GameServer, { role, session }: Player, since: number): void {
    const guild = server.guilds.of(role);
    if (!guild || server.guilds.postOf(role) !== POST.leader) return;
    const points = new Map(scores.ranked(server, 'score', dayNumber(since)).map(({ uid, score }) => [uid, score]));
    const personInfos = rankedIn(server, guild, ({ uid }) => points.get(uid) ?? 0);
    session.send(40006, { unionInfos: [], personInfos, systemScoreInfos: [] });
}

export function tellCitySpoils(server: GameServer, player: Player): void {
    const city = sharedNow(server, player);
    if (city) tellFighters(server, player, city.since);
    player.session.send(40018, {
        type: 0,
        roleId: Long.createLongFromNumber(server.guilds.of(player.role)?.id ?? 0),
        rewardState: city ? citySpoils.map(({ id }) => ({ itemId: id, state: Number(city.given.includes(id)) })) : [],
        deadTime: Long.createLongFromNumber(city ? city.since + SHARING : 0),
    });
}

/** Marks a part of the spoils as given, and answers what it is; `null`: the player has been told why not. */
export function takeCitySpoil(server: GameServer, player: Player, id: number): Share | null {
    const city = sharedNow(server, player);
    const spoil = citySpoils.find(one => one.id === id);
    if (!city || !spoil || server.guilds.postOf(player.role) !== POST.leader)
        player.session.refuse('只有占领皇城的会长可以分配奖励');
    else if (city.given.includes(id)) player.session.refuse('道具已分配');
    else {
        city.given.push(id);
        for (const member of server.players()) if (sharedNow(server, member)) tellCitySpoils(server, member);
        return spoil;
    }
    return null;
}
