import type { In } from '#core/contracts/messages';

/** Whether the reward for so many hunts was taken: entries say "…#count&…". */
export const isTaken = ({ params }: In<4203>, times: number): boolean =>
    params.some(entry => Number(entry.split('&')[0]?.split('#')[1]) === times);
