import { onceByText } from '../text/lists';

/** One condition id with the fields that follow it. */
interface ConditionItem {
    readonly id: string;
    readonly fields: string[];
}

/** Items joined by "&" must all hold; of alternatives joined by "|" (assumed), one must. */
const read = onceByText<readonly (readonly ConditionItem[])[]>(text =>
    text
        .split('|')
        .map(alternative =>
            alternative
                .split('&')
                .filter(Boolean)
                .map(item => {
                    const fields = item.split('#');
                    return { id: fields[0] ?? '', fields };
                }),
        )
        .filter(alternative => alternative.length > 0),
);

export type Condition = string | number | null | undefined;

/** The alternatives of a condition; none: it always holds. */
export const alternatives = (condition: Condition): readonly (readonly ConditionItem[])[] =>
    condition === undefined || condition === null || condition === '' || condition === 'undefined'
        ? []
        : read(String(condition));

/** The alternatives as lists of item texts; `null` for an empty condition. */
export function splitCondition(condition: Condition): string[][] | null {
    const found = alternatives(condition);
    return found.length > 0 ? found.map(items => items.map(item => item.fields.join('#'))) : null;
}
