import type { Player } from '../field/Player';

/** Whether two are in one team; each is alone without one. */
export const areMates = (one: Player, other: Player): boolean => one.teamId > 0 && one.teamId === other.teamId;

function areOfGuild(one: Player, other: Player): boolean {
    const { guilds } = one.session.server;
    const guild = guilds.of(one.role);
    return guild !== undefined && guild === guilds.of(other.role);
}

function areAllied(one: Player, other: Player): boolean {
    const { guilds, relations } = one.session.server;
    const alliance = relations.allianceOf(guilds.of(one.role));
    return alliance > 0 && alliance === relations.allianceOf(guilds.of(other.role));
}

type Spares = (one: Player, other: Player) => boolean;
/** Mode of fighting -> whom it spares. */
export const SPARED: Readonly<Record<number, Spares>> = { 1: areMates, 2: areOfGuild, 6: areAllied, 7: areAllied };
