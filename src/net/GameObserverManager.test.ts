import { expect, it } from 'vitest';
import { GameObserverManager } from './GameObserverManager';
import { MODELS } from './messages/catalogue';
import type { ModelClass } from './messages/messageModel';

it('has a taker for every message but those that only windows watch, and those that nobody needs', () => {
    const windows = [26002, 26006, 85003];
    const unused = [23111, 23113, 23114, 23117, 30020, 34009, 231004, 274006, 280004, 281026];
    const isReserved = (id: number): boolean => id >= 125051 && id <= 125066;
    const { takers } = new GameObserverManager();
    const left = (MODELS as readonly ModelClass[])
        .flatMap(({ def }) => Object.entries(def.in))
        .filter(([id, { shape }]) => !takers.has(Number(id)) && !(id.startsWith('71') && shape === 'nothing'))
        .map(([id]) => Number(id));
    expect(left.filter(id => !isReserved(id)).sort((a, b) => a - b)).toEqual(
        [...windows, ...unused].sort((a, b) => a - b),
    );
});
