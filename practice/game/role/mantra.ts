/*
 * Nine positions from 920 on hold the words of the mantra, three to a truth, and a truth is at
 * work only while all three are worn.
 */
import type { Answer } from '#net/messages/catalogue';
import type { Role } from '../Role';

const FIRST_WORD = 920;
const WORDS = 3;
const [ASLEEP, AT_WORK] = [0, 2];

export const isMantra = (position: number): boolean => position >= FIRST_WORD && position < FIRST_WORD + 3 * WORDS;

/** Each truth needs three words of the mantra. */
export function truthsOf({ worn }: Role): Answer<277002> {
    const state = (truth: number): number => {
        // Truth 1 begins at 923 and ends at 925.
        const first = FIRST_WORD + truth * WORDS;
        return [0, 1, 2].every(word => worn[first + word]) ? AT_WORK : ASLEEP;
    };
    return { tianMing: state(0), kuangBao: state(1), shouHu: state(2) };
}
