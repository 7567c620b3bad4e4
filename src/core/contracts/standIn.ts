import { log } from '#platform/log';
import { DataBase } from '../DataBase';
import { type Answers, NEUTRAL } from './neutral';

const value = (text: string): unknown => {
    if (text === 'none') return undefined;
    if (text === 'long') return ZERO;
    return JSON.parse(text);
};

const ZERO = { toString: () => '0', toNumber: () => 0, equals: (other: unknown) => String(other) === '0' };

function* entries(answers: Answers): Generator<[name: string, text: string]> {
    for (const [text, names] of Object.entries(answers)) for (const name of names.split(' ')) yield [name, text];
}

/** A data model that knows nothing: each operation is logged at its first call and answers neutrally. */
export function standIn(alias: keyof typeof NEUTRAL): DataBase {
    const model = new DataBase();
    const [fields, operations] = NEUTRAL[alias];
    const members: Record<string, unknown> = {};
    for (const [name, text] of entries(fields)) members[name] = value(text);
    for (const [name, text] of entries(operations)) {
        members[name] = () => {
            log.once(`gd.${alias}.${name}`, `gd.${alias}.${name} is missing`);
            return value(text);
        };
    }
    return Object.assign(model, members);
}
