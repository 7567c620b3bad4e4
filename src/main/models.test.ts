import { expect, it } from 'vitest';
import { DataManager, type ModelClasses } from '#core/DataManager';
import { type Alias, gd, MODELS } from '#core/gd';
import { classes } from './classes';

it('makes every data model, and none of them asks one that is made after it', () => {
    const aliases = Object.keys(MODELS) as Alias[];
    for (const alias of aliases) Reflect.set(gd, alias, undefined);
    DataManager.Instance.init(classes as ModelClasses);
    expect(aliases.filter(alias => !gd[alias])).toEqual([]);
});
