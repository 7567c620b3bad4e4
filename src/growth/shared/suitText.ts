import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { attributesIn } from './attributes';

/** What several things bring together once all of them have come far enough. */
export interface Suit {
    name: string;
    isActive: boolean;
    /** Between the name and the word for whether it is active, like "(2/4)". */
    count?: string;
    /** What belongs to it; `isMet`: it has come far enough. */
    parts?: readonly { name: string; isMet: boolean }[];
    /** Attributes that it brings. */
    attribute?: string | null;
    /** What it does, in its own words. */
    words?: string;
}

/** How one window writes its suits; colours stand for one that is active and one that is not. */
export interface SuitLook {
    name: number;
    state: readonly [active: number, idle: number];
    /** The words for the state. */
    states: readonly [active: string, idle: string];
    parts: readonly [met: number, lacking: number];
    /** How many parts stand in a line, and what separates them. */
    perLine: number;
    between: string;
    gains: readonly [active: number, idle: number];
}

/** The look that most windows share. */
const usual = (): SuitLook => ({
    name: getCol(4063),
    state: [getCol(4047), Html.New109],
    states: ['  已激活', '  未激活'],
    parts: [getCol(TextStyle.good), Html.New109],
    perLine: 3,
    between: '  ',
    gains: [getCol(TextStyle.good), Html.New109],
});

/** Suits as rich text, one below the other: the name and whether it is active, the parts, and what it brings. */
export function suitText(suits: readonly Suit[], look: Partial<SuitLook> = {}): string {
    return suits.map(suit => blockOf(suit, { ...usual(), ...look })).join('<br>');
}

function blockOf(suit: Suit, look: SuitLook): string {
    const at = suit.isActive ? 0 : 1;
    const names = (suit.parts ?? []).map(({ name, isMet }) => Html.str(name, look.parts[isMet ? 0 : 1]));
    const lines = names.flatMap((_, first) =>
        first % look.perLine ? [] : [names.slice(first, first + look.perLine).join(look.between)],
    );
    return [
        Html.str(suit.name, look.name) + (suit.count ?? '') + Html.str(Lang.get(look.states[at]), look.state[at]),
        ...lines,
        attributesIn(suit.attribute, 0, look.gains[at]),
        suit.words ? Html.str(suit.words, look.gains[at]) : '',
    ]
        .filter(Boolean)
        .join('<br>');
}
