import { cm } from '#core/cm';
import { Lang } from '#core/Lang';

/** The face of a career and a sex. */
export const portraitOf = ({ job, sex }: { job: number; sex: number }): string =>
    `bg_head_portrait_${job || 1}_${sex || 1}`;

/** Rank and stars on the ladder; '' for a rank that is not known. */
export const danText = (dan: number, stars: number): string => {
    const name = cm.pvpladderRank[dan]?.name;
    return name ? `${name}${stars}${Lang.get('星')}` : '';
};

export const winRate = ({ winCount, totalCount }: { winCount: number; totalCount: number }): string =>
    `${totalCount ? Math.floor((winCount / totalCount) * 100) : 0}%`;
