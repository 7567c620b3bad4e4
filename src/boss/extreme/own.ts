import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';

/** Rankings. */
export const [TODAY, THIS_WEEK] = [1, 2];

interface OwnPlace {
    /** 0: none. */
    rank: number;
    name: string;
    damage: number;
}

const number = (value: Long | undefined): number => value?.toNumber() ?? 0;

/** The player's own place, with the damage of that time even where it is not ranked. */
export function ownPlace(type: number): OwnPlace {
    const place = gd.jixiantiaozhanData.getMyRank(type);
    if (place) return { rank: place.rank, name: place.name, damage: place.dataValue.toNumber() };
    const { dailyHurt, weeklyHurt } = gd.jixiantiaozhanData.jixianInfo ?? {};
    return { rank: 0, name: gd.player.roleName, damage: number(type === TODAY ? dailyHurt : weeklyHurt) };
}

/** The picture of one of the first three places; '' for all others, which are written. */
export const rankPicture = (rank: number): string => (rank >= 1 && rank <= 3 ? `icon_challenge_rank_${rank}` : '');
