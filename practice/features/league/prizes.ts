import { tables } from '../../../content/tables/tables';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { battlesOf, FATE } from './bracket';
import { DAYS, PLACE, STAGES } from './content';

/** When a season is over, in ms. */
export const endOf = (season: number): number => new Date(Math.floor(season / 12), season % 12, DAYS.over).getTime();

function placeOf({ guilds }: GameServer, { id }: GuildRecord, date: number): number {
    const season = battlesOf({ guilds, date });
    const fate = season.guilds.find(({ entrant }) => entrant.id === id)?.fate;
    if (fate === undefined) return PLACE.entrant;
    if (fate === FATE.champion) return PLACE.champion;
    if (fate === FATE.runnerUp) return PLACE.runnerUp;
    const last = season.battles.find(
        ({ stage, sides }) => STAGES[stage]?.kind === 'zone' && sides.some(side => side.id === id),
    );
    if (!last) return PLACE.sixteen;
    return last.winner?.id === id ? PLACE.four : PLACE.eight;
}

/** Once a season is over, all who have fought for a guild of players find in a letter what its place brings. */
export function payPrizes(server: GameServer): void {
    for (const guild of server.guilds.all) {
        const { league: entry } = guild;
        const end = endOf(entry?.season ?? 0);
        if (!entry?.members.length || entry.isPaid || server.date < end) continue;
        const { desc = '', show: items = '' } = tables.dfreward?.[placeOf(server, guild, end)] ?? {};
        const content = `贵行会在本赛季巅峰联赛中的名次：${desc}。`;
        for (const uid of entry.members)
            server.mails.post(uid, { title: '巅峰联赛', sender: '联赛使者', content, items });
        entry.isPaid = true;
    }
}
