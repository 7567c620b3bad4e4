import { cm } from './cm';

const fill = (text: string, values: readonly unknown[]): string =>
    values.length ? text.replace(/\{(\d+)\}/g, (all, index) => String(values[Number(index)] ?? all)) : text;

/** The game's texts with their "{0}", "{1}" … filled in. */
export class Lang {
    /** `text`: the text itself, or its id in the table. */
    static get(text: string | number, ...values: unknown[]): string {
        return fill(typeof text === 'number' ? (cm.lang[text] ?? '') : text, values);
    }

    static getId(id: string | number, ...values: unknown[]): string {
        return fill(cm.lang[id] ?? '', values);
    }
}
