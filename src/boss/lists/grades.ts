import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';

/** The settings with the labels and the conditions of the tabs above a list; `separator`: between the conditions. */
export interface GradeSettings {
    names: number;
    conditions: number;
    separator?: string;
}

export interface Grade {
    value: number;
    label: string;
    isOpen: boolean;
}

/** The tabs of a list. Both settings name them in the same order. */
export function readGrades({ names, conditions, separator = '|' }: GradeSettings): Grade[] {
    const labels = globalText(names)
        .split('&')
        .map(entry => entry.split('#')[1] ?? '');
    return globalText(conditions)
        .split(separator)
        .map((entry, at) => {
            const [value = '', condition = ''] = entry.split('#');
            return { value: Number(value), label: labels[at] ?? '', isOpen: Logic.checkCondition(condition) };
        });
}
