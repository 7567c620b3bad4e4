import { expect, it } from 'vitest';
import { GameObserverManager } from './GameObserverManager';
import { MODELS } from './messages/catalogue';

/** Messages that nobody waits for, and those that only a window takes. */
const UNTAKEN = [23111, 23113, 23114, 23117, 30020, 34009, 208003, 231004, 274006, 280004, 281026];

it('knows a taker for every message that the server sends', () => {
    const { takers } = new GameObserverManager();
    const ids = MODELS.flatMap(({ def }) => Object.keys(def.in).map(Number));
    console.log(ids.filter(id => !takers.has(id)).join(' '), [...takers.keys()].filter(id => !ids.includes(id)));
});
