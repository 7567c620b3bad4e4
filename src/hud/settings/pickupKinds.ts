import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { writeSetting } from '#core/writeSetting';

/** The switches of what lies on the ground: whether its name shows, and whether it is picked up. */
export const SWITCHES = ['state1', 'state'] as const;
export type Switch = (typeof SWITCHES)[number];

export const rowsOf = (kind: number): Row<'pickup'>[] => Object.values(cm.pickup[kind] ?? {});

/** The kinds that the player is offered: the first row of each tells. */
export const offeredKinds = (): Row<'pickup'>[] =>
    Object.values(cm.pickup).flatMap(rows => {
        const [first] = Object.values(rows);
        return first && Logic.checkCondition(first.condtion) ? [first] : [];
    });

export const isOn = (id: number, name: Switch): boolean => Boolean(gd.player.settingDic[id]?.[name]);

/** Whether a switch is on for any of these. */
export const isAnyOn = (rows: readonly Row<'pickup'>[], name: Switch): boolean => rows.some(({ id }) => isOn(id, name));

/** Switches all of these on, or off where any of them is on. The other switch stays. */
export function flip(rows: readonly Row<'pickup'>[], name: Switch): void {
    const change = { [name]: !isAnyOn(rows, name) };
    for (const { id } of rows) {
        const { state = false, state1 = false } = gd.player.settingDic[id] ?? {};
        writeSetting(id, { state, state1, ...change });
    }
}

export const markOf = (isMarked: boolean): string => (isMarked ? 'hide_select' : 'hide_unselect');
