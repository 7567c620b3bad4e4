import { Long } from '#net/messages/Long';
import { log } from '#platform/log';
import { DataBase } from '../DataBase';
import { type Answers, NEUTRAL, NEUTRAL_PARTS } from './neutral';

const value = (text: string): unknown => {
    if (text === 'none') return undefined;
    if (text === 'long') return Long.Zero;
    return JSON.parse(text);
};

function* entries(answers: Answers): Generator<[name: string, text: string]> {
    for (const [text, names] of Object.entries(answers)) for (const name of names.split(' ')) yield [name, text];
}

/** Fields that hold nothing and operations that are logged at their first call and answer neutrally. */
function members(owner: string, [fields, operations]: readonly [Answers, Answers]): Record<string, unknown> {
    const made: Record<string, unknown> = {};
    for (const [name, text] of entries(fields)) made[name] = value(text);
    for (const [name, text] of entries(operations)) {
        made[name] = () => {
            log.once(`${owner}.${name}`, `${owner}.${name} is missing`);
            return value(text);
        };
    }
    return made;
}

/** A data model that knows nothing. */
export const missingModel = (alias: keyof typeof NEUTRAL): DataBase =>
    Object.assign(new DataBase(), members(`gd.${alias}`, NEUTRAL[alias]));

/** A part of the program that does nothing. */
export const missingPart = (name: keyof typeof NEUTRAL_PARTS): object => members(name, NEUTRAL_PARTS[name]);
