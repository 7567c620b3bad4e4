/*
 * Turns records of the guild log into lines of text. The announceId of a record picks both the
 * text and, through VALUES, the function that supplies its values.
 */
import type { UnionContract } from '#core/contracts/UnionContract';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { escapeText } from '#core/text/richText';

type Entry = UnionContract['unionLogList'][number];

const who = ({ operate }: Entry): (string | number)[] => [escapeText(operate)];
/**
 * Names are escaped because the finished line is read as markup by Html.toEle.
 */
const both = ({ operate, target }: Entry): (string | number)[] => [escapeText(operate), escapeText(target)];
const posts = ({ oldPosition, newPosition }: Entry): string[] =>
    [oldPosition, newPosition].map(post => gd.union.getUnionPositionLang(post));

/** Text of an event -> what is filled into it. */
const VALUES: Readonly<Record<number, (entry: Entry) => (string | number)[]>> = {
    122: who,
    123: who,
    124: both,
    // Order matters: operate, target, old post, new post fill the placeholders by position.
    125: entry => [...both(entry), ...posts(entry)],
    126: who,
    127: both,
    128: ({ oldLevel, newLevel }) => [oldLevel, newLevel],
    // Needs no values but must be listed, since an id without an entry gets an empty text.
    129: () => [],
    130: who,
    244: who,
    246: both,
    441: who,
    442: who,
    2688: ({ removeExp }) => [removeExp],
};

/** A line of the guild's log, with its time behind a tab. */
export function toGetLogLang(entry: Entry): string {
    const values = VALUES[entry.announceId];
    const text = values ? Lang.getId(entry.announceId, ...values(entry)) : '';
    return `${text}\t${DateUtil.getTimeStrYMDHM(entry.recordTime * 1000)}\n`;
}
